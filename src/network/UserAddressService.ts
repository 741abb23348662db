import { HelperUtils, LogErr, LogInfo } from "@globals";
import { unchanged } from "@platform/unchanged";
import { ApiEndpoints } from "./ApiEndpoints";
import { isSuccess } from "./envelope";
import { HttpClient } from "./HttpClient";
import { SessionStore } from "./SessionStore";

/** An entry of the user's address book. */
export interface DeliveryAddress {
  id: number | string;
  name: string;
  mobile: string;
  province: string;
  city: string;
  county: string;
  provinceId?: number | string;
  cityId?: number | string;
  countyId?: number | string;
  street?: string;
  streetId?: number | string;
  /** The detail address: house, floor and door. */
  address: string;
  postcode?: string;
  /** The user's default address. */
  default?: boolean;
}

/** The contact that a form starts with; -1: the user has none to offer. */
type AddressPick = { code: 0; data: DeliveryAddress } | { code: -1 };

const TAG = "TEST##UserAddressService";
const NONE: AddressPick = { code: -1 };

/** Keeps a copy of the user's address book on the phone, to fill in forms before the user types. */
export const UserAddressService = {
  async updateCacheAddressList(): Promise<void> {
    const isSameUser = unchanged(SessionStore.session);
    const answer = await HttpClient.get<DeliveryAddress[]>(ApiEndpoints.ADDRESS_LIST);
    if (!isSameUser() || !isSuccess(answer) || !Array.isArray(answer.data) || answer.data.length === 0)
      return;
    SessionStore.saveAddressList(JSON.stringify(answer.data));
    LogInfo(TAG, "updateCacheAddressList success");
  },

  /** Of the addresses with the user's own mobile number: the default one, else the first. */
  async getAddress(): Promise<AddressPick> {
    const [addresses, customer] = await Promise.all([
      SessionStore.getAddressList<DeliveryAddress>(),
      SessionStore.getCustInfo<{ mobile?: string | number }>(),
    ]);
    if (!HelperUtils.isLogin() || !customer?.mobile || !addresses) return NONE;
    try {
      const own = addresses.filter(({ mobile }) => String(mobile) === String(customer.mobile));
      const picked = own.find((address) => address.default === true) ?? own[0];
      return picked ? { code: 0, data: picked } : NONE;
    } catch (error) {
      LogErr(TAG, "err =", error);
      return NONE;
    }
  },
};
