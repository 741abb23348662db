/*
 * Wraps content in a modal card that its owner opens and closes through a ref. Both calls are
 * passed on to the ModalBox, which keeps the open state; the round button takes the same way as an
 * outside call to close. onClosed is handed to the box, so the owner hears of the end from there.
 */
import { icons } from "@assets/icons";
import { f50, ground, ink, scale } from "@globals";
import { ModalBox } from "@platform/overlay/ModalBox";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { centred, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { Component, createRef, type ReactNode } from "react";

interface ClosableCardProps {
  title?: string;
  /**
   * Comes after the card's own look, to adjust the card and not the column around it.
   */
  style?: Style;
  onClosed?: () => void;
  children: ReactNode;
}

/** A card in the middle of the screen, with a round close button below it. */
export class ClosableCard extends Component<ClosableCardProps> {
  private readonly box = createRef<ModalBox>();

  /**
   * Does nothing while the box isn't mounted.
   */
  open = (): void => this.box.current?.open();
  close = (): void => this.box.current?.close();

  override render() {
    const { title, style, onClosed, children } = this.props;
    return (
      <ModalBox ref={this.box} style={look.column} onClosed={onClosed}>
        <Box style={[look.card, style]}>
          {title && <Text style={look.title}>{title}</Text>}
          {children}
        </Box>
        <Touch style={look.close} label="关闭" onPress={this.close}>
          <Icon source={icons.close} size={22} color={ink.onColour} />
        </Touch>
      </ModalBox>
    );
  }
}

/**
 * The column is limited to 94% of the height, and the card may shrink below its content (minHeight
 * 0). So tall content gives way and the close button keeps its place on the screen.
 */
const look = styles({
  column: { width: "80%", maxHeight: "94%", gap: scale(60) },
  card: { flexShrink: 1, minHeight: 0, borderRadius: 12, background: ground.card, overflow: "hidden" },
  title: {
    padding: `${scale(44)}px 0`,
    fontSize: f50,
    fontWeight: 600,
    textAlign: "center",
    color: ink.main,
    background: ground.page,
  },
  close: {
    width: 44,
    height: 44,
    alignSelf: "center",
    ...centred,
    border: `1.5px solid ${ink.onColour}`,
    borderRadius: "50%",
    background: ground.dark,
  },
});
