import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { getList } from "@network/getList";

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

export const getAllProvinces = () => getList<RegionRecord>(ApiEndpoints.ALL_PROVINCES);
export const getCities = ({ province }: Region) =>
  getList<RegionRecord>(addressOf(ApiEndpoints.GETCITIES, province.id, "getCities"));
export const getCounties = ({ city }: Region) =>
  getList<RegionRecord>(addressOf(ApiEndpoints.GETCOUNTIES, city.id, "getCounties"));
/** The shops of a region that may perform the service of these goods. */
export const getShopList = (goodsGoodsId: string, { province, city, county }: Region) =>
  getList<ServiceShopRecord>(ApiEndpoints.CARLIFE_CITY_URL, {
    goodsGoodsId,
    provinceId: province.id,
    cityId: city.id,
    countyId: county.id,
  });
