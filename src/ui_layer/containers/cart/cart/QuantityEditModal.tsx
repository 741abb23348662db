/*
 * Asks for a new quantity of one cart line in a dialog. A parent holds a reference and calls
 * `open` with the line; the stepper then changes a draft count in the state, and nothing leaves
 * the dialog until it is confirmed. Confirming hands the line and the count to `onSaveCount`.
 */
import { ConfirmBox } from "@components/dialogs/ConfirmBox";
import { QuantityStepper } from "@components/forms/QuantityStepper";
import { globalstyles, ink, space } from "@globals";
import type { ModalBox } from "@platform/overlay/ModalBox";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Component, createRef } from "react";
import type { CartLine, LineActions } from "./cartLines";

/**
 * Both the largest count that is saved and the stock that is assumed while a line doesn't tell its
 * own.
 */
const MOST = 99;

interface State {
  line: CartLine | undefined;
  count: number;
}

/** Lets the quantity of a line be typed. Opened through a reference. */
export class QuantityEditModal extends Component<{ onSaveCount: LineActions["onChangeCount"] }, State> {
  override state: State = { line: undefined, count: 1 };
  private readonly box = createRef<ModalBox>();

  open = (line: CartLine): void => {
    // Starts the draft afresh from the line, so a count that was typed and cancelled earlier
    // doesn't come back. The quantity is made a number because the stepper and the range check in
    // `save` work with numbers.
    this.setState({ line, count: Number(line.quantity) });
    this.box.current?.open();
  };

  private close = () => this.box.current?.close();

  private save = () => {
    const { line, count } = this.state;
    this.close();
    // The dialog is closed by now, so a count outside 1 to 99 is dropped without a word and the
    // line keeps its quantity. An unreadable count (NaN) fails both comparisons and is dropped
    // too.
    if (line && count >= 1 && count <= MOST) this.props.onSaveCount(line, count);
  };

  override render() {
    const { line, count } = this.state;
    // With a stock of 12 the plus button stops at 12 and the hint tells what is left; from 99 on
    // the hint names the purchase limit instead.
    const stock = line?.stock ?? MOST;
    return (
      <ConfirmBox
        ref={this.box}
        title="修改购买数量"
        left={{ text: "取消", onPress: this.close }}
        right={{ text: "确定", textStyle: look.sure, onPress: this.save }}
      >
        <QuantityStepper
          editable
          count={count}
          stock={stock}
          addDisable={count >= stock}
          containerStyle={look.stepper}
          clickItemStyle={look.step}
          countItemStyle={look.count}
          textCount={look.count}
          onChange={(next) => this.setState({ count: next })}
        />
        <Text style={look.limit}>{stock < MOST ? `*库存剩余${stock}件` : "*同一商品最多购买99件"}</Text>
      </ConfirmBox>
    );
  }
}

const look = styles({
  stepper: { height: 44 },
  step: { width: 44 },
  count: { width: 72 },
  limit: { marginTop: space.block, fontSize: globalstyles.f40, color: ink.note },
  sure: { color: ink.red },
});
