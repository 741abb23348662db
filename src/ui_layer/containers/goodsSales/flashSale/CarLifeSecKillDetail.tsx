/*
 * Shows one SKU of a flash sale and takes its purchase as far as the checkout. The goods are
 * loaded when the scene opens and again when the countdown ends; a refusal by the service arrives
 * as text and leads to an alert that closes the scene. The chosen count lives in the scene's state
 * and is shared by the head, the sheet and the purchase. Both buy buttons, the page's and the
 * sheet's, end in the same buy method, which checks sign-in and sale time before it asks for the
 * settlement.
 */
import { demandSignIn } from "@app/services/account/demandSignIn";
import { ChatService } from "@app/services/ChatService";
import { ShoppingType } from "@app/services/order/ShoppingType";
import { ProductDetailsMessage } from "@app/services/statistics/ProductDetailsMessage";
import { icons } from "@assets/icons";
import { BarButton } from "@components/bars/BarButton";
import { TitleBar } from "@components/bars/TitleBar";
import { PullUpDetailPager } from "@components/detail/PullUpDetailPager";
import { SharePopup, type SharePopupHandle } from "@components/share/SharePopup";
import { Loaded } from "@components/states/Loaded";
import { amountOf, callGiven, HelperUtils, LogInfo, openScene, prepareScenes } from "@globals";
import { isDone, messageOf } from "@network/envelope";
import { isRefusedByService, Refusal, recordOf } from "@network/read";
import { showAlert } from "@platform/overlay/alert";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { plainGoods } from "@store/actions/CartActions";
import { createRef } from "react";
import { OtherGoods, Promises, saleLook } from "../saleParts";
import { FlashSaleDetailBottomBar, FlashSaleTabs, NotOnSale, SaleHead, SalePictures } from "./detailParts";
import { FlashSaleSpecPopup } from "./FlashSaleSpecPopup";
import { PriceBand } from "./PriceBand";
import { getSaleGoods, settleSale } from "./requests";
import {
  type FlashSaleDetailParams,
  type FlashSaleGoodsDetail,
  saleIdsOf,
  selectionText,
  shareObjOf,
  timeStatusOf,
  viewMessageOf,
} from "./saleGoods";
import { SaleState } from "./timeStatus";

/**
 * How long the alert about a failed purchase waits after the answer.
 */
const REFUSAL_AFTER_MS = 150;

/** One SKU of a flash sale, and its purchase. */
export default class CarLifeSecKillDetail extends Screen<FlashSaleDetailParams, { count: number }> {
  /**
   * Kept apart from the loaded goods, so a count of 2 chosen before the start is still 2 after the
   * countdown's reload.
   */
  override state = { count: 1 };
  private readonly ids = saleIdsOf(this.props);
  private readonly specPopup = createRef<FlashSaleSpecPopup>();
  /** A sheet that is opened anew asks anew. */
  private openings = 0;
  private readonly sharePopup = createRef<SharePopupHandle>();

  /**
   * Text as data means the service refused the goods. Goods are reported as viewed when they
   * arrive, which includes those of a reload.
   */
  private readonly detail = this.opensWith(() => this.read(), {
    onData: (detail) =>
      typeof detail === "string"
        ? this.leave(detail)
        : ProductDetailsMessage.action(viewMessageOf(detail.goodsSku)),
    // It is asked again when its time has run out: what it showed until then no longer holds.
    onFailure: (failure): void => this.detail.drop(failure),
  });

  override componentDidMount() {
    // The checkout scene is prepared while the goods are being looked at, ahead of the purchase.
    this.until(prepareScenes("RealgoodsSettlement"));
  }

  /** The goods; or, as text, why the service doesn't sell them. */
  private async read(): Promise<FlashSaleGoodsDetail | string> {
    const answer = await getSaleGoods(this.ids);
    // There are three outcomes. A done answer gives the goods; a refusal by the service gives its
    // text, which counts as data and so reaches leave; anything else is thrown and reaches
    // onFailure, where loading can be tried again.
    if (!isDone(answer)) {
      if (isRefusedByService(answer)) return String(answer.msg || "获取秒杀详情失败");
      throw new Refusal(answer);
    }
    // Absent parts become empty objects, so the drawing code can read their fields without
    // checking for the parts themselves.
    const { activityInfo, goodsSku } = recordOf(answer.data ?? {});
    return { activityInfo: recordOf(activityInfo ?? {}), goodsSku: recordOf(goodsSku ?? {}) };
  }

  /**
   * The alert can't be dismissed, so its one button is the way on, and that closes the scene. It
   * waits until this scene is shown, since a countdown may end while another scene lies above.
   */
  private leave(message: string) {
    const buttons = [{ text: "确定", onPress: this.closeScene }];
    this.whenShown(() => showAlert({ title: "提示", message, buttons, dismissable: false }));
  }

