/*
 * Draws a round button that floats over a screen, opens the cart and carries the count in a
 * bubble. The count starts from the shared `cartNum` and then follows `YJ_CART_COUNT_CHANGED`. At
 * 0 there is no bubble.
 */
import { announceCartCount } from "@app/services/user/cartCount";
import { homeIcons } from "@assets/home";
import { Badge } from "@components/basics/Badge";
import { cartNum, f36, globalstyles, openScene, sc1, scale } from "@globals";
import { Screen } from "@platform/Screen";
import { Icon } from "@platform/view/Icon";
import { centred, styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";

interface FloatingCartButtonProps {
  /** Size the bubble that shows the count. */
  extraPaddingHorizontal?: number;
  minWidth?: number;
  minHeight?: number;
}

/** The way into the cart, with the number of goods in it. */
export class FloatingCartButton extends Screen<FloatingCartButtonProps, { carCount: number }> {
  /**
   * Read once, when the button is made: a later change of `cartNum` alone doesn't redraw it, only
   * the event does.
   */
  override state = { carCount: cartNum };

  override componentDidMount() {
    // The listener stands before `announceCartCount` is run, so an event sent from there is heard.
    this.listen("YJ_CART_COUNT_CHANGED", (carCount) => this.setState({ carCount }));
    this.whenIdle(announceCartCount);
  }

  override render() {
    // Defaults are worked out from left to right, so a `minWidth` of 60 given alone makes
    // `minHeight` 60 as well.
    const { extraPaddingHorizontal = scale(15), minWidth = scale(40), minHeight = minWidth } = this.props;
    // The count is also the badge's key: a new number mounts a new badge instead of updating the
    // old one.
    const { carCount } = this.state;
    return (
      <Touch style={look.button} label="购物车" onPress={() => openScene("BuyCar", { needBack: true })}>
        <Icon source={homeIcons.cart} size={scale(72)} color="#fff" />
        {carCount > 0 && (
          <Badge
            key={carCount}
            count={carCount}
            extraPaddingHorizontal={extraPaddingHorizontal}
            minWidth={minWidth}
            minHeight={minHeight}
            style={look.bubble}
            textStyle={look.count}
          />
        )}
      </Touch>
    );
  }
}

const { isIPhoneX } = globalstyles;
const SIZE = scale(140);
const look = styles({
  button: {
    position: "absolute",
    right: scale(30),
    bottom: scale(isIPhoneX ? 104 : 70),
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    ...centred,
    background: "rgba(51,51,51,.7)",
  },
  bubble: { position: "absolute", top: 0, right: scale(10), background: sc1 },
  count: { padding: "0 2px", fontSize: f36, lineHeight: scale(44) },
});
