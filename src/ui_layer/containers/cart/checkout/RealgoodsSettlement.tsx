/*
 * Shows the checkout for delivered goods and takes an order from the tap on submit to the cashier.
 * A single `GoodsSettlement`, kept in `shown`, holds the settlement; the address and coupon pages
 * hand their choice back to it through callbacks, and the form reads from it at render. Submitting
 * runs inside `sending` and passes through bill, goods and address checks before the order is
 * sent; a check that fails ends the run there. A group purchase uses the same screen, but its
 * settlement is built from the params and its order takes another route in `placeOrder`.
 */
import { demandSignIn } from "@app/services/account/demandSignIn";
import type { CouponPricingResult } from "@app/services/coupon/couponUse";
import { ShoppingType } from "@app/services/order/ShoppingType";
import { checkedLines, givenSettlement } from "@app/services/order/settlement";
import type { InvoiceInfo } from "@components/address/InvoiceInfo";
import { Bill } from "@components/checkout/Bill";
import { InvoiceRow } from "@components/checkout/InvoiceRow";
import { OrderFrame } from "@components/checkout/OrderFrame";
import { givesElectronicInvoice } from "@components/checkout/ordering";
import { GOODS_CHANGED } from "@components/checkout/ShownBill";
import { SubmitBar } from "@components/checkout/SubmitBar";
import { getHistroyInvoiceInfo } from "@components/checkout/savedInvoice";
import { Section } from "@components/rows/Section";
import { LoadingPage } from "@components/states/LoadingPage";
import {
  amountOf,
  callGiven,
  givenId,
  ground,
  HelperUtils,
  type Id,
  openScene,
  prepareScenes,
} from "@globals";
import { dataOf, listOf } from "@network/read";
import { showAlert } from "@platform/overlay/alert";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Sending, STAY_BUSY } from "@platform/Sending";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { changeStatus } from "@store/actions/CartActions";
import { fetchAddressList } from "@store/actions/fetchAddressList";
import { type BoundTo, bindStore } from "@store/bindStore";
import { createRef } from "react";
import { bodyFor, idsOf } from "../cart/cartLines";
import { InvalidGoodsModal } from "../InvalidGoodsModal";
import { AddressBlock } from "./AddressBlock";
import { CheckedGroupPurchase } from "./CheckedGroupPurchase";
import { CouponRow } from "./CouponRow";
import { GoodsBlock } from "./GoodsBlock";
import { GoodsSettlement } from "./GoodsSettlement";
import { groupSettlementOf } from "./groupPurchase";
import type { SettlementParams } from "./params";
import { openOrderCashier, placeOrder } from "./placeOrder";
import { findInvalidGoods } from "./requests";

const { CART, AT_ONCE } = ShoppingType;

const bind = bindStore(["buycar", "addresslist"], { fetchAddressList, changeStatus });
type Props = SettlementParams & BoundTo<typeof bind>;

interface State {
  chosenInvoice?: InvoiceInfo;
}

/** The checkout of goods that are delivered. */
class RealgoodsSettlement extends Screen<Props, State> {
  override state: State = {};
  readonly isGroup = Boolean(this.props.isCarLiveGroupPurchase);
  readonly shoppingType = amountOf(this.props.shoppingType);
  readonly onPriced = (pricing: CouponPricingResult) => callGiven(this.props.useCouponFunc, pricing);
  private readonly modal = createRef<InvalidGoodsModal>();
  private readonly sending = new Sending(this);

  /**
   * Field initialisers run from top to bottom, so `isGroup` has to stay above this field, and
   * `canChoose` below it. The screen passes itself while still under construction: fields declared
   * further down are not set yet at that moment.
   */
  private readonly shown = new GoodsSettlement(
    this.isGroup ? groupSettlementOf(this.props) : givenSettlement(this.props.data),
    this,
  );