  /** Answers true to refuse the count. */
  private changeCount(count: number, { activityInfo }: FlashSaleGoodsDetail): boolean {
    // A missing or zero limit counts as 1.
    const limit = amountOf(activityInfo.limitPerOrder) || 1;
    // Only a rise above the limit is refused. With a limit of 3, going from 3 to 4 is refused, but
    // going from 5 to 4 is accepted, so a count that stands too high can still be lowered.
    const tooMany = count > limit && count > this.state.count;
    const buttons = [{ text: "取消" }, { text: "确定" }];
    if (tooMany) showAlert({ title: "提示", message: `每单最多只能选择${limit}件`, buttons });
    else this.setState({ count });
    return tooMany;
  }

  private openSheet = () => {
    this.openings += 1;
    this.specPopup.current?.open();
  };

  /**
   * The key by which onceFor tells one purchase from the next. The first opening with 3 pieces
   * gives [1, 3]; opening the sheet again gives [2, 3], which is a new purchase.
   */
  private chosen = () => [this.openings, this.state.count];

  private buy = this.onceFor(this.chosen, async (detail: FlashSaleGoodsDetail) => {
    if (!demandSignIn()) return;
    // The bottom bar passes on taps outside the sale's time too, so the state is checked here. The
    // check for quick taps comes second and is reached only while the sale is on.
    if (timeStatusOf(detail).status !== SaleState.SELLING || !HelperUtils.checkQuick()) return;
    const { merchantId, mechantType, activitySkuVo } = detail.goodsSku;
    const item = {
      ...plainGoods({ skuId: activitySkuVo?.goodsSkuId, merchantId }),
      quantity: this.state.count,
    };
    const answer = await this.unlessReplaced(settleSale(this.ids.activityId, item));
    // Without an answer the purchase ends silently, with neither checkout nor alert.
    if (!answer) return;
    // A done answer without data can't open the checkout; it falls through to the failure text
    // below.
    if (isDone(answer) && answer.data) {
      return openScene("RealgoodsSettlement", {
        merchantType: mechantType,
        // The caller's refresh is handed on to the checkout, so the list behind is reloaded after
        // an order. The callback may be absent.
        succFunc: () => callGiven(this.props.onRefreshList),
        data: answer.data,
        shoppingType: ShoppingType.FLASH_SALE,
      });
    }
    LogInfo("购物失败", answer.code);
    // A done answer has no reason to show, so it gets the fixed text; otherwise the answer's own
    // message is preferred. If that comes out empty, no alert is shown.
    const message = isDone(answer) ? "抢购失败" : messageOf(answer, "抢购失败");
    return message && this.later(REFUSAL_AFTER_MS, () => showAlert({ title: "温馨提示", message }));
  });

  private sale(detail: FlashSaleGoodsDetail) {
    const { goodsSku: sku, activityInfo } = detail;
    const timeStatus = timeStatusOf(detail);
    const shown = { sku, timeStatus, isLimited: Boolean(activityInfo.isCarLifeLimitPurchase) };
    // The text names the selection and the count together, for example 带64G卡2K/3件, and is shown in
    // both the head and the sheet.
    const propStr = selectionText(sku, this.state.count);
    const buy = () => this.buy(detail);
    const chat = () =>
      ChatService.openChatWithGoodId(sku.id, sku.merchantId, "", sku.activitySkuVo?.activityPrice);
    const share = (
      <BarButton icon={icons.share} label="分享" onPress={() => this.sharePopup.current?.show()} />
    );
    return (
      <>
        <TitleBar title={sku.activitySkuVo?.goodsName} rightButton={share} />
        <PullUpDetailPager
          upHint="继续拖动,查看秒杀信息"
          downHint="下拉返回秒杀信息页"
          details={<FlashSaleTabs sku={sku} />}
        >
          <SalePictures sku={sku} />
          <PriceBand {...shown} onTimeEnd={this.detail.load} />
          <SaleHead {...shown} propStr={propStr} onChoose={this.openSheet} />
          <Promises />
          <OtherGoods />
        </PullUpDetailPager>
        <FlashSaleDetailBottomBar timeStatus={timeStatus} onChat={chat} onBuy={buy} />
        <FlashSaleSpecPopup
          ref={this.specPopup}
          goodsData={sku}
          propStr={propStr}
          timeStatus={timeStatus}
          count={this.state.count}
          onChangeCount={(count) => this.changeCount(count, detail)}
          onBuy={buy}
        />
        <SharePopup ref={this.sharePopup} shareObj={shareObjOf(this.props, detail)} />
      </>
    );
  }

  /**
   * Refused goods are drawn as an empty page of their own, which stays behind the alert until the
   * scene closes.
   */
  override render() {
    return (
      <Box style={saleLook.page}>
        <Loaded from={this.detail} title={this.detail.busy ? "正在加载" : "天天秒杀"}>
          {(detail) => (typeof detail === "string" ? <NotOnSale /> : this.sale(detail))}
        </Loaded>
      </Box>
    );
  }
}
