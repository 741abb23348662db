/*
 * Holds the buyer's choices for one loaded car and leads from them to the order and loan pages.
 * The foot bar or the head opens the options sheet, which receives three functions: one reports
 * choices into the state, the other two start a booking or a loan. Both of these pass through
 * withCoupons, which fetches the coupons for the chosen SKU before it opens the next scene. The
 * foot bar's loan button goes straight to the loan page, without coupons.
 */
import { waitingFor } from "@app/services/AppSpinner";
import { demandSignIn } from "@app/services/account/demandSignIn";
import type { NewCarCoupon } from "@app/services/coupon/couponUse";
import { askForCoupons } from "@components/booking/fixedPrice";
import type { BuyOptionsSelection } from "@components/buyOptions/BuyOptions";
import { NO_STOCK, skuAt } from "@components/buyOptions/colors";
import type { NewCarSku } from "@components/buyOptions/NewCarProduct";
import { CarPageFrame } from "@components/carDetail/page/CarPageFrame";
import type { CarModel } from "@components/myCar/carPicker";
import { givenList, HelperUtils, isAndroid, openScene, prepareScenes } from "@globals";
import { showToast } from "@platform/overlay/toast";
import { router } from "@platform/router/Router";
import { Screen } from "@platform/Screen";
import { BuyItNowHeadScroll } from "./BuyItNowHeadScroll";
import { CarFootBar } from "./CarFootBar";
import { afterReport, type Choices, firstChoices } from "./choices";
import { type FixedGoods, getShareObj, titleOf } from "./fixedGoods";
import { bookingOf, getSKUDataForLoan, loanPlansOf, optionsOf } from "./handOvers";

const COMPARE_CLICK = 4;

interface CarOnOfferProps {
  goods: FixedGoods;
  changeCarFun: (model: CarModel) => void;
}

/**
 * The last step after the coupons have come. It gets the choices and SKU as they were at the tap,
 * so it must not read them from the state again.
 */
type Road = (choices: Choices, sku: NewCarSku, coupons: NewCarCoupon[] | undefined) => void;

/** A car that has loaded, what the buyer chooses of it, and the roads to a booking and a loan. */
export class CarOnOffer extends Screen<CarOnOfferProps, { selectData: Choices }> {
  /**
   * Read from the props once, when the screen is made. Other goods need a new instance, which the
   * page brings about with its key.
   */
  override state = { selectData: firstChoices(this.props.goods.carData) };

  override componentDidMount() {
    this.until(prepareScenes("NormalSelectCity", "BookOrder"));
    // A booking writes the store that was picked there into this page's record, then comes back.
    this.until(router.watch(() => this.context?.isShown() && this.forceUpdate()));
  }

  private jumpToNewCar = () => {
    // Drops a tap that follows too fast, which could otherwise open the sheet twice.
    if (!HelperUtils.checkQuick()) return;
    openScene("NormalSelectCity", {
      ...optionsOf(this.props.goods, this.state.selectData),
      callback: this.selectCallBack,
      jumpToBook: this.jumpToBook,
      goloan: this.goloan,
    });
  };

  /**
   * Uses the updater form, so that reports in quick succession build on one another rather than on
   * a stale state.
   */
  private selectCallBack = (report: BuyOptionsSelection) =>
    this.setState(({ selectData }) => ({
      selectData: afterReport(this.props.goods.carData, selectData, report),
    }));

  /** Goes on with what was chosen at the tap, unless the buyer has left the sheet meanwhile. */
  private async withCoupons(road: Road, covers = false) {
    const { carData, goodsId, mid } = this.props.goods;
    const { selectData } = this.state;
    const sku = skuAt(carData, selectData);
    // A pair of colours that matches no SKU ends here with a message, before anything is asked
    // for.
    if (!sku) return showToast(NO_STOCK);
    // Remembered before the wait and compared after it. If the buyer has gone back, or opened the
    // sheet anew, the ids differ and the late answer opens nothing.
    const sheet = router.shown?.id;
    const asking = askForCoupons(goodsId, mid, sku.goodsSkuId);
    // Both roads share the name "coupons", so a newer request takes the place of one still
    // waiting, and a double tap leads to one order page. With covers set, the spinner shows during
    // the wait.
    const coupons = await this.latest("coupons", covers ? waitingFor(asking) : asking);
    if (router.shown?.id === sheet) road(selectData, sku, coupons);
  }

  private jumpToBook = () => {
    // Signing in comes first: a guest's tap sends no coupon request.
    if (demandSignIn()) this.withCoupons(this.jumpToBookWithCoupons);
  };

  private jumpToBookWithCoupons: Road = (choices, sku, availableCoupons) =>
    openScene("BookOrder", { ...bookingOf(this.props.goods, choices, sku), availableCoupons });

  /**
   * Unlike booking, this road doesn't ask for a sign-in here, and it covers the page while it
   * waits.
   */
  private goloan = () => this.withCoupons(this.goloanWithCoupons, true);

  private goloanWithCoupons: Road = (choices, _, coupons) => this.jumpCommonLoanPage(choices, { coupons });

  /**
   * Reads the choices at the moment of the tap. There is no wait, so no check of the sheet is
   * needed.
   */
  private jumpLoan = () => this.jumpCommonLoanPage(this.state.selectData, { fromDetail: true });

  /**
   * Where the two loan roads meet. What sets them apart is the last argument, spread over the
   * parameters: coupons from the sheet, or fromDetail from the foot bar.
   */
  private jumpCommonLoanPage(
    choices: Choices,
    road: { coupons: NewCarCoupon[] | undefined } | { fromDetail: true },
  ) {
    const { goods } = this.props;
    // The SKU is looked up by the loan's own rule rather than taken from withCoupons, so this can
    // still end in the message about stock.
    const sku = getSKUDataForLoan(goods, choices);
    if (sku) openScene("CommonLoanPageOld", { ...loanPlansOf(goods, choices, sku), ...road });
    else showToast("暂无库存");
  }

  override render() {
    const { goods, changeCarFun } = this.props;
    const { carData, goodsId, merchantId } = goods;
    const { selectData } = this.state;
    // Follows the shown SKU, so a pair that isn't sold keeps the former description images instead
    // of emptying the tab.
    const descImgList = givenList(selectData.shownSku?.descImgList);
    return (
      <CarPageFrame
        title={titleOf(goods)}
        fullName={isAndroid ? undefined : carData.name}
        fromTop
        share={{ type: "fixedPrice", shareObj: getShareObj(goods) }}
        compare={{ id: carData.carModel.id, name: carData.name, click: COMPARE_CLICK }}
        tabs={{
          info: { buyType: 0, descImgList, htmlData: carData.productDescription },
          config: { car: { goodsId, merchantId } },
        }}
        foot={
          <CarFootBar goods={goods} colors={selectData} onBook={this.jumpToNewCar} onLoan={this.jumpLoan} />
        }
      >
        <BuyItNowHeadScroll
          goods={goods}
          selectData={selectData}
          changeCarFun={changeCarFun}
          jumpToNewCar={this.jumpToNewCar}
        />
      </CarPageFrame>
    );
  }
}
