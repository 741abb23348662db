import { nativeModule } from "@platform/native/registry";
import type { AddressDetail } from "@platform/native/shell";
import { ExpiringStore } from "@platform/storage/expiringStore";
import { settings } from "./settings";

/** Caches of screens and lists; records last until their owner says otherwise. */
export const STORAGE = new ExpiringStore("cache", { size: 1000, expires: null });

export const appVer: string = nativeModule("DeviceInfoModule")?.appVersion ?? "";

export interface CurrentUser {
  /** Empty or missing: signed out. */
  token?: string;
}
export let User: CurrentUser = {};
export function setUser(user: CurrentUser): void {
  User = user;
}

/** The signed-in customer's id; unset until it is first saved in this run. */
export let customerid: string | undefined;
export function setCustomerid(id: string): void {
  customerid = id;
}

export interface LocationRecord {
  code: number;
  address: string;
  addressDetail: AddressDetail;
  latitude: number;
  longitude: number;
}

export let currentCityName = "广州市";
export function setCurrentCityName(name: string): void {
  currentCityName = name;
}

export let UserLocation: LocationRecord = {
  code: 0,
  address: "",
  addressDetail: { province: "广东省", city: "广州市", district: "荔湾区", streetName: "", streetNumber: "" },
  latitude: 23.117055306224895,
  longitude: 113.2759952545166,
};
export function setUserLocation(location: LocationRecord): void {
  UserLocation = location;
}

/** Text ignores the system's font scale here, so nothing needs to be undone. */
export const fontSizeScaler = 1;

export const defaultCityInfo = { id: 27846, name: "广州市" } as const;

export let cartNum = 0;
export function setCartNum(count: number): void {
  cartNum = count;
}

/** What the platform last said of the connection; empty before its first answer. */
export let App: { isConnected?: boolean } = {};
export function setApp(status: { isConnected: boolean }): void {
  App = status;
}

export interface NetConfigs {
  /** "1" hides every loan entry. */
  finance_visible?: string;
  [key: string]: string | undefined;
}
/** Switches that the service sets while the app runs. */
export let netConfigs: NetConfigs = {};
export function setNetConfigs(configs: NetConfigs): void {
  netConfigs = configs;
}

export const shareIcon = `${settings.servers.prod.SHARE_DOMAIN}/staticpage/img/sharepic.png`;
