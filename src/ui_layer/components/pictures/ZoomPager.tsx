import { Box } from "@platform/view/Box";
import { Pager } from "@platform/view/Pager";
import { styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import { type ReactNode, useState } from "react";
import { TransformComponent, TransformWrapper } from "react-zoom-pan-pinch";
import { Thumbnail } from "./Thumbnail";

interface ZoomPagerProps {
  images: readonly string[];
  firstPage?: number;
  onPage?: (index: number) => void;
  /** Hears the address of a picture that a finger rests on. */
  onLongPress?: (uri: string) => void;
  /** Drawn over the pictures, such as "1/3". */
  indicator: (shown: number) => ReactNode;
}

/** Pictures on black: one finger turns them, two or a double tap enlarge them. */
export function ZoomPager({ images, firstPage = 0, onPage, onLongPress, indicator }: ZoomPagerProps) {
  const [shown, setShown] = useState(firstPage);
  const turn = (index: number) => {
    setShown(index);
    onPage?.(index);
  };
  const page = (uri: string, place: number) =>
    onLongPress ? (
      <Touch
        key={place}
        style={look.picture}
        feedback="none"
        label={`图片${place + 1}`}
        onLongPress={() => onLongPress(uri)}
      >
        <ZoomPicture uri={uri} />
      </Touch>
    ) : (
      <ZoomPicture key={place} uri={uri} />
    );
  return (
    <Box style={look.viewer}>
      <Pager lazy firstPage={firstPage} onPage={turn}>
        {images.map(page)}
      </Pager>
      {indicator(shown)}
    </Box>
  );
}

const WHOLE = { width: "100%", height: "100%" } as const;

/** An enlarged picture keeps the finger for itself; any other leaves it to the pages. */
function ZoomPicture({ uri }: { uri: string }) {
  const [enlarged, setEnlarged] = useState(false);
  return (
    <TransformWrapper
      maxScale={4}
      // Its own answers a finger's double tap twice.
      doubleClick={{ disabled: true }}
      panning={{ disabled: !enlarged }}
      onTransform={(_, { scale }) => setEnlarged(scale > 1.01)}
    >
      {({ zoomIn, resetTransform }) => (
        <TransformComponent
          wrapperProps={{ onDoubleClick: () => (enlarged ? resetTransform() : zoomIn(1)) }}
          wrapperStyle={{ ...WHOLE, touchAction: "none" }}
          contentStyle={WHOLE}
        >
          <Thumbnail source={{ uri }} fit="contain" style={look.picture} />
        </TransformComponent>
      )}
    </TransformWrapper>
  );
}

const look = styles({ viewer: { flex: 1, background: "#000" }, picture: WHOLE });
