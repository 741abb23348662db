/*
 * Two fixed pictures: a wide logo that takes its size from the caller, and a picture for a failed
 * network that brings its own scaled size.
 */
import { widgetPictures } from "@assets/widgets";
import { scale } from "@globals";
import { Picture } from "@platform/view/Picture";
import { type Style, styles } from "@platform/view/styles";

export const Logo = ({ style }: { style: Style }) => (
  <Picture source={widgetPictures.logoWide} fit="contain" style={style} />
);

export const LostConnection = () => (
  <Picture source={widgetPictures.networkFailure} style={look.connection} />
);

const look = styles({ connection: { width: scale(490), height: scale(300) } });
