import { widgetPictures } from "@assets/widgets";
import { LoadingImage } from "@components/pictures/LoadingImage";
import type { ThumbnailType } from "@globals";
import type { Style } from "@platform/view/styles";

interface GoodsPictureProps {
  uri: string | null | undefined;
  imgType?: ThumbnailType;
  style: Style;
}

/** The picture of goods, or the placeholder where they have none. */
export const GoodsPicture = ({ uri, ...picture }: GoodsPictureProps) => (
  <LoadingImage {...picture} source={uri ? { uri } : widgetPictures.noPicture} fit="contain" />
);
