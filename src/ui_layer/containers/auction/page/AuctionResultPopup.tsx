/*
 * Shows the end of an auction in a modal box, with one content for the winner and another for
 * everybody else. The caller owns `show`, and an effect turns it into calls on the box. The
 * buttons and the closing box only report back through the two callbacks, so the caller must turn
 * `show` false in both, as AuctionNewCarDetail does.
 */
import { auctionPictures } from "@assets/auction";
import { DialogButtons } from "@components/dialogs/DialogButtons";
import { PriceText } from "@components/prices/PriceText";
import { f36, f44, ground, ink, scale, space } from "@globals";
import { ModalBox } from "@platform/overlay/ModalBox";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { useEffect, useRef } from "react";
import { Yuan } from "../parts";

interface AuctionResultPopupProps {
  show?: boolean;
  /**
   * Both contents draw a missing price as 0.
   */
  winPrice?: number | undefined;
  /**
   * Left out, it counts as won, so a caller without an outcome has to pass false;
   * AuctionNewCarDetail does so by comparing with true.
   */
  success?: boolean;
  /** The winner goes on to the pick-up form. */
  callBackFun: () => void;
  /** Every other way of closing it. */
  cancle: () => void;
}

/** Tells who took part in an auction whether he has won. */
export function AuctionResultPopup({ show = false, success = true, ...view }: AuctionResultPopupProps) {
  const box = useRef<ModalBox>(null);
  // ModalBox is opened and closed through its ref, not by a prop. With `show` as the only
  // dependency, a new price or callback redraws the content without opening the box again.
  useEffect(() => (show ? box.current?.open() : box.current?.close()), [show]);
  // The closing handler is passed only while `show` is true, so a box that closes after the caller
  // has turned it off does not call `cancle` a second time.
  return (
    <ModalBox ref={box} style={look.card} onClosing={show ? view.cancle : undefined}>
      {success ? <Won {...view} /> : <Lost {...view} />}
    </ModalBox>
  );
}

/**
 * Offers two ways on: `cancle` leaves the claim for later, `callBackFun` leads to the pick-up
 * form.
 */
const Won = ({ winPrice = 0, callBackFun, cancle }: AuctionResultPopupProps) => (
  <>
    <Box style={look.words}>
      <Picture source={auctionPictures.won} fit="contain" style={look.picture} />
      <Text style={[look.title, look.red]}>竞拍成功！</Text>
      <Box style={look.line}>
        <Text style={look.text}>恭喜您竞拍成功，成交价：</Text>
        <Yuan amount={winPrice} w="b" />
      </Box>
      <Text style={look.text}>请您尽快填写提车信息。</Text>
      <Text style={look.note}>*已支付保证金不可退还，将自动转为购车定金。</Text>
    </Box>
    <DialogButtons
      left={{ text: "取消", onPress: cancle }}
      right={{ text: "填写提车信息", textStyle: look.red, onPress: callBackFun }}
    />
  </>
);

/**
 * There is nothing to claim here, so `callBackFun` stays unused and the single button only
 * dismisses.
 */
const Lost = ({ winPrice = 0, cancle }: AuctionResultPopupProps) => (
  <>
    <Box style={look.words}>
      <Picture source={auctionPictures.lost} fit="contain" style={look.picture} />
      <Text style={look.title}>很遗憾...</Text>
      <Box style={look.line}>
        <Text style={look.text}>该拍品已被他人获得，成交价：</Text>
        <PriceText yuan={winPrice} asGiven w="b" />
      </Box>
    </Box>
    <DialogButtons right={{ text: "我知道了", onPress: cancle }} />
  </>
);

const look = styles({
  card: {
    width: scale(1000),
    margin: `${scale(450)}px auto auto`,
    borderRadius: 10,
    overflow: "hidden",
    background: ground.card,
  },
  words: { padding: `${space.edge}px ${space.near}px`, alignItems: "center", gap: space.tight },
  picture: { width: "100%", height: scale(260) },
  title: { marginBottom: space.tight, fontSize: 18, fontWeight: 600, color: ink.main },
  red: { color: ink.red },
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "baseline", justifyContent: "center" },
  text: { fontSize: f44, color: ink.main },
  note: { marginTop: space.tight, fontSize: f36, textAlign: "center", color: ink.note },
});
