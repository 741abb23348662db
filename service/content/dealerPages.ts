// What a dealer's pages show: his record, his news and adverts, and the cars on his floor.
import type { AgencyExtraInfo, AgencyInfo } from "@components/lead/AgencyInfo";
import type {
  AgencyAdvert,
  AgencyArticle,
  AgencyCarModelItem,
  AgencyCarSerialItem,
  AgencyOnlineBuyItem,
} from "@containers/flagship/agency/records";
import { timeText } from "../clock";
import { newsOfDealer, publishedAt, storiesOfSeries, visitsOf } from "../data/articles/articles";
import { dealerRecordOf } from "../data/carSales/leads";
import { isSoldBy, type Offer, offersOf, quoteOf } from "../data/carSales/offers";
import { salesOf } from "../data/carSales/offersOnSale";
import type { Dealer } from "../data/places/dealers";
import { posterOf } from "../drawing/posters";
import { groupedBy, inTurn } from "../lists";
import { pictureOf } from "../pictures";
import { webAddress } from "../webAddresses";
import { seriesOfBrand } from "./carSeries";

/**
 * These three scenes are the same for all dealers and follow the dealer's own picture in
 * merchImages.
 */
const INSIDE = ["article-showroom", "article-coffee-dealer", "article-first-car"];

export function detailsOf(dealer: Dealer, kilometres: number): AgencyInfo {
  const inside = INSIDE.map((name) => pictureOf(`scenes/${name}.svg`));
  // The object gets its type here because JSON.stringify below would hide a wrong field from the
  // compiler. The Set keeps insertion order, so the dealer's picture stays first, and it drops a
  // scene that has the same address as that picture.
  const extraInfo: AgencyExtraInfo = {
    basic: { merchImages: [...new Set([dealer.picture, ...inside])] },
    address: { cityId: dealer.city.id },
  };
  // The record is spread first, so the fields below win over fields of the same name in it.
  // Number() strips a trailing zero after toFixed: 3.04 becomes "3km" and 12.34 becomes "12.3km".
  // extraInfo leaves as a JSON string, so whoever reads it has to parse it.
  return {
    ...dealerRecordOf(dealer),
    allScore: dealer.score,
    distance: `${Number(kilometres.toFixed(1))}km`,
    extraInfo: JSON.stringify(extraInfo),
    businessHours: dealer.takesYearCard ? ["08:30-18:00"] : [],
    describe: `${dealer.name}位于${dealer.city.name}${dealer.address}，提供新车销售、试驾、置换和保养服务。`,
  };
}

/**
 * The result is a string, not an object. An undefined address is left out by JSON.stringify, so a
 * story without pictures gives "{}".
 */
const firstPicture = (address: string | undefined) => JSON.stringify({ imgsfirst1: address });

/**
 * Each row holds the page name, the scene, the title and the note, and is destructured by place.
 * Order matters, because advertsOf cuts from the end: the first campaign is the one that every
 * dealer shows.
 */
const CAMPAIGNS = [
  ["dealer_test_drive", "article-test-drive", "到店试驾有礼", "周末全天开放，带上驾照就能开"],
  ["dealer_trade_in", "article-used-car-check", "旧车置换补贴", "不限品牌，最高补贴8000元"],
] as const;

/**
 * A dealer with an even id shows both campaigns (2 - 0) and one with an odd id only the first (2 -
 * 1), so dealer 12 has two adverts and dealer 13 has one.
 */
export const advertsOf = ({ id }: Dealer): AgencyAdvert[] =>
  CAMPAIGNS.slice(0, 2 - (id % 2)).map(([page, scene, title, note]) => ({
    title,
    extLink: webAddress(`/staticpage/${page}.html`),
    imgsfirst: firstPicture(posterOf({ size: [1242, 400], picture: `scenes/${scene}`, title, note })),
  }));

/** His own notices, what was written about his brand's cars, and last an advert; the articles newest first. */
export function articlesOf(dealer: Dealer): AgencyArticle[] {
  // Stories with a video, a jump or a live show are left out. The rest lose their own category to
  // "导购", while the dealer's notices keep theirs.
  const aboutCars = seriesOfBrand(dealer.brandId)
    .flatMap(({ carSerialId }) => storiesOfSeries(carSerialId))
    .filter(({ videoUrl, jump, live }) => !videoUrl && !jump && !live)
    .map((story) => ({ ...story, category: "导购" }));
  // The spread makes a new array, so sorting in place leaves both sources as they were. A smaller
  // hoursOld means newer, hence the ascending order.
  const articles = [...newsOfDealer(dealer), ...aboutCars]
    .sort((one, other) => one.hoursOld - other.hoursOld)
    .map((story) => ({
      id: story.id,
      title: story.title,
      catName: story.category,
      publishTime: timeText(publishedAt(story)),
      imgsfirst: firstPicture(story.pictures[0]),
      visits: visitsOf(story),
    }));
  // Each campaign becomes a row built on the last, and so oldest, article: its publishTime is what
  // stays after the other fields are overwritten. With no articles the spread adds nothing and
  // publishTime is absent. The visits are worked out from the ids, so they stay the same between
  // calls: dealer 15 gets 1200 + 105 = 1305 for the first campaign and 1200 + 120 = 1320 for the
  // second.
  const adverts = CAMPAIGNS.map(([page, scene, title, note], place) => ({
    ...articles.at(-1),
    id: `${page}${dealer.id}`,
    title: `${title}：${note}`,
    catName: "推广",
    imgsfirst: firstPicture(pictureOf(`scenes/${scene}.svg`)),
    visits: 1200 + ((dealer.id * (place + 7)) % 900),
    isadv: true,
    extLink: webAddress(`/staticpage/${page}.html`),
  }));
  return [...articles, ...adverts];
}

