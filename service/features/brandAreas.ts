// Each brand's own pages: their adverts and their fans.

import { seriesOfBrand } from "../content/carSeries";
import { storiesIn } from "../data/articles/articles";
import { type CarModel, carBrands } from "../data/carSales/cars";
import { jumpToOffer, offerOfModel } from "../data/carSales/offers";
import { type Poster, posterOf, type Tone } from "../drawing/posters";
import { inTurn } from "../lists";
import { priceText } from "../money";
import { pageCount, pageOf } from "../paging";
import { ofEachUser, state } from "../state";
import { type AdPositions, type Advert, ok, type Routes, refuse, signedIn } from "../types";

/**
 * Handed out by a brand's place in `carBrands`, so reordering either list gives brands other
 * mottos.
 */
const MOTTOS = [
  "匠心造车，从容出行",
  "每一程，都值得期待",
  "科技随行，一路安心",
  "为热爱，即刻出发",
  "精工细作，历久弥新",
  "弯道见真章",
  "把山野开进生活",
  "静享每一公里",
  "小身材，大天地",
  "装得下全家的远方",
  "优雅，自有分寸",
  "快人一步",
  "好车，经得起时间",
];
const TONES: readonly Tone[] = ["night", "ocean", "forest", "crimson"];

/**
 * Built once at load. An area's id is its brand's plus 500, so brand 7 has area 507; routes that
 * take a `brandId` must not be given the area's id.
 */
const areas = carBrands.map((brand, place) => ({
  id: 500 + brand.id,
  brand,
  name: `${brand.name}品牌旗舰店`,
  motto: inTurn(MOTTOS, place),
  series: seriesOfBrand(brand.id),
}));
type Area = (typeof areas)[number];

const areaById = (id: unknown) => areas.find((area) => area.id === Number(id));
/**
 * Area 507, section 2 gives `MA-QJD-507-2`. Sections count from 1.
 */
const codeOf = ({ id }: Area, section: number) => `MA-QJD-${id}-${section}`;

/** Dark cars stand on a light ground. */
const GROUNDS: Partial<Record<CarModel["paint"], Tone>> = {
  black: "peach",
  blue: "sky",
  green: "mint",
  red: "night",
};
/**
 * A paint with a ground of its own uses that. The other paints take a tone by brand, so such cars
 * of one brand match each other.
 */
const toneOf = ({ paint, brandId }: CarModel) => GROUNDS[paint] ?? inTurn(TONES, brandId);

/**
 * `words` is spread last, so a caller may replace the tone, as the small series cards do with
 * "mist".
 */
const showing = (model: CarModel, size: Poster["size"], words: Omit<Poster, "size">): string =>
  posterOf({ size, tone: toneOf(model), picture: `cars/${model.paint}/${model.body}`, ...words });

const toSeries = ({ carSerialId }: CarModel) => ({ pageId: "6002", carSerialId });

/**
 * Gives one or two adverts: the fixed-price one needs an offer for this very model, while the one
 * for viewing the car is always there.
 */
function activitiesOf(model: CarModel): Advert[] {
  const offer = offerOfModel("fixed", model.id);
  const advert = (name: string, picture: string, note: string, jump: Advert["jump"]) => ({
    name,
    jump,
    imgUrl: posterOf({ size: [680, 380], picture: `scenes/article-${picture}`, title: name, note }),
  });
  const name = model.carSerialName;
  // Odd series ids get the mountain road and even ones the coast, so a series keeps its picture.
  const road = model.carSerialId % 2 ? "road-mountain" : "road-coast";
  return [
    ...(offer
      ? [advert(`${name} 一口价`, "showroom", `${priceText(offer.price)}开回家`, jumpToOffer(offer))]
      : []),
    advert(`${name} 新车鉴赏`, road, "配置、图片、经销商报价", { pageId: "5002", carModelId: model.id }),
  ];
}

/**
 * The place of a list in the result becomes the section number in its advert code: series banners
 * 1, test drive 2, activities 3, small series cards 4. Moving a list changes which code it is
 * served under, and a fifth one would also have to be named in `recordOf`.
 */
function sectionsOf({ series, motto, brand }: Area): Advert[][] {
  const from = (model: CarModel) => `${priceText(model.price)}起`;
  const testDrive = {
    title: "预约试驾",
    note: `就近到店，亲身体验${brand.name}`,
    picture: "cars/interior-dashboard",
  };
  return [
    series.map((model) => ({
      name: model.carSerialName,
      imgUrl: showing(model, [1242, 620], { title: model.carSerialName, note: motto, tag: from(model) }),
      jump: toSeries(model),
    })),
    [{ imgUrl: posterOf({ size: [1142, 300], ...testDrive }), jump: { pageId: "5005", brandId: brand.id } }],
    series.flatMap(activitiesOf),
    series.map((model) => ({
      name: model.carSerialName,
      imgUrl: showing(model, [556, 520], {
        title: model.carSerialName,
        note: `${model.level} ${from(model)}`,
        tone: "mist",
      }),
      jump: toSeries(model),
    })),
  ];
}