  /**
   * A group purchase has one merchant type, taken as 6 when none is given. Otherwise a single
   * qualifying merchant in the list is enough. The value is worked out once, so replacing the
   * settlement later does not change it.
   */
  private readonly canChoose = this.isGroup
    ? givesElectronicInvoice(this.props.merchantType ?? 6)
    : listOf(this.shown.data.cartTmerchantList).some(({ merchantType }) =>
        givesElectronicInvoice(merchantType),
      );
  /**
   * The action may return nothing instead of a promise, hence the `?.`. The screen takes its
   * addresses from the store, not from this result.
   */
  private readonly book = this.loads(async () => this.props.fetchAddressList()?.then(dataOf));
  private readonly lastInvoice = this.opensWith(() => getHistroyInvoiceInfo(this.canChoose), {
    ofUser: true,
  });

  override componentDidMount() {
    this.until(prepareScenes("ConfirmPay"));
    this.forUser(() => {
      this.shown.begin();
      // The settlement begins at once, while the address book and the goods check wait for idle
      // time. The check's answer is ignored here, since its use at this point is to open the modal
      // early.
      this.whenIdle(() => {
        this.book.load();
        this.getValidateGoodsList();
      });
    });
  }

  override componentDidUpdate({ addresslist }: Props) {
    // Compared by reference, so the settlement follows the addresses when the store has put in a
    // new value, and not after each update of the screen.
    if (addresslist.data !== this.props.addresslist.data) this.shown.followAddresses();
  }

  get addresses() {
    return this.props.addresslist.data;
  }

  private get invoice(): Partial<InvoiceInfo> | undefined {
    return this.state.chosenInvoice ?? this.lastInvoice.data;
  }

  /** Whether everything can be bought; else the user is shown what can't. */
  private async getValidateGoodsList(): Promise<boolean> {
    // Other shopping types, and a missing one, pass without being looked up, so true does not
    // always mean that the goods were checked.
    if (this.shoppingType !== CART && this.shoppingType !== AT_ONCE) return true;
    const { isBuyItNow, quantity, fetchBuyCar } = this.props;
    const skuId = givenId(this.props.skuId);
    // A given SKU stands alone: with `skuId` 7 and three checked lines, [7] is looked up. With
    // neither, the answer is false and no modal opens.
    const skuIds = skuId ? [skuId] : checkedLines(this.shown.data).map((line) => line.skuId);
    if (skuIds.length === 0) return false;

    const boughtNow = isBuyItNow ? { buyNumber: quantity } : undefined;
    const { invalid, someRemain } = await this.answer(findInvalidGoods(skuIds, boughtNow));
    if (invalid.length === 0) return true;
    const remove = () => this.removeFromOrder(invalid.map((one) => one.skuId));
    // Removal is offered only for a cart of which something remains; otherwise the modal gets null
    // in its place. The last callback tells the opener before the scene closes.
    this.modal.current?.open(invalid, someRemain && this.shoppingType === CART ? remove : null, () => {
      callGiven(fetchBuyCar);
      this.closeScene();
    });
    return false;
  }

  /** The lines stay in the cart, unticked. */
  private removeFromOrder(skuIds: readonly (Id | undefined)[]) {
    // Ids are compared as text, so that 12 and "12" count as the same SKU.
    const lines = checkedLines(this.shown.data).filter(({ skuId }) =>
      skuIds.map(String).includes(String(skuId)),
    );
    // `isChecked` comes after the spread so that it overrides whatever `bodyFor` puts there.
    const body = { ...bodyFor(lines), isChecked: false };
    this.modal.current?.close();
    if (lines.length === 0) return;
    // `changeStatus` reports through a callback, which is wrapped in a promise for `replace`.
    // `buycar.data` is read inside that callback, so the settlement receives the cart as it stands
    // then, not as it was before the change.
    this.shown.replace(
      () =>
        new Promise((done) =>
          this.props.changeStatus(body, idsOf(lines), false, () => done(this.props.buycar.data)),
        ),
    );
  }

  private chooseAddress = () => {
    HelperUtils.uploadAction(192);
    // `pick` is handed over detached from `shown`, as `choose` is for coupons, so both must work
    // without being called as methods.
    openScene("AddressListPage", { callback: this.shown.pick, haveSetDefaultAddr: this.shown.pick });
  };

