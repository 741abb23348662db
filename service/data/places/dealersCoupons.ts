import type { CouponKind } from "../wallet/kinds";
import { type Dealer, dealerById } from "./dealers";

const KINDS = [
  { name: "购车定金抵用券", use: "newCar", value: 200, from: 0, days: 30 },
  { name: "定金满999减400", use: "newCar", value: 400, from: 999, days: 7 },
] as const;

/** What a dealer hands out: all kinds, the first only, or none. A code is "JXS", the dealer's id, "K" and a digit. */
export const couponsOfDealer = ({ id }: Dealer): CouponKind[] =>
  KINDS.slice(0, [2, 2, 1, 0][(id % 10) % 4]).map((kind, place) => ({
    ...kind,
    code: `JXS${id}K${place}`,
    merchantId: id,
  }));

export function dealerCouponByCode(code: string | null): CouponKind | undefined {
  const dealer = dealerById(/^JXS(\d+)K/.exec(code ?? "")?.[1]);
  return dealer && couponsOfDealer(dealer).find((kind) => kind.code === code);
}
