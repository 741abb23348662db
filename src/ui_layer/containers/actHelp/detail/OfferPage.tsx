/*
 * Shows a loaded offer and ties its views to the launch of help and to the plain purchase. The
 * state holds just the chosen SKU's id and the number of pieces; sku and source are derived from
 * it whenever they are needed, so the views, the share and the launch speak of the same SKU. Taps
 * in the foot bar reach HelpLaunch through bottomActions. HelpLaunch writes the user's choice back
 * into the state and calls buyNow for a plain purchase.
 */
import { demandSignIn } from "@app/services/account/demandSignIn";
import { settleAtOnce } from "@app/services/goods/goodsRequests";
import { hasStock, purchaseTypeOf } from "@app/services/goods/sku";
import { icons } from "@assets/icons";
import { type HelpGoods, type HelpSkuChoice, skuNamed } from "@components/actHelp/helpGoods";
import { BarButton } from "@components/bars/BarButton";
import { TitleBar } from "@components/bars/TitleBar";
import { PullUpDetailPager } from "@components/detail/PullUpDetailPager";
import { SharePopup, type SharePopupHandle } from "@components/share/SharePopup";
import { currentCityName, givenText, HelperUtils, type Id, isRecord, openScene } from "@globals";
import { isSuccess } from "@network/envelope";
import type { Load } from "@platform/Load";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { plainGoods } from "@store/actions/CartActions";
import type { GoodsSku } from "@store/GoodsDetail";
import { createRef } from "react";
import { tellSoldOut } from "../common";
import { ForEachUser } from "../ForEachUser";
import { HelpLaunch } from "../launch/HelpLaunch";
import { alertOf, MANNERS } from "../launch/manners";
import { offerShare } from "../shares";
import { ActHelpRuleModal } from "./ActHelpRuleModal";
import { BottomView } from "./BottomView";
import { ActivityView, DownContentView, GoodsTypeView, SliderView } from "./contentViews";
import { GoodsInfoView, type HelpActivityInfo } from "./GoodsInfoView";
import { BOTTOM_BAR_ACTION_TYPE as ACTION, type BottomAction } from "./HelpDetailConstants";

interface OfferPageProps {
  applyId: Id;
  merchantId: Id;
  /** The SKU that is shown first. */
  skuId: Id | undefined;
  goods: HelpGoods;
  /**
   * The loaded goods come in their own prop, so only the means to reload are taken from the load.
   */
  load: Pick<Load<unknown>, "load" | "refresh" | "refreshing">;
}

interface State {
  skuId: Id | undefined;
  goodsSelectNum: number;
}

/** An offer that has been loaded, with the SKU and the number that the user has chosen of it. */
export class OfferPage extends Screen<OfferPageProps, State> {
  /**
   * The skuId prop is read once, when the page is built; a later change of it does not move the
   * user's choice.
   */
  override state: State = { skuId: this.props.skuId, goodsSelectNum: 1 };
  private readonly launch = createRef<HelpLaunch>();
  private readonly rules = createRef<ActHelpRuleModal>();
  private readonly share = createRef<SharePopupHandle>();

  override componentDidMount() {
    // The number chosen by a user who left is not kept for the next one. The chosen SKU stays.
    this.listen("userChanged", ({ formerLeft }) => formerLeft && this.setState({ goodsSelectNum: 1 }));
  }

  /**
   * As only the id is kept, a reload brings the new price and remaining count of the same SKU into
   * the views.
   */
  private get sku(): GoodsSku {
    return skuNamed(this.props.goods, this.state.skuId);
  }

  private get source() {
    const { applyId, merchantId, goods } = this.props;
    // The id is that of the SKU on show, not of the state, which may hold none when the page was
    // opened without one.
    return { applyId, merchantId, goods, skuId: this.sku.id };
  }

  private checkTypeAction = () => this.launch.current?.choose(this.source, false);

  /**
   * CONTACT_US and TIMER_OVER have no entry, and the optional call in render lets them pass
   * without effect. The reload at the end of the countdown is asked for by GoodsInfoView instead.
   * The two launch entries read source when tapped, so they take the SKU of that moment.
   */
  private readonly bottomActions: Partial<Record<BottomAction, () => void>> = {
    [ACTION.BUY_NOW]: () => this.launch.current?.choose(this.source, true),
    [ACTION.NO_MONEY_GET]: () => this.launch.current?.start(this.source),
    [ACTION.GOODS_SOLD_OUT]: tellSoldOut,
  };

