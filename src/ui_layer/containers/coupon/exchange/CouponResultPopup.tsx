/*
 * Shows an icon and a short text over its parent for a fixed time. The parent calls show through a
 * ref, and a timer closes the popup again. Presses pass through the layer, so it never blocks what
 * lies under it.
 */
import { icons } from "@assets/icons";
import { f46, ground, ink, scale, space } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

/**
 * The exchange page waits just as long before it closes.
 */
export const POPUP_MS = 1500;

/** Tells an outcome and goes by itself. The form under it stays in use. */
export class CouponResultPopup extends Screen<object, { open: boolean; success: boolean; text: string }> {
  override state = { open: false, success: false, text: "" };
  /**
   * Does nothing until the first show, which can therefore call it without a check.
   */
  private stop = () => {};

  show = (success: boolean, text: string): void => {
    this.setState({ open: true, success, text });
    // Ends the timer of the message before. Without this, a text shown 1000 ms after another would
    // vanish after 500 ms instead of 1500.
    this.stop();
    // The text stays in the state, so the box keeps its content while it fades out.
    this.stop = this.later(POPUP_MS, () => this.setState({ open: false }));
  };

  override render() {
    const { open, success, text } = this.state;
    return (
      <Box style={[look.layer, open && look.open]} role="status">
        {text && (
          <Box style={[look.box, text.length > 10 && look.wide]}>
            <Icon
              source={success ? icons.done : icons.clear}
              size={44}
              color={success ? ink.green : ink.red}
            />
            <Text style={look.text}>{text}</Text>
          </Box>
        )}
      </Box>
    );
  }
}

const look = styles({
  layer: {
    position: "absolute",
    inset: 0,
    ...centred,
    pointerEvents: "none",
    opacity: 0,
    visibility: "hidden",
    transition: "opacity .2s linear, visibility .2s",
  },
  open: { opacity: 1, visibility: "visible" },
  box: {
    width: scale(520),
    padding: `${scale(70)}px ${space.near}px`,
    alignItems: "center",
    gap: space.block,
    borderRadius: 10,
    background: ground.card,
    boxShadow: "0 4px 24px rgba(0,0,0,.18)",
  },
  wide: { width: scale(740) },
  text: { fontSize: f46, color: ink.main, textAlign: "center" },
});
