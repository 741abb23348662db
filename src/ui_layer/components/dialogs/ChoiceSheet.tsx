/*
 * Lists choices of any type in a sheet at the bottom and tells the host which one was tapped, or
 * that the sheet closed without a choice. A flag keeps the two apart: opening clears it, a tap on
 * a row sets it, and the handler for closing reads it. The host draws what is inside a row, while
 * the touch area, the dividing line and the ticks are added here.
 */
import { MainButton } from "@components/buttons/MainButton";
import { Tick } from "@components/shelf/Tick";
import { ground, ink, scale, space, stroke } from "@globals";
import { ModalBox } from "@platform/overlay/ModalBox";
import { Scroll } from "@platform/view/Scroll";
import { inRow, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { Component, createRef, type ReactNode } from "react";

interface ChoiceSheetProps<T> {
  title?: string;
  choices: readonly T[];
  row: (choice: T) => ReactNode;
  rowStyle?: Style;
  /** Gives the rows ticks, and this one's is set; -1 for none. */
  ticked?: number | undefined;
  /** The sheet has closed by then. */
  onChoose: (choice: T, index: number) => void;
  /** It closes without a tap on a row. */
  onDismiss?: () => void;
  /** In place of the button "关闭". */
  foot?: ReactNode;
  /** Stands in for rows that aren't there. */
  children?: ReactNode;
}

/** Rows at the bottom of the screen, of which a tap chooses one. Opened through a reference. */
export class ChoiceSheet<T> extends Component<ChoiceSheetProps<T>> {
  private readonly box = createRef<ModalBox>();
  /**
   * Stays true after a choice until `open` clears it, so the sheet must be opened through that
   * method and not through the box itself.
   */
  private hasChosen = false;

  open = (): void => {
    this.hasChosen = false;
    this.box.current?.open();
  };

  close = (): void => this.box.current?.close();

  private choose(choice: T, index: number): void {
    // Must be set before `close`, because the closing handler reads it; otherwise a choice could
    // be reported as a dismissal too.
    this.hasChosen = true;
    this.close();
    this.props.onChoose(choice, index);
  }

  private closing = () => {
    if (!this.hasChosen) this.props.onDismiss?.();
  };

  /**
   * Leaving out `ticked` makes the rows buttons without ticks; any number makes them radios. With
   * 2 the third row is set, and with -1 none is, as no index matches. Keys are places, so equal
   * choices may stand in the list twice.
   */
  private row = (choice: T, index: number) => {
    const { row, rowStyle = look.row, ticked } = this.props;
    return (
      <Touch
        key={index}
        style={[rowStyle, look.line]}
        role={ticked === undefined ? "button" : "radio"}
        checked={index === ticked}
        onPress={() => this.choose(choice, index)}
      >
        {row(choice)}
        {ticked !== undefined && <Tick on={index === ticked} />}
      </Touch>
    );
  };

  override render() {
    // A `foot` of null still brings the default button, since `??` replaces null as well as
    // undefined; false leaves the foot empty.
    const { title, choices, foot, children } = this.props;
    return (
      <ModalBox
        ref={this.box}
        place="bottom"
        backdrop="rgba(0,0,0,.2)"
        style={look.sheet}
        onClosing={this.closing}
      >
        {title && <Text style={[look.title, look.line]}>{title}</Text>}
        <Scroll style={look.rows}>{choices.length > 0 ? choices.map(this.row) : children}</Scroll>
        {foot ?? <MainButton pinned text="关闭" onPress={this.close} />}
      </ModalBox>
    );
  }
}

/**
 * For hosts that draw a simple text in `row`: it takes the free width, which pushes a tick to the
 * far end of the line.
 */
export const choiceText = styles({ plain: { flex: 1, fontSize: scale(48), color: ink.main } });

const look = styles({
  sheet: { width: "100%", maxHeight: "80%", background: ground.card },
  title: { fontSize: 16, fontWeight: "bold", lineHeight: scale(160), color: ink.main, textAlign: "center" },
  rows: { flex: "1 1 auto" },
  row: { minHeight: Math.max(45, scale(165)), padding: `0 ${space.edge}px`, ...inRow, gap: space.block },
  line: { borderBottom: `1px solid ${stroke.divider}` },
});
