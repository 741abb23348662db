import { widgetPictures } from "@assets/widgets";
import { globalstyles } from "@globals";
import { ModalBox } from "@platform/overlay/ModalBox";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import { Component, createRef } from "react";

/** Takes every touch while something is under way, and tells of a tap. */
export class GifLoadingModal extends Component<{ onClick?: (() => void) | undefined }> {
  private readonly modal = createRef<ModalBox>();

  showLoading = (): void => this.modal.current?.open();
  hideLoading = (): void => this.modal.current?.close();

  override render() {
    return (
      <ModalBox
        ref={this.modal}
        animated={false}
        closable={false}
        backdrop="rgba(0, 0, 0, 0.1)"
        style={look.box}
      >
        <Touch style={look.area} feedback="none" label="加载中" onPress={() => this.props.onClick?.()}>
          <Picture source={widgetPictures.loading} style={look.picture} />
        </Touch>
      </ModalBox>
    );
  }
}

const { exchange } = globalstyles;
const look = styles({
  box: { width: "100%", height: "100%" },
  area: { flex: 1, alignItems: "center", justifyContent: "center", cursor: "default" },
  picture: { width: exchange(120), height: exchange(120) },
});
