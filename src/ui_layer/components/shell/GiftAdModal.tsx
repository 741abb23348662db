/*
 * Shows one picture in a box that its owner opens and closes through `show` and `hide`. A tap on
 * the picture closes the box and then calls the owner, while the cross only closes it.
 */
import { shellPictures } from "@assets/shell";
import { scale } from "@globals";
import { ModalBox } from "@platform/overlay/ModalBox";
import { Icon } from "@platform/view/Icon";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import { Component, createRef } from "react";

interface GiftAdModalProps {
  giftAdImage: string;
  onGiftAdClick: () => void;
}

/** An advert as a popup over the screen, opened through a reference. */
export class GiftAdModal extends Component<GiftAdModalProps> {
  private readonly box = createRef<ModalBox>();

  show = (): void => this.box.current?.open();
  hide = (): void => this.box.current?.close();

  private open = () => {
    // Closed first, so that the popup is not left over whatever the owner's callback opens.
    this.hide();
    this.props.onGiftAdClick();
  };

  override render() {
    return (
      <ModalBox ref={this.box} style={look.box}>
        <Touch feedback="none" label="活动" onPress={this.open}>
          <Picture source={this.props.giftAdImage} fit="contain" style={look.picture} />
        </Touch>
        <Touch style={look.close} hitSlop={8} label="关闭活动" onPress={this.hide}>
          <Icon source={shellPictures.close} size={CLOSE} color="#fff" />
        </Touch>
      </ModalBox>
    );
  }
}

/**
 * The side of the cross also places it: a full side past the right edge and half a side above the
 * top, so it leaves the picture clear.
 */
const CLOSE = scale(97);
const look = styles({
  box: { width: scale(894), height: scale(944) },
  picture: { width: "100%", height: scale(944) },
  close: { position: "absolute", top: -CLOSE / 2, right: -CLOSE },
});
