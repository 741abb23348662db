import { widgetPictures } from "@assets/widgets";
import { LoadingImage } from "@components/pictures/LoadingImage";
import type { ThumbnailType } from "@globals";
import type { Style } from "@platform/view/styles";

interface GoodsPictureProps {
  uri: string | undefined;
  /** In place of the usual placeholder. */
  standIn?: string | undefined;
  imgType?: ThumbnailType;
  style: Style;
}

/** The picture of goods, or the placeholder where they have none. */
export const GoodsPicture = ({ uri, standIn = widgetPictures.noPicture, ...picture }: GoodsPictureProps) => (
  <LoadingImage {...picture} source={uri ? { uri } : standIn} fit="contain" />
);
