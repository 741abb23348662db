import { demandSignIn } from "@app/services/account/demandSignIn";
import { icons } from "@assets/icons";
import { HelperUtils, scale, themeColor } from "@globals";
import { Screen } from "@platform/Screen";
import { Icon } from "@platform/view/Icon";
import { styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import { AddBuyCar, type CartAddItem } from "@store/actions/CartActions";
import { type BoundTo, bindStore } from "@store/bindStore";
import { createRef } from "react";

export interface AddToCartProps {
  goods: CartAddItem;
  /** Asks and tells nothing: only a tick shows for a moment that the goods are in the cart. */
  quiet?: boolean;
  /** The code under which its taps are counted. */
  click?: number;
  /** The goods are sent: `FlyingGoods` starts from this button. */
  onSend?: (button: HTMLElement) => void;
}

/** The shopping type of goods that wait in the cart. */
const CART = 1;
const SHOWN_MS = 1200;

const bind = bindStore([], { AddBuyCar });

class AddToCartButton extends Screen<AddToCartProps & BoundTo<typeof bind>, { added: boolean }> {
  override state = { added: false };
  private readonly button = createRef<HTMLDivElement>();

  private showAdded = () => {
    this.setState({ added: true });
    this.later(SHOWN_MS, () => this.setState({ added: false }));
  };

  private goods = () => [this.props.goods.skuId];

  private press = this.onceFor(this.goods, async () => {
    const { goods, quiet, click, onSend, AddBuyCar: add } = this.props;
    if (click) HelperUtils.uploadAction(click);
    if (quiet) return add({ addItems: [goods] }, CART, this.showAdded, () => {});
    if (!HelperUtils.checkQuick()) return;
    if (!demandSignIn()) return;
    if (goods.skuId === "") return;
    if (this.button.current) onSend?.(this.button.current);
    return add({ addItems: [goods] }, CART);
  });

  override render() {
    const { added } = this.state;
    return (
      <Touch
        ref={this.button}
        style={look.button}
        label={added ? "已加入购物车" : "加入购物车"}
        onPress={this.press}
      >
        <Icon source={added ? icons.done : icons.addToCart} size={scale(68)} color={themeColor} />
      </Touch>
    );
  }
}

/** Puts one piece into the cart, from the lower right corner of its card or row. */
export const AddToCart = bind<AddToCartProps>(AddToCartButton);

const look = styles({
  button: {
    position: "absolute",
    right: 0,
    bottom: 0,
    width: 44,
    height: 44,
    padding: scale(20),
    alignItems: "flex-end",
    justifyContent: "flex-end",
  },
});