  private gotoCouponPage = () => {
    HelperUtils.uploadAction(196);
    openScene("CouponWholeUsePage", {
      coupons: this.shown.coupons,
      usedCouponCodes: this.shown.data.usedCouponCodes ?? [],
      shoppingType: this.shoppingType,
      cityName: this.shown.getDefaultAddress()?.city,
      callback: this.shown.choose,
    });
  };

  private submitBtn = async () => {
    HelperUtils.uploadAction(197);
    if (!demandSignIn()) return;
    // An order whose answer was lost leaves nothing here to be ordered again.
    if (checkedLines(this.shown.data).length === 0) return showToast(GOODS_CHANGED);
    // Read before the first await, so the order carries the invoice that was in force at the tap,
    // even if another is loaded or chosen during the checks.
    const { invoice } = this;
    // It counts from the tap.
    const confirmed = this.shown.confirmBill();
    // The bill's confirmation is already under way during this check and is awaited further down,
    // so the two overlap instead of adding up.
    if (!(await this.getValidateGoodsList())) return;
    // Read after the await, so that an address list arriving during the goods check still counts.
    const address = this.shown.getDefaultAddress();
    if (!address) return this.tellNoAddress();
    if ((await confirmed) !== "asShown") return;

    const params = this.props;
    // Taken before the order goes out: a settlement that changes while the answer is pending does
    // not alter the fee passed to the cashier.
    const payable = this.shown.data.settlementAmount;
    const placed = await this.answerHere(placeOrder(params, address, invoice));
    // `STAY_BUSY` is the result only once the cashier opens. A refused order gives undefined and
    // an unopened cashier gives false.
    return placed && openOrderCashier(params, placed, payable, this.closeScene) && STAY_BUSY;
  };

  private tellNoAddress() {
    // A known list without a usable address needs the user to act, so it gets an alert. An unknown
    // one is fetched, unless a fetch is already running, and the user is asked to submit again
    // later.
    const { known, loading } = this.props.addresslist;
    if (known) return showAlert({ title: "没有收货地址", message: "请选择收货地址" });
    if (!loading) this.props.fetchAddressList();
    return showToast("正在加载收货地址，请稍后再提交");
  }

  private form() {
    const { data, coupons } = this.shown;
    // Without a handler the coupon row of a group purchase leads nowhere.
    const toCoupons = this.isGroup ? undefined : this.gotoCouponPage;
    return (
      <OrderFrame title="填写订单" sending={this.sending.busy}>
        <Scroll>
          <AddressBlock address={this.shown.getDefaultAddress()} onPress={this.chooseAddress} />
          <GoodsBlock of={data} />
          <Section>
            <InvoiceRow
              invoice={this.invoice}
              canChoose={this.canChoose}
              fictitious={false}
              onChoose={(chosenInvoice) => this.setState({ chosenInvoice })}
            />
            {this.shown.takesCoupons && (
              <CouponRow coupons={coupons} discount={data.couponAmount} onPress={toCoupons} />
            )}
          </Section>
          <Bill of={data} reductions={this.shown.takesCoupons} />
        </Scroll>
        <SubmitBar
          total={data.settlementAmount}
          busy={this.sending.busy}
          onSubmit={() => this.sending.run(this.submitBtn)}
        />
      </OrderFrame>
    );
  }

  override render() {
    // While an order is being sent the form stays up even if pricing starts, because the loading
    // page would unmount it. The modal sits outside the choice, so its ref holds in both cases.
    return (
      <Box style={look.page}>
        {this.shown.pricing && !this.sending.busy ? <LoadingPage needTitle /> : this.form()}
        <InvalidGoodsModal ref={this.modal} isBuyItNow={Boolean(this.props.isBuyItNow)} />
      </Box>
    );
  }
}

const Checkout = bind<SettlementParams>(RealgoodsSettlement);

/**
 * The screen reads its params once, in its field initialisers, so a group purchase must mount with
 * the params that `CheckedGroupPurchase` passes on, not with the raw ones.
 */
export default (params: SettlementParams) =>
  params.isCarLiveGroupPurchase ? (
    <CheckedGroupPurchase params={params}>{(checked) => <Checkout {...checked} />}</CheckedGroupPurchase>
  ) : (
    <Checkout {...params} />
  );

const look = styles({ page: { flex: 1, background: ground.page } });
