/*
 * Defines for each type of favourite how its title and details look, which page it opens and
 * whether it can go off the shelves. Records enter through readFavorite, which parses the snapshot
 * and lets through only types that the table knows; the row and the tap then find their entry with
 * kindOf. A new type needs an entry in the table, or its records are dropped from the lists.
 */
import {
  type FavoriteItem,
  type FavoriteSnapshot,
  FavoriteItemType as Type,
} from "@app/services/user/favorites";
import { widgetPictures } from "@assets/widgets";
import { PriceText } from "@components/prices/PriceText";
import { f36, ink, openScene, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { ReactNode } from "react";

/** A favourite with what its row shows. */
export interface Favorite extends FavoriteItem {
  shown: FavoriteSnapshot;
}

interface FavoriteKind {
  title: (shown: FavoriteSnapshot) => string;
  /** Below the title. */
  details: (shown: FavoriteSnapshot) => ReactNode;
  open: (favorite: Favorite) => void;
  /** It has no shop that could take it off its shelves. */
  lasting?: boolean;
}

/**
 * Makes a title function with a fixed prefix. Without a goodsName only the prefix is shown.
 */
const named =
  (kind: string) =>
  ({ goodsName }: FavoriteSnapshot) =>
    `${kind}${goodsName ?? ""}`;

const guidePrice = ({ guidePrice: price }: FavoriteSnapshot) => (
  <Text style={look.guide}>指导价: {price}</Text>
);

/**
 * Opens the same page as a carModel favourite, but names the item by spuId instead of carModelId.
 */
const openProduct = ({ itemId }: Favorite) => openScene("CarModelDetailPage", { spuId: itemId });

/**
 * Object keys are strings, so a type finds its entry whether it comes as 101 or "101".
 */
const kinds: Readonly<Record<string, FavoriteKind>> = {
  [Type.floorPrice]: {
    title: named("【询底价】 "),
    details: guidePrice,
    open(favorite) {
      // Converted first, so a categoryId of "2" counts as well.
      if (Number(favorite.categoryId) === 2) openProduct(favorite);
      else openScene("FloorPriceDetailPage", { productId: favorite.itemId });
    },
  },
  [Type.fixedPrice]: {
    title: named("【一口价】 "),
    // Takes fixedPrice, then fixPrice, then 0. With || a price of 0 or an empty one is passed over
    // too.
    details: (shown) => (
      <>
        <Text style={look.guide}>
          一口价 <PriceText yuan={shown.fixedPrice || shown.fixPrice || 0} asGiven sign="￥" />
        </Text>
        {guidePrice(shown)}
      </>
    ),
    // The itemId serves as the skuId here; goods and merchant are known only from the snapshot.
    open: ({ itemId: skuId, shown: { goodsId, merchantId } }) =>
      openScene("BuyItNowPage", { goodsId, merchantId, skuId }),
  },
  [Type.carSerial]: {
    title: named("【车系】 "),
    details: () => undefined,
    open: ({ itemId }) => openScene("CarSeriesMain", { carSerialId: itemId }),
    lasting: true,
  },
  [Type.carModel]: {
    title: named("【车型】 "),
    details: guidePrice,
    open: ({ itemId }) => openScene("CarModelDetailPage", { carModelId: itemId }),
    lasting: true,
  },
  [Type.newCarGoods]: { title: named("【询底价】 "), details: guidePrice, open: openProduct },
  [Type.carLifeGoods]: {
    title: named(""),
    details: ({ fixPrice }) => <PriceText yuan={fixPrice} asGiven sign="￥" />,
    // Unlike the fixed-price goods, these take their skuId from the snapshot and not from itemId.
    // The remaining fields, gathered again as shown, hold what a group purchase needs.
    open({ shown: { goodsId, merchantId, skuId, ...shown } }) {
      const { activityApplyId, activityId, goodsSkuId, goodsSpuId, isGroupPurchase } = shown;
      if (!isGroupPurchase) openScene("GoodsDetailsPage", { goodsId, merchantId, skuId });
      else {
        const group = { activityApplyId, activityId, goodsSkuId, goodsSpuId, merchantId };
        openScene("CarLiveGroupPurchaseDetail", group);
      }
    },
  },
  [Type.article]: {
    title: ({ articleTitle = "" }) => articleTitle,
    details: ({ author = "", authorImg }) => (
      <Box style={look.author}>
        <Picture source={authorImg || widgetPictures.noPicture} style={look.head} />
        <Text style={look.guide} lines={1}>
          {author}
        </Text>
      </Box>
    ),
    // A status that is missing or 0 opens the article as removed.
    open: ({ shown: { articleId }, status }) =>
      openScene("NewsDetailPage", { articleId, isRemoved: !status }),
  },
};

/**
 * Undefined for a type without an entry, so callers have to allow for it.
 */
export const kindOf = ({ itemType }: FavoriteItem): FavoriteKind | undefined => kinds[itemType];

/** Whether it can still be bought or read. */
export const isAvailable = (favorite: FavoriteItem): boolean =>
  Boolean(kindOf(favorite)?.lasting || favorite.status);

/** What can be shown of a favourite; nothing when its record can't be read. */
export function readFavorite(item: FavoriteItem): Favorite | undefined {
  try {
    // A missing or empty snapshot is parsed as "null" and gives null, which the next line turns
    // into undefined.
    const shown: FavoriteSnapshot | null = JSON.parse(item.itemSnapshot || "null");
    return shown && kindOf(item) ? { ...item, shown } : undefined;
  } catch {
    // Broken JSON costs only this one record; thrown further, it would fail the whole list.
    return undefined;
  }
}

const look = styles({
  guide: { fontSize: f36, color: ink.note },
  author: { ...inRow, gap: scale(20) },
  head: { width: scale(70), height: scale(70), borderRadius: "50%" },
});
