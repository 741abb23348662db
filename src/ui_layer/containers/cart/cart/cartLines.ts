/*
 * Turns the cart's data into what its screens and requests work with. The service groups lines by
 * merchant; these helpers flatten them into lines that carry their merchant, and from such lines
 * build the request body, the store's lookup by id and the record of a favorite. Apart from
 * `openGoods`, which changes the scene, they are pure functions.
 */
import type { NewFavorite } from "@app/services/user/favoriteRequests";
import { FavoriteItemType } from "@app/services/user/favorites";
import { type Id, openScene } from "@globals";
import { listOf } from "@network/read";
import type { CartData, CartItemRecord, CartMerchantGroup } from "@store/slices/buycar";

export type InvalidLine = NonNullable<CartData["cartItemInvalids"]>[number];
/** A line that knows its merchant. */
export type CartLine = CartItemRecord & { merchantId: Id };
/**
 * Naming a line takes no more than its id, so a full line and a bare `{ cartItemId }` both fit.
 */
type NamedLine = Pick<CartItemRecord, "cartItemId">;

/** What can be done to the lines of the cart. */
export interface LineActions {
  onChangeStatus: (lines: readonly NamedLine[], checked: boolean) => void;
  onChangeCount: (line: NamedLine, quantity: number) => void;
  onPressCount: (line: CartLine) => void;
  onOpenMenu: (line: CartLine) => void;
  onStore: (line: CartLine) => void;
  onDelete: (lines: readonly NamedLine[]) => void;
}

/**
 * The merchant stands on the group, not on its lines, so it is copied onto each. The spread makes
 * new objects and leaves the store's records as they are.
 */
export const linesOf = ({ merchantId, cartItemRecordList }: CartMerchantGroup): CartLine[] =>
  listOf(cartItemRecordList).map((line) => ({ ...line, merchantId }));

export const allLines = (cart: CartData): CartLine[] => listOf(cart.cartTmerchantList).flatMap(linesOf);

/**
 * True for an empty list as well, so a caller that mustn't show "all ticked" over nothing has to
 * test the length itself.
 */
export const areChecked = (lines: readonly CartItemRecord[]): boolean =>
  lines.every(({ isChecked }) => isChecked);

/**
 * A cart that holds nothing but invalid lines still counts as filled, since those lines have to be
 * shown too.
 */
export const hasItems = ({ cartTmerchantList, cartItemInvalids }: CartData): boolean =>
  Boolean(cartTmerchantList?.length || cartItemInvalids?.length);

/** How the cart services are told of lines. */
export const bodyFor = (lines: readonly NamedLine[]) =>
  ({ cartItemId: lines.map(({ cartItemId }) => cartItemId).join(","), platform: 2 }) as const;

/** How the store is told of lines. */
export const idsOf = (lines: readonly NamedLine[]) =>
  Object.fromEntries(lines.map(({ cartItemId }) => [cartItemId, true]));

/**
 * The favorite is filed under the SKU. Name, picture and price are copied into the snapshot, so
 * they are those of the moment at which the line was stored.
 */
export const favoriteOf = ({
  skuId,
  skuName,
  skuImage,
  finalPrice,
  productId,
  merchantId,
}: CartLine): NewFavorite => ({
  itemType: FavoriteItemType.carLifeGoods,
  itemId: skuId,
  itemName: skuName,
  channel: "LIFE",
  snapshot: {
    imgUrl: skuImage,
    goodsName: skuName,
    fixPrice: finalPrice,
    goodsId: productId,
    merchantId,
    skuId,
  },
});

/** With `msg` the goods page looks the goods up by their SKU. */
export const openGoods = (merchantId: Id | undefined, skuId: Id | undefined) =>
  openScene("GoodsDetailsPage", { merchantId, skuId, msg: true });
