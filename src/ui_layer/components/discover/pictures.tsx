import { PLACEHOLDER_IMAGE_URL } from "@app/services/discover/articles";
import { discoverIcons, discoverPictures } from "@assets/discover";
import { LoadingImage } from "@components/pictures/LoadingImage";
import { Thumbnail } from "@components/pictures/Thumbnail";
import { givenText, ground, ink, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { centred, type Style, styles } from "@platform/view/styles";
import type { ReactNode } from "react";

interface ArticlePictureProps {
  uri: string | undefined;
  imgType?: "i600" | "i720";
  style: Style;
  /** A `PlayMark`. */
  children?: ReactNode;
}

/** A picture of an article, cropped to its place. */
export const ArticlePicture = ({ uri, imgType, style, children }: ArticlePictureProps) => (
  <Box style={[look.place, style]}>
    <LoadingImage
      source={{ uri: givenText(uri) || PLACEHOLDER_IMAGE_URL }}
      imgType={imgType}
      loadingColor="transparent"
      style={look.picture}
    />
    {children}
  </Box>
);

/** Lies in the middle of a picture that leads to a video or a live room. */
export const PlayMark = ({ large, live }: { large?: boolean; live?: boolean }) => (
  <Box role="img" label={live ? "直播" : "视频"} style={[look.mark, large && look.large]}>
    <Icon
      source={live ? discoverIcons.live : discoverIcons.play}
      size={scale(large ? 86 : 52)}
      color={ink.onColour}
    />
  </Box>
);

/** The round picture of a commenter or an author; `size` is in design pixels. */
export const Portrait = ({ uri, size = 120 }: { uri: string | undefined; size?: number }) => (
  <Thumbnail
    source={givenText(uri) || discoverPictures.head}
    style={[look.round, { width: scale(size), height: scale(size) }]}
  />
);

const look = styles({
  place: { ...centred, position: "relative", overflow: "hidden", background: ground.page },
  // Cars stand on the ground: a flat crop keeps more of the lower half.
  picture: { position: "absolute", inset: 0, width: "100%", height: "100%", objectPosition: "50% 62%" },
  mark: {
    ...centred,
    position: "relative",
    width: scale(110),
    height: scale(110),
    borderRadius: "50%",
    background: "rgba(0,0,0,.45)",
    boxShadow: "0 0 0 1px rgba(255,255,255,.7)",
  },
  large: { width: scale(186), height: scale(186) },
  round: { flex: "none", borderRadius: "50%", background: ground.page },
});
