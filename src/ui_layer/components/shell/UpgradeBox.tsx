/*
 * Draws one panel from plain data: a header picture with the title on it, the body, and up to two
 * buttons. The caller describes the panel as an `UpgradePanel` and gives `offWifi` apart from it,
 * so the sign on the header doesn't depend on which panel is shown. Nothing is kept here; what a
 * press does is the caller's `onPress`.
 */
import { shellPictures } from "@assets/shell";
import { type DialogButton, DialogButtons } from "@components/dialogs/DialogButtons";
import { f44, f46, scale, textNormal, themeColor } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { ReactNode } from "react";

/**
 * Text and action only: the styles are added when the panel is drawn, so that all panels look
 * alike.
 */
type Button = Pick<DialogButton, "text" | "onPress">;

export interface UpgradePanel {
  title: string;
  /**
   * A string is wrapped in centred text; any other node is drawn as it is and must bring its own
   * style.
   */
  body: ReactNode;
  /**
   * False is allowed so that a caller can write a condition in front of the button with `&&`.
   */
  left?: Button | false;
  right?: Button | false;
}

/** One panel of the installer offer: the pictured header, what it says, and its buttons. */
export function UpgradeBox({ title, body, left, right, offWifi }: UpgradePanel & { offWifi: boolean }) {
  return (
    <Box style={look.box}>
      <Picture source={shellPictures.upgradeHeader} style={look.header}>
        {offWifi && <Icon source={shellPictures.wifi} size={scale(82)} color="#fff" style={look.wifi} />}
        <Text style={look.title}>{title}</Text>
      </Picture>
      <Box style={look.body}>{typeof body === "string" ? <Text style={look.text}>{body}</Text> : body}</Box>
      <DialogButtons
        style={look.buttons}
        left={left && { ...left, style: look.left, textStyle: look.leftText }}
        right={right && { ...right, style: look.right, textStyle: look.rightText }}
      />
    </Box>
  );
}

/**
 * The box clips what it holds, which gives the header and the buttons its round corners; they set
 * none of their own.
 */
const look = styles({
  box: { borderRadius: scale(40), overflow: "hidden", background: "#fff" },
  header: { height: scale(390) },
  wifi: { position: "absolute", top: scale(145), left: scale(30) },
  title: {
    marginTop: scale(225),
    fontSize: scale(70),
    fontWeight: "bold",
    color: "#fff",
    textAlign: "center",
  },
  body: { minHeight: scale(270), padding: scale(60), justifyContent: "center" },
  text: { fontSize: f44, lineHeight: f44 * 1.6, color: textNormal, textAlign: "center" },
  buttons: { height: scale(154), borderTopWidth: 0 },
  left: { background: "#e2e2e2", borderRightWidth: 0 },
  leftText: { fontSize: f46, color: textNormal },
  right: { background: themeColor },
  rightText: { fontSize: f46, color: "#fff" },
});
