/*
 * Holds the address books that settlements take their default address from, and adds region ids to
 * an address by its names. The demo user starts with two addresses, other users with none.
 */
import type { DeliveryAddress } from "@network/UserAddressService";
import { ofEachUser, type User } from "../../state";
import { countyNamed, streetsOf } from "../places/regions";

/** The address with the ids that belong to its names. */
export function withRegionIds(address: DeliveryAddress): DeliveryAddress {
  const county = countyNamed(address.province, address.city, address.county);
  // The ids follow the spread, so they replace whatever ids the address brought. An unknown county
  // empties all four; an unknown street empties only streetId.
  return {
    ...address,
    provinceId: county?.parent.parent.id ?? "",
    cityId: county?.parent.id ?? "",
    countyId: county?.id ?? "",
    streetId: (county && streetsOf(county).find(({ name }) => name === address.street)?.id) ?? "",
  };
}

const chenWei = { name: "陈伟", mobile: "13800138000", province: "广东省", city: "广州市" };

/** The address book of each user. */
export const addressBooks = ofEachUser<DeliveryAddress[]>(
  () =>
    [
      {
        ...chenWei,
        id: 501,
        county: "天河区",
        street: "石牌街道",
        address: "龙口西路82号8栋1203房",
        default: true,
      },
      {
        ...chenWei,
        id: 502,
        county: "海珠区",
        street: "琶洲街道",
        address: "新港东路1088号6楼前台",
        default: false,
      },
    ].map(withRegionIds),
  () => [],
);

/**
 * Number lets the text "501" find 501; an undefined id becomes NaN and matches nothing.
 */
export const addressWithId = (user: User, id: unknown): DeliveryAddress | undefined =>
  addressBooks.get(user).find((address) => address.id === Number(id));

export const defaultAddressOf = (user: User): DeliveryAddress | undefined =>
  addressBooks.get(user).find((address) => address.default);
