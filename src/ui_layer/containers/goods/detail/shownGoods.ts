import { getGoodsView } from "@app/services/goods/goodsRequests";
import { firstPicture } from "@app/services/goods/pictures";
import { merchantPriceOf } from "@app/services/goods/sku";
import type { ShareObject } from "@app/services/ShareService";
import type { Visit } from "@app/services/user/BrowseHistoryStore";
import type { NewFavorite } from "@app/services/user/favoriteRequests";
import { FavoriteItemType } from "@app/services/user/favorites";
import { Cnf, givenId, type Id, isRecord, sameId } from "@globals";
import { addressOf } from "@network/address";
import { dataOf, isGone, listOf } from "@network/read";
import type { GoodsSku, GoodsViewData } from "@store/GoodsDetail";

export interface GoodsDetailParams {
  goodsId?: Id | undefined;
  merchantId?: Id | undefined;
  /** `merchantId` under another name. */
  mid?: Id | undefined;
  /** The SKU to show first. */
  skuId?: Id | undefined;
  /** Set by callers that know only the SKU: the goods are looked up by it. */
  msg?: boolean | string | undefined;
}

/** The goods of a page, and the ids under which it shows them. */
export interface ShownGoods {
  view: GoodsViewData;
  firstSku: GoodsSku;
  goodsId: Id;
  merchantId: Id;
  /** As the page was opened with; may be empty. */
  skuId: Id;
}

/** Null where the service says that there are no such goods, or none that can be bought. All else is a failure. */
export async function getGoodsData(params: GoodsDetailParams): Promise<ShownGoods | null> {
  const merchantId = givenId(params.merchantId) || givenId(params.mid) || "";
  const skuId = givenId(params.skuId) ?? "";
  const answer = await getGoodsView(
    params.msg
      ? { merchantId, goodsId: skuId, msg: "isskuId" }
      : { merchantId, goodsId: givenId(params.goodsId) ?? "" },
  );
  const data = isGone(answer) ? null : dataOf(answer);
  const goods = data?.goodsDetailVo;
  if (!isRecord(goods) || !Array.isArray(goods.goodsSku)) return null;
  const goodsSku = listOf(goods.goodsSku).filter(({ id }) => givenId(id) !== undefined);
  const firstSku = goodsSku.find(({ id }) => sameId(id, skuId)) ?? goodsSku[0];
  if (!firstSku) return null;
  const view = { ...data, goodsDetailVo: { ...goods, goodsSku } };
  return { view, firstSku, goodsId: goods.id, merchantId, skuId };
}

/** For the browse history. */
export const visitOf = ({ view: { goodsDetailVo: goods }, firstSku, ...ids }: ShownGoods): Visit => ({
  pageId: "1803",
  img_url: firstPicture(firstSku, goods),
  goodsName: goods.name,
  goodsprice: goods.salePrice,
  ...ids,
});

export function favoriteOf({ view, goodsId, merchantId }: ShownGoods, sku: GoodsSku): NewFavorite {
  const { name, salePrice } = view.goodsDetailVo;
  return {
    itemType: FavoriteItemType.carLifeGoods,
    itemId: sku.id,
    itemName: name,
    channel: "LIFE",
    snapshot: {
      imgUrl: firstPicture(sku, view.goodsDetailVo),
      goodsName: name,
      fixPrice: merchantPriceOf(sku) ?? salePrice,
      goodsId,
      merchantId,
      skuId: sku.id,
    },
  };
}

export function getShareObj({ view, firstSku, goodsId, merchantId }: ShownGoods, sku: GoodsSku): ShareObject {
  const { name, salePrice } = view.goodsDetailVo;
  const description = "我在davo发现了一款不错的商品，价格相当诱人，快来看看吧~";
  return {
    url: addressOf(`${Cnf.SHARE_DOMAIN}/car_goods_details/car_goods_details.html`, {
      m: merchantId,
      g: goodsId,
    }),
    thumbImage: firstPicture(sku),
    title: firstSku.name || name,
    description,
    moreDescription: `售价：¥${salePrice ?? ""}   ${description}`,
  };
}
