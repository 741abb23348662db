/*
 * Shows loaded goods as a page of pictures, title, promotions, reviews and suggestions, with
 * further details on a second page. The state holds one chosen SKU and one quantity, and the title
 * block, the option sheet, the purchase bar and the share popup all draw from them. A choice in
 * the sheet comes back through setNewSkuId, which swaps the SKU and then loads the promotions
 * again. Purchase hands its buying actions down through a render function, so the sheet gets both
 * the choice and the means to act on it. The popups are opened through refs.
 */
import { getPromoInfo } from "@app/services/goods/goodsRequests";
import { picturesOf } from "@app/services/goods/pictures";
import { type SpecChoice, skuOfChoice } from "@app/services/goods/sku";
import { icons } from "@assets/icons";
import { BarButton } from "@components/bars/BarButton";
import { TitleBar } from "@components/bars/TitleBar";
import { PullUpDetailPager } from "@components/detail/PullUpDetailPager";
import { GuessYouLikeStrip } from "@components/goods/GuessYouLikeStrip";
import { GoodsImageSwiper } from "@components/goods/page/GoodsImageSwiper";
import { GoodsTitleBlock } from "@components/goods/page/GoodsTitleBlock";
import { PromotionPopup, PromotionStrip } from "@components/goods/page/promotions";
import { GoodsAttributePop, NO_SUCH_SKU } from "@components/goods/sheet/GoodsAttributePop";
import { SharePopup, type SharePopupHandle } from "@components/share/SharePopup";
import { Coming } from "@components/states/Coming";
import { ground, HelperUtils, openScene, scale, space } from "@globals";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import type { GoodsSku } from "@store/GoodsDetail";
import { createRef, type ReactNode } from "react";
import { GoodsTabs } from "./GoodsTabs";
import { Purchase } from "./Purchase";
import { getShareObj, type ShownGoods } from "./shownGoods";

interface State {
  skuData: GoodsSku;
  countNum: number;
  hasShowPop: boolean;
  /** Picture and price have been shown: what lies below them follows. */
  topShown: boolean;
}

/** Goods that have loaded, and the variant and quantity that the user chooses of them. */
export class GoodsOnSale extends Screen<{ goods: ShownGoods; reviews: ReactNode }, State> {
  /**
   * Stands before promoInfo because that field's loader reads skuData from it. The goods prop
   * gives only the starting SKU: later choices live here, and a new goods prop on the same
   * instance would not replace them.
   */
  override state: State = {
    skuData: this.props.goods.firstSku,
    countNum: 1,
    hasShowPop: false,
    topShown: false,
  };
  /**
   * The loader reads the state when it runs, not when it is created, so a restart asks for the SKU
   * chosen by then.
   */
  private readonly promoInfo = this.opensWith(() =>
    getPromoInfo(this.props.goods.merchantId, this.state.skuData),
  );
  private readonly attributePop = createRef<GoodsAttributePop>();
  private readonly promoPop = createRef<PromotionPopup>();
  private readonly sharePop = createRef<SharePopupHandle>();

  /**
   * Reviews are left out of the first render and mount a frame later, so that they don't hold up
   * the picture and price.
   */
  override componentDidMount() {
    this.afterFrame(() => this.setState({ topShown: true }));
  }

  /**
   * A press that checkQuick turns down neither opens the sheet nor changes the state. Once set,
   * hasShowPop stays true for as long as the page lives, so it tells that the sheet has been
   * opened, not that it is open now.
   */
  private openAttributePop = () => {
    if (!HelperUtils.checkQuick("GoodsDetailsPage")) return;
    this.setState({ hasShowPop: true });
    this.attributePop.current?.open();
  };

  /**
   * Maps the options picked in the sheet to one of the SKUs of these goods. If none fits, the
   * former SKU stays chosen and a toast says so.
   */
  private setNewSkuId = (choice: SpecChoice) => {
    const skuData = skuOfChoice(this.props.goods.view.goodsDetailVo.goodsSku, choice);
    // The restart is passed as the setState callback because it must run after the new SKU is in
    // the state. Called directly after setState, it could still load the promotions of the former
    // SKU.
    if (skuData) this.setState({ skuData }, this.promoInfo.restart);
    else showToast(NO_SUCH_SKU);
  };

  /**
   * Promotions may not have arrived yet, in which case promoData and addPriceBuy are passed on as
   * undefined.
   */
  private addList = () => {
    const promoData = this.promoInfo.data;
    const { merchantId } = this.props.goods;
    const { skuData } = this.state;
    openScene("AddBuyList", { merchantId, addPriceBuy: promoData?.addPriceBuy, promoData, skuData });
  };

  override render() {
    const { goods, reviews } = this.props;
    const { skuData, countNum } = this.state;
    const goodsData = goods.view.goodsDetailVo;
    const promotionsData = this.promoInfo.data?.promotions ?? [];
    // Spread into both the title block and the option sheet, so the two can't disagree about SKU,
    // quantity or promotions. Until the promotions load, the list is empty and the strip is not
    // drawn. The swiper below is keyed by the SKU id, so another variant gets a fresh swiper
    // instead of one left at an old position.
    const chosen = { goodsData, skuData, countNum, promotionsData };
    return (
      <>
        <TitleBar
          title="商品详情"
          rightButton={
            <BarButton icon={icons.share} label="分享" onPress={() => this.sharePop.current?.show()} />
          }
        />
        <PullUpDetailPager upHint=" 继续拖动，查看商品信息 " details={<GoodsTabs {...goods} />}>
          <GoodsImageSwiper
            key={skuData.id}
            uri={picturesOf(skuData, goodsData)}
            resizeMode="cover"
            activeDotColor={ground.red}
            style={look.pictures}
          />
          <GoodsTitleBlock
            {...chosen}
            hasShowPop={this.state.hasShowPop}
            attributePop={this.openAttributePop}
            tempObj={goods}
          />
          {this.promoInfo.awaited && <Coming />}
          {promotionsData.length > 0 && (
            <PromotionStrip
              promotionsData={promotionsData}
              openPromoPop={() => this.promoPop.current?.open()}
            />
          )}
          {this.state.topShown && reviews}
          <Box style={look.others}>
            <GuessYouLikeStrip typeCode={5} />
          </Box>
        </PullUpDetailPager>
        <Purchase goods={goods} sku={skuData} quantity={countNum} openAttributePop={this.openAttributePop}>
          {(actions) => (
            <GoodsAttributePop
              ref={this.attributePop}
              {...chosen}
              {...actions}
              isShowCart={goodsData.isShowCart}
              setNewSkuId={this.setNewSkuId}
              changeCount={(countNum) => this.setState({ countNum })}
            />
          )}
        </Purchase>
        <PromotionPopup ref={this.promoPop} promotionsData={promotionsData} addList={this.addList} />
        <SharePopup ref={this.sharePop} type="carlifeGoods" shareObj={getShareObj(goods, skuData)} />
      </>
    );
  }
}

const look = styles({
  pictures: { height: scale(1242), background: ground.card },
  others: { marginTop: space.block },
});
