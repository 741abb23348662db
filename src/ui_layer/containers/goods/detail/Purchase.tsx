/*
 * Draws the foot bar of the goods page and carries out adding to the cart and buying at once. The
 * bar's own buttons only lead to the option sheet, while the sheet receives addToCar and buyItNow
 * through the children function. Both actions take their item from itemToSend, which checks
 * sign-in, quick repeats and stock before anything is sent. Buying then asks for a settlement and
 * opens the scene that suits the purchase type. SKU and quantity are props owned by the page
 * above, so the actions read them at the time of the press.
 */
import { demandSignIn } from "@app/services/account/demandSignIn";
import { ChatService } from "@app/services/ChatService";
import { settleAtOnce } from "@app/services/goods/goodsRequests";
import { hasStock, purchaseTypeOf } from "@app/services/goods/sku";
import { icons } from "@assets/icons";
import { DetailFootBar, FootIcon } from "@components/detail/DetailFootBar";
import { PageFavorite } from "@components/detail/PageFavorite";
import { cartNum, HelperUtils, openScene } from "@globals";
import { isDone } from "@network/envelope";
import { alertRefusal } from "@network/refusals";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { AddBuyCar, type CartAddItem, plainGoods } from "@store/actions/CartActions";
import { type BoundTo, bindStore } from "@store/bindStore";
import type { GoodsSku } from "@store/GoodsDetail";
import type { ReactNode } from "react";
import { favoriteOf, type ShownGoods } from "./shownGoods";

/**
 * Numbers reported through uploadAction, one for each button of the bar.
 */
const CLICKS = { cart: 186, chat: 188, favorite: 189, add: 190, buy: 191 };

interface PurchaseProps {
  goods: ShownGoods;
  sku: GoodsSku;
  quantity: number;
  openAttributePop: () => void;
  /** Draws the sheet. The bar's buttons only open it; its own ones buy, then it closes. */
  children: (actions: { addToCar: () => void; buyItNow: () => void }) => ReactNode;
}

const bind = bindStore([], { AddBuyCar });

/**
 * Wraps a handler so that the press is reported first. It counts even when the action then stops,
 * for example for want of stock or sign-in.
 */
const counted = (click: number, act: () => unknown) => () => {
  HelperUtils.uploadAction(click);
  act();
};

class PurchaseBar extends Screen<PurchaseProps & BoundTo<typeof bind>, { inCart: number }> {
  override state = { inCart: cartNum };

  /**
   * The count starts from the global cartNum as it was when the bar was created; from then on the
   * event keeps it up to date.
   */
  override componentDidMount() {
    this.listen("YJ_CART_COUNT_CHANGED", (inCart) => this.setState({ inCart }));
  }

  private chat = () => {
    const { goods, sku } = this.props;
    ChatService.openChatWithGoodId(sku.id, goods.merchantId, "", goods.view.defaultPrice);
  };

  /**
   * Without stock the sheet stays closed, and an alert tells why.
   */
  private choose = () => {
    if (hasStock(this.props.sku)) this.props.openAttributePop();
    else HelperUtils.alert("施主，商品库存不足！");
  };

  /** What is chosen, if it can be bought now. */
  private itemToSend(): CartAddItem | undefined {
    // The order matters: a signed-out user is stopped before checkQuick runs, and the stock toast
    // appears only for a press that passed both. Undefined means that the user has been dealt
    // with, so callers just return.
    const { goods, sku, quantity } = this.props;
    if (!demandSignIn() || !HelperUtils.checkQuick()) return undefined;
    if (hasStock(sku)) return { ...plainGoods({ skuId: sku.id, merchantId: goods.merchantId }), quantity };
    showToast("暂无库存，请选择其他规格");
    return undefined;
  }

  /**
   * Passed to onceFor with the add action. It pairs SKU id and quantity, so SKU 7 with 1 piece and
   * SKU 7 with 2 pieces count as different choices.
   */
  private chosen = () => [this.props.sku.id, this.props.quantity];

  private addToCar = this.onceFor(this.chosen, async () => {
    const item = this.itemToSend();
    if (item) await this.props.AddBuyCar({ addItems: [item] });
  });

  /**
   * Takes the item and the purchase type before the request, so what the next scene receives
   * matches what was sent, even if the choice changes meanwhile.
   */
  private buyItNow = async () => {
    const item = this.itemToSend();
    if (!item) return;
    const { view } = this.props.goods;
    const shoppingType = purchaseTypeOf(view.goodsDetailVo);
    const answer = await this.unlessReplaced(settleAtOnce(shoppingType, item));
    // No answer ends the purchase silently; an answer that came but isn't done is shown to the
    // user as a refusal.
    if (!answer) return;
    if (!isDone(answer)) return alertRefusal(answer);
    const settlement = { merchantType: view.merchantVo?.type, data: answer.data, shoppingType };
    // Type 6 goes to the settlement of real goods, which needs SKU and quantity by themselves.
    // Every other type goes to the virtual order page, which gets the whole goods view instead.
    if (shoppingType === 6) {
      openScene("RealgoodsSettlement", {
        ...settlement,
        isBuyItNow: true,
        quantity: item.quantity,
        skuId: item.skuId,
      });
    } else {
      openScene("VirtualGoodOrderConfirmPage", {
        ...settlement,
        showType: view.goodsDetailVo.showType,
        goodsData: view,
      });
    }
  };

  override render() {
    const { goods, sku, children } = this.props;
    const isShowCart = Boolean(goods.view.goodsDetailVo.isShowCart);
    // Adding asks for sign-in before the sheet opens. The buy button opens the sheet without it,
    // and sign-in is then demanded in itemToSend.
    const add = counted(CLICKS.add, () => demandSignIn() && this.choose());
    return (
      <>
        <DetailFootBar
          second={isShowCart && { text: "加入购物车", onPress: add }}
          main={{ text: "立即购买", onPress: counted(CLICKS.buy, this.choose) }}
        >
          <FootIcon icon={icons.chat} caption="客服" onPress={counted(CLICKS.chat, this.chat)} />
          {isShowCart && (
            <>
              <PageFavorite
                item={favoriteOf(goods, sku)}
                failures={{}}
                onPress={() => HelperUtils.uploadAction(CLICKS.favorite)}
              />
              <FootIcon
                icon={icons.cart}
                caption="购物车"
                count={this.state.inCart}
                onPress={counted(CLICKS.cart, () => openScene("BuyCar", { needBack: true }))}
              />
            </>
          )}
        </DetailFootBar>
        {children({ addToCar: this.addToCar, buyItNow: this.buyItNow })}
      </>
    );
  }
}

/** The foot of the goods page, and what adding and buying do. */
export const Purchase = bind<PurchaseProps>(PurchaseBar);
