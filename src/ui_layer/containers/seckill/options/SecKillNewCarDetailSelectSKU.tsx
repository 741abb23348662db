import { TitledPage } from "@components/bars/TitledPage";
import { askForSale, type NewCarFlashSaleDetail } from "@components/seckill/flashSale";
import { Loaded } from "@components/states/Loaded";
import { callGiven, givenId } from "@globals";
import { Screen } from "@platform/Screen";
import { createRef } from "react";
import { SaleOptions, type SaleOptionsChoice } from "./SaleOptions";
import { sampleOffer } from "./sampleOffer";

interface SelectSkuParams {
  /** Only its ids count: a link must not show one car and order another. */
  data?: NewCarFlashSaleDetail;
  /** Hears the choice when the page closes. */
  callback?: (callbackData: SaleOptionsChoice) => void;
}

/** City, store and way to pay for a car of a flash sale that a link names. */
export default class SecKillNewCarDetailSelectSKU extends Screen<SelectSkuParams> {
  private readonly options = createRef<SaleOptions>();
  private readonly sale = this.opensWith(async () => {
    const { activityId, goodsSku } = this.props.data?.activity ?? {};
    const { applyId, goodsSkuId } = goodsSku ?? {};
    return givenId(goodsSkuId) ? askForSale({ activityId, applyId, goodsSkuId }) : sampleOffer;
  });

  override componentWillUnmount() {
    super.componentWillUnmount();
    callGiven(this.props.callback, this.options.current?.callbackData ?? { cityIndex: 0, isLoan: 0 });
  }

  override render() {
    return (
      <TitledPage title="选择购车信息">
        <Loaded from={this.sale}>{(sale) => <SaleOptions ref={this.options} sale={sale} />}</Loaded>
      </TitledPage>
    );
  }
}
