/*
 * Lets the buyer pick a variant and a quantity, then add to the cart or buy. A tap in
 * `SelectItems` goes to `setAttr`, which keeps the choice in state and reports it to the owner
 * once it is complete. The owner answers with a new `skuData`, from which picture, price and stock
 * limit follow. State and props can therefore disagree for a while, and `ifChosen` stands between
 * every button here and its action for that reason.
 */
import { firstPicture } from "@app/services/goods/pictures";
import {
  carries,
  choiceText,
  directReduction,
  isComplete,
  type SpecChoice,
  skuPrice,
  valuesOf,
  withinStock,
} from "@app/services/goods/sku";
import { DetailFootBar } from "@components/detail/DetailFootBar";
import type { BottomSheet } from "@components/dialogs/BottomSheet";
import { type Amount, HelperUtils } from "@globals";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import type { GoodsDetail, GoodsSku, PromotionRecord } from "@store/GoodsDetail";
import { createRef, type ReactNode } from "react";
import { GoodsSheet, QuantityRow } from "./GoodsSheet";
import { SelectItems } from "./SelectItems";

export const NO_SUCH_SKU = "暂无此商品";
const BUY_AFTER_MS = 100;

interface GoodsAttributePopProps {
  goodsData: GoodsDetail;
  skuData: GoodsSku;
  countNum: number;
  /** Goods that don't go into the cart are bought one at a time. */
  isShowCart: boolean | undefined;
  promotionsData?: readonly PromotionRecord[] | undefined;
  /** Hears each complete choice. The owner hands back the SKU that carries it, or says `NO_SUCH_SKU`. */
  setNewSkuId: (choice: SpecChoice) => void;
  changeCount: (count: number) => void;
  addToCar?: () => void;
  buyItNow?: () => void;
}

interface State {
  currentAttrData: SpecChoice;
  sumNum: number;
}

/**
 * The sheet in which variant and quantity are chosen. Other ways to sell replace `open`, `calcPrice`,
 * `onChangeCount` and `footView`, and put what their buttons do through `ifChosen`.
 */
export class GoodsAttributePop<More = object> extends Screen<GoodsAttributePopProps & More, State> {
  /**
   * `countNum` is read once, when the sheet is created; from then on the quantity shown changes
   * through `onChangeCount`, not through the prop.
   */
  override state: State = { currentAttrData: {}, sumNum: this.props.countNum };
  private readonly sheet = createRef<BottomSheet>();

  open(): void {
    // Each opening starts again from the values of the current SKU, so a half-finished choice from
    // the last time is dropped.
    this.setState({ currentAttrData: valuesOf(this.props.skuData, this.props.goodsData) });
    this.sheet.current?.open();
  }

  close(): void {
    this.sheet.current?.close();
  }

  protected calcPrice(): Amount {
    const { goodsData, skuData, promotionsData } = this.props;
    return skuPrice(goodsData.salePrice, skuData, directReduction(promotionsData));
  }

  protected onChangeCount(wanted: number): void {
    // The owner and the state both receive the `quantity` that `withinStock` returns, not
    // `wanted`, so the two stay equal.
    const { quantity, short } = withinStock(wanted, this.props.skuData);
    if (short) showToast("库存不足");
    this.props.changeCount(quantity);
    this.setState({ sumNum: quantity });
  }

  /** Acts only when the values shown are those of the SKU that would be bought. */
  protected ifChosen(act: () => void): void {
    const { currentAttrData } = this.state;
    // Completeness is checked first, since an unfinished choice needs a different message from one
    // that the current SKU doesn't carry. The second check also holds while the owner has yet to
    // hand back a new SKU: with red bought before and blue now tapped, `skuData` is still red and
    // nothing is bought.
    if (!isComplete(currentAttrData)) HelperUtils.alert("请选择属性");
    else if (!carries(this.props.skuData, currentAttrData)) showToast(NO_SUCH_SKU);
    else act();
  }

  /**
   * Runs the action before closing, and both only if the choice passes. Without an action the
   * sheet simply closes.
   */
  private handOver(action: (() => void) | undefined) {
    this.ifChosen(() => {
      action?.();
      this.close();
    });
  }

  private buy = () => {
    if (!HelperUtils.checkQuick("GoodsAttributePop")) return;
    // The choice is checked twice: at the tap, so that a message comes at once, and again in
    // `handOver` after 100 ms, because choice or SKU may have changed meanwhile. `buyItNow` is
    // also read only then, from the props of that moment.
    this.ifChosen(() => this.later(BUY_AFTER_MS, () => this.handOver(this.props.buyItNow)));
  };

  protected footView(): ReactNode {
    const { isShowCart, addToCar } = this.props;
    // Without `isShowCart` the bar gets no second button, and `render` blocks the stepper's
    // increase by the same flag.
    return (
      <DetailFootBar
        second={isShowCart && { text: "加入购物车", onPress: () => this.handOver(addToCar) }}
        main={{ text: "立即购买", onPress: this.buy }}
      />
    );
  }

  private setAttr = (currentAttrData: SpecChoice, complete: boolean) => {
    this.setState({ currentAttrData });
    // An incomplete choice stays in this sheet. The owner hears nothing of it, so price and
    // picture remain those of the last SKU.
    if (complete) this.props.setNewSkuId(currentAttrData);
  };

  override render() {
    const { goodsData, skuData, isShowCart } = this.props;
    const { currentAttrData, sumNum } = this.state;
    return (
      <GoodsSheet
        sheetRef={this.sheet}
        picture={firstPicture(skuData, goodsData)}
        price={this.calcPrice()}
        chosen={choiceText(currentAttrData)}
        foot={this.footView()}
      >
        <SelectItems goodsData={goodsData} skuAttr={currentAttrData} setAttr={this.setAttr} />
        <QuantityRow
          count={sumNum}
          addDisable={!isShowCart}
          onChange={(count) => this.onChangeCount(count)}
        />
      </GoodsSheet>
    );
  }
}
