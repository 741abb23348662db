import { followOwnContact } from "@app/services/user/ownContact";
import { carIcons } from "@assets/buyItNow";
import { TotalBar } from "@components/bars/TotalBar";
import type { NewCarOrderDraft } from "@components/booking/draft";
import { askToGiveUp, BookedCar, CarColours, NOT_AGREED } from "@components/booking/order/parts";
import { payWayName } from "@components/buyOptions/BuyOptions";
import { askForInquiryProduct, inquiryTermsOf } from "@components/buyOptions/inquiry";
import { OrderFrame } from "@components/checkout/OrderFrame";
import { type Check, filled, isMobile } from "@components/forms/checks";
import { Form } from "@components/forms/Form";
import { InfoRow } from "@components/rows/InfoRow";
import { Section } from "@components/rows/Section";
import { EmptyListView } from "@components/states/EmptyListView";
import { type Amount, amountOf, backTo, HelperUtils, type Id, openScene, prepareScenes } from "@globals";
import { isDone } from "@network/envelope";
import { recordOf } from "@network/read";
import { alertRefusal } from "@network/refusals";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { STAY_BUSY } from "@platform/Sending";
import { submitInquiry } from "../inquiryApi";
import { openInquiryCashier } from "../inquirySteps";
import { NO_OWNER, type Owner, OwnerPage } from "./OwnerPage";
import { QuotingShopsRow } from "./QuotingShopsRow";

export interface FloorPriceSubmitParams {
  /** Of the chosen colours. */
  sku: { id?: Id };
  /** Its `orderPrice` is the inquiry's deposit: 0 uses a free chance. */
  orderData: NewCarOrderDraft & { offerCount?: number };
  /** For the list of stores. */
  brandId?: Id;
}

const checks: Check<Owner>[] = [
  { field: "userName", test: filled, message: "请输入您的真实姓名" },
  { field: "userName", test: (name) => !name.includes(" "), message: "用户名存在空格" },
  { field: "userPhone", test: filled, message: "手机号码不能为空" },
  { field: "userPhone", test: isMobile, message: "手机号码格式不对" },
  { field: "agreed", test: Boolean, message: NOT_AGREED },
];

/** No dealer hears of an unpaid inquiry: its row in the list offers to pay. */
const showOutcome = (paid?: boolean) =>
  openScene(paid === false ? "MyInquiryListReact" : "FloorPricePaySuccess");

/** The last step before an inquiry goes out to the dealers. */
export default class FloorPriceSubmit extends Screen<FloorPriceSubmitParams> {
  private readonly form = new Form(this, { start: NO_OWNER, checks });
  /** Asked where the opener has no price, and for who signs in over the form: a guest was offered a new user's chance. */
  private readonly terms = this.loads(async () =>
    inquiryTermsOf(recordOf(await askForInquiryProduct(this.props.orderData?.productId ?? ""))),
  );
  private asksTerms = amountOf(this.props.orderData?.orderPrice) === undefined;

  override componentDidMount() {
    this.until(followOwnContact(({ name, mobile }) => this.form.fill({ userName: name, userPhone: mobile })));
    this.listen("userChanged", this.askTerms);
    this.until(prepareScenes("FloorPricePaySuccess", "ConfirmPay"));
    if (this.props.orderData && this.asksTerms) this.askTerms();
  }

  private get price(): Amount {
    return this.asksTerms ? this.terms.data?.orderPrice : this.props.orderData.orderPrice;
  }

  private askTerms = () => {
    this.asksTerms = true;
    this.terms.restart();
  };

  private leave = () => {
    HelperUtils.uploadAction(40);
    askToGiveUp(this.closeScene);
  };

  private touchSetupBtn = () => {
    HelperUtils.uploadAction(39);
    if (HelperUtils.checkQuick()) this.form.submit(this.send);
  };

  private send = async ({ userName, userPhone }: Owner) => {
    const { sku, orderData } = this.props;
    const { price } = this;
    // A product without a price can be asked about: the service then names the deposit.
    if (this.asksTerms && !this.terms.data) {
      this.terms.load();
      return showToast("网络异常");
    }
    const sending = submitInquiry({
      cityId: orderData.cityId,
      inquiryPrice: price,
      productId: orderData.productId,
      receiverName: userName,
      contactMobile: userPhone,
      skuId: sku.id,
      isLoan: orderData.buyTpye !== 0,
    });
    // He believes that he has given it up.
    sending.then(({ isOut }) => isOut && this.context?.isLeaving?.() && showToast("您的询价已发出"));
    const answer = await this.answerHere(sending);
    if (!isDone(answer)) return alertRefusal(answer, "提交失败");
    // That inquiry may be about other colours or another city: he sees it before he pays.
    if (answer.notice) {
      showToast(answer.notice);
      this.leaveSent();
      return openScene("MyInquiryListReact") && STAY_BUSY;
    }
    const { subId: id, deposit } = answer.data ?? {};
    const owed = { id, deposit: answer.isOut ? 0 : deposit };
    return openInquiryCashier(owed, showOutcome, this.leaveSent) && STAY_BUSY;
  };

  private leaveSent = () =>
    backTo("FloorPriceDetailPage") || backTo("CarModelDetailPage") || this.closeScene();

  private renderForm() {
    const { orderData, brandId } = this.props;
    const price = amountOf(this.price);
    const { image, name, selectCarColor, selectCarPrColor, city, cityId, productId, buyTpye = 1 } = orderData;
    return (
      <>
        <OwnerPage form={this.form} nameLength={10}>
          <Section title="车辆信息" icon={carIcons.car}>
            <BookedCar image={image} name={name}>
              <CarColours exterior={selectCarColor} interior={selectCarPrColor} />
            </BookedCar>
            <InfoRow title="提车城市">{city}</InfoRow>
            <InfoRow title="购车方式">{payWayName(buyTpye)}</InfoRow>
            <QuotingShopsRow city={city} cityId={cityId} productId={productId} brandId={brandId} />
          </Section>
        </OwnerPage>
        <TotalBar
          asGiven
          label="定金："
          total={price && Math.max(0, price)}
          note={price === 0 ? " (使用一次免费询价)" : undefined}
          text="提交订单"
          disabled={!this.form.values.agreed}
          busy={this.form.busy || this.terms.busy}
          onPress={this.touchSetupBtn}
        />
      </>
    );
  }

  override render() {
    const hasCar = this.props.orderData && this.props.sku;
    return (
      <OrderFrame title="提交询价单" sending={this.form.busy} onLeave={hasCar && this.leave}>
        {hasCar ? this.renderForm() : <EmptyListView contextText="请先选择车型和颜色" />}
      </OrderFrame>
    );
  }
}
