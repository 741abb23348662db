import { demandSignIn } from "@app/services/account/demandSignIn";
import type { CouponPricingResult } from "@app/services/coupon/couponUse";
import { priceWithCoupons } from "@app/services/coupon/pricing";
import { OrderType } from "@app/services/order/OrderModel";
import { openCashier } from "@app/services/order/openCashier";
import { ShoppingType } from "@app/services/order/ShoppingType";
import type { InvoiceInfo } from "@components/address/InvoiceInfo";
import { TitleBar } from "@components/bars/TitleBar";
import { Bill } from "@components/checkout/Bill";
import { InvoiceRow } from "@components/checkout/InvoiceRow";
import { OrderedGoods } from "@components/checkout/OrderedGoods";
import { givesElectronicInvoice, sendOrder } from "@components/checkout/ordering";
import { VIRTUAL_RULES } from "@components/checkout/promotions";
import { SubmitBar } from "@components/checkout/SubmitBar";
import { checkedGroups, givenSettlement } from "@components/checkout/settlement";
import { SPACED } from "@components/prices/PriceText";
import { InfoRow, rowText } from "@components/rows/InfoRow";
import { Section } from "@components/rows/Section";
import {
  App,
  backMany,
  backTo,
  givenText,
  ground,
  HelperUtils,
  type Id,
  openScene,
  scale,
  sumOf,
} from "@globals";
import { isDone } from "@network/envelope";
import { listOf } from "@network/read";
import { showAlert } from "@platform/overlay/alert";
import { Screen } from "@platform/Screen";
import { Sending, STAY_BUSY } from "@platform/Sending";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { TextField } from "@platform/view/TextField";
import { createRef } from "react";
import { type VirtualSettlementParams, virtualOrderOf } from "./virtualOrder";

interface State {
  settlement: CouponPricingResult;
  /** The user has confirmed a choice of coupons. */
  discounted: boolean;
  invoice: InvoiceInfo | undefined;
  remark: string;
}

const PLATFORM = 0;
/** Where a purchase of virtual goods may have begun. */
const GOODS_PAGES = ["GoodsDetailsPage", "ActHelpDetail"] as const;

/** The checkout of goods that are not delivered. */
export default class VirtialGoodsSettlement extends Screen<VirtualSettlementParams, State> {
  override state: State = {
    settlement: givenSettlement(this.props.data),
    discounted: false,
    invoice: undefined,
    remark: "",
  };
  private readonly scroll = createRef<Scroll>();
  private readonly sending = new Sending(this);

  override componentWillUnmount() {
    // The confirmation below opens the checkout anew without coupons: the service must not keep them.
    const { discounted, settlement } = this.state;
    const isLeft = discounted && !this.sending.busy && HelperUtils.isLogin();
    if (isLeft && settlement.usedCouponCodes?.length) priceWithCoupons(this.order, []);
    super.componentWillUnmount();
  }

  private get order() {
    return { shoppingType: this.props.shoppingType, cityName: givenText(this.props.defaultAddress?.city) };
  }

  private get lastMerchant() {
    return checkedGroups(this.state.settlement).at(-1);
  }

  private couponsOf = (merchant: Id) =>
    listOf(this.state.settlement.availableCoupons).filter(
      ({ merchantId }) => String(merchantId) === String(merchant),
    );

  private chooseCoupon(merchant: Id) {
    HelperUtils.uploadAction(merchant === PLATFORM ? 196 : 193);
    if (!HelperUtils.checkQuick()) return;
    openScene("CouponUsePage", {
      ...this.order,
      coupons: this.couponsOf(merchant),
      usedCouponCodes: this.state.settlement.usedCouponCodes ?? [],
      callback: (settlement: CouponPricingResult, discounted: boolean) =>
        this.setState({ settlement, discounted }),
    });
  }

  private submit = async () => {
    if (!HelperUtils.checkQuick("VirtialGoodsSettlement")) return;
    if (App.isConnected !== true) return HelperUtils.alert("网络已断开,请检查网络连接");
    HelperUtils.uploadAction(197);
    if (!demandSignIn()) return;

    const { settlement, invoice, remark } = this.state;
    const merchantId = this.lastMerchant?.merchantId ?? 0;
    const answer = await this.answer(sendOrder(virtualOrderOf(this.props, invoice, { remark, merchantId })));
    if (!isDone(answer)) return showAlert({ title: "提示", message: answer.msg || "提交订单失败" });
    const order = {
      targetId: answer.data,
      fee: settlement.settlementAmount,
      type: String(OrderType.CAR_LIFE_ACTUAL_GOODS),
      shoppingType: this.props.shoppingType ?? 0,
    };
    const wait = (open: () => void) =>
      this.whenIdle(() => {
        if (!GOODS_PAGES.some(backTo)) backMany(2);
        open();
      });
    return openCashier(order, { wait }) && STAY_BUSY;
  };

  private couponRow(title: string, merchant: Id) {
    const coupons = this.couponsOf(merchant);
    const saved = sumOf(coupons.filter(({ selected }) => selected).map(({ favTotal }) => favTotal));
    const offer = coupons.length > 0 ? `有${coupons.length}张可用优惠券` : "无可用";
    return (
      <InfoRow title={title} onPress={() => this.chooseCoupon(merchant)}>
        {this.state.discounted && saved > 0 ? `已优惠${saved}` : offer}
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
          filter={(text) => HelperUtils.emojiFilter(text.trim())}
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
    const { settlement, discounted, invoice } = this.state;
    const takesReductions = Number(this.props.shoppingType) !== ShoppingType.FLASH_SALE;
    return (
      <Box style={look.page}>
        <TitleBar title="填写订单" />
        <Scroll ref={this.scroll}>
          {checkedGroups(settlement).map((group) => (
            <OrderedGoods
              key={group.merchantId}
              group={group}
              rules={VIRTUAL_RULES}
              nameLines={3}
              sign={SPACED}
            >
              {takesReductions &&
                this.couponsOf(group.merchantId).length > 0 &&
                this.couponRow("店铺优惠", group.merchantId)}
              {takesReductions && this.remarkRow()}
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
            {takesReductions && this.couponRow("优惠券", PLATFORM)}
          </Section>
          <Bill
            of={discounted ? settlement : { ...settlement, couponAmount: 0 }}
            reductions={takesReductions}
            sign={SPACED}
            freightSign={`+${SPACED}`}
          />
        </Scroll>
        <SubmitBar
          sign={SPACED}
          total={settlement.settlementAmount}
          busy={this.sending.busy}
          onSubmit={() => this.sending.run(this.submit)}
        />
      </Box>
    );
  }
}

const look = styles({
  page: { flex: 1, background: ground.page },
  remark: { ...rowText.entry, flex: 1, alignSelf: "stretch", textAlign: "right" },
});
