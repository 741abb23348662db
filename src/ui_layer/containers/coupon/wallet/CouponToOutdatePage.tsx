/*
 * Lists the coupons that the opener hands over as `data`, without a request of its own. The empty
 * view is passed only when `data` is not an array.
 */
import type { CouponRecord } from "@app/services/coupon/coupons";
import { TitleBar } from "@components/bars/TitleBar";
import { givenList } from "@globals";
import { Box } from "@platform/view/Box";
import { CouponEmptyView, CouponList, couponLook } from "../CouponList";
import { AssemCouponCell } from "./cells";

export default function CouponToOutdatePage({ data }: { data: CouponRecord[] }) {
  return (
    <Box style={couponLook.page}>
      <TitleBar title="即将到期优惠券" />
      <CouponList
        items={givenList(data)}
        empty={!Array.isArray(data) && <CouponEmptyView context="没有即将到期的优惠券" />}
        rowKey={({ id }) => id}
        row={(one) => <AssemCouponCell data={one} />}
      />
    </Box>
  );
}
