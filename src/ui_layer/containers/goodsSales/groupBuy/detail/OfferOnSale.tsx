/*
 * Lays out the page of a loaded group offer and holds the user's choice: the id of a variant and a
 * quantity. The current SKU is derived from that id and the latest offer, and is handed down to
 * the blocks that need it. The buttons open one shared picker with a way of buying; the picker
 * reports variant and quantity back here, and its confirm button runs the flow that Purchase
 * supplies. The offer itself belongs to the owner, which is asked for a new one through
 * fetchDatum.
 */
import { type GroupOfferIds, offerAddress } from "@app/services/goods/groupLinks";
import type { GroupOffer } from "@app/services/goods/groupOffer";
import { type SpecChoice, skuOfChoice } from "@app/services/goods/sku";
import { icons } from "@assets/icons";
import { BarButton } from "@components/bars/BarButton";
import { TitleBar } from "@components/bars/TitleBar";
import { PullUpDetailPager } from "@components/detail/PullUpDetailPager";
import { GoodsImageSwiper } from "@components/goods/page/GoodsImageSwiper";
import { NO_SUCH_SKU } from "@components/goods/sheet/GoodsAttributePop";
import { ground, type Id, openScene, sameId, scale } from "@globals";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { setCurrentSku } from "@store/actions/GroupPurchaseActions";
import { type BoundTo, bindStore } from "@store/bindStore";
import type { GoodsSku } from "@store/GoodsDetail";
import { createRef } from "react";
import { SaleTabs } from "../../SaleTabs";
import { OtherGoods, Promises } from "../../saleParts";
import { RuleBlock, SpecLine } from "./blocks";
import { GroupBuyBottomBar } from "./GroupBuyBottomBar";
import { GroupBuyCommentSummary } from "./GroupBuyCommentSummary";
import { GroupBuyDetailMenu } from "./GroupBuyDetailMenu";
import { GroupBuyPriceHeader } from "./GroupBuyPriceHeader";
import { type BuyStyle, buyStyle, GroupBuySpecPicker } from "./GroupBuySpecPicker";
import { OpenGroupList } from "./OpenGroupList";
import { Purchase } from "./Purchase";
import { getShareObj, picturesOfOffer } from "./shownOffer";

interface OfferOnSaleProps {
  offer: GroupOffer;
  /** As the page was opened with. */
  ids: GroupOfferIds;
  /**
   * Asks for the offer again without a pull: when a countdown in the price header ends, when the
   * user leaves the details, and after a group's page has closed.
   */
  fetchDatum: () => void;
  onPull: () => void;
  /**
   * Drives the pull-down indicator alone, so a reload through fetchDatum needn't show it.
   */
  pulled: boolean;
}

const bind = bindStore([], { setCurrentSku });

/** An offer that has loaded, and the variant and quantity that the user chooses of it. */
class Offer extends Screen<OfferOnSaleProps & BoundTo<typeof bind>, { skuId: Id; buyAmount: number }> {
  /**
   * Set once, when the page is created. A later offer doesn't reset it, so variant and quantity
   * survive a reload.
   */
  override state = { skuId: this.props.offer.firstSku.id, buyAmount: 1 };
  private readonly picker = createRef<GroupBuySpecPicker>();

  /** By its id, so that it outlasts a reload. */
  private get currentSku(): GoodsSku {
    const { goods, firstSku } = this.props.offer;
    // If the new answer lacks the chosen id, the first SKU is shown, but the id stays in state:
    // should a later answer carry it again, the user's choice comes back.
    return goods.goodsSku?.find(({ id }) => sameId(id, this.state.skuId)) ?? firstSku;
  }

  /**
   * The picker also calls this whenever it opens, with the values of the SKU shown, so the store
   * can learn of that SKU before the user picks another.
   */
  private setNewSkuId = (choice: SpecChoice) => {
    const sku = skuOfChoice(this.props.offer.goods.goodsSku, choice);
    // A combination without a SKU changes neither store nor state, so the page goes on showing the
    // SKU chosen before.
    if (!sku) return showToast(NO_SUCH_SKU);
    this.props.setCurrentSku(sku);
    this.setState({ skuId: sku.id });
  };

