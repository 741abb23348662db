/*
 * Builds the demo user's shelf of favourites from new cars, goods, a group offer and articles.
 * Each source is turned into records through kept, and withId numbers them when the shelf is made.
 * Other users start with an empty shelf.
 */
import {
  type FavoriteItem,
  type FavoriteSnapshot,
  FavoriteItemType as Type,
} from "@app/services/user/favorites";
import { DAY, now } from "../../clock";
import { pictureOf } from "../../pictures";
import { ofEachUser } from "../../state";
import { type CarModel, carModelById } from "../carSales/cars";
import { offerOfModel, productIdOf } from "../carSales/offers";
import { type Goods, goodsDrawnAs } from "../goods/goods";
import { offerIdsOf } from "../goods/groupsAnswer";
import { type Offered, offeredAs } from "../goods/groupsOffers";

type Kept = Omit<FavoriteItem, "id">;

/**
 * The snapshot is stored as JSON text, and the name is copied out of it: goodsName first, else
 * articleTitle. The extra fields are spread last, so a caller can override defaults such as
 * status.
 */
const kept = (
  itemType: number,
  itemId: number,
  itemSnapshot: FavoriteSnapshot,
  more: Partial<Kept> = {},
): Kept => ({
  itemType,
  itemId,
  itemName: itemSnapshot.goodsName ?? itemSnapshot.articleTitle ?? "",
  itemSnapshot: JSON.stringify(itemSnapshot),
  channel: itemType === Type.article ? "" : itemType === Type.carLifeGoods ? "LIFE" : "NCAR",
  categoryId: null,
  categoryName: null,
  status: true,
  ...more,
});

/**
 * One missing model or offer leaves out all five entries, not just its own.
 */
function newCars(): Kept[] {
  const [x5, e3, older] = [30102, 30301, 30109].map(carModelById);
  const l7 = offerOfModel("fixed", 30201);
  if (!x5 || !l7 || !e3 || !older) return [];
  const { carSerialId, carSerialName: goodsName } = e3;
  const shown = ({ imageUrl, name, price }: CarModel) => ({
    imgUrl: imageUrl,
    goodsName: name,
    guidePrice: price,
  });
  // What itemId refers to depends on the type: a sku for a fixed price, a product for a floor
  // price, a series for carSerial and a model for carModel.
  return [
    kept(Type.fixedPrice, l7.sku.id, {
      ...shown(l7.model),
      fixedPrice: l7.price,
      goodsId: l7.id,
      merchantId: l7.seller.id,
    }),
    kept(Type.floorPrice, productIdOf(x5), shown(x5)),
    kept(Type.carSerial, carSerialId, { imgUrl: e3.imageUrl, goodsName, guidePrice: null }),
    kept(Type.carModel, e3.id, shown(e3)),
    kept(Type.floorPrice, productIdOf(older), shown(older), { status: false }),
  ];
}

/**
 * Status is taken from the stock when the record is built: 0 in stock gives false.
 */
const goodsKept = ({ skuId, productId: goodsId, merchantId, skuImage, skuName, price, stock }: Goods): Kept =>
  kept(
    Type.carLifeGoods,
    skuId,
    { imgUrl: skuImage, goodsName: skuName, fixPrice: price, goodsId, merchantId, skuId },
    { status: stock > 0 },
  );

/**
 * The price comes from the offer, not from the goods' own price, and the offer's ids go into the
 * snapshot beside it.
 */
function groupOfferKept({ offer, goods }: Offered): Kept {
  const shown = { imgUrl: goods.skuImage, goodsName: goods.skuName, fixPrice: offer.priceOf(goods) };
  const ids = offerIdsOf({ offer, goods });
  return kept(Type.carLifeGoods, goods.skuId, { ...shown, ...ids, isGroupPurchase: true });
}

const ARTICLES: [title: string, author: string, picture: string, daysAgo: number, status: boolean][] = [
  ["沿着海岸线开一千公里，我们记下了这些补能点", "davo旅行社", "article-road-coast", 2, true],
  ["第一次去4S店看车，这八件事先问清楚", "选车研究所", "article-showroom", 5, true],
  ["冬季轮胎到底要不要换？三组冰雪路面实测", "养车说明书", "article-snow-tyres", 18, true],
  ["家充桩安装全流程：从申请电表到验收", "电动生活家", "article-charging", 47, true],
  ["城市夜跑路线推荐（第三期）", "davo旅行社", "article-city-night", 130, false],
];

const articlesKept = (): Kept[] =>
  ARTICLES.map(([articleTitle, author, picture, daysAgo, status], place) => {
    // Places count from 0, so the first article gets person-2 and id 5001, the fifth person-6 and
    // id 5005.
    const authorImg = pictureOf(`goods/people/person-${place + 2}.svg`);
    const imgUrl = pictureOf(`scenes/${picture}.svg`);
    const collectTime = now() - daysAgo * DAY;
    const snapshot = { articleId: 5001 + place, articleTitle, author, authorImg, collectTime, imgUrl };
    return kept(Type.article, snapshot.articleId, snapshot, { status });
  });

/**
 * One counter serves all users, so two shelves never share an id; the first one given is 3001.
 */
let lastId = 3000;
export const withId = (favorite: Kept): FavoriteItem => {
  lastId += 1;
  return { id: lastId, ...favorite };
};

/** The favourites of each user, newest first. */
export const shelves = ofEachUser<FavoriteItem[]>(
  () => {
    const goods = goodsDrawnAs("dashcam", "vacuum", "child-seat").map(goodsKept);
    return [...newCars(), ...goods, groupOfferKept(offeredAs("seat-cover")), ...articlesKept()].map(withId);
  },
  () => [],
);
/**
 * The method is taken off its object here, so it must work without "this".
 */
export const favoritesOf = shelves.get;
