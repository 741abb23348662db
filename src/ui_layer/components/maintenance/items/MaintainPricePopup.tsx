/*
 * Slides a bill up over its parent and down again. Two flags carry this: up drives the CSS
 * transitions, and drawn keeps the content in place until the way down is finished. Showing sets
 * both at once, while hiding clears up at once and drawn after a delay. The bill itself is made
 * from the props at each drawing, so a new price appears in an open panel.
 */
import { type PriceLine, PriceLines } from "@components/prices/PriceLines";
import { SPACED } from "@components/prices/PriceText";
import { centsOf, f44, f50, givenText, ground, ink, scale, space } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ItemList, MaintenancePriceSummary } from "./options";

interface MaintainPricePopupProps {
  items: ItemList;
  priceItems: MaintenancePriceSummary;
}

/**
 * Used by the styles and by the timer in hide, which must agree.
 */
const MOVE_MS = 200;

/**
 * Reductions are passed as positive amounts and get their minus from the reduction flag: a
 * discount of 52 reads "-¥ 52.00".
 */
const linesOf = ({ items, priceItems }: MaintainPricePopupProps): PriceLine[] => [
  ...items.map(({ itemName, partGroupName, partGroupSellingPrice }) => ({
    label: [itemName, partGroupName].map(givenText).join(" "),
    amount: partGroupSellingPrice ?? 0,
  })),
  { label: "工时费", amount: priceItems.totalTimePrice },
  { label: "vu优惠", amount: priceItems.discountPrice, reduction: true },
  { label: "保养优惠券", amount: priceItems.favAmount, reduction: true },
];

/** What the total is made of. It covers its parent, so that the bar below stays in reach. */
export class MaintainPricePopup extends Screen<MaintainPricePopupProps, { drawn: boolean; up: boolean }> {
  override state = { drawn: false, up: false };
  /**
   * Cancels the pending end of a hide; undefined until the first one.
   */
  private stopHiding: (() => void) | undefined;

  show = (): void => {
    // Without this, a panel shown again within 400 ms of a hide would lose its content when the
    // old timer fires.
    this.stopHiding?.();
    this.setState({ drawn: true, up: true });
  };

  hide = (): void => {
    this.stopHiding?.();
    this.setState({ up: false });
    // The dim layer fades for 200 ms, then the panel sinks for another 200, so the content may go
    // after 400 ms. Removing it earlier would let an empty panel slide down.
    this.stopHiding = this.later(2 * MOVE_MS, () => this.setState({ drawn: false }));
  };

  /**
   * Goes by drawn, so a call during the way down counts as another hide and the panel goes on
   * closing.
   */
  toggle = (): void => (this.state.drawn ? this.hide() : this.show());

  override componentDidMount() {
    this.onBack(() => {
      // Read before hide changes it, so the result tells whether this press found the panel up.
      const { up } = this.state;
      if (up) this.hide();
      return up;
    });
  }

  override render() {
    const { drawn, up } = this.state;
    // The layer stays mounted so that the transitions have a state to start from. Its hidden
    // visibility also keeps the dim layer from catching taps meant for the page below.
    return (
      <Box style={[look.layer, !drawn && look.away]}>
        <Touch style={[look.dim, up && look.dimmed]} feedback="none" label="关闭" onPress={this.hide} />
        <Box style={[look.panel, up && look.risen]}>{drawn && this.renderBill()}</Box>
      </Box>
    );
  }

  private renderBill() {
    return (
      <>
        {centsOf(this.props.priceItems.favAmount) > 0 && <Text style={look.banner}>您可使用优惠券</Text>}
        <Text style={look.title}>4S 店保养</Text>
        <Scroll contentStyle={look.lines}>
          <PriceLines sign={SPACED} lines={linesOf(this.props)} />
        </Scroll>
      </>
    );
  }
}

const look = styles({
  layer: { position: "absolute", inset: 0, justifyContent: "flex-end", overflow: "hidden" },
  away: { visibility: "hidden" },
  dim: {
    position: "absolute",
    inset: 0,
    opacity: 0,
    background: "black",
    transition: `opacity ${MOVE_MS}ms linear`,
  },
  dimmed: { opacity: 0.3 },
  panel: {
    height: scale(1123),
    maxHeight: "100%",
    overflow: "hidden",
    borderRadius: "12px 12px 0 0",
    background: ground.card,
    transform: "translateY(100%)",
    // On the way down it waits for the dim layer.
    transition: `transform ${MOVE_MS}ms linear ${MOVE_MS}ms`,
  },
  risen: { transform: "translateY(0)", transitionDelay: "0ms" },
  banner: {
    padding: space.near,
    fontSize: f44,
    color: ink.orange,
    textAlign: "center",
    background: ground.orangeTint,
  },
  title: { padding: `${scale(40)}px ${space.edge}px 0`, fontSize: f50, fontWeight: 600, color: ink.main },
  lines: { paddingBottom: space.edge },
});
