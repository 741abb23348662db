import { icons } from "@assets/icons";
import { ground, ink, stroke } from "@globals";
import { ModalBox, type ModalBoxProps } from "@platform/overlay/ModalBox";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Scroll } from "@platform/view/Scroll";
import { centred, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { Component, createRef, type ReactNode } from "react";

interface BottomSheetProps extends Pick<ModalBoxProps, "animated" | "backdrop" | "swipeCloses"> {
  /** A text stands in the middle; anything else, such as goods with their price, fills the head. */
  title: ReactNode;
  /** Stays below the content while that scrolls: the button that confirms. */
  foot?: ReactNode;
  /** After every close, whoever closed it. */
  onClosed?: () => void;
  /** For a height of its own; else it is as high as its content, up to most of the screen. */
  style?: Style;
  children: ReactNode;
}

/** A sheet that rises from the lower edge, with a title and a close button. Opened through a reference. */
export class BottomSheet extends Component<BottomSheetProps> {
  private readonly box = createRef<ModalBox>();

  open = (): void => this.box.current?.open();
  close = (): void => this.box.current?.close();

  override render() {
    const { title, foot, style, children, ...box } = this.props;
    return (
      <ModalBox ref={this.box} place="bottom" style={[look.sheet, style]} {...box}>
        <Box style={look.head}>
          {typeof title === "string" ? (
            <Text lines={1} style={look.title}>
              {title}
            </Text>
          ) : (
            title
          )}
          <Touch style={look.close} label="关闭" onPress={this.close}>
            <Icon source={icons.close} size={20} color={ink.second} />
          </Touch>
        </Box>
        <Scroll style={look.content}>{children}</Scroll>
        {foot}
      </ModalBox>
    );
  }
}

const HEAD = 50;
const look = styles({
  sheet: { width: "100%", maxHeight: "80%", borderRadius: "12px 12px 0 0", background: ground.card },
  head: {
    minHeight: HEAD,
    paddingRight: HEAD,
    justifyContent: "center",
    borderBottom: `1px solid ${stroke.divider}`,
  },
  title: { paddingLeft: HEAD, fontSize: 16, fontWeight: "bold", textAlign: "center", color: ink.main },
  close: {
    position: "absolute",
    top: 0,
    right: 0,
    width: HEAD,
    height: HEAD,
    ...centred,
  },
  content: { flex: "1 1 auto" },
});
