/*
 * Handles the shopping cart and the purchases that start from goods. Cart lines live in the user's
 * CART settlement; the routes change them in place and answer with the freshly priced cart. buy
 * sends a request to a special starter, into the cart or straight to a settlement, depending on
 * its shopping type. Goods are checked by whyNot or whyNotAs before they are added, and a refusal
 * leaves the lines as they were.
 */
import { ShoppingType } from "@app/services/order/ShoppingType";
import type { CartAddItem } from "@store/actions/CartActions";
import { goodsBySku, productOfSku } from "../data/goods/goods";
import { addPriceOf, addPriceOfferOf } from "../data/goods/promotions";
import type { Line } from "../data/settlements/pricing";
import {
  newLine,
  priced,
  settle,
  settlementOf,
  settling,
  stockOf,
  type Wanted,
} from "../data/settlements/settlements";
import { totalOf } from "../money";
import type { User } from "../state";
import { type Call, type Envelope, ok, type Routes, refuse, signedIn } from "../types";

const { CART, AT_ONCE } = ShoppingType;
/**
 * The limit holds for one SKU, not for the cart as a whole.
 */
const MOST_PIECES = 99;

/**
 * Callers add to this array and edit its lines, so it has to be the settlement's own array and not
 * a copy.
 */
const linesOf = (user: User): Line[] => settlementOf(user, CART).lines;
const lineWith = (user: User, skuId: number) => linesOf(user).find((line) => line.skuId === skuId);

const cartOf = (user: User, message?: string): Envelope => ok(priced(user, CART), message);

/** The lines named by ids joined with ",". */
function named(user: User, ids: unknown): Line[] {
  const wanted = String(ids).split(",");
  return linesOf(user).filter(({ cartItemId }) => wanted.includes(String(cartItemId)));
}

/**
 * Returns the first reason against a purchase, or undefined if there is none.
 */
function whyNot({ skuId, quantity }: Wanted): Envelope | undefined {
  if (!goodsBySku(skuId)) return refuse("CART0003", "商品已下架");
  // NaN from a missing or malformed quantity is caught here too, before the comparisons below,
  // which it would slip through.
  if (!Number.isInteger(quantity) || quantity < 1) return refuse("CART0004", "请选择购买数量");
  // Stock comes before the piece limit: 120 pieces with 50 in stock is refused for the stock, with
  // 200 in stock for the limit.
  if (quantity > stockOf(skuId)) return refuse("CART0001", "商品库存不足");
  return quantity > MOST_PIECES ? refuse("CART0005", `同一商品最多购买${MOST_PIECES}件`) : undefined;
}

function whyNotAs(shoppingType: number, wanted: readonly Wanted[]): Envelope | undefined {
  if (wanted.length === 0) return refuse("CART0006", "请选择商品");
  // An SKU without a product is a misfit too, but whyNot's more precise reason is returned ahead
  // of this one.
  const misfit = wanted.some(({ skuId }) => productOfSku(skuId)?.shoppingType !== shoppingType);
  return (
    wanted.map(whyNot).find(Boolean) ?? (misfit ? refuse("CART0007", "该商品不支持此购买方式") : undefined)
  );
}

/**
 * Anything but an array counts as no items, which whyNotAs then refuses.
 */
const itemsOf = ({ addItems }: Call["body"]): CartAddItem[] => (Array.isArray(addItems) ? addItems : []);
const wantedOf = (item: CartAddItem): Wanted => ({
  skuId: Number(item.skuId),
  quantity: Number(item.quantity),
});

/**
 * Adds to the cart all or nothing: the lines change only after all items have passed.
 */
function put(user: User, wanted: readonly Wanted[]): Envelope {
  const afterwards = wanted.map(({ skuId, quantity }) => ({
    skuId,
    quantity: quantity + (lineWith(user, skuId)?.quantity ?? 0),
  }));
  // Both checks are needed. With 3 pieces held, adding -1 would leave a valid 2, so the request is
  // checked by itself; adding 3 to 3 may exceed the stock, so the total is checked as well. Goods
  // for the cart must be of type AT_ONCE, not CART.
  const refusal = whyNotAs(AT_ONCE, wanted) ?? whyNotAs(AT_ONCE, afterwards);
  if (refusal) return refusal;
  for (const one of afterwards) {
    const held = lineWith(user, one.skuId);
    // The quantity in `one` is already the new total, so it replaces the old one. The line keeps
    // its id and is ticked again; new lines go to the top.
    if (held) Object.assign(held, one, { isChecked: true });
    else linesOf(user).unshift(newLine(one));
  }
  return cartOf(user, "添加购物车成功！");
}

function buy(user: User, body: Call["body"]): Envelope {
  const shoppingType = Number(body.shoppingType ?? CART);
  // Types with their own starter get the raw body, as they may not use addItems at all.
  const begin = settling.get(shoppingType);
  if (begin) return begin({ user, shoppingType, body });
  const wanted = itemsOf(body).map(wantedOf);
  if (shoppingType === CART) return put(user, wanted);
  // The settlement is made only if there is no refusal, because ?? skips its right side otherwise.
  return whyNotAs(shoppingType, wanted) ?? ok(settle(user, shoppingType, wanted));
}

