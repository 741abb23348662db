import { widgetPictures } from "@assets/widgets";
import { HelperUtils } from "@globals";
import { Picture, type PictureProps, pictureAddress } from "@platform/view/Picture";
import { useState } from "react";

export interface ThumbnailProps extends PictureProps {
  /** Size code of the copy to load ("i200", "i800" …); without one the picture itself. */
  imgType?: string | undefined;
}

/** The smaller copy of a picture that its service keeps. A drawing stands in for one that can't be loaded. */
export function Thumbnail({ source, imgType, onLoadEnd, ...picture }: ThumbnailProps) {
  const copy = typeof source === "string" ? source : HelperUtils.ThumbnailsUri(source, imgType);
  const address = pictureAddress(copy);
  const [broken, setBroken] = useState("");
  if (address && address === broken) return <Picture {...picture} source={widgetPictures.noPicture} />;
  const end = (loaded: boolean) => {
    if (!loaded) setBroken(address);
    onLoadEnd?.(loaded);
  };
  return <Picture {...picture} source={copy} onLoadEnd={end} />;
}
