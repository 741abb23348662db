/*
 * Shows an alert whose texts and button handlers can differ each time. The properties for these
 * are gathered once, at creation, as defaults; each showing fills a complete state from its own
 * values and those defaults, and then opens the box. The buttons run the handler held in state
 * before they close it. The title and the colours are read from the properties at every draw
 * instead, so they can change later.
 */
import { CommonStyleConstants } from "@components/basics/CommonStyleConstants";
import { LogInfo } from "@globals";
import { ModalBox } from "@platform/overlay/ModalBox";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Component, createRef } from "react";
import { DialogButtons } from "./DialogButtons";

/** What each showing may say and do in its own way. */
interface AlertContent {
  context: string;
  subContext: string;
  leftButtonTitle: string;
  rightButtonTitle: string;
  submit: () => void;
  cancel: () => void;
}

interface CustomAlertProps extends Partial<AlertContent> {
  title?: string;
  leftButtonTextColor?: string;
  rightButtonTextColor?: string;
  leftButtonBackgroundColor?: string;
  rightButtonBackgroundColor?: string;
}

/** A message with a smaller line and two coloured buttons. Opened through a reference. */
export class CustomAlert extends Component<CustomAlertProps, AlertContent> {
  /** Read once: what a showing leaves out. */
  private readonly defaults: AlertContent = {
    context: this.props.context ?? "弹窗内容",
    subContext: this.props.subContext ?? "",
    leftButtonTitle: this.props.leftButtonTitle ?? "取消",
    rightButtonTitle: this.props.rightButtonTitle ?? "确定",
    submit: this.props.submit ?? (() => LogInfo("you click submit!")),
    cancel: this.props.cancel ?? (() => LogInfo("you click cancel!")),
  };
  /**
   * Begins as the very same object as the defaults. `setState` builds a new one, so the defaults
   * stay as they were.
   */
  override state = this.defaults;
  private readonly box = createRef<ModalBox>();

  /**
   * Empty values bring back all the defaults, handlers included, whatever an earlier showing had
   * set.
   */
  show = (): void => this.showWithParams({});

  /** Opens with these values; missing and empty ones are the defaults again. */
  showWithParams = (params: Partial<AlertContent>): void => {
    // All six values are set at each call, so nothing is left over from the showing before. As
    // `||` is used, an empty text counts as missing: with no properties given, `{ context: "",
    // subContext: "a" }` shows "弹窗内容" above "a".
    const { defaults } = this;
    this.setState({
      context: params.context || defaults.context,
      subContext: params.subContext || defaults.subContext,
      leftButtonTitle: params.leftButtonTitle || defaults.leftButtonTitle,
      rightButtonTitle: params.rightButtonTitle || defaults.rightButtonTitle,
      submit: params.submit || defaults.submit,
      cancel: params.cancel || defaults.cancel,
    });
    this.box.current?.open();
  };

  selectSure = (): void => {
    // Runs before the close, so if the handler throws, the box stays open. A handler that shows
    // this same alert again would have it closed by the next line.
    this.state.submit();
    this.box.current?.close();
  };

  /**
   * Belongs to the left button, with the same order as the right one: the handler first, then the
   * close.
   */
  dismissSharePop = (): void => {
    this.state.cancel();
    this.box.current?.close();
  };

  override render() {
    const { context, subContext, leftButtonTitle, rightButtonTitle } = this.state;
    // `textNormal` is declared below the class, which works because this default is only evaluated
    // when drawing, after the module has loaded.
    const {
      title,
      leftButtonTextColor = textNormal,
      rightButtonTextColor = "white",
      leftButtonBackgroundColor = "white",
      rightButtonBackgroundColor = "#de2f51",
    } = this.props;
    // An empty `context` drops the whole message block, the smaller line too. That takes an empty
    // `context` property, which `??` keeps as a default; an empty one given to a showing falls
    // back to that default.
    return (
      <ModalBox ref={this.box} style={look.box} animated={false}>
        {title && <Text style={look.title}>{title}</Text>}
        {context && (
          <Box style={look.message}>
            <Text style={look.context}>{context}</Text>
            {subContext && <Text style={look.subContext}>{subContext}</Text>}
          </Box>
        )}
        <DialogButtons
          left={{
            text: leftButtonTitle,
            onPress: this.dismissSharePop,
            style: { backgroundColor: leftButtonBackgroundColor },
            textStyle: { color: leftButtonTextColor },
          }}
          right={{
            text: rightButtonTitle,
            onPress: this.selectSure,
            style: { backgroundColor: rightButtonBackgroundColor },
            textStyle: { color: rightButtonTextColor },
          }}
        />
      </ModalBox>
    );
  }
}

/**
 * Read once as the module loads, so the width of the box is fixed from then on: a device width of
 * 375 gives 300.
 */
const { deviceWidth, textNormal, textGray } = CommonStyleConstants;
const look = styles({
  box: { width: deviceWidth * 0.8, borderRadius: 2.5, backgroundColor: "white", overflow: "hidden" },
  title: {
    padding: "20px 20px 0",
    fontSize: 16,
    lineHeight: 24,
    fontWeight: "bold",
    color: textNormal,
    textAlign: "center",
  },
  message: { padding: "24px 20px", alignItems: "center", gap: 8 },
  context: { fontSize: 16, lineHeight: 24, color: textNormal, textAlign: "center", textWrap: "balance" },
  subContext: { fontSize: 13, lineHeight: 20, color: textGray, textAlign: "center", textWrap: "balance" },
});
