// The list of a brand's dealers, and each dealer's pages.
import type { AgencyInfo } from "@components/lead/AgencyInfo";
import type { AgencyCouponItem } from "@containers/flagship/agency/records";
import { advertsOf, articlesOf, detailsOf, onlineCarsOf, seriesOf } from "../content/dealerPages";
import { dealerRecordOf } from "../data/carSales/leads";
import { cityById, kilometres } from "../data/places/cities";
import { type Dealer, dealerById, dealersIn } from "../data/places/dealers";
import { couponsOfDealer, dealerCouponByCode } from "../data/places/dealersCoupons";
import { countyIdOf } from "../data/serviceStores/serviceStores";
import { hasHad, receive } from "../data/wallet/wallet";
import { posterOf } from "../drawing/posters";
import { remembered, type User } from "../state";
import { type AdPositions, type Call, type Handler, ok, type Routes, refuse, signedIn } from "../types";
import { toYearCard } from "../webAddresses";

/** What the list asks for when its caller names no brand. */
const SAMPLE_BRAND = "112";
/**
 * How many series are given when the caller asks for the hot ones.
 */
const FEATURED_SERIES = 2;
/**
 * One envelope is shared by the handlers that miss a dealer, so none of them may change it.
 */
const NO_DEALER = refuse("NO_DEALER", "经销商不存在");

/**
 * Sets of user ids by dealer id. A dealer nobody has followed yet has no entry, so readers must
 * allow for undefined.
 */
const followers = remembered((): Record<Dealer["id"], Set<User["id"]>> => ({}));

/**
 * A caller that sends no position is measured from 0,0.
 */
const distanceTo = (dealer: Dealer, query: URLSearchParams): number =>
  kilometres({ longitude: Number(query.get("lng")), latitude: Number(query.get("lat")) }, dealer);

/** The region is a city, or a district, whose id is its city's and two digits. */
function dealersOfRegion(regionId: number, brandId: string | null): Dealer[] {
  // The sample brand "112" is looked up as brand 1.
  const brand = brandId === SAMPLE_BRAND ? 1 : brandId;
  // The id is tried as a city first. Otherwise its last two digits are cut off to find the city,
  // as 2784603 gives 27846, and the dealers are narrowed to the district with the full id.
  const city = cityById(regionId);
  if (city) return dealersIn(city, brand);
  return dealersIn(cityById(Math.floor(regionId / 100)), brand).filter(
    ({ countyId }) => countyId === regionId,
  );
}

const list: Handler = ({ query }) => {
  // Distance, score and coupon count are worked out per request and laid over the dealer's record,
  // nearest first.
  const rows = dealersOfRegion(Number(query.get("regionId")), query.get("brandId"))
    .map((dealer) => ({
      ...dealerRecordOf(dealer),
      distance: distanceTo(dealer, query),
      positive: dealer.score,
      couponCount: couponsOfDealer(dealer).length,
      imageList: [dealer.picture],
    }))
    .sort((one, other) => one.distance - other.distance);
  // Sorting is stable, so dealers with equal scores stay in order of distance.
  if (query.get("sort") === "positive") rows.sort((one, other) => other.positive - one.positive);
  // Checks the rows against the type the app reads without widening them.
  return ok(rows satisfies AgencyInfo[]);
};

/**
 * Wraps an answer about one dealer: it finds the dealer by merchantId, refuses if there is none,
 * and otherwise puts the answer into an envelope. The wrapped functions can therefore count on a
 * dealer and return plain data.
 */
const ofDealer =
  (answer: (dealer: Dealer, call: Call) => unknown): Handler =>
  (call) => {
    const dealer = dealerById(call.query.get("merchantId"));
    return dealer ? ok(answer(dealer, call)) : NO_DEALER;
  };

