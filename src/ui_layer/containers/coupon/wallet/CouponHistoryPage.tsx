/*
 * Loads the user's coupons once for the page and shows the used and expired ones as a single list.
 * Each gets a `statusType` first, since after joining the two lists their place no longer tells
 * them apart. Pulling to refresh runs the same loader again.
 */
import { type CouponRecord, EXPIRED, USED } from "@app/services/coupon/coupons";
import { TitleBar } from "@components/bars/TitleBar";
import { Loaded } from "@components/states/Loaded";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { CouponEmptyView, CouponList, couponLook } from "../CouponList";
import { askForCoupons } from "./askForCoupons";
import { AssemOutDateCell } from "./cells";

/**
 * Works on copies, so the loaded records stay unchanged.
 */
const setStatusFroCoupons = (coupons: CouponRecord[], statusType: number): CouponRecord[] =>
  coupons.map((coupon) => ({ ...coupon, statusType }));

/** The used coupons, then the expired ones. */
export default class CouponHistoryPage extends Screen {
  private readonly coupons = this.opensWith(
    async () => {
      // Asked without a type, as the wallet's first tab does, so the history is not narrowed to
      // one kind.
      const { used, expired } = await askForCoupons();
      return [...setStatusFroCoupons(used, USED), ...setStatusFroCoupons(expired, EXPIRED)];
    },
    { ofUser: true },
  );

  override render() {
    return (
      <Box style={couponLook.page}>
        <TitleBar title="历史优惠券" />
        <Loaded from={this.coupons}>
          {(coupons) => (
            <CouponList
              items={coupons}
              rowKey={({ id }) => id}
              row={(coupon) => <AssemOutDateCell data={coupon} />}
              empty={<CouponEmptyView />}
              onRefresh={this.coupons.refresh}
              refreshing={this.coupons.refreshing}
            />
          )}
        </Loaded>
      </Box>
    );
  }
}
