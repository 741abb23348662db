/*
 * Shows pictures in a carousel that loops and turns by itself, with a row of bars that marks the
 * page. `page` and `dots` go to `Carousel` as functions: one draws an entry, the other draws the
 * marks for the place now shown.
 */
import { placeholderPicture } from "@app/services/goods/pictures";
import { Carousel } from "@components/pictures/Carousel";
import { LoadingImage } from "@components/pictures/LoadingImage";
import { scale } from "@globals";
import { Box } from "@platform/view/Box";
import type { PictureProps } from "@platform/view/Picture";
import { type Style, styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import { Fragment, type ReactNode } from "react";

/**
 * Either a plain address or a record that holds it under one of four names.
 */
type Entry = string | Partial<Record<"imgUrl" | "url" | "img" | "uri", string | undefined>>;

interface GoodsImageSwiperProps {
  uri?: readonly Entry[] | undefined;
  onPress?: ((index: number) => void) | undefined;
  imgType?: string;
  resizeMode?: PictureProps["fit"];
  style?: Style;
  /** Seconds between two turns. */
  autoplayTimeout?: number;
  paginationStyle?: Style;
  /** In place of the bars that mark the pages. */
  dot?: ReactNode;
  activeDot?: ReactNode;
  /**
   * Colours the usual bar only; it has no effect when an `activeDot` is given.
   */
  activeDotColor?: string;
}

/**
 * The first name with a non-empty value wins, in the order `imgUrl`, `url`, `img`, `uri`; without
 * any, the placeholder is used. A plain string is taken as it is, even when empty.
 */
const addressIn = (entry: Entry): string =>
  typeof entry === "string"
    ? entry
    : String(entry.imgUrl || entry.url || entry.img || entry.uri || placeholderPicture);

/** Pictures that turn by themselves, round and round. */
export function GoodsImageSwiper(props: GoodsImageSwiperProps) {
  // The placeholder stands in only for a missing list; an empty one stays empty and gets no marks.
  const { uri = [placeholderPicture], onPress, imgType = "i800", resizeMode = "stretch" } = props;
  const { style, autoplayTimeout = 3, paginationStyle, activeDotColor = "white" } = props;
  const { dot = <Box style={look.dot} /> } = props;
  const { activeDot = <Box style={[look.dot, { background: activeDotColor }]} /> } = props;

  const page = (entry: Entry, index: number) => {
    const picture = (
      <LoadingImage source={{ uri: addressIn(entry) }} imgType={imgType} fit={resizeMode} style={look.page} />
    );
    if (!onPress) return picture;
    return (
      <Touch style={look.page} label={`第${index + 1}张图片`} onPress={() => onPress(index)}>
        {picture}
      </Touch>
    );
  };
  const dots = (shown: number) => (
    <Box style={[look.dots, paginationStyle]}>
      {uri.map((_, place) => (
        <Fragment key={place}>{place === shown ? activeDot : dot}</Fragment>
      ))}
    </Box>
  );

  // A single picture gets no marks either. `autoplayTimeout` is in seconds and is passed on in
  // milliseconds: 3 becomes 3000.
  return (
    <Carousel
      items={uri}
      page={page}
      dots={uri.length > 1 && dots}
      loop
      autoPlay={autoplayTimeout * 1000}
      style={[look.frame, style]}
    />
  );
}

/**
 * `dots` lies over the pictures and lets touches through to them.
 */
const look = styles({
  frame: { height: scale(902) },
  page: { width: "100%", height: "100%" },
  dots: {
    position: "absolute",
    left: 0,
    right: 0,
    bottom: scale(30),
    flexDirection: "row",
    justifyContent: "center",
    pointerEvents: "none",
  },
  dot: { width: scale(70), height: scale(9), margin: 5, borderRadius: 2, background: "rgba(128,128,128,.6)" },
});
