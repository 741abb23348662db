import { DialogButtons } from "@components/dialogs/DialogButtons";
import { givenText, HelperUtils, settings } from "@globals";
import { ModalBox } from "@platform/overlay/ModalBox";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Component, createRef } from "react";

export interface UpdateModalProps {
  title?: string;
  /** What the update is. Without it there is none, and the dialog stays away. */
  context?: string;
  leftButtonTitle?: string;
  rightButtonTitle?: string;
  /** Without the button that puts the update off. */
  forceUpdate?: boolean;
  onClosed?: () => void;
}

/** Sends the user to the app's page in the App Store. Shown and hidden through a reference. */
export class UpdateModal extends Component<UpdateModalProps> {
  private readonly box = createRef<ModalBox>();

  setModalVisible = (visible: boolean): void => {
    if (visible && givenText(this.props.context)) this.box.current?.open();
    else this.box.current?.close();
  };

  /** The dialog stays: the user may come back without the update. */
  updateVersion = (): void => HelperUtils.openUrl(settings.appStorePage);

  override render() {
    const { title, context, forceUpdate, onClosed } = this.props;
    const leftButtonTitle = givenText(this.props.leftButtonTitle) ?? "稍后更新";
    const rightButtonTitle = givenText(this.props.rightButtonTitle) ?? "前往appStore更新";
    return (
      <ModalBox ref={this.box} style={look.box} onClosed={onClosed}>
        <Text style={look.title}>{givenText(title) ?? "davo"}</Text>
        <Text style={look.context}>{givenText(context)}</Text>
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
  update: { flex: 1.7 },
});
