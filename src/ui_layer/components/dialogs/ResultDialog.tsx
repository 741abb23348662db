/*
 * Shows an icon and a short text in a modal box over a transparent backdrop, and closes it by a
 * timer. Each opening replaces text, icon and timer together.
 */
import { icons } from "@assets/icons";
import { deviceHeight, deviceWidth, fc1, themeColor } from "@globals";
import { ModalBox } from "@platform/overlay/ModalBox";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { createRef } from "react";

const LASTS_MS = 1000;

/** Says that something is done, and goes by itself. */
export class ResultDialog extends Screen<{ onClosed?: () => void }, { text: string; icon: string }> {
  override state = { text: "", icon: icons.done };
  private readonly box = createRef<ModalBox>();
  /**
   * Does nothing at first, so that the first opening can call it without a check.
   */
  private stop = () => {};

  open = (text = "", icon = icons.done): void => {
    // Left-out arguments go back to an empty text and the done icon, so nothing of an earlier
    // message stays.
    this.setState({ text, icon });
    this.box.current?.open();
    // The old timer must go before a new one is set: opened at 0 and again at 600 ms, the box
    // closes at 1600, not at 1000.
    this.stop();
    this.stop = this.later(LASTS_MS, this.close);
  };

  close = (): void => this.box.current?.close();

  override render() {
    return (
      <ModalBox ref={this.box} backdrop="transparent" style={look.box} onClosed={this.props.onClosed}>
        <Icon source={this.state.icon} size={44} color={themeColor} />
        <Box role="status">
          <Text style={look.text}>{this.state.text}</Text>
        </Box>
      </ModalBox>
    );
  }
}

const look = styles({
  box: {
    minWidth: Math.max(deviceWidth * 0.3, 120),
    maxWidth: "70%",
    minHeight: deviceHeight * 0.2,
    padding: 16,
    ...centred,
    gap: 14,
    borderRadius: 10,
    background: "#fff",
    boxShadow: "0 4px 24px rgba(0,0,0,.18)",
  },
  text: { fontSize: 16, color: fc1, textAlign: "center", textWrap: "balance" },
});
