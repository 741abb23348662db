/*
 * Keeps a message and a reference to a question box, so that a host can open the dialog with a
 * text of the moment. The two buttons differ in order: confirming closes the box and then calls
 * the host, dismissing calls the host and then closes. A plain `close` calls neither of the host's
 * callbacks.
 */
import { globalstyles, themeColor } from "@globals";
import type { ModalBox } from "@platform/overlay/ModalBox";
import { type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Component, createRef, type ReactNode } from "react";
import { ConfirmBox } from "./ConfirmBox";

interface ConfirmModalProps {
  /** Open when first drawn. */
  show?: boolean;
  leftButtonText?: string;
  rightButtonText?: string;
  dismiss?: () => void;
  confirm?: () => void;
  contentStyle?: Style;
  leftButtonTextStyle?: Style;
  rightButtonTextStyle?: Style;
  /** In place of the text given to `open`. */
  children?: ReactNode;
}

/** A message, or the host's own content, with two buttons. Opened through a reference. */
export class ConfirmModal extends Component<ConfirmModalProps, { text: string }> {
  override state = { text: "" };
  private readonly box = createRef<ModalBox>();

  override componentDidMount() {
    // Looked at only here, so changing `show` later neither opens nor closes the dialog. The text
    // is empty in this case, which suits a host that passes children.
    if (this.props.show) this.open();
  }

  open = (text = ""): void => {
    // Set at each opening, so a call without a text clears the last message instead of showing it
    // again.
    this.setState({ text });
    this.box.current?.open();
  };

  close = (): void => this.box.current?.close();

  /** Closes first, so that what it runs may open the dialog again. */
  confirm = (): void => {
    this.close();
    this.props.confirm?.();
  };

  dismiss = (): void => {
    // The host hears first, so a dialog that it reopened in this callback would be shut by the
    // close that follows.
    this.props.dismiss?.();
    this.close();
  };

  override render() {
    const { leftButtonText = "取消", rightButtonText = "确定", contentStyle, children } = this.props;
    const { leftButtonTextStyle, rightButtonTextStyle = look.right } = this.props;
    return (
      <ConfirmBox
        ref={this.box}
        contentStyle={contentStyle}
        left={{ text: leftButtonText, textStyle: leftButtonTextStyle, onPress: this.dismiss }}
        right={{ text: rightButtonText, textStyle: rightButtonTextStyle, onPress: this.confirm }}
      >
        {children ?? <Text style={look.message}>{this.state.text}</Text>}
      </ConfirmBox>
    );
  }
}

const look = styles({
  message: {
    fontSize: 16,
    lineHeight: 24,
    color: globalstyles.textGray,
    textAlign: "center",
    textWrap: "balance",
  },
  right: { color: themeColor },
});
