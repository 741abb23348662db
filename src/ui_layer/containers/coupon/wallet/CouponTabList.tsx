/*
 * Loads the coupons of one type and lists the unused ones, under a banner when some are about to
 * expire. The list is loaded again on a pull and after each event in `CHANGES`, so a tab that
 * stays mounted follows changes made elsewhere.
 */
import { USABLE } from "@app/services/coupon/coupons";
import { Loaded } from "@components/states/Loaded";
import { codeOf } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { CouponEmptyView, CouponList, couponLook } from "../CouponList";
import { askForCoupons } from "./askForCoupons";
import { CouponOutDateBanner } from "./CouponOutDateBanner";
import { AssemCouponCell, AssemOutDateCell } from "./cells";

/** After each of these the user may have other coupons. */
const CHANGES = [
  "couponsChanged",
  "OrderDeviceEventKey",
  "YJ_UPDATE_USER_INFO_NOTIFY",
  "GftWebViewDidUnmount",
] as const;

/** One tab of the wallet. */
export class CouponTabList extends Screen<{ type: number | undefined }> {
  /**
   * The loader reads `type` from the props at each run; undefined asks for no particular kind.
   */
  private readonly coupons = this.opensWith(() => askForCoupons(this.props.type), { ofUser: true });

  /**
   * Each event is tied to the same `load`, so another source of change needs just a further name
   * in `CHANGES`.
   */
  override componentDidMount() {
    for (const change of CHANGES) this.listen(change, this.coupons.load);
  }

  override render() {
    // Unused does not mean usable: a coupon with another status than `USABLE` is drawn with the
    // cell that the history uses.
    return (
      <Box style={couponLook.page}>
        <Loaded from={this.coupons}>
          {({ unUsed, aboutExpired }) => (
            <>
              {aboutExpired.length > 0 && <CouponOutDateBanner aboutExpired={aboutExpired} />}
              <CouponList
                items={unUsed}
                rowKey={({ id }) => id}
                row={(data) =>
                  codeOf(data.status) === USABLE ? (
                    <AssemCouponCell data={data} />
                  ) : (
                    <AssemOutDateCell data={data} />
                  )
                }
                empty={<CouponEmptyView context="没有可用优惠券~" />}
                onRefresh={this.coupons.refresh}
                refreshing={this.coupons.refreshing}
              />
            </>
          )}
        </Loaded>
      </Box>
    );
  }
}
