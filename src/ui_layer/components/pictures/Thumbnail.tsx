import { widgetPictures } from "@assets/widgets";
import { HelperUtils } from "@globals";
import { Picture, type PictureProps, pictureAddress } from "@platform/view/Picture";
import { useState } from "react";

export interface ThumbnailProps extends PictureProps {
  /** Size code of the copy to load ("i200", "i800" …); without one the picture itself. */
  imgType?: string | undefined;
}

/**
 * The smaller copy of a picture, where its host has one to give, else the picture itself. A drawing stands in for one
 * that can't be loaded.
 */
export function Thumbnail({ source, imgType, onLoadEnd, ...picture }: ThumbnailProps) {
  const copy = typeof source === "string" ? source : HelperUtils.ThumbnailsUri(source, imgType);
  const address = pictureAddress(copy);
  const [missed, setMissed] = useState<string>();
  const isCopy = missed !== address && address !== pictureAddress(source);
  const end = (loaded: boolean) => (loaded || !isCopy ? onLoadEnd?.(loaded) : setMissed(address));
  return (
    <Picture
      {...picture}
      source={isCopy ? copy : source}
      standIn={widgetPictures.noPicture}
      onLoadEnd={end}
    />
  );
}
