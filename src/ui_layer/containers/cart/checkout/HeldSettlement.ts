import type { CouponPricingResult, CouponSections } from "@app/services/coupon/couponUse";
import { PRICING_FAILED, priceWithCoupons } from "@app/services/coupon/pricing";
import { toastRefusal } from "@app/services/refusals";
import { givenSettlement } from "@components/checkout/settlement";
import { amountOf } from "@globals";
import { isDone, isSuccess } from "@network/envelope";
import type { DeliveryAddress } from "@network/UserAddressService";
import type { CartData } from "@store/slices/buycar";
import { chosenCodes, convertAvailableCoupons, setDefaultCoupons, stillOffered } from "./coupons";
import { deliveryOf, saveAddress } from "./requests";

/** What the settlement needs of its screen. */
interface Holder {
  shoppingType: number | undefined;
  /** The order names its address itself, so the service is told none beforehand. */
  carriesAddress: boolean;
  addresses(): readonly DeliveryAddress[];
  /** Goes on only while the screen is open. */
  answer<T>(answer: Promise<T>): Promise<T>;
  onPriced(pricing: CouponPricingResult): void;
  redraw(): void;
}

const keyOf = (address: DeliveryAddress) => JSON.stringify(deliveryOf(address));

/** The service holds one settlement of each type: a checkout that a link opens over another takes it over. */
let owner: HeldSettlement | undefined;

/**
 * The settlement that the service holds, as far as it has answered. The order is made from the service's
 * copy, so changes are sent one after the other, and count only once they are taken.
 */
export class HeldSettlement {
  coupons: CouponSections;
  /** Coupons are being priced. */
  loading = false;
  private picked: DeliveryAddress | undefined;
  /** The address that the service is known to hold. An earlier checkout may have left another one there. */
  private saved: string | undefined;
  private changes: Promise<unknown> = Promise.resolve();

  constructor(
    public data: CouponPricingResult,
    private readonly holder: Holder,
  ) {
    this.coupons = setDefaultCoupons(convertAvailableCoupons(data));
    this.loading = chosenCodes(this.coupons).length > 0;
  }

  /** The picked address while it is in the book, else the default one. */
  getDefaultAddress(): DeliveryAddress | undefined {
    const book = this.holder.addresses();
    return book.some(({ id }) => id === this.picked?.id) ? this.picked : book.find((one) => one.default);
  }

  /** The service's copy may have been changed elsewhere: the next save shows what it holds. */
  doubt(): void {
    this.saved = undefined;
  }

  begin(): void {
    owner = this;
    this.doubt();
    this.inTurn(() => this.submitCoupons());
  }

  pick = (address: DeliveryAddress): void =>
    void this.inTurn(async () => {
      if (await this.updateSettlement(address, true)) this.holder.redraw();
    });

  /** Waits for all changes, and saves the address on show if need be. False: the service may hold another. */
  settled = (): Promise<boolean> =>
    this.inTurn(async () => {
      const address = this.getDefaultAddress();
      return !address || this.updateSettlement(address, false);
    });

  /** The address on show may be another one now. */
  followAddresses(): void {
    if (owner === this) this.settled();
  }

  /** Takes a settlement that is changed elsewhere. */
  replace(change: () => Promise<CartData>): void {
    this.inTurn(async () => this.take(await this.holder.answer(change()), true));
  }

  takePricing = (pricing: CouponPricingResult, coupons = this.coupons): void => {
    const { couponAmount = 0, freight = 0, usedCouponCodes = [], settlementAmount } = pricing;
    this.data = {
      ...this.data,
      couponAmount,
      freight,
      usedCouponCodes,
      settlementAmount: Number(settlementAmount),
    };
    this.coupons = coupons;
    this.holder.onPriced(pricing);
    this.holder.redraw();
  };

  private inTurn<T>(change: () => Promise<T>): Promise<T> {
    const done = this.changes.then(change);
    this.changes = Promise.allSettled([done]);
    return done;
  }

  private async updateSettlement(address: DeliveryAddress, isPick: boolean): Promise<boolean> {
    if (owner !== this) this.doubt();
    owner = this;
    if (this.holder.carriesAddress || this.saved === keyOf(address)) {
      if (isPick) this.picked = address;
      return true;
    }
    const isChange = isPick || this.saved !== undefined;
    const answer = await this.holder.answer(saveAddress(address, this.holder.shoppingType));
    if (!isDone(answer)) {
      // A refusal changes nothing; an answer that is lost leaves open which address the service holds.
      if ("errmsg" in answer) this.doubt();
      toastRefusal(answer, "收货地址保存失败，请重试");
      return false;
    }
    this.saved = keyOf(address);
    if (isPick) this.picked = address;
    await this.take(answer.data ?? {}, isChange);
    return true;
  }

  private async take(answered: CartData, chooseAnew: boolean): Promise<void> {
    const settlement = givenSettlement(answered);
    if (settlement.cartTmerchantList) this.data = settlement;
    if (chooseAnew) this.coupons = setDefaultCoupons(stillOffered(this.coupons, this.data));
    this.holder.redraw();
    const isPriced = chosenCodes(this.coupons).every((code) => this.data.usedCouponCodes?.includes(code));
    if (chooseAnew || !isPriced) await this.submitCoupons();
  }

  private async submitCoupons(): Promise<void> {
    const codes = chosenCodes(this.coupons);
    if (codes.length === 0) return;
    this.showLoading(true);
    const order = { shoppingType: this.holder.shoppingType, cityName: this.getDefaultAddress()?.city };
    const answer = await this.holder.answer(priceWithCoupons(order, codes));
    this.showLoading(false);
    if (isSuccess(answer) && amountOf(answer.data?.settlementAmount) !== undefined)
      this.takePricing(answer.data);
    else toastRefusal(isSuccess(answer) ? { code: answer.code } : answer, PRICING_FAILED);
  }

  showLoading(loading: boolean): void {
    this.loading = loading;
    this.holder.redraw();
  }
}
