/*
 * Draws the shop picture as a circle: equal sides with a radius of half their length.
 */
import { messagePictures } from "@assets/message";
import { scale } from "@globals";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";

export const ShopLogo = () => <Picture source={messagePictures.shop} style={look.logo} />;

const look = styles({ logo: { width: scale(160), height: scale(160), borderRadius: "50%" } });
