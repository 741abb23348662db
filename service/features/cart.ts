import type { CartAddItem } from "@store/actions/CartActions";
import type { CartData, CartItemRecord } from "@store/slices/buycar";
import { type Goods, goodsBySku, merchants } from "../books/goods";
import { ofEachUser, type User } from "../state";
import { ok, type Routes, refuse, signedIn } from "../types";

interface Line {
  cartItemId: number;
  skuId: number;
  quantity: number;
  isChecked: boolean;
}

/** The cart lines of each user. */
const carts = ofEachUser<Line[]>(
  () => [
    { cartItemId: 1, skuId: 90001, quantity: 1, isChecked: true },
    { cartItemId: 2, skuId: 90004, quantity: 2, isChecked: false },
    { cartItemId: 3, skuId: 90006, quantity: 1, isChecked: true },
    { cartItemId: 4, skuId: 90008, quantity: 1, isChecked: false },
  ],
  () => [],
);
let lastId = 100;

const stockOf = (skuId: unknown): number => goodsBySku(skuId)?.stock ?? 0;
const soldOut = () => refuse("CART0001", "商品库存不足");

/** The cart shopping type; any other buys goods at once and leaves the cart alone. */
const CART = 1;

const recordOf = (line: Line, one: Goods): CartItemRecord => ({
  ...line,
  productId: one.productId,
  merchantId: one.merchantId,
  skuName: one.skuName,
  skuImage: one.skuImage,
  specs: [{ attributeName: "规格", displayName: one.spec }],
  stock: one.stock,
  finalPrice: one.price,
  priceTemplate: { priceAjustment: [] },
});

function cartOf(lines: Line[]): CartData {
  const records = lines.flatMap((line) => {
    const one = goodsBySku(line.skuId);
    return one ? [recordOf(line, one)] : [];
  });
  const buyable = records.filter(({ stock }) => stock > 0);
  const chosen = buyable.filter(({ isChecked }) => isChecked);
  const amount = chosen.reduce((sum, { finalPrice, quantity }) => sum + finalPrice * quantity, 0);
  return {
    cartTmerchantList: merchants
      .map((merchant) => ({
        ...merchant,
        merchantType: 1,
        priceSummery: { priceAjustment: [] },
        cartItemRecordList: buyable.filter(({ merchantId }) => merchantId === merchant.merchantId),
      }))
      .filter(({ cartItemRecordList }) => cartItemRecordList.length > 0),
    cartItemInvalids: records
      .filter(({ stock }) => stock === 0)
      .map((record) => ({ ...record, saleMerchantId: record.merchantId })),
    count: chosen.reduce((sum, { quantity }) => sum + quantity, 0),
    amount,
    mTotalAmount: amount,
    promotionAmount: 0,
    freight: 0,
    settlementAmount: amount,
    availableCoupons: [],
    usedCouponCodes: [],
  };
}

function put(lines: Line[], { skuId, quantity }: CartAddItem): void {
  const held = lines.find((line) => line.skuId === Number(skuId));
  if (held) Object.assign(held, { quantity: held.quantity + quantity, isChecked: true });
  else lines.unshift({ cartItemId: ++lastId, skuId: Number(skuId), quantity, isChecked: true });
}

interface AddBody {
  addItems?: CartAddItem[];
  shoppingType?: number;
}

function buy(user: User, { addItems = [], shoppingType = CART }: AddBody) {
  const lines = shoppingType === CART ? carts.get(user) : [];
  const heldOf = (skuId: unknown) => lines.find((line) => line.skuId === Number(skuId))?.quantity ?? 0;
  if (addItems.some(({ skuId, quantity }) => heldOf(skuId) + quantity > stockOf(skuId))) return soldOut();
  for (const item of addItems) put(lines, item);
  return ok(cartOf(lines), "添加购物车成功！");
}

/** The lines named by ids joined with ",". */
const named = (lines: Line[], ids: unknown): Line[] => {
  const wanted = String(ids).split(",");
  return lines.filter(({ cartItemId }) => wanted.includes(String(cartItemId)));
};

export const routes: Routes = {
  "GET /life-main-mapp/cart-mapi/cartInfoView": signedIn(({ user }) => ok(cartOf(carts.get(user)))),
  // The car-life tab asks this of guests too.
  "GET /life-main-mapp/cart-mapi/cartCount": ({ user }) => {
    const lines = user ? carts.get(user).filter(({ skuId }) => stockOf(skuId) > 0) : [];
    return ok(lines.reduce((sum, { quantity }) => sum + quantity, 0));
  },
  "POST /life-main-mapp/cart-mapi/addCar": signedIn(({ user, body }) => buy(user, body)),
  "POST /life-main-mapp/cart-mapi/addCarList": signedIn(({ user, body }) => {
    const [first = {}] = Array.isArray(body.list) ? body.list : [];
    return buy(user, first);
  }),
  "POST /life-main-mapp/cart-mapi/update/quantity": signedIn(({ user, body }) => {
    const [line] = named(carts.get(user), body.cartItemId);
    const quantity = Number(body.quantity);
    if (!line) return refuse("CART0002", "商品已不在购物车中");
    if (!(quantity >= 1 && quantity <= stockOf(line.skuId))) return soldOut();
    line.quantity = quantity;
    return ok(cartOf(carts.get(user)));
  }),
  "POST /life-main-mapp/cart-mapi/updateStatus": signedIn(({ user, body }) => {
    for (const line of named(carts.get(user), body.cartItemId)) line.isChecked = body.isChecked === true;
    return ok(cartOf(carts.get(user)));
  }),
  "POST /life-main-mapp/cart-mapi/delete": signedIn(({ user, body }) => {
    const gone = named(carts.get(user), body.cartItemId);
    carts.set(
      user,
      carts.get(user).filter((line) => !gone.includes(line)),
    );
    return ok(cartOf(carts.get(user)));
  }),
};