/** A seller has many brands: he shows the one that is asked for, else all that he sells. */
function isOnFloor({ model, seller }: Offer, dealer: Dealer, brandId: unknown): boolean {
  // A dealer's own brand wins over the requested one. Otherwise the request is turned into a
  // number, since brand ids are compared with ===. A missing brandId becomes NaN, which is falsy
  // and so leads to the comparison by seller.
  const brand = dealer.brandId ?? Number(brandId);
  // With a brand set, the seller is not looked at, so cars of that brand count whoever sells them.
  return brand ? model.brandId === brand : seller.id === dealer.id;
}

const GIFTS = ["送三次基础保养", "", "置换补贴最高8000元", "送全车贴膜和脚垫", ""];

/**
 * The gift is picked by the sum of the two ids, so it depends on both the dealer and the model.
 */
const modelItemOf = (offer: Offer, dealer: Dealer): AgencyCarModelItem => ({
  id: offer.model.id,
  name: offer.model.name,
  officialPrice: offer.model.price,
  quotedPrice: {
    barePrice: quoteOf(offer, dealer),
    promotionInfo: inTurn(GIFTS, dealer.id + offer.model.id),
  },
});

export function seriesOf(dealer: Dealer, brandId: unknown): AgencyCarSerialItem[] {
  const quoted = offersOf("floor").filter((offer) => isOnFloor(offer, dealer, brandId));
  // Offers are grouped by series first, then by model year within each series.
  return groupedBy(quoted, ({ model }) => model.carSerialId).flatMap(([id, offers]) => {
    // The first offer's model speaks for the whole series: its name, picture and brand. The check
    // below also keeps Math.min from running on an empty list, which would give Infinity.
    const model = offers[0]?.model;
    if (!model) return [];
    // The suffix does more than label the year. Object keys that are plain integers are listed in
    // ascending order, while keys such as "2024款" keep the order of the groups in carModelMap.
    const years = groupedBy(offers, (offer) => `${offer.model.year}款`);
    return {
      id,
      name: model.carSerialName,
      image: model.imageUrl,
      modelCount: offers.length,
      floorBarePrice: Math.min(...offers.map((offer) => quoteOf(offer, dealer))),
      secondCarBrand: { id: model.brandId, name: model.maker },
      carModelMap: Object.fromEntries(
        years.map(([year, ofYear]) => [year, ofYear.map((offer) => modelItemOf(offer, dealer))]),
      ),
    };
  });
}

/**
 * The first word selects the sales, the second is the salesModel that the page receives. The rows'
 * order is the order in which the sales are listed.
 */
const SALES = [
  ["flash", "seckill"],
  ["group", "groupbuy"],
  ["auction", "bid"],
] as const;

/** The sales that are not over, then the fixed prices. */
export function onlineCarsOf(dealer: Dealer, brandId: unknown): AgencyOnlineBuyItem[] {
  // isSoldBy is needed as well, because isOnFloor lets through any car of the right brand without
  // asking who sells it.
  const isHis = (offer: Offer) => isSoldBy(offer, dealer) && isOnFloor(offer, dealer, brandId);
  // Mind the two ids: id is that of the sku, while goodsId is that of the offer.
  const itemOf = ({ id, sku, model, price }: Offer, salesModel: string) => ({
    salesModel,
    id: sku.id,
    goodsId: id,
    name: model.name,
    officialPrice: price,
  });
  // Coming sales are kept along with running ones. The activity's id goes out under two names with
  // the same value.
  const onSale = SALES.flatMap(([way, word]) =>
    salesOf(way)
      .filter((sale) => sale.state !== "over" && isHis(sale))
      .map((sale) => ({
        ...itemOf(sale, word),
        activityId: sale.activityId,
        activityApplyId: sale.activityId,
      })),
  );
  const fixed = offersOf("fixed").filter(isHis);
  return [...onSale, ...fixed.map((offer) => itemOf(offer, "fixed"))];
}