// Whose follow state and coupons are told is decided by the token: anybody could send a `customerId`.
const fans = ofDealer(({ id }, { user }) => ({
  followersCount: 120 + ((id * 37) % 860) + (followers[id]?.size ?? 0),
  attention: Boolean(user && followers[id]?.has(user.id)),
}));

/**
 * A guest sees every coupon as available, because there is no user whose coupons could be checked.
 */
const coupons = ofDealer((dealer, { user }): AgencyCouponItem[] =>
  couponsOfDealer(dealer).map((kind) => ({
    available: !(user && hasHad(user, kind)),
    couponModel: {
      name: kind.name,
      code: kind.code,
      dateType: 2,
      days: kind.days,
      couponRuleModel: { offerValue: kind.value },
    },
  })),
);

const follow = signedIn(({ user, body }) => {
  // The dealer comes from the body as itemId, not from the query, so ofDealer cannot be used here.
  const dealer = dealerById(body.itemId);
  if (!dealer) return NO_DEALER;
  const his = followers[dealer.id] ?? new Set();
  // Only a true boolean follows; any other value unfollows. Repeating either changes nothing, as a
  // set holds an id once.
  if (body.isFocus === true) his.add(user.id);
  else his.delete(user.id);
  // Needed for a dealer's first follower, whose set was made just above and would otherwise be
  // lost.
  followers[dealer.id] = his;
  return ok(true);
});

const news = ofDealer((dealer, { query }) => {
  // A missing or zero limit becomes 10.
  const limit = Number(query.get("limit")) || 10;
  // Pages count from 1: page 3 with a limit of 10 starts at article 20 and ends before 30.
  const from = ((Number(query.get("page")) || 1) - 1) * limit;
  return articlesOf(dealer).slice(from, from + limit);
});

export const routes: Routes = {
  "GET /ncar-flagship-mapp/merchantApi/list": list,
  "GET /ncar-flagship-mapp/merchantApi/getCityChildren": ({ query }) => {
    const city = cityById(query.get("cityId"));
    // A district's id is made from its place in the city's list, so that order must not change. An
    // unknown city gives an empty list.
    return ok(city?.districts.map((name, place) => ({ id: countyIdOf(city, place), name })) ?? []);
  },

  "GET /ncar-flagship-mapp/merchantApi/details": ofDealer((dealer, { query }) =>
    detailsOf(dealer, distanceTo(dealer, query)),
  ),
  "GET /ncar-flagship-mapp/merchantApi/getCount": fans,
  "POST /ncar-flagship-mapp/verify/informationApi/tags": follow,
  "GET /ncar-flagship-mapp/merchantApi/getCouponList": coupons,
  "GET /customer-main-mapp/custcenter-mapi/getCouponCodes": signedIn(({ user, query }) =>
    receive(user, dealerCouponByCode(query.get("code"))),
  ),
  "GET /ncar-flagship-mapp/merchantApi/getAdList": ofDealer(advertsOf),
  "GET /ncar-flagship-mapp/merchantApi/getArticleList": news,
  "GET /ncar-flagship-mapp/searchApi/getMerchantCarModels": ofDealer((dealer, { query }) =>
    seriesOf(dealer, query.get("brandId")).slice(
      0,
      query.get("hot") === "true" ? FEATURED_SERIES : undefined,
    ),
  ),
  "GET /ncar-flagship-mapp/searchApi/activitySkuList": ofDealer((dealer, { query }) =>
    onlineCarsOf(dealer, query.get("brandId")).slice(0, Number(query.get("limit")) || undefined),
  ),
};

export const adverts: AdPositions = {
  "MA-JXS-01": {
    name: "经销商年卡",
    items: [
      {
        name: "养车年卡",
        jump: toYearCard,
        imgUrl: posterOf({
          size: [1242, 400],
          tone: "night",
          picture: "goods/fuel-card",
          title: "本店可用养车年卡",
          note: "一张卡，包下全年保养",
          tag: "了解权益",
        }),
      },
    ],
  },
};
