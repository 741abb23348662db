import { homeIcons } from "@assets/home";
import { icons } from "@assets/icons";
import { globalstyles, scale } from "@globals";
import { Screen } from "@platform/Screen";
import { Icon } from "@platform/view/Icon";
import type { Style } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";

export interface AddToCartProps {
  /** Puts the goods into the cart, and tells when they are there. */
  add: (onAdded: () => void) => Promise<void> | undefined;
  style?: Style;
}

const SHOWN_MS = 1200;

/** Shows for a moment that the goods are in the cart: not every page counts them. */
export class AddToCart extends Screen<AddToCartProps, { added: boolean }> {
  override state = { added: false };

  private showAdded = () => {
    this.setState({ added: true });
    this.later(SHOWN_MS, () => this.setState({ added: false }));
  };

  private press = this.once(async () => this.props.add(this.showAdded));

  override render() {
    const { added } = this.state;
    return (
      <Touch style={this.props.style} label={added ? "已加入购物车" : "加入购物车"} onPress={this.press}>
        <Icon source={added ? homeIcons.added : icons.addToCart} size={scale(68)} color={globalstyles.sc1} />
      </Touch>
    );
  }
}
