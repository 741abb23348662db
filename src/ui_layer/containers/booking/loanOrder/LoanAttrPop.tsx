/*
 * Lets a buyer pick the paint and interior of a car on a loan from a bottom sheet. The colour
 * picker reports each choice into one field, and the confirm button looks up the goods id of that
 * pair, hands it on with a text to show and closes the sheet. The pair is kept outside React
 * state, so a choice does not redraw the sheet.
 */
import { BookedCar } from "@components/booking/order/parts";
import { MainButton } from "@components/buttons/MainButton";
import { CarColorPicker, type ColorReport } from "@components/buyOptions/BuyColorPicker";
import { BottomSheet } from "@components/dialogs/BottomSheet";
import { callGiven, givenText, type Id, scale } from "@globals";
import { showAlert } from "@platform/overlay/alert";
import { styles } from "@platform/view/styles";
import { Component, createRef } from "react";
import { groupsOf, type IndexPair, type LoanColorData, pairText, skuOfPair } from "./loanColors";
import type { LoanCar } from "./requests";

export interface LoanAttrPopProps {
  colorData?: LoanColorData;
  merchantGoodsSkuVO?: LoanCar;
  /** The pair that was last confirmed. */
  selectSkuIndexArr?: IndexPair;
  onPress?: (goodsSkuId: Id, text: string, indexes: IndexPair) => void;
  /** The sheet has closed: its host removes it. */
  onClose: () => void;
}

export const tellNoStock = () => showAlert({ message: "没有库存" });

/** The colours of a car on a loan. It opens when it is drawn. */
export class LoanAttrPop extends Component<LoanAttrPopProps> {
  private readonly sheet = createRef<BottomSheet>();
  /**
   * Taken once, when the component is made: colours that arrive in later props are not seen.
   */
  private readonly colors = this.props.colorData ?? {};
  /**
   * Starts on the first paint and the first interior when nothing was confirmed before.
   */
  private indexes: IndexPair = Array.isArray(this.props.selectSkuIndexArr)
    ? this.props.selectSkuIndexArr
    : [0, 0];

  override componentDidMount() {
    this.sheet.current?.open();
  }

  private picked: ColorReport = (_exterior, _interior, exteriorIndex, interiorIndex, initial) => {
    this.indexes = [exteriorIndex, interiorIndex];
    // The report that the picker marks as initial is stored without an alert.
    if (!initial && skuOfPair(this.colors, this.indexes) === undefined) tellNoStock();
  };

  private confirm = () => {
    const { colors, indexes } = this;
    const goodsSkuId = skuOfPair(colors, indexes);
    // A pair that is not sold leaves the sheet open, and onPress is not called.
    if (goodsSkuId === undefined) return tellNoStock();
    // Comes before closing, because the host removes the sheet once it has closed.
    callGiven(this.props.onPress, goodsSkuId, pairText(colors, indexes), indexes);
    this.sheet.current?.close();
  };

  override render() {
    const { merchantGoodsSkuVO: car, onClose } = this.props;
    return (
      <BottomSheet
        ref={this.sheet}
        title={<BookedCar image={givenText(car?.url)} name={givenText(car?.name)} />}
        foot={<MainButton pinned text="确定" onPress={this.confirm} />}
        style={look.sheet}
        onClosed={onClose}
      >
        <CarColorPicker
          {...groupsOf(this.colors)}
          exteriorColorIndex={this.indexes[0]}
          interiorsColorIndex={this.indexes[1]}
          callBack={this.picked}
        />
      </BottomSheet>
    );
  }
}

const look = styles({ sheet: { height: scale(1614) } });