/** The main goods come first; each further item costs what their offer says. */
function buyWithOffer(user: User, body: Call["body"]): Envelope {
  const [main, ...added] = itemsOf(body).map(wantedOf);
  const goods = goodsBySku(main?.skuId);
  const offer = goods && addPriceOfferOf(goods);
  // Price and quantity are set here and not taken from the request. An item that the offer doesn't
  // price is left out, which the count below then notices.
  const items = added.flatMap(({ skuId }) => {
    const price = addPriceOf(main?.skuId, skuId);
    return price === undefined ? [] : [{ skuId, quantity: 1, price }];
  });
  // A fixed group must be taken complete: if it has three items, two are refused. Otherwise the
  // count must match what was asked for, so an unpriced item or the same SKU twice is refused.
  const expected = offer?.isFixedGroup ? offer.items.length : added.length;
  if (!main || new Set(items.map(({ skuId }) => skuId)).size !== expected) {
    return refuse("CART0008", "加价购活动已变更，请重新选择");
  }
  return whyNotAs(AT_ONCE, [main, ...items]) ?? ok(settle(user, AT_ONCE, [main, ...items]));
}

/** Sorts SKUs by whether the stock holds what is wanted of each. */
function validated({ user, query }: Call & { user: User }): Envelope {
  // An immediate purchase is measured by its own number. Otherwise the quantity in the cart
  // counts, or 1 if the SKU isn't there.
  const wantedNow = query.get("isNowBuy") === "1" ? Number(query.get("buyNumber")) : undefined;
  const skuIds = (query.get("skuIds") ?? "").split(",").filter(Boolean).map(Number);
  // Called once for each outcome, so an id lands in exactly one list: with 3 in stock and 5 in the
  // cart the comparison is false, and it goes to isNotAddCartSku.
  const groups = (buyable: boolean) =>
    skuIds
      .filter((id) => stockOf(id) >= (wantedNow || lineWith(user, id)?.quantity || 1) === buyable)
      .map((skuId) => {
        // SKUs that no longer exist still get an entry, with a substitute name and no picture, so
        // the answer accounts for them.
        const { merchantId = 0, skuName = "已下架的商品", skuImage } = goodsBySku(skuId) ?? {};
        const imageList = skuImage ? [{ url: skuImage }] : [];
        return { addItems: [{ itemType: 4, skuId, merchantId, quantity: 1, name: skuName, imageList }] };
      });
  return ok({ isAddCartSku: groups(true), isNotAddCartSku: groups(false) });
}

export const routes: Routes = {
  "GET /life-main-mapp/cart-mapi/cartInfoView": signedIn(({ user }) => cartOf(user)),
  // The car-life tab asks this of guests too.
  "GET /life-main-mapp/cart-mapi/cartCount": ({ user }) =>
    ok(totalOf(user ? linesOf(user) : [], ({ skuId, quantity }) => (stockOf(skuId) > 0 ? quantity : 0))),
  "GET /life-main-mapp/cart-mapi/validateGoodsList": signedIn(validated),

  "POST /life-main-mapp/cart-mapi/addCar": signedIn(({ user, body }) => buy(user, body)),
  "POST /life-main-mapp/cart-mapi/addCarList": signedIn(({ user, body }) => {
    // Only the first entry of the list is used; an empty list goes on as a request without items.
    const [first = {}] = Array.isArray(body.list) ? body.list : [];
    return buy(user, first);
  }),
  "POST /life-main-mapp/cart-mapi/settlementAddPriceCar": signedIn(({ user, body }) =>
    buyWithOffer(user, body),
  ),

  "POST /life-main-mapp/cart-mapi/update/quantity": signedIn(({ user, body }) => {
    const [line] = named(user, body.cartItemId);
    if (!line) return refuse("CART0002", "商品已不在购物车中");
    const quantity = Number(body.quantity);
    // Fewer pieces are always taken, also while they are still more than the stock.
    const isFewer = Number.isInteger(quantity) && quantity >= 1 && quantity < line.quantity;
    // With 10 pieces held and 4 in stock, going down to 6 is accepted, while 12 must pass whyNot.
    // Zero is refused there as well; removing a line has its own route.
    const refusal = isFewer ? undefined : whyNot({ skuId: line.skuId, quantity });
    if (refusal) return refusal;
    line.quantity = quantity;
    return cartOf(user);
  }),
  "POST /life-main-mapp/cart-mapi/updateStatus": signedIn(({ user, body }) => {
    // Only a real true ticks the lines; the text "true" would untick them.
    for (const line of named(user, body.cartItemId)) line.isChecked = body.isChecked === true;
    return cartOf(user);
  }),
  "POST /life-main-mapp/cart-mapi/delete": signedIn(({ user, body }) => {
    // The lines to remove are matched by identity, so they must be the same objects that linesOf
    // returns.
    const gone = named(user, body.cartItemId);
    settlementOf(user, CART).lines = linesOf(user).filter((line) => !gone.includes(line));
    return cartOf(user);
  }),
};
