import { merchantPriceOf, valuesOf, withinStock } from "@app/services/goods/sku";
import { DetailFootBar } from "@components/detail/DetailFootBar";
import { GoodsAttributePop } from "@components/goods/sheet/GoodsAttributePop";
import type { Amount } from "@globals";
import { showToast } from "@platform/overlay/toast";

export const buyStyle = { BUY_CAR: 0, BUY_NOW: 1, GROUP_PURCHASE_NOW: 2 } as const;
export type BuyStyle = (typeof buyStyle)[keyof typeof buyStyle];

/** `close` closes the sheet, unless it has been opened anew since. */
export type Confirm = (style: BuyStyle, close: () => void) => void;

/** The goods sheet with one button, for the way of buying that it was opened with. Its owner closes it. */
export class GroupBuySpecPicker extends GoodsAttributePop<{ onComfirmPress: Confirm }> {
  private buyStyle: BuyStyle = buyStyle.BUY_CAR;
  private closeThis = () => {};

  override open(sumNum = this.props.countNum, style = this.buyStyle): void {
    const { skuData, goodsData, setNewSkuId } = this.props;
    this.buyStyle = style;
    const closeThis = () => closeThis === this.closeThis && this.close();
    this.closeThis = closeThis;
    this.setState({ sumNum });
    super.open();
    setNewSkuId(valuesOf(skuData, goodsData));
  }

  private get inGroup(): boolean {
    return this.buyStyle === buyStyle.GROUP_PURCHASE_NOW;
  }

  protected override calcPrice(): Amount {
    const { skuData } = this.props;
    return this.inGroup ? skuData.salePrice : merchantPriceOf(skuData);
  }

  /** For a group the service checks the stock, when the choice is confirmed. */
  protected override onChangeCount(wanted: number): void {
    const { skuData, changeCount } = this.props;
    const short = !this.inGroup && withinStock(wanted, skuData).short;
    const sumNum = short ? (skuData.stock ?? 0) : wanted;
    if (short) showToast("库存不足");
    changeCount(sumNum);
    this.setState({ sumNum });
  }

  protected override footView() {
    const confirm = () => this.ifChosen(() => this.props.onComfirmPress(this.buyStyle, this.closeThis));
    return <DetailFootBar main={{ text: "确 定", onPress: confirm }} />;
  }
}
