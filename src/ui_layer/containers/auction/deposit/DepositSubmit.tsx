/*
 * Takes the bidder's name and phone for an auction's deposit and passes them to the cashier. The
 * customer record and the user's own contact fill in one field each as their answers arrive. The
 * button sends the form through its checks to submitDeposit, which asks the service how the
 * auction and the payment stand at that moment. Only then does it show a toast with the objection
 * or open the cashier, so a page that has been open for long doesn't act on old data.
 */
import { AuctionStatus } from "@app/services/newCar/saleStates";
import { askForCustomer } from "@app/services/user/customer";
import { followOwnContact } from "@app/services/user/ownContact";
import { auctionIcons } from "@assets/auction";
import { TitledPage } from "@components/bars/TitledPage";
import { TotalBar } from "@components/bars/TotalBar";
import { TradeTermsRow } from "@components/booking/order/parts";
import { type Check, filled, isMobile } from "@components/forms/checks";
import { Form } from "@components/forms/Form";
import { FormRows, type TextRow } from "@components/forms/FormRows";
import { MOBILE, replaceEmojiCharater } from "@components/forms/spellings";
import { Section } from "@components/rows/Section";
import { codeOf, givenText, type Id, openScene, prepareScenes } from "@globals";
import { isSuccess, messageOf } from "@network/envelope";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Scroll } from "@platform/view/Scroll";
import type { AuctionCaller, AuctionCarInfo, AuctionDepositCheck } from "../auction";
import { CarSection } from "../parts";
import { askForDeposit, openDepositCashier } from "../requests";

export interface DepositParams {
  /** Yuan. */
  deposit?: number | undefined;
  itemId?: Id | undefined;
  carInfo?: AuctionCarInfo | undefined;
  from?: AuctionCaller | undefined;
}

type Bidder = Record<"userName" | "userPhone", string>;

const ROWS: TextRow<keyof Bidder>[] = [
  {
    field: "userName",
    label: "姓名",
    hint: "请输入您的真实姓名",
    maxLength: 40,
    filter: replaceEmojiCharater,
  },
  { ...MOBILE, field: "userPhone", label: "电话", hint: "请输入您的手机号码" },
];

/**
 * The phone has two checks, the one for a blank field first, so that an empty number is answered
 * with the request to enter one and not with the complaint about its format.
 */
const CHECKS: Check<Bidder>[] = [
  { field: "userName", test: filled, message: "请输入您的真实姓名" },
  { field: "userPhone", test: filled, message: "请输入您的手机号码" },
  { field: "userPhone", test: isMobile, message: "请输入正确的手机号码" },
];

/**
 * Gives the reason to refuse a deposit. A finished or passed auction is refused whatever the
 * payment says, while payStatus 1 counts only as long as the auction runs. Undefined covers the
 * remaining statuses too, so it doesn't by itself mean that the cashier may open.
 */
function objectionOf(check: AuctionDepositCheck): string | undefined {
  const actStatus = codeOf(check.actStatus);
  if (actStatus === AuctionStatus.Finished || actStatus === AuctionStatus.Passed)
    return "当前竞拍已结束，您可以选择其他竞拍商品!";
  return actStatus === AuctionStatus.Starting && codeOf(check.payStatus) === 1
    ? "保证金已支付，请不要重复提交!"
    : undefined;
}

/** Takes the bidder's name and phone, asks whether the deposit is still due, and opens the cashier. */
export default class DepositSubmit extends Screen<DepositParams, { agreed: boolean }> {
  /**
   * The terms count as agreed from the start; unticking them disables the button.
   */
  override state = { agreed: true };
  private readonly form = new Form<Bidder>(this, {
    start: { userName: "", userPhone: "" },
    checks: CHECKS,
    tell: showToast,
  });

  /**
   * Only the phone is taken from this answer. The name has its own source below, so neither answer
   * writes over the other's field.
   */
  private readonly customer = this.loads(askForCustomer, {
    onData: ({ mobile }) => this.form.fill({ userPhone: givenText(mobile) }),
  });

  override componentDidMount() {
    this.until(followOwnContact(({ name }) => this.form.fill({ userName: name })));
    this.forUser(this.customer);
    this.until(prepareScenes("ConfirmPay"));
  }

  private submitDeposit = async ({ userName: linkman, userPhone: mobile }: Bidder) => {
    const { itemId, deposit: fee, from } = this.props;
    // An absent answer ends the attempt silently, with neither toast nor cashier.
    const answer = await this.unlessReplaced(askForDeposit(itemId));
    if (!answer) return;
    // A refused or empty answer becomes {}, so that reading the statuses below can't fail.
    const check = (isSuccess(answer) && answer.data) || {};
    // A success is judged by its statuses, a failure by its own message. With the auction running,
    // payStatus 0 gives no objection and opens the cashier, while payStatus 1 ends in the toast.
    const objection = isSuccess(answer) ? objectionOf(check) : messageOf(answer, "网络出错!");
    if (objection) showToast(objection);
    else if (codeOf(check.actStatus) === AuctionStatus.Starting && !codeOf(check.payStatus))
      openDepositCashier({ targetId: itemId ?? "", linkman, mobile, fee, from });
  };

  private readAgreement = () => {
    const { deposit, carInfo = {} } = this.props;
    openScene("AuctionServicePage", { hasButton: false, deposit, carInfo });
  };

  override render() {
    const { deposit, carInfo = {} } = this.props;
    const { agreed } = this.state;
    return (
      <TitledPage title="拍品保证金确认">
        <Scroll dragClosesKeyboard>
          <Section title="客户信息" icon={auctionIcons.customer}>
            <FormRows form={this.form} rows={ROWS} />
          </Section>
          <CarSection car={carInfo} />
          <TradeTermsRow
            words="我已阅读并同意"
            wordsTick
            terms={{ name: "竞拍服务协议", open: this.readAgreement }}
            checked={agreed}
            onChange={(agreed) => this.setState({ agreed })}
          />
        </Scroll>
        <TotalBar
          label="保证金："
          total={deposit ?? 0}
          asGiven
          text="交纳保证金"
          disabled={!agreed}
          onPress={() => this.form.submit(this.submitDeposit)}
        />
      </TitledPage>
    );
  }
}
