import { deviceWidth, settings } from "@globals";
import { Picture } from "@platform/view/Picture";
import { type Style, styles } from "@platform/view/styles";

interface NoSizeImageProps {
  uri?: string | undefined;
  style?: Style;
}

/** A picture across the screen, as high as its own shape asks. Until it has loaded it takes no room. */
export const NoSizeImage = ({ uri = `${settings.pictureHost}/none.png`, style }: NoSizeImageProps) => (
  <Picture source={uri} style={[style, look.picture]} />
);

const look = styles({ picture: { width: deviceWidth, height: "auto" } });