  private buyNow = async ({ skuData, count: quantity, showType }: HelpSkuChoice, goodsData: HelpGoods) => {
    // The order matters: a tap that checkQuick turns down does not lead to the sign-in, and
    // neither stock nor settlement is looked at before both have passed.
    if (!HelperUtils.checkQuick() || !demandSignIn()) return;
    if (!hasStock(skuData)) return showToast("暂无库存，请选择其他规格");
    // The quantity is spread in last, so the user's number wins over one that plainGoods may set.
    const item = { ...plainGoods({ skuId: skuData.id, merchantId: skuData.merchantId }), quantity };
    const shoppingType = purchaseTypeOf(goodsData.goodsDetailVo);
    const answer = await this.unlessReplaced(settleAtOnce(shoppingType, item, currentCityName));
    // An empty answer ends the purchase silently, while one that came back as a refusal is shown.
    if (!answer) return;
    if (!isSuccess(answer)) return alertOf(answer);
    const settlement = { merchantType: goodsData.merchantVo?.type, data: answer.data, shoppingType };
    // Type 6 opens the settlement with the quantity and SKU id; the other types go to the confirm
    // page, which gets showType and the goods instead.
    this.whenIdle(() =>
      shoppingType === 6
        ? openScene("RealgoodsSettlement", { ...settlement, isBuyItNow: true, quantity, skuId: skuData.id })
        : openScene("VirtualGoodOrderConfirmPage", { ...settlement, showType, goodsData }),
    );
  };

  private shareOffer = () => {
    const { applyId, merchantId } = this.props;
    this.share.current?.show(0, false, undefined, offerShare(applyId, merchantId, this.sku));
  };

  override render() {
    const { goods, load } = this.props;
    const { sku } = this;
    // An activity that is not a record becomes an empty object. The band then shows no sales text
    // or countdown, and the foot bar offers the plain purchase alone.
    const actInfo: HelpActivityInfo = isRecord(goods.activity) ? goods.activity : {};
    const activityName = givenText(actInfo.name) || "助力0元领";
    // For isSale, an undefined remainCount becomes NaN, which is not above 0, so such a SKU counts
    // as sold out just like one with 0 left. A count of "3" in text form works as 3.
    return (
      <>
        <TitleBar
          title={givenText(sku.name) || "正在加载.."}
          rightButton={<BarButton icon={icons.share} label="分享" onPress={this.shareOffer} />}
        />
        <PullUpDetailPager
          upHint="继续拖动，查看商品信息"
          downHint={'下拉回到"商品详情"'}
          onRefresh={load.refresh}
          refreshing={load.refreshing}
          details={<DownContentView goods={goods.goodsDetailVo} sku={sku} />}
        >
          <SliderView goods={goods.goodsDetailVo} sku={sku} />
          <GoodsInfoView
            priceName="助力价"
            showType={false}
            goodsInfo={sku}
            actInfo={actInfo}
            timeOverCallBack={load.load}
          />
          <ActivityView
            avtivityName={activityName}
            activityDesc={`此商品正在参加“${activityName}”活动`}
            checkActRules={() => this.rules.current?.show()}
          />
          <GoodsTypeView
            goodsSku={sku}
            count={this.state.goodsSelectNum}
            checkTypeAction={this.checkTypeAction}
          />
        </PullUpDetailPager>
        <BottomView
          isSale={Number(sku.remainCount) > 0}
          goodsSku={sku}
          actInfo={actInfo}
          bottomAction={(action) => this.bottomActions[action]?.()}
        />
        <ActHelpRuleModal
          ref={this.rules}
          data={actInfo}
          pressMoreAct={() => openScene("ActHelpMainScroll")}
        />
        <SharePopup ref={this.share} type="acthelpdetail" />
        <ForEachUser>
          <HelpLaunch
            ref={this.launch}
            manner={MANNERS.offer}
            skuDataCallback={({ id }) => this.setState({ skuId: id })}
            getCount={(goodsSelectNum) => this.setState({ goodsSelectNum })}
            onBuy={this.buyNow}
          />
        </ForEachUser>
      </>
    );
  }
}
