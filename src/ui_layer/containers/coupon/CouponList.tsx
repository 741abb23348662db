/*
 * Gives coupon lists their common ground, spacing and row height, and a view for when there are
 * none.
 */
import { couponPictures } from "@assets/coupon";
import { WALLET_GROUND } from "@components/coupon/CouponCard";
import { EmptyListView } from "@components/states/EmptyListView";
import { scale } from "@globals";
import { Box } from "@platform/view/Box";
import { List, type ListProps } from "@platform/view/List";
import { styles } from "@platform/view/styles";

/** Coupon cards below each other. */
export function CouponList<T>({ row, ...list }: ListProps<T>) {
  // What follows the spread wins over the caller's props. The caller's row is taken out first, to
  // be drawn inside a padded card.
  return (
    <List
      {...list}
      style={couponLook.page}
      contentStyle={couponLook.cards}
      rowHeight={scale(380)}
      row={(coupon, place) => <Box style={couponLook.card}>{row(coupon, place)}</Box>}
    />
  );
}

export const CouponEmptyView = ({ context = "您没有历史优惠券哦~" }: { context?: string }) => (
  <EmptyListView contextText={context} picture={couponPictures.noCoupons} />
);

/**
 * Stands above each card and once below the last, so the gaps are equal all the way down.
 */
const GAP = scale(40);
export const couponLook = styles({
  page: { flex: 1, background: WALLET_GROUND },
  cards: { paddingBottom: GAP },
  card: { padding: `${GAP}px ${scale(32)}px 0` },
});
