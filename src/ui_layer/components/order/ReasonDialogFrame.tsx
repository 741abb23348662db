/*
 * Shows a list of reasons as radio rows in a modal box and hands the picked one to its owner. The
 * owner holds a ref and calls `open`; from then on the selected index in the state is what the
 * rows and `confirm` share. Pressing a row merely moves that index, and nothing reaches `commit`
 * before the confirming button is pressed. Cancelling closes the box and leaves the index where it
 * was.
 */
import type { CancelReason } from "@app/services/order/OrderDetail";
import { DialogButtons } from "@components/dialogs/DialogButtons";
import { ground, ink, scale, space, stroke } from "@globals";
import { ModalBox, type ModalBoxProps } from "@platform/overlay/ModalBox";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { Component, createRef } from "react";

interface ReasonDialogFrameProps extends Pick<ModalBoxProps, "closable" | "backdrop"> {
  title: string;
  reasons: readonly CancelReason[];
  /** Fills the chosen reason, under white text. */
  highlight?: string;
  /** Hears "确定"; the dialog closes whatever comes of it. */
  commit: (reason: CancelReason) => void;
}

/** Asks for one of some reasons. The choice stays from one opening to the next, unless `open` names another. */
export class ReasonDialogFrame extends Component<ReasonDialogFrameProps, { selectedIndex: number }> {
  /**
   * An index, not a key: if `reasons` changes between openings, the same number may point at
   * another reason.
   */
  override state = { selectedIndex: 0 };
  private readonly box = createRef<ModalBox>();

  /**
   * The default is worked out at each call, so a bare `open()` keeps the last choice, while
   * `open(0)` goes back to the first row. The index isn't checked against `reasons`; one beyond
   * the end marks no row.
   */
  open = (selectedIndex = this.state.selectedIndex): void => {
    this.setState({ selectedIndex });
    this.box.current?.open();
  };

  close = (): void => this.box.current?.close();

  private confirm = () => {
    // Undefined when the list is empty or the index lies beyond it; the dialog then closes without
    // a commit.
    const reason = this.props.reasons[this.state.selectedIndex];
    // Closes before committing, so that a `commit` that throws can't leave the dialog standing.
    this.close();
    if (reason) this.props.commit(reason);
  };

  override render() {
    const { title, reasons, closable = "byBackKey", backdrop, highlight } = this.props;
    // Grows with the list up to eight rows: 3 reasons give 470 + 390 = 860 design pixels, 8 or
    // more give 1510. Longer lists have to scroll.
    const size = { minHeight: scale(470 + 130 * Math.min(reasons.length, 8)) };
    return (
      <ModalBox ref={this.box} style={[look.box, size]} closable={closable} backdrop={backdrop}>
        <Text style={look.title}>{title}</Text>
        <Scroll style={look.reasons}>
          {reasons.map(({ key, value }, index) => (
            <ReasonRow
              key={key}
              text={value}
              highlight={highlight}
              chosen={index === this.state.selectedIndex}
              onPress={() => this.setState({ selectedIndex: index })}
            />
          ))}
        </Scroll>
        <DialogButtons
          left={{ text: "取消", onPress: this.close }}
          right={{ text: "确定", onPress: this.confirm, textStyle: look.confirm }}
        />
      </ModalBox>
    );
  }
}

interface ReasonRowProps {
  text: string;
  chosen: boolean;
  highlight: string | undefined;
  onPress: () => void;
}

/**
 * A chosen chip has two looks: with `highlight` it is filled in that colour and its text changes
 * to suit, without it it gets the red tint and red text. Both the chip and its text test
 * `highlight`, so change them together.
 */
const ReasonRow = ({ text, chosen, highlight, onPress }: ReasonRowProps) => (
  <Touch style={look.row} role="radio" feedback="none" checked={chosen} onPress={onPress}>
    <Box
      style={[
        look.chip,
        chosen && (highlight ? { background: highlight, borderColor: highlight } : look.chosenChip),
      ]}
    >
      <Text style={[look.text, chosen && (highlight ? look.onHighlight : look.chosenText)]}>{text}</Text>
    </Box>
  </Touch>
);

const look = styles({
  box: {
    width: scale(1000),
    maxHeight: "86%",
    borderRadius: 10,
    background: ground.card,
    overflow: "hidden",
  },
  title: { padding: "20px 16px 12px", fontSize: 16, fontWeight: 600, color: ink.main, textAlign: "center" },
  reasons: { flex: "1 1 auto", marginBottom: 14 },
  row: { minHeight: 44, padding: `4px ${scale(70)}px` },
  chip: {
    flex: 1,
    padding: `${space.tight}px ${space.block}px`,
    justifyContent: "center",
    border: `1px solid ${stroke.outline}`,
    borderRadius: 6,
  },
  chosenChip: { borderColor: ground.red, background: ground.redTint },
  text: { fontSize: 14, color: ink.second, textAlign: "center" },
  chosenText: { color: ink.red },
  onHighlight: { color: ink.onColour },
  confirm: { fontWeight: 500, color: ink.red },
});
