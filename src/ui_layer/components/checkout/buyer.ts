import type { ServiceShopRecord } from "@app/services/city/shops";
import { type Check, checksAsked, filled, fits, isMobile } from "@components/forms/checks";
import type { Id } from "@globals";
import type { DeliveryAddress } from "@network/UserAddressService";
import type { MyCar } from "@store/slices/mycar";

/** The entries of a service order's form: who comes, with which car, to which store. */
export interface Buyer {
  name: string;
  mobile: string;
  /** `str` is all of the address as one text. */
  place: Partial<DeliveryAddress> & { str: string };
  car: Partial<MyCar>;
  /** What was typed holds for this car only. */
  typedMileage: { carId: Id | undefined; text: string } | undefined;
  shop: ServiceShopRecord | undefined;
}

export const NOBODY: Buyer = {
  name: "",
  mobile: "",
  place: { str: "" },
  car: {},
  typedMileage: undefined,
  shop: undefined,
};

/** What a service wants to know of its buyer. */
export type Asked = Readonly<Record<"name" | "mobile" | "car" | "address" | "shop", boolean>>;

/** Reads the digits of the goods' `showType`; without any only the mobile is asked for. */
export function askedBy(showType: string | undefined, shop: boolean): Asked {
  const digits = (showType || "2").split(",");
  const has = (digit: string) => digits.includes(digit);
  return { name: has("1"), mobile: has("2"), car: has("3"), address: has("4"), shop };
}

export const carTextOf = (car: Partial<MyCar>): string =>
  car.brandName && car.carSerialName ? `${car.brandName}-${car.carSerialName}` : "";

export const plateOf = ({ plateNumP, plateNumC, plateNum }: Partial<MyCar>): string =>
  [plateNumP, plateNumC, plateNum].join("");

export const mileageOf = ({ car, typedMileage }: Buyer): string =>
  typedMileage && typedMileage.carId === car.id ? typedMileage.text : String(Number(car.mileage) || "");

export const addressText = ({ province, city, county, street, address }: Partial<DeliveryAddress>): string =>
  [province, city, county, street, address].join(" ");

const isMileage = fits(/^0*[1-9]\d*$/);

const CHECKS: readonly [keyof Asked, Check<Buyer>][] = [
  ["shop", { field: "shop", test: (shop) => Boolean(shop?.merchantName), message: "请选择您需要服务的门店" }],
  ["name", { field: "name", test: filled, message: "请输入您的联系人姓名" }],
  ["mobile", { field: "mobile", test: isMobile, message: "请输入正确的联系人电话" }],
  ["address", { field: "place", test: ({ str }) => filled(str), message: "请输入您的联系人地址" }],
  ["car", { field: "car", test: (car) => filled(carTextOf(car)), message: "请输入您爱车的车型车款" }],
  [
    "car",
    { field: "car", test: (_, buyer) => isMileage(mileageOf(buyer)), message: "请输入您爱车的正确行驶里程" },
  ],
];

export const checksFor = (asked: Asked): Check<Buyer>[] => checksAsked(CHECKS, asked);

/** The store and the contact, as an order sends them. */
export interface ReserveInfo {
  merchantId?: Id | undefined;
  merchantName?: string | undefined;
  merchantAddress?: string | undefined;
  merchantMobile?: string | undefined;
  contactPhone?: string | undefined;
  contactName?: string | undefined;
}

/** What the buyer has told, as an order sends it. */
export interface CustomerInfo {
  mobile?: string;
  customerName?: string;
  address?: string;
  carModelName?: string;
  prevMaintailMileage?: string | number;
  plateNumber?: string;
}

export const reserveInfoOf = ({ shop, mobile, name }: Buyer, asked: Asked): ReserveInfo => ({
  merchantId: shop?.merchantId,
  merchantName: shop?.merchantName,
  merchantAddress: shop?.address,
  merchantMobile: shop?.mobile,
  contactPhone: mobile,
  contactName: asked.name ? name : "",
});

export const customerInfoOf = (buyer: Buyer, asked: Asked): CustomerInfo => ({
  mobile: buyer.mobile,
  customerName: buyer.name,
  address: asked.address ? buyer.place.str : "",
  ...(asked.car && {
    carModelName: carTextOf(buyer.car),
    prevMaintailMileage: mileageOf(buyer),
    plateNumber: plateOf(buyer.car),
  }),
});
