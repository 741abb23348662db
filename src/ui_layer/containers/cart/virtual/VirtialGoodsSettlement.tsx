/*
 * Shows the bill of goods that are not delivered, lets the user pick coupons, an invoice and a
 * remark, and turns them into an order. ShownSettlement holds the amounts and chosen coupons; the
 * page's own state holds just the invoice and the remark. Submitting first has the bill confirmed,
 * then sends the order, then opens the cashier. A bill that has changed stops there, so the user
 * sees the new amounts before tapping again.
 */
import { demandSignIn } from "@app/services/account/demandSignIn";
import { isPlatformCoupon } from "@app/services/coupon/coupons";
import { OrderType } from "@app/services/order/OrderModel";
import { openCashier } from "@app/services/order/openCashier";
import { checkedGroups, givenSettlement } from "@app/services/order/settlement";
import type { InvoiceInfo } from "@components/address/InvoiceInfo";
import { Bill } from "@components/checkout/Bill";
import { InvoiceRow } from "@components/checkout/InvoiceRow";
import { OrderedGoods } from "@components/checkout/OrderedGoods";
import { OrderFrame } from "@components/checkout/OrderFrame";
import { givesElectronicInvoice, sendOrder } from "@components/checkout/ordering";
import { VIRTUAL_RULES } from "@components/checkout/promotions";
import { ShownSettlement } from "@components/checkout/ShownSettlement";
import { SubmitBar } from "@components/checkout/SubmitBar";
import { SPACED } from "@components/prices/PriceText";
import { InfoRow, rowText } from "@components/rows/InfoRow";
import { Section } from "@components/rows/Section";
import {
  App,
  backMany,
  backTo,
  givenText,
  HelperUtils,
  type Id,
  openScene,
  sameId,
  scale,
  sumOf,
} from "@globals";
import { isDone, messageOf } from "@network/envelope";
import { listOf } from "@network/read";
import { showAlert } from "@platform/overlay/alert";
import { Screen } from "@platform/Screen";
import { Sending, STAY_BUSY } from "@platform/Sending";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { TextField } from "@platform/view/TextField";
import { createRef } from "react";
import { type VirtualSettlementParams, virtualOrderOf } from "./virtualOrder";

/**
 * What is entered on this page. An undefined invoice means that none is wanted, and the order then
 * goes out with a null deliveryTemplate.
 */
interface State {
  invoice: InvoiceInfo | undefined;
  remark: string;
}

/**
 * Passed where a merchant id is expected, to mean the coupons of the platform. The comparison is
 * strict, so only the number 0 selects them.
 */
const PLATFORM = 0;
/** Where a purchase of virtual goods may have begun. */
const GOODS_PAGES = ["GoodsDetailsPage", "ActHelpDetail"] as const;

/** The checkout of goods that are not delivered. */
export default class VirtialGoodsSettlement extends Screen<VirtualSettlementParams, State> {
  override state: State = { invoice: undefined, remark: "" };
  /**
   * Must stand above the shown field, whose initialiser takes it. The coupon page gets the same
   * values, so both describe one purchase.
   */
  private readonly purchase = {
    shoppingType: this.props.shoppingType,
    cityName: givenText(this.props.defaultAddress?.city),
  };
  private readonly shown = new ShownSettlement(givenSettlement(this.props.data), this.purchase, this);
  private readonly scroll = createRef<Scroll>();
  private readonly sending = new Sending(this);

  /**
   * The remark is filed under this merchant, and its type is one of the two that decide whether an
   * electronic invoice is offered. It is undefined when no group is checked, and the remark then
   * falls back to merchant 0.
   */
  private get lastMerchant() {
    return checkedGroups(this.shown.data).at(-1);
  }

  /**
   * The coupons on offer for one merchant, or for the platform when given PLATFORM. Rows and
   * coupon page both take their list from here, so the count on a row matches what opens behind
   * it.
   */
  private couponsOf = (merchant: Id) =>
    listOf(this.shown.data.availableCoupons).filter((coupon) =>
      merchant === PLATFORM ? isPlatformCoupon(coupon) : sameId(coupon.merchantId, merchant),
    );

  private chooseCoupon(merchant: Id) {
    // Recorded before the quick-tap check, so repeated taps are counted although they open
    // nothing.
    HelperUtils.uploadAction(merchant === PLATFORM ? 196 : 193);
    if (!HelperUtils.checkQuick()) return;
    openScene("CouponUsePage", {
      ...this.purchase,
      coupons: this.couponsOf(merchant),
      usedCouponCodes: this.shown.codes,
      callback: this.shown.choose,
    });
  }

