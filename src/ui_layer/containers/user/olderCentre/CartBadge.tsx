/*
 * Shows the cart count on a badge and keeps the last count for the next start. On mounting it
 * listens first and then loads the stored count, which it sends out as the same event that it
 * listens to. If the load fails, it falls back on the count in the globals.
 */
import { keep } from "@app/services/keptValues";
import { Badge } from "@components/basics/Badge";
import { cartNum, STORAGE, scale, setCartNum } from "@globals";
import { events } from "@platform/events";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { createRef } from "react";

const KEY = "CartCount";

/** How many goods are in the cart. It starts with the last known count. */
export class CartBadge extends Screen {
  private readonly badge = createRef<Badge>();
  /**
   * A plain field and not state, because the badge is updated through its ref without a new
   * render.
   */
  private count = 0;

  override componentDidMount() {
    this.listen("YJ_CART_COUNT_CHANGED", this.show);
    this.latest("stored", STORAGE.load<number>({ key: KEY })).then(
      (count) => events.emit("YJ_CART_COUNT_CHANGED", count),
      () => this.show(cartNum),
    );
  }

  private show = (count: number) => {
    setCartNum(count);
    // A repeated count is neither stored nor pulsed again.
    if (count === this.count) return;
    this.count = count;
    keep(KEY, count);
    this.badge.current?.setNativeState(count);
    this.badge.current?.pulse();
  };

  override render() {
    return (
      <Box style={look.place}>
        <Badge ref={this.badge} extraPaddingHorizontal={2} textStyle={look.count} />
      </Box>
    );
  }
}

const look = styles({
  place: { position: "absolute", left: "60%", top: scale(20) },
  count: { padding: "0 3px", fontSize: scale(36), lineHeight: 15 },
});
