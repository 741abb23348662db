import { DialogButtons } from "@components/dialogs/DialogButtons";
import { HelperUtils, settings } from "@globals";
import { ModalBox } from "@platform/overlay/ModalBox";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Component, createRef } from "react";

export interface UpdateModalProps {
  title?: string;
  context?: string;
  leftButtonTitle?: string;
  rightButtonTitle?: string;
  /** Without the button that puts the update off. */
  forceUpdate?: boolean;
  onClosed?: () => void;
}

const CONTEXT = ["版本：0.02", "包大小：48.7M", "更新时间：2016-10-20 10:00", "更新说明：测试升级"].join(
  "\n",
);

/** Sends the user to the app's page in the App Store. Shown and hidden through a reference. */
export class UpdateModal extends Component<UpdateModalProps> {
  private readonly box = createRef<ModalBox>();

  setModalVisible = (visible: boolean): void => {
    if (visible) this.box.current?.open();
    else this.box.current?.close();
  };

  /** The dialog stays: the user may come back without the update. */
  updateVersion = (): void => HelperUtils.openUrl(settings.appStorePage);

  override render() {
    const { title = "davo", context = CONTEXT, forceUpdate = false, onClosed } = this.props;
    const { leftButtonTitle = "稍后更新", rightButtonTitle = "前往appStore更新" } = this.props;
    return (
      <ModalBox ref={this.box} style={look.box} onClosed={onClosed}>
        <Text style={look.title}>{title}</Text>
        <Text style={look.context}>{context}</Text>
        <DialogButtons
          style={look.buttons}
          left={!forceUpdate && { text: leftButtonTitle, onPress: () => this.setModalVisible(false) }}
          right={{ text: rightButtonTitle, style: look.update, onPress: this.updateVersion }}
        />
      </ModalBox>
    );
  }
}

const look = styles({
  box: { width: "80%", maxWidth: 340, borderRadius: 10, padding: "20px 20px 0", background: "#fff" },
  title: { fontSize: 18, fontWeight: 600, color: "#333" },
  context: { marginTop: 8, fontSize: 14, lineHeight: 22, color: "#666" },
  buttons: { margin: "16px -20px 0" },
  update: { flex: 1.4 },
});
