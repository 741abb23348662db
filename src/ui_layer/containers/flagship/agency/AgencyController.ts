/*
 * Gathers the requests of the dealer pages and keeps no state of its own between calls. Reads of
 * dealers and their goods go through `get` or `rows`, which build the address, and hand on the
 * data taken out of the answer. Those that depend on the user first wait for `forCustomer`, which
 * settles who is asking. Sending calls return the answer itself, so the caller has to look into
 * it. A coupon claim also tells the rest of the app by an event.
 */
import "@app/services/user/notices";
import { fetchCustomerId } from "@app/services/account/fetchCustomerId";
import { getAds } from "@app/services/adverts/adverts";
import { forThisUser } from "@app/services/user/forThisUser";
import type { AgencyInfo } from "@components/lead/AgencyInfo";
import { addressedTo, type LeadCar, type LeadContact, sendEnquiry } from "@components/lead/enquiry";
import { HelperUtils, type Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf, type Query } from "@network/address";
import { isInDoubt, isSuccess } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { dataOf, listOf, recordOf, type SentList } from "@network/read";
import { restoreUser } from "@network/restoreUser";
import { events } from "@platform/events";
import { LoadFailure } from "@platform/Load";
import type { Coordinates } from "@platform/position";
import { convertAgencyInfo } from "./dealerRecord";
import type {
  AgencyAdvert,
  AgencyArticle,
  AgencyCarSerialItem,
  AgencyCouponItem,
  AgencyFans,
  AgencyOnlineBuyItem,
  Named,
} from "./records";

/**
 * Sent as customerId when nobody is signed in.
 */
const GUEST = -1;
/** He has had the coupon already, maybe by a claim whose answer was lost. */
const CLAIMED_BEFORE = "AACOU24004";
const YEAR_CARD_POSITION = "MA-JXS-01";

const get = <T>(endpoint: string, query: Query) => HttpClient.get<T | undefined>(addressOf(endpoint, query));

/**
 * The order counts: dataOf takes the data out of the answer, then listOf makes an array of it that
 * callers can filter at once.
 */
const rows = <T extends object>(endpoint: string, query: Query): Promise<T[]> =>
  get<SentList<T>>(endpoint, query).then(dataOf).then(listOf);

const at = ({ longitude, latitude }: Coordinates) => ({ lng: longitude, lat: latitude });

async function forCustomer({ id }: AgencyInfo): Promise<Query> {
  // The user is restored before isLogin is asked; otherwise a signed-in user could be taken for a
  // guest.
  await restoreUser();
  const customerId = HelperUtils.isLogin() ? await fetchCustomerId() : GUEST;
  // A signed-in user whose id can't be had is a failure, not a guest. Going on would ask for
  // follow state or coupons without saying whose.
  if (customerId === undefined) throw new LoadFailure("网络异常");
  return { merchantId: id, customerId };
}

/** The dealers' services. What reads throws its failure, for a load; what sends hands back the answer. */
export const AgencyController = {
  getAgencyList: (brandId: Id, regionId: Id, sort: Id, position: Coordinates) =>
    rows<AgencyInfo>(ApiEndpoints.AGENCY_SHOP_LIST, { brandId, ...at(position), regionId, sort }),

  // The address is built in two steps: here with getCityChildren, then in `get` with the query.
  getDistricts: (cityId: Id) =>
    rows<Named>(addressOf(ApiEndpoints.AGENCY_SHOP_CITY_LIST, "getCityChildren"), { cityId }),

  async getAgencyInfoByMid(merchantId: Id | undefined, position: Coordinates): Promise<AgencyInfo> {
    const answer = await get<AgencyInfo>(ApiEndpoints.AGENCY_SHOP_INFO, { merchantId, ...at(position) });
    const info = dataOf(answer);
    // A record without an id is as good as none, since the id serves as merchantId in the dealer's
    // other requests.
    if (!info?.id) throw new LoadFailure("网络异常");
    return convertAgencyInfo(info);
  },

  getCityName: (regionId: Id) =>
    get<Named>(ApiEndpoints.GETCITYNAME, { regionId }).then(dataOf).then(recordOf),

  // forCustomer is awaited first, so if it throws, no follower request goes out.
  getFollower: async (dealer: AgencyInfo) =>
    recordOf(dataOf(await get<AgencyFans>(ApiEndpoints.AGENCY_GET_FOLLOWER, await forCustomer(dealer)))),

  // One call serves both ways: isFocus says whether the dealer is to be followed or not.
  followAgency: (isFocus: boolean, { id, name }: AgencyInfo) =>
    forThisUser(() => HttpClient.post(ApiEndpoints.AGENCY_FOLLOWED, { itemId: id, isFocus, itemName: name })),

  getAgencyCouponList: async (dealer: AgencyInfo) =>
    rows<AgencyCouponItem>(ApiEndpoints.AGENCY_COUPON_LIST, await forCustomer(dealer)),

  /** The user centre hears of a new coupon also when the dealer's page has closed meanwhile. */
  async getCouponByUser(code: string) {
    const answer = await get(ApiEndpoints.AGENCY_GET_COUPON, { code, issueType: 4 });
    // Both must hold: the envelope counts as a success, and its own field is exactly true.
    const claimed = isSuccess(answer) && answer.success === true;
    // Wider than `claimed`. When the answer is in doubt, `claimed` is false and `mayBeHis` true:
    // the coupon may have been granted, so the event goes out, yet no success is reported. A plain
    // refusal leaves both false and sends no event.
    const mayBeHis = claimed || answer.code === CLAIMED_BEFORE || isInDoubt(answer);
    if (mayBeHis) events.emit("YJ_UPDATE_USER_INFO_NOTIFY", {});
    return { claimed, mayBeHis, answer };
  },

  getAgencyNews: (merchantId: Id | undefined, page: number, limit = 6) =>
    rows<AgencyArticle>(ApiEndpoints.AGENCY_NEWS_LIST, { merchantId, page, limit }),

  getAgencyADs: (merchantId: Id | undefined) =>
    rows<AgencyAdvert>(ApiEndpoints.AGENCY_ADS_LIST, { merchantId }),

  async getYearCardAdPos() {
    // The adverts come back by position. Just the first one of this position is used, and the
    // result is undefined when there is none.
    const positions = await getAds([YEAR_CARD_POSITION], { isCache: 2 });
    return listOf(positions[YEAR_CARD_POSITION]?.items)[0];
  },

  /** `hot`: only the series that the dealer features. */
  getAgencyCarList: ({ brandId, id }: AgencyInfo, hot: boolean) =>
    rows<AgencyCarSerialItem>(ApiEndpoints.AGENCY_CAR_LIST, { brandId, merchantId: id, hot }),

  /** Without the records that have nothing to show. */
  getOnlineBuyCars: ({ brandId, id }: AgencyInfo, limit?: number) =>
    rows<AgencyOnlineBuyItem>(ApiEndpoints.AGENCY_GET_ONLINEBUYCAR, { brandId, limit, merchantId: id }).then(
      (cars) => cars.filter(({ name, salesModel, officialPrice }) => name || salesModel || officialPrice),
    ),

  // In the spread a later part replaces fields of the same name, so `channel`, standing last,
  // can't be overridden by the model or the contact.
  enquiryCarModel: (model: LeadCar, contact: LeadContact, dealers: readonly AgencyInfo[]) =>
    sendEnquiry({ ...model, ...contact, ...addressedTo(dealers), channel: "DODU_DIZ" }),
};
