/*
 * Shows photos over the whole screen, beginning with the one that the caller picks. The picked
 * index is the only state: open stores it, ZoomPager takes it as first page, and the indicator
 * counts from one, so page 0 of 3 reads 1/3. Whether the box is open is left to ModalBox, which is
 * worked through a reference.
 */
import { icons } from "@assets/icons";
import { ZoomPager } from "@components/pictures/ZoomPager";
import { ink, phoneBars, scale, space } from "@globals";
import { ModalBox } from "@platform/overlay/ModalBox";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Component, createRef } from "react";
import { RoundButton } from "../RoundButton";

/** A refund's photos over the whole screen. Opened through a reference. */
export class VoucherImageViewer extends Component<{ images: readonly string[] }, { currentIndex: number }> {
  override state = { currentIndex: 0 };
  private readonly box = createRef<ModalBox>();

  /**
   * The box opens in setState's callback, when the new index is already in place. Opened earlier,
   * it could begin with the photo of the last time.
   */
  open = (currentIndex: number): void => this.setState({ currentIndex }, this.box.current?.open);

  private close = () => this.box.current?.close();

  override render() {
    const { images } = this.props;
    return (
      <ModalBox ref={this.box} backdrop="#000" style={look.screen}>
        <ZoomPager
          images={images}
          firstPage={this.state.currentIndex}
          indicator={(shown) => <Text style={look.indicator}>{`${shown + 1}/${images.length}`}</Text>}
        />
        <RoundButton icon={icons.previous} label="返回" style={look.back} onPress={this.close} />
      </ModalBox>
    );
  }
}

const look = styles({
  screen: { width: "100%", height: "100%" },
  back: { position: "absolute", left: space.edge, top: `calc(8px + ${phoneBars.status})` },
  indicator: {
    position: "absolute",
    bottom: scale(160),
    alignSelf: "center",
    padding: "4px 14px",
    borderRadius: 14,
    fontSize: 14,
    color: ink.onColour,
    background: "rgba(70,70,70,.7)",
  },
});