/**
 * Three areas are picked by their place in the list. One that does not exist, or that has no
 * series to show, drops out instead of leaving an empty card.
 */
const cards = [areas[0], areas[2], areas[21]].flatMap((area) => {
  const [model] = area?.series ?? [];
  if (!area || !model) return [];
  const imgUrl = showing(model, [1040, 600], { title: area.name, note: area.motto });
  return [{ name: area.name, imgUrl, jump: { pageId: "5003", brandId: area.brand.id } }];
});

/**
 * The shared advert table picks this export up by its name. Codes of single areas have a section
 * at the end, so they cannot clash with the carousel's.
 */
export const adverts: AdPositions = {
  "MA-QJD-01": { name: "旗舰店轮播", items: cards },
  ...Object.fromEntries(
    areas.flatMap((area) =>
      sectionsOf(area).map((items, place) => [codeOf(area, place + 1), { name: area.name, items }]),
    ),
  ),
};

/**
 * The banners 1 to 4 must match the number of sections that `sectionsOf` returns, since the app
 * asks for adverts by the codes given here.
 */
const recordOf = (area: Area) => ({
  id: area.id,
  name: area.name,
  describe: area.motto,
  brandId: area.brand.id,
  brandName: area.brand.name,
  logoApp: area.brand.logoUrl,
  adPositionModel: [1, 2, 3, 4].map((banner) => ({ banner, adPositionCodes: [codeOf(area, banner)] })),
});

/**
 * The first series stands for the brand. Without one there is no banner picture, but the floor is
 * still listed.
 */
const floorOf = ({ brand, name, motto, series: [model] }: Area) => ({
  brandId: brand.id,
  name,
  bannerLogo: brand.logoUrl,
  bannerBmp: model && showing(model, [1142, 440], { title: model.carSerialName, note: motto }),
});

/**
 * Holds area ids, not brand ids. As a set it lets a repeated follow count once.
 */
const followed = ofEachUser(
  () => new Set<number>(),
  () => new Set<number>(),
);

/**
 * `how` is also the name of the Set method that is called, so both routes share one check of the
 * area. Unfollowing an area that was not followed still answers true.
 */
const change = (how: "add" | "delete") =>
  signedIn(({ user, query }) => {
    const area = areaById(query.get("brandAreaId"));
    if (!area) return refuse("NO_AREA", "品牌专区不存在");
    followed.get(user)[how](area.id);
    return ok(true);
  });

const FLAGSHIP = "GET /ncar-flagship-mapp";
export const routes: Routes = {
  [`${FLAGSHIP}/brandAreaApi/getAllBrandArea`]: () => ok(areas.map(recordOf)),
  [`${FLAGSHIP}/brandAreaApi/getBrandAreaByBrandId`]: ({ query }) =>
    ok(areas.filter(({ brand }) => brand.id === Number(query.get("brandId"))).map(recordOf)),
  [`${FLAGSHIP}/brandAreaApi/getBrandAreaFollowInfo`]: ({ query, user }) => {
    // The id fixes a base between 3000 and 28999 so that the count stays steady between requests:
    // area 507 gives 3000 + 10933 = 13933. Real followers are added to that.
    const id = Number(query.get("brandAreaId"));
    // Users are compared by identity further down, so a guest, being undefined, is never shown as
    // a follower.
    const fans = state.users.filter((one) => followed.get(one).has(id));
    return ok({
      folowCount: 3000 + ((id * 7919) % 26_000) + fans.length,
      userFollowStatus: fans.some((fan) => fan === user),
    });
  },
  [`${FLAGSHIP}/verify/followApi/follow`]: change("add"),
  [`${FLAGSHIP}/verify/followApi/unFollow`]: change("delete"),
  [`${FLAGSHIP}/flagShipApi/getFlagShipList`]: ({ query }) => {
    // A missing, zero or unreadable size becomes 5. The same size has to go into the page and the
    // page count, or the app would stop too early or ask for empty pages.
    const size = Number(query.get("pageSize")) || 5;
    return ok({
      flagShipList: pageOf(areas, query.get("pageNo"), size).map(floorOf),
      totalPage: pageCount(areas, size),
    });
  },
  [`${FLAGSHIP}/flagShipApi/getArticleList`]: () =>
    ok(
      storiesIn("cars")
        .slice(0, 5)
        .map(({ id, title }) => ({ id, title })),
    ),
  [`${FLAGSHIP}/configApi/getConfig`]: () => ok({ "flagship-share": "1" }),
};
