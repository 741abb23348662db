/*
 * Leads a buyer through subscribing to a sale, with a single pop whose face follows from the flags
 * in the state. `begin` opens the form unless a signed-in user turns out to have subscribed
 * already, and onPressEvent sends the form and turns the pop to its success face. A new
 * subscription and an earlier one both end in onSubscribed.
 */
import { fetchCustomerInfo } from "@app/services/user/customer";
import { forThisUser } from "@app/services/user/forThisUser";
import type { FlashSale } from "@components/seckill/flashSale";
import { givenText, HelperUtils } from "@globals";
import { isSuccess } from "@network/envelope";
import { toastRefusal } from "@network/refusals";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import type { Stop } from "@platform/stop";
import { SecKillOrderPop, type Subscriber } from "../pops/SecKillOrderPop";
import { SaleApi, SaleCode } from "../requests";

const SUCCESS_MS = 3000;
/**
 * phoneNum is left out on purpose of use: setting this state closes the pop but keeps the number
 * for the next opening.
 */
const CLOSED = { showOrderPop: false, orderSuccess: false, isShowTips: false };

interface SubscriptionProps {
  sale: FlashSale;
  /** The service has taken the subscription, now or earlier. */
  onSubscribed: () => void;
}

/** The page's road to a subscription. It alone decides which face of the pop is shown. */
export class Subscription extends Screen<SubscriptionProps, typeof CLOSED & { phoneNum: string }> {
  override state = { ...CLOSED, phoneNum: "" };
  private stopWaiting: Stop | undefined;

  override componentDidMount() {
    this.listen("userChanged", ({ formerLeft }) => {
      // The number came from the user who has left and must not be offered to the next one.
      if (formerLeft) this.setState({ phoneNum: "" });
    });
  }

  begin = this.once(async () => {
    if (HelperUtils.isLogin()) {
      const customer = await this.answer(forThisUser(fetchCustomerInfo));
      // An empty result ends here without a pop. A refused answer goes on, and the form then opens
      // with whatever number was already held.
      if (!customer) return;
      if (isSuccess(customer)) this.setState({ phoneNum: givenText(customer.data?.mobile) ?? "" });
      const { data } = await this.answer(SaleApi.hasSubscribed(this.props.sale.sku));
      // Only an exact true counts. After a refused or empty answer the form opens all the same,
      // and onPressEvent still catches an earlier subscription by its ALREADY_SUBSCRIBED code.
      if (data === true) return this.subscribedBefore();
    }
    return this.setState({ showOrderPop: true });
  });

  tellSubscribersOnly = (): void => this.setState({ showOrderPop: true, isShowTips: true });

  private dismissOrderPop = () => {
    // The timer has to stop first. If the buyer closed the success face after 1 s and opened the
    // pop again at 2 s, the old timer would shut it at 3 s.
    this.stopWaiting?.();
    this.setState(CLOSED);
  };

  private subscribedBefore(): void {
    this.dismissOrderPop();
    showToast("您已经预约");
    this.props.onSubscribed();
  }

  private onPressEvent = async ({ phoneNum, name }: Subscriber) => {
    const answer = await this.answer(SaleApi.subscribe(this.props.sale.sku, phoneNum, name));
    if (isSuccess(answer)) {
      this.setState({ showOrderPop: true, orderSuccess: true });
      this.stopWaiting = this.later(SUCCESS_MS, this.dismissOrderPop);
      return this.props.onSubscribed();
    }
    if (answer.code === SaleCode.ALREADY_SUBSCRIBED) return this.subscribedBefore();
    toastRefusal(answer, "预约失败");
  };

  override render() {
    return (
      <SecKillOrderPop
        {...this.state}
        isSubScribe={!!this.props.sale.activity.isSubScribe}
        dismissOrderPop={this.dismissOrderPop}
        onPressEvent={this.onPressEvent}
      />
    );
  }
}
