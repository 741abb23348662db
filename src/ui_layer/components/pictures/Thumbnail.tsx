import { widgetPictures } from "@assets/widgets";
import { HelperUtils } from "@globals";
import { Picture, type PictureProps } from "@platform/view/Picture";

export interface ThumbnailProps extends PictureProps {
  /** Size code of the copy to load ("i200", "i800" …); without one the picture itself. */
  imgType?: string | undefined;
}

/** The smaller copy of a picture that its service keeps. A drawing stands in for one that can't be loaded. */
export function Thumbnail({ source, imgType, ...picture }: ThumbnailProps) {
  const copy = typeof source === "string" ? source : HelperUtils.ThumbnailsUri(source, imgType);
  return <Picture {...picture} source={copy} standIn={widgetPictures.noPicture} />;
}
