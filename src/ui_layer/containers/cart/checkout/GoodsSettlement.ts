import type { CouponPricingResult, CouponSections } from "@app/services/coupon/couponUse";
import { couponsText } from "@app/services/order/HeldSettlement";
import { codesIn, goodsIn } from "@app/services/order/settlement";
import { toastRefusal } from "@app/services/refusals";
import { type Holder, ShownSettlement } from "@components/checkout/ShownSettlement";
import { isDone } from "@network/envelope";
import type { DeliveryAddress } from "@network/UserAddressService";
import type { CartData } from "@store/slices/buycar";
import { convertAvailableCoupons, defaultCodes, stillOffered } from "./coupons";
import { deliveryOf, saveAddress } from "./requests";

interface GoodsHolder extends Holder {
  shoppingType: number | undefined;
  /** The order names its goods and address itself: the service holds no settlement. */
  isGroup: boolean;
  addresses(): readonly DeliveryAddress[];
  onPriced(pricing: CouponPricingResult): void;
}

const keyOf = (address: DeliveryAddress) => JSON.stringify(deliveryOf(address));

/** The settlement of goods that are delivered: it has an address, and the best coupons from the start. */
export class GoodsSettlement extends ShownSettlement {
  private picked: DeliveryAddress | undefined;

  constructor(
    data: CouponPricingResult,
    protected override readonly holder: GoodsHolder,
  ) {
    super(data, { shoppingType: holder.shoppingType }, holder);
    this.pricing = defaultCodes(this.coupons).length > 0;
  }

  protected override order() {
    return { ...this.purchase, cityName: this.getDefaultAddress()?.city };
  }

  get coupons(): CouponSections {
    return convertAvailableCoupons(this.data, this.codes);
  }

  /** The picked address while it is in the book, else the default one. */
  getDefaultAddress(): DeliveryAddress | undefined {
    const book = this.holder.addresses();
    return book.some(({ id }) => id === this.picked?.id) ? this.picked : book.find((one) => one.default);
  }

  override get view(): string {
    const address = this.getDefaultAddress();
    return [super.view, address && keyOf(address)].join(" / ");
  }

  /** Prices the goods that are shown. Other goods come with a settlement, which is told. */
  override take(pricing: CouponPricingResult): void {
    const { couponAmount = 0, freight = 0, settlementAmount } = pricing;
    super.take({ couponAmount, freight, usedCouponCodes: codesIn(pricing) ?? [], settlementAmount });
    this.holder.onPriced(pricing);
  }

  /** The best coupons go with it, unless the user has chosen some before he signed in again. */
  begin(): void {
    this.visit = this.held.enter();
    const codes = defaultCodes(this.coupons);
    if (codes.length > 0 && !this.isChosen) this.price(codes);
  }

  pick = (address: DeliveryAddress): void => {
    const { held } = this;
    if (!this.holder.isGroup && !(held.isIdle && held.holding.address === keyOf(address))) {
      this.save(address, true);
      return;
    }
    this.picked = address;
    this.holder.redraw();
  };

  /** The goods that the service is known to hold. */
  expectGoods(settlement: CartData): void {
    this.held.holding.goods = goodsIn(settlement);
  }

  /**
   * Another address may stand on the screen now. What was opened over this checkout goes before it, and so does
   * a pick that is on its way.
   */
  async followAddresses(): Promise<void> {
    while (!this.held.isIdle) await this.holder.answer(this.held.settled());
    if (this.held.visit === this.visit) this.keepAddress();
  }

  /** Takes a settlement that is changed elsewhere. */
  async replace(change: () => Promise<CartData>): Promise<void> {
    const send = async () => ({ code: "0000", data: await change() });
    const answer = await this.holder.answer(this.held.change("goods", "", send));
    if (answer && isDone(answer)) this.takeSettlement(answer.data, true);
  }

  protected override async restore(): Promise<boolean> {
    return this.holder.isGroup || ((await this.keepAddress()) && super.restore());
  }

  /** An earlier checkout may have left another address at the service. */
  private async keepAddress(): Promise<boolean> {
    const address = this.getDefaultAddress();
    if (!address || this.holder.isGroup) return true;
    const { holding } = this.held;
    const isHeld = holding.address === keyOf(address) && holding.goods === goodsIn(this.data);
    return isHeld || this.save(address, false);
  }

  private async save(address: DeliveryAddress, isPick: boolean): Promise<boolean> {
    const send = () => saveAddress(address, this.holder.shoppingType);
    const answer = await this.holder.answer(this.held.change("address", keyOf(address), send));
    if (!answer) return false;
    if (!isDone(answer)) {
      toastRefusal(answer, "收货地址保存失败，请重试");
      return false;
    }
    if (isPick) this.picked = address;
    return this.takeSettlement(answer.data ?? {}, isPick);
  }

  private async takeSettlement(answered: CartData, chooseAnew: boolean): Promise<boolean> {
    const { codes, data } = this;
    const availableCoupons = stillOffered(data, answered);
    const usedCouponCodes = codesIn(answered) ?? [];
    const couponAmount = usedCouponCodes.length > 0 ? data.couponAmount : 0;
    super.take({ couponAmount, ...answered, availableCoupons, usedCouponCodes });
    // The buyer has chosen his coupons meanwhile.
    if (this.held.isChanging("coupons")) return true;
    const wanted = chooseAnew
      ? defaultCodes(this.coupons)
      : codes.filter((code) => availableCoupons.some(({ couponCode }) => couponCode === code));
    const isPriced = chooseAnew ? wanted.length === 0 : couponsText(wanted) === couponsText(usedCouponCodes);
    return isPriced || this.price(wanted);
  }
}
