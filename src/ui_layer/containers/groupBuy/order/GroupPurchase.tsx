/*
 * Shows the draft of a group buy, collects the registrant's details through BookingPage, submits
 * the order and passes on to the cashier for the deposit. The draft comes in through the params,
 * and a store picked here is laid over it from the state. The bar sends a guest to sign in, while
 * a user's press goes through the checks to the submit handler. Without a draft the page shows
 * only an empty notice.
 */
import { OrderType } from "@app/services/order/OrderModel";
import { openCashier } from "@app/services/order/openCashier";
import { carIcons } from "@assets/buyItNow";
import { earlyPictures } from "@assets/fixedpricecar";
import { TitleBar } from "@components/bars/TitleBar";
import { TotalBar } from "@components/bars/TotalBar";
import { type BookingBarState, BookingPage } from "@components/booking/order/BookingPage";
import { BookedCar, CarColours, CarPrices } from "@components/booking/order/parts";
import { tellOrderError } from "@components/booking/order/submission";
import type { RegistrantFormValues } from "@components/booking/registrant/values";
import { pictureOfGroup } from "@components/groupBuy/activity";
import type { GroupPurchaseDraft, GroupPurchaseParams } from "@components/groupBuy/draft";
import { InfoRow } from "@components/rows/InfoRow";
import { Section } from "@components/rows/Section";
import { EmptyListView } from "@components/states/EmptyListView";
import { backTo, callGiven, HelperUtils, isRecord, openScene } from "@globals";
import { isSuccess } from "@network/envelope";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { STAY_BUSY } from "@platform/Sending";
import { groupBuyChecks, submitGroupBuy } from "./submission";

const TITLE = "提交团购单";
/**
 * The page gets both numbers, and the bar below reports `submit` itself for a guest, whose press
 * never gets as far as onSubmit.
 */
const CLICKS = { submit: 88, leave: 89 };

/** The last screen before the deposit of a group buy is paid. */
export default function GroupPurchase(params: GroupPurchaseParams) {
  // OrderForm reads fields of `data` without asking whether it is there, so this test has to come
  // first.
  if (isRecord(params.data)) return <OrderForm {...params} />;
  return (
    <>
      <TitleBar title={TITLE} />
      <EmptyListView contextText="暂无订单信息" />
    </>
  );
}

/** The cashier has no result page for a deposit, and a loan has no page to go on to. */
const tellJoined = () => showToast("恭喜您参团成功！");

/**
 * The id and the shown name change together, so that the address on the page always belongs to the
 * store that is ordered from.
 */
type PickedStore = Pick<GroupPurchaseDraft, "merchantShopId" | "address">;

class OrderForm extends Screen<GroupPurchaseParams, PickedStore> {
  /**
   * Empty until a store is picked, so the draft's own store stays in force.
   */
  override state: PickedStore = {};

  /** With the store that was picked here, for the row, the contract and the order alike. */
  private get draft(): GroupPurchaseDraft {
    // The state is spread last and therefore wins. With 7 and "旧街1号" in the draft, picking 8 and
    // "新店" gives the latter pair, and all else stays.
    return { ...this.props.data, ...this.state };
  }

  private pickStore = () => {
    const { cityID: cityId, merchantId: mid, brandId } = this.props.data;
    openScene("ShoppeList", {
      cityId,
      mid,
      brandId,
      isGroup: true,
      // The list hands back the store's name alone, so from then on the address no longer begins
      // with the city's name.
      commitFun: ({ id, name }) => this.setState({ merchantShopId: id, address: name }),
    });
  };

  private judgeSuccessGotoPay = async (registrant: RegistrantFormValues) => {
    const { data, loanApplyNum, paySuccess = tellJoined } = this.props;
    // Takes the draft with the picked store, not the bare props. The code after this line goes on
    // only once the page is in front again, so the cashier doesn't open over another page.
    const answer = await this.answerHere(submitGroupBuy(this.draft, registrant, loanApplyNum));
    if (!isSuccess(answer)) return tellOrderError(answer);
    // The order's id comes from the answer, but the fee is the deposit that the draft came with.
    const order = {
      targetId: answer.data?.oid,
      fee: data.deposit,
      type: String(OrderType.NEW_CAR_GROUP_BUY),
    };
    // A loan or a web page has no group's page below it.
    const leave = () => backTo("GroupPurchaseDetail") || this.closeScene();
    // STAY_BUSY is returned only if the cashier took the order, and it keeps the button from
    // sending a second one. Where the caller gave no paySuccess, tellJoined runs once the deposit
    // is paid.
    return openCashier(order, { leave, onPaid: () => callGiven(paySuccess) }) && STAY_BUSY;
  };

  override render() {
    const { draft } = this;
    const { carData, carInfo, address, buyWay, totalPrice, deposit, payment } = draft;
    return (
      <BookingPage
        title={TITLE}
        clicks={CLICKS}
        checks={groupBuyChecks}
        isGenEContract={carData?.activitySku?.isGenEContract}
        carInfo={draft}
        termsWords="我已阅读并同意"
        total={deposit}
        bar={payBar}
        onSubmit={this.judgeSuccessGotoPay}
      >
        <Section title="车辆信息" icon={carIcons.car}>
          <BookedCar
            image={pictureOfGroup(carData ?? {})}
            standIn={earlyPictures.car}
            name={carInfo?.carName}
          >
            <CarColours exterior={carInfo?.appearance} interior={carInfo?.interior} />
          </BookedCar>
          <InfoRow title="提车地址" onPress={this.pickStore}>
            {address}
          </InfoRow>
          <InfoRow title="购车方式">{buyWay}</InfoRow>
        </Section>
        <CarPrices total={totalPrice} deposit={deposit} balance={payment} />
      </BookingPage>
    );
  }
}

/**
 * Stands in for the page's usual bar. Unticked terms disable the button for guests and users
 * alike, so a guest is led to sign in only after agreeing.
 */
function payBar({ total, agreed, busy, onSubmit }: BookingBarState) {
  const goToPay = () => {
    // Asked before onSubmit, because that runs the checks and a guest would have to fill in the
    // form before learning that he must sign in.
    if (HelperUtils.isLogin()) return onSubmit();
    HelperUtils.uploadAction(CLICKS.submit);
    openScene("UserLogin");
  };
  return (
    <TotalBar
      label="实付款: "
      sign="￥"
      total={total}
      asGiven
      text="去支付"
      disabled={!agreed}
      busy={busy}
      onPress={goToPay}
    />
  );
}