  private submit = async () => {
    // The guards run from cheap to costly, and each one ends the attempt. Action 197 is recorded
    // after the connection check, so an offline tap isn't counted, while one that still has to
    // sign in is.
    if (!HelperUtils.checkQuick("VirtialGoodsSettlement")) return;
    if (App.isConnected !== true) return HelperUtils.alert("网络已断开,请检查网络连接");
    HelperUtils.uploadAction(197);
    if (!demandSignIn()) return;

    // Read before the first await, so the order carries the invoice and remark as they stood at
    // the tap.
    const { invoice, remark } = this.state;
    // Anything but "asShown" ends the attempt without an order. If a chosen coupon worth 30 has
    // been spent elsewhere, the total goes from 169.00 to 199.00 on screen, and it takes a second
    // tap to order at that price.
    if ((await this.shown.confirmBill()) !== "asShown") return;
    // Read after the bill is confirmed, because the settlement may have been replaced by then.
    // This is the amount that the cashier is given.
    const { settlementAmount: fee } = this.shown.data;
    const merchantId = this.lastMerchant?.merchantId ?? 0;
    const answer = await this.answerHere(
      sendOrder(virtualOrderOf(this.props, invoice, { remark: remark.trim(), merchantId })),
    );
    if (!isDone(answer)) {
      // An empty message shows no alert; the attempt just ends.
      const message = messageOf(answer, "提交订单失败");
      return message && showAlert({ title: "提示", message });
    }
    const order = {
      targetId: answer.data,
      fee,
      type: String(OrderType.CAR_LIFE_ACTUAL_GOODS),
      shoppingType: this.props.shoppingType ?? 0,
    };
    // Leaves the checkout before the cashier opens, so that going back from the cashier doesn't
    // lead to a form whose order is already made.
    const wait = (open: () => void) =>
      this.whenIdle(() => {
        // The names are tried in turn until backTo succeeds. If neither page can be returned to,
        // two scenes are left instead: this one and the confirmation page before it.
        if (!GOODS_PAGES.some(backTo)) backMany(2);
        open();
      });
    // STAY_BUSY reaches Sending only if openCashier returns something truthy. The early exits
    // above return other values.
    return openCashier(order, { wait }) && STAY_BUSY;
  };

  /**
   * The row shows a saving only after coupons were chosen here, and otherwise how many there are.
   * One selected coupon with a favTotal of 30 reads "已优惠30"; before the choice the same coupon
   * reads "有1张可用优惠券".
   */
  private couponRow(title: string, merchant: Id) {
    const coupons = this.couponsOf(merchant);
    const saved = sumOf(coupons.filter(({ selected }) => selected).map(({ favTotal }) => favTotal));
    const offer = coupons.length > 0 ? `有${coupons.length}张可用优惠券` : "无可用";
    return (
      <InfoRow title={title} onPress={() => this.chooseCoupon(merchant)}>
        {this.shown.isChosen && saved > 0 ? `已优惠${saved}` : offer}
      </InfoRow>
    );
  }

  private remarkRow() {
    return (
      <InfoRow title="订单备注:">
        <TextField
          style={look.remark}
          label="订单备注"
          placeholder="选填"
          placeholderColor={rowText.hint.color}
          maxLength={120}
          value={this.state.remark}
          filter={HelperUtils.emojiFilter}
          onChangeText={(remark) => this.setState({ remark })}
          onFocus={() => {
            HelperUtils.uploadAction(194);
            this.scroll.current?.scrollTo(scale(400));
          }}
          onBlur={() => this.scroll.current?.scrollTo(0)}
        />
      </InfoRow>
    );
  }

  override render() {
    // Until the user has chosen, the bill shows a couponAmount of 0, in step with the rows, which
    // then show an offer and no saving.
    const { data, isChosen } = this.shown;
    const { invoice } = this.state;
    const { takesCoupons } = this.shown;
    return (
      <OrderFrame title="填写订单" sending={this.sending.busy}>
        <Scroll ref={this.scroll}>
          {checkedGroups(data).map((group) => (
            <OrderedGoods
              key={group.merchantId}
              group={group}
              rules={VIRTUAL_RULES}
              nameLines={3}
              sign={SPACED}
            >
              {takesCoupons &&
                this.couponsOf(group.merchantId).length > 0 &&
                this.couponRow("店铺优惠", group.merchantId)}
              {takesCoupons && this.remarkRow()}
            </OrderedGoods>
          ))}
          <Section>
            <InvoiceRow
              invoice={invoice}
              canChoose={[this.props.merchantType, this.lastMerchant?.merchantType].some(
                givesElectronicInvoice,
              )}
              fictitious
              onChoose={(chosen) => this.setState({ invoice: chosen })}
            />
            {takesCoupons && this.couponRow("优惠券", PLATFORM)}
          </Section>
          <Bill
            of={isChosen ? data : { ...data, couponAmount: 0 }}
            reductions={takesCoupons}
            sign={SPACED}
            freightSign={`+${SPACED}`}
          />
        </Scroll>
        <SubmitBar
          sign={SPACED}
          total={data.settlementAmount}
          busy={this.sending.busy}
          onSubmit={() => this.sending.run(this.submit)}
        />
      </OrderFrame>
    );
  }
}

const look = styles({
  remark: { ...rowText.entry, flex: 1, alignSelf: "stretch", textAlign: "right" },
});
