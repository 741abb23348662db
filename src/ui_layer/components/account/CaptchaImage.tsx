import { f36, HelperUtils, ink, scale } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { clock } from "@platform/clock";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { Component } from "react";

/** The picture whose text only a person can read. A tap asks for another one. */
export class CaptchaImage extends Component<{ mobile?: string; type?: number }, { address: string }> {
  override state = { address: this.newAddress() };

  refresh = () => this.setState({ address: this.newAddress() });

  /** The time makes each address a new one, which no cache answers. */
  private newAddress(): string {
    const { devid } = HelperUtils.getDeviceInfo();
    const { mobile = "", type } = this.props;
    const purpose = type === undefined ? { mobile } : { type };
    return addressOf(ApiEndpoints.GET_PIC_VERIFY_CODE, { time: clock.now(), devid, ...purpose });
  }

  override render() {
    return (
      <Touch style={look.frame} label="图形验证码，点击刷新" onPress={this.refresh}>
        <Text style={look.hint}>点击刷新</Text>
        <Picture source={this.state.address} fit="contain" style={look.picture} />
      </Touch>
    );
  }
}

const SIZE = { width: scale(270), height: scale(100) };
const look = styles({
  frame: { ...SIZE, borderRadius: 4, background: "#f3f4f6", overflow: "hidden" },
  /** Seen while there is no picture. */
  hint: {
    position: "absolute",
    inset: 0,
    fontSize: f36,
    lineHeight: SIZE.height,
    textAlign: "center",
    color: ink.note,
  },
  picture: { ...SIZE, position: "relative" },
});