  /**
   * Returns the handler. The quantity is read at the press, so the sheet opens with the latest one
   * and not with that of an earlier render.
   */
  private showSpec = (style: BuyStyle) => () => this.picker.current?.open(this.state.buyAmount, style);

  /**
   * The shared address takes the SKU now shown, which overrides the one in ids that the page was
   * opened with. The chat gets 0 for an id or price that is missing.
   */
  private titleButtons(sku: GoodsSku) {
    const { offer, ids } = this.props;
    return (
      <Box style={look.buttons}>
        <BarButton icon={icons.cart} label="购物车" onPress={() => openScene("BuyCar", { needBack: true })} />
        <GroupBuyDetailMenu
          shareObj={() => getShareObj(offerAddress({ ...ids, goodsSkuId: sku.id }), offer, sku)}
          serviceObj={() => ({
            goodsSkuId: sku.id || 0,
            mid: sku.merchantId || 0,
            price: sku.salePrice || 0,
          })}
        />
      </Box>
    );
  }

  override render() {
    const { offer, ids, fetchDatum, onPull, pulled } = this.props;
    const { buyAmount } = this.state;
    // Taken once for the whole render, so that title, pictures, price, reviews and purchase speak
    // of the same SKU.
    const sku = this.currentSku;
    // The swiper is keyed by the SKU's id, so another variant mounts a new one instead of keeping
    // the old one's position. Purchase has to surround the picker, because it makes the confirm
    // handler that the picker's button calls.
    return (
      <>
        <TitleBar title={sku.name} rightButton={this.titleButtons(sku)} />
        <PullUpDetailPager
          upHint=" 继续拖动，查看商品信息 "
          details={<SaleTabs sku={sku} />}
          onDetails={(shown) => shown || fetchDatum()}
          refreshLabel="下拉刷新"
          refreshing={pulled}
          onRefresh={onPull}
        >
          <GoodsImageSwiper
            key={sku.id}
            uri={picturesOfOffer(offer, sku)}
            imgType="i720"
            resizeMode="cover"
            activeDotColor={ground.red}
            style={look.pictures}
          />
          <GroupBuyPriceHeader detailData={offer} currentSku={sku} onFresh={fetchDatum} />
          <OpenGroupList offer={offer} ids={ids} sku={sku} refresh={fetchDatum} />
          <Promises />
          <SpecLine onPress={this.showSpec(buyStyle.GROUP_PURCHASE_NOW)} />
          <RuleBlock />
          <GroupBuyCommentSummary offer={offer} skuId={sku.id} />
          <OtherGoods />
        </PullUpDetailPager>
        <GroupBuyBottomBar
          status={offer.status}
          groupNumber={offer.groupNumber}
          currentSku={sku}
          onBuyCarPress={this.showSpec(buyStyle.BUY_CAR)}
          onSingleBuyPress={this.showSpec(buyStyle.BUY_NOW)}
          onPurchasePress={this.showSpec(buyStyle.GROUP_PURCHASE_NOW)}
        />
        <Purchase offer={offer} ids={ids} sku={sku} buyAmount={buyAmount} fetchDatum={fetchDatum}>
          {(confirm) => (
            <GroupBuySpecPicker
              ref={this.picker}
              goodsData={offer.goods}
              skuData={sku}
              countNum={buyAmount}
              isShowCart={true}
              changeCount={(buyAmount) => this.setState({ buyAmount })}
              setNewSkuId={this.setNewSkuId}
              onComfirmPress={confirm}
            />
          )}
        </Purchase>
      </>
    );
  }
}

/**
 * The binding supplies setCurrentSku, so whoever draws this passes only the props of
 * OfferOnSaleProps.
 */
export const OfferOnSale = bind<OfferOnSaleProps>(Offer);

const look = styles({
  buttons: { flexDirection: "row" },
  pictures: { height: scale(1120), background: ground.card },
});
