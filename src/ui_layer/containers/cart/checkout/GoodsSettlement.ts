import type { CouponPricingResult, CouponSections } from "@app/services/coupon/couponUse";
import { priceWithCoupons } from "@app/services/coupon/pricing";
import { billIn, codesIn, payableIn } from "@app/services/order/settlement";
import type { Checkout, Priced } from "@components/checkout/ShownBill";
import { ShownSettlement } from "@components/checkout/ShownSettlement";
import { isDone } from "@network/envelope";
import { toastRefusal } from "@network/refusals";
import type { DeliveryAddress } from "@network/UserAddressService";
import type { CartData } from "@store/slices/buycar";
import { convertAvailableCoupons, defaultCodes } from "./coupons";
import { deliveryOf, saveAddress } from "./requests";

interface GoodsCheckout extends Checkout {
  shoppingType: number | undefined;
  /** The order names its goods and address itself: the service holds no settlement. */
  isGroup: boolean;
  addresses: readonly DeliveryAddress[];
  onPriced(pricing: CouponPricingResult): void;
}

const keyOf = (address: DeliveryAddress | undefined) => address && JSON.stringify(deliveryOf(address));

/** The settlement of goods that are delivered: it has an address, and the best coupons from the start. */
export class GoodsSettlement extends ShownSettlement {
  private picked: DeliveryAddress | undefined;
  /** The address that the amounts are for. */
  private saved: string | undefined;

  constructor(
    data: CouponPricingResult,
    protected override readonly checkout: GoodsCheckout,
  ) {
    super(data, { shoppingType: checkout.shoppingType }, checkout);
    this.codes = this.bestCodes;
    this.pricing = this.codes.length > 0;
  }

  get coupons(): CouponSections {
    return convertAvailableCoupons(this.data, codesIn(this.data));
  }

  private get bestCodes(): string[] {
    return this.takesCoupons ? defaultCodes(this.coupons) : [];
  }

  /** The picked address while it is in the book, else the default one. */
  getDefaultAddress(): DeliveryAddress | undefined {
    const book = this.checkout.addresses;
    return book.some(({ id }) => id === this.picked?.id) ? this.picked : book.find((one) => one.default);
  }

  protected override get view(): string {
    return [super.view, keyOf(this.getDefaultAddress())].join(" / ");
  }

  protected override replaceCoupons(codes: readonly string[]): Priced {
    return priceWithCoupons({ ...this.purchase, cityName: this.getDefaultAddress()?.city }, codes);
  }

  /** Prices the goods that are shown. Other goods come with a settlement, which is told. */
  override take(pricing: CouponPricingResult): void {
    super.take({ ...pricing, cartTmerchantList: pricing.cartTmerchantList && this.data.cartTmerchantList });
    this.checkout.onPriced(pricing);
  }

  /** The best coupons go with it, unless the user has chosen some before he signed in again. */
  begin(): void {
    if (this.codes.length > 0 && !this.isChosen) this.price();
  }

  pick = async (address: DeliveryAddress): Promise<void> => {
    this.picked = address;
    this.checkout.forceUpdate();
    const settlement = await this.save(address);
    if (settlement) this.takeSettlement(settlement, "best");
  };

  /** Another address may stand on the screen now; a pick that is on its way goes first. */
  async followAddresses(): Promise<void> {
    await this.checkout.answer(this.settled());
    if (keyOf(this.getDefaultAddress()) !== this.saved) this.askAnew();
  }

  /** Takes a settlement that is changed elsewhere. */
  async replace(change: () => Promise<CartData>): Promise<void> {
    const settlement = await this.checkout.answer(this.held.change(change));
    if (settlement) this.takeSettlement(settlement, "best");
  }

  /** The order goes to the address that the service holds. */
  protected override async askAnew(): Promise<boolean> {
    const address = this.getDefaultAddress();
    if (!address || this.checkout.isGroup) return true;
    const settlement = await this.save(address);
    if (!settlement) return false;
    const wanted = { ...this.data, usedCouponCodes: this.codes };
    const isShown = payableIn(settlement) !== undefined && billIn(settlement) === billIn(wanted);
    return isShown || this.takeSettlement(settlement, "same");
  }

  /** Answers the settlement for this address. A failure is told. */
  private async save(address: DeliveryAddress): Promise<CartData | undefined> {
    if (this.checkout.isGroup) return undefined;
    this.saved = keyOf(address);
    const send = () => saveAddress(address, this.checkout.shoppingType);
    const answer = await this.checkout.answer(this.held.change(send));
    if (answer && isDone(answer)) return answer.data ?? {};
    this.saved = undefined;
    if (answer) toastRefusal(answer, "收货地址保存失败，请重试");
    return undefined;
  }

  /** Only a pricing tells what coupons take off. */
  private takeSettlement(settlement: CartData, coupons: "best" | "same"): boolean | Promise<boolean> {
    const tellsCoupons = settlement.usedCouponCodes || settlement.availableCoupons;
    const held = codesIn(tellsCoupons ? settlement : this.data);
    super.take({ ...settlement, usedCouponCodes: held });
    this.codes = coupons === "best" ? this.bestCodes : this.offeredIn(this.data);
    const isPriced = this.codes.length + held.length === 0 && this.data.settlementAmount !== undefined;
    return isPriced || this.price();
  }
}
