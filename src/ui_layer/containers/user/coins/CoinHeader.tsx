/*
 * Draws the top of the coin page on a picture: title bar, balance and recharge button. It keeps no
 * state; the caller supplies the balance and decides what a press on the button does. As the
 * balance may be a string, the caller can also pass a text in place of a number.
 */
import { userIcons, userPictures } from "@assets/user";
import { TitleBar } from "@components/bars/TitleBar";
import { f44, f48, phoneBars, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Picture } from "@platform/view/Picture";
import { centred, inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

/** How many coins the user has, and the way to more. */
export const CoinHeader = ({ balance, onRecharge }: { balance: number | string; onRecharge: () => void }) => (
  <Picture source={userPictures.header} style={look.header}>
    <TitleBar title="vu币" bgTransparent noLine />
    <Box style={look.caption}>
      <Icon source={userIcons.coin} size={scale(74)} color="#ffd9a0" />
      <Text style={look.captionText}>vu币余额</Text>
    </Box>
    <Text style={look.balance}>{balance}个 </Text>
    <Touch style={look.button} onPress={onRecharge}>
      <Text style={look.buttonText}>充值</Text>
    </Touch>
  </Picture>
);

/**
 * The header grows by the height of the phone's top bar, which is added inside calc and so has to
 * be a CSS length with its unit. The button's radius of 45 is half its height of 90, which rounds
 * its ends fully.
 */
const look = styles({
  header: { height: `calc(${scale(660)}px + ${phoneBars.top})`, alignItems: "center" },
  caption: { marginTop: scale(40), ...inRow, gap: scale(20) },
  captionText: { fontSize: f48, color: "#fff" },
  balance: {
    marginTop: scale(10),
    fontSize: scale(110),
    fontWeight: "bold",
    lineHeight: scale(150),
    color: "#fff",
  },
  button: {
    width: scale(280),
    height: scale(90),
    marginTop: scale(30),
    ...centred,
    border: "1px solid #fff",
    borderRadius: scale(45),
  },
  buttonText: { fontSize: f44, color: "#fff" },
});
