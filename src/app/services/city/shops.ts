import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { HttpClient } from "@network/HttpClient";
import { dataOf, listOf, type SentList } from "@network/read";

/** A shop that may perform a service. Fields not named here stay on the record and go back untouched. */
export interface ServiceShopRecord {
  merchantId: string | number;
  merchantName?: string;
  merchantImage?: string;
  mobile?: string;
  /** Kilometres from the user. */
  distance?: number | string;
  address?: string;
  provinceValue?: string;
  cityValue?: string;
  countyValue?: string;
  /** Kept by the picker. */
  isChoosed?: boolean;
}

/** A province, city or county. */
export interface RegionRecord {
  /** Empty: none yet, or a whole city. */
  id: string | number;
  name: string;
}

/** The area in which shops are looked for. */
export type Region = Record<RegionLevel, RegionRecord>;
export type RegionLevel = "province" | "city" | "county";

const getRows = <T extends object>(address: string, query?: object): Promise<T[]> =>
  HttpClient.get<SentList<T>>(address, query).then(dataOf).then(listOf);

export const getAllProvinces = () => getRows<RegionRecord>(ApiEndpoints.ALL_PROVINCES);
export const getCities = ({ province }: Region) =>
  getRows<RegionRecord>(addressOf(ApiEndpoints.GETCITIES, province.id, "getCities"));
export const getCounties = ({ city }: Region) =>
  getRows<RegionRecord>(addressOf(ApiEndpoints.GETCOUNTIES, city.id, "getCounties"));
/** The shops of a region that may perform the service of these goods. */
export const getShopList = (goodsGoodsId: string, { province, city, county }: Region) =>
  getRows<ServiceShopRecord>(ApiEndpoints.CARLIFE_CITY_URL, {
    goodsGoodsId,
    provinceId: province.id,
    cityId: city.id,
    countyId: county.id,
  });
