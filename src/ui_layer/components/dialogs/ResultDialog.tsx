import { carIcons } from "@assets/myCar";
import { globalstyles } from "@globals";
import { ModalBox } from "@platform/overlay/ModalBox";
import { Screen } from "@platform/Screen";
import { Icon } from "@platform/view/Icon";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { createRef } from "react";

const LASTS_MS = 1000;

/** Says that something is done, and goes by itself. */
export class ResultDialog extends Screen<object, { text: string }> {
  override state = { text: "" };
  private readonly box = createRef<ModalBox>();
  private stop = () => {};

  open = (text = ""): void => {
    this.setState({ text });
    this.box.current?.open();
    this.stop();
    this.stop = this.later(LASTS_MS, this.close);
  };

  close = (): void => this.box.current?.close();

  override render() {
    return (
      <ModalBox ref={this.box} backdrop="transparent" style={look.box}>
        <Icon source={carIcons.done} size={44} color={globalstyles.themeColor} />
        <Text style={look.text}>{this.state.text}</Text>
      </ModalBox>
    );
  }
}

const { deviceWidth, deviceHeight, fc1 } = globalstyles;
const look = styles({
  box: {
    width: Math.max(deviceWidth * 0.3, 120),
    height: deviceHeight * 0.2,
    alignItems: "center",
    justifyContent: "center",
    gap: 14,
    borderRadius: 10,
    background: "#fff",
    boxShadow: "0 4px 24px rgba(0,0,0,.18)",
  },
  text: { fontSize: 16, color: fc1 },
});
