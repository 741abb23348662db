import { themeColor } from "@globals";
import { Box } from "@platform/view/Box";
import { pictureAddress } from "@platform/view/Picture";
import { Spinner } from "@platform/view/Spinner";
import { centred, type Style, styles } from "@platform/view/styles";
import { useState } from "react";
import { Thumbnail, type ThumbnailProps } from "./Thumbnail";

interface LoadingImageProps extends ThumbnailProps {
  loadingColor?: string;
  /** Size of the place held until the picture has loaded, where `style` gives none. */
  initWidth?: number;
  initHeight?: number;
}

/** A picture with a spinner in its place until its first load has ended. */
export function LoadingImage(props: LoadingImageProps) {
  const { loadingColor = themeColor, initWidth, initHeight, style, onLoadEnd, ...picture } = props;
  const [ended, setEnded] = useState(false);
  const end = (loaded: boolean) => {
    setEnded(true);
    onLoadEnd?.(loaded);
  };
  const waiting = !ended && pictureAddress(props.source) !== "";
  const place: Style = initHeight ? { height: initHeight, width: initWidth } : undefined;
  return (
    <>
      {waiting && (
        <Box style={[style, look.place, place]}>
          <Spinner color={loadingColor} />
        </Box>
      )}
      <Thumbnail {...picture} style={waiting ? look.unseen : style} onLoadEnd={end} />
    </>
  );
}

const look = styles({
  place: centred,
  unseen: { position: "absolute", width: 1, height: 1, opacity: 0 },
});
