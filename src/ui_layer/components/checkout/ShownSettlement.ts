import type { CouponOrder, CouponPricingResult } from "@app/services/coupon/couponUse";
import { priceWithCoupons } from "@app/services/coupon/pricing";
import { heldSettlement } from "@app/services/order/HeldSettlement";
import { ShoppingType } from "@app/services/order/ShoppingType";
import { unchanged } from "@platform/unchanged";
import { type Checkout, type Priced, ShownBill } from "./ShownBill";

/**
 * The bill of a settlement that the service holds. The order names neither goods nor coupons: it is made from that
 * settlement, which another phone, the shop or a bad line may have changed.
 */
export class ShownSettlement extends ShownBill {
  private readonly visit: symbol;

  constructor(
    data: CouponPricingResult,
    protected readonly purchase: CouponOrder,
    checkout: Checkout,
  ) {
    super(data, checkout);
    if (!this.takesCoupons) this.codes = [];
    this.held.open(data);
    this.visit = this.held.visit;
  }

  /** A flash sale shows no coupons, so it uses none. */
  get takesCoupons(): boolean {
    return Number(this.purchase.shoppingType) !== ShoppingType.FLASH_SALE;
  }

  protected get held() {
    return heldSettlement(this.purchase.shoppingType);
  }

  protected override replaceCoupons(codes: readonly string[]): Priced {
    return priceWithCoupons(this.purchase, codes);
  }

  protected override settled(): Promise<void> {
    return this.held.settled();
  }

  protected override get mayDiffer(): boolean {
    return super.mayDiffer || this.held.isUnknown || this.held.visit !== this.visit;
  }

  /** A purchase that was begun over this page meanwhile may have taken its place. */
  override async confirmBill(): ReturnType<ShownBill["confirmBill"]> {
    const isSameVisit = unchanged(() => this.held.visit);
    const outcome = await super.confirmBill();
    return outcome === "asShown" && !isSameVisit() ? this.confirmBill() : outcome;
  }
}
