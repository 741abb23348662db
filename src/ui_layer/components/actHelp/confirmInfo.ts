// What `InfoConfirmPop` asks for, checks and hands back.
import { placeText } from "@components/address/AddressLines";
import type { InvoiceInfo } from "@components/address/InvoiceInfo";
import type { ServiceUserInfoValues } from "@components/checkout/service/contact";
import { type Check, checksAsked, filled, isMobile } from "@components/forms/checks";
import { HelperUtils } from "@globals";
import type { DeliveryAddress } from "@network/UserAddressService";
import type { HelpSkuChoice } from "./helpGoods";

/**
 * The values of the confirm form, checked by `checksFor` and turned into the result by
 * `confirmInfoOf`. The address and the invoice are partial, so an empty object means that none has
 * been chosen yet.
 */
export interface ConfirmEntries extends ServiceUserInfoValues {
  address: Partial<DeliveryAddress>;
  /** A model that was picked has a `name`, the user's own car a `carModelName`. */
  myCar: { name?: string; carModelName?: string };
  mile: string;
  invoice: Partial<InvoiceInfo>;
}

/** Only what the goods have asked for. `province`, `city` and `plateNum` are the plate. */
export type HelpUserInfo = Partial<
  Record<"name" | "phone" | "province" | "city" | "plateNum" | "address" | "carModelName" | "mile", string>
>;

export interface HelpConfirmInfo {
  /** Of goods that are delivered. */
  address?: Partial<DeliveryAddress>;
  /** Of a service. */
  userInfo?: HelpUserInfo;
  invoiceInfo: Partial<InvoiceInfo>;
}

/** By the codes of the goods' `showType`. */
export function askedFor({ isService, showType }: Pick<HelpSkuChoice, "isService" | "showType">) {
  // Whole codes are compared, so "12" would not count as "1". A missing `showType` becomes the
  // text "undefined", which holds no code, and goods that are delivered ask for none of these
  // whatever their codes are.
  const has = (code: string) => isService && String(showType).split(",").includes(code);
  return {
    delivery: !isService,
    contact: has("1"),
    phone: has("2"),
    plate: has("5"),
    place: has("4"),
    car: has("3"),
  };
}
export type Asked = ReturnType<typeof askedFor>;

export const NO_WHOLE_MILEAGE = "里程数必须为整数";

/**
 * A string pattern replaces just the first match: "12 345" becomes "12345".
 */
const plateNumberIn = ({ plateNum }: ConfirmEntries): string => plateNum.replace(" ", "");
/**
 * City letter and number are tested together, without the province: six or seven signs, with a
 * sign such as 学 allowed in last place alone. "A" with "1234学" passes, while "A" with "1234" is
 * one sign short. It is not among `CHECKS`, so a caller has to ask for it separately.
 */
export const hasValidPlate = (entries: ConfirmEntries): boolean =>
  /^[A-Z][A-Z0-9]{4,5}[A-Z0-9领学警港澳]$/i.test(entries.plateNumC + plateNumberIn(entries));

export const carTextOf = ({ name, carModelName }: ConfirmEntries["myCar"]): string =>
  name || carModelName || "";
export const addressLineOf = (entry: Partial<DeliveryAddress>): string =>
  placeText(entry) + (entry.address ?? "");

/**
 * The receiver's name stands for the whole address: without one, the address counts as not set.
 */
const isNamed = ({ name }: Partial<DeliveryAddress>) => Boolean(name);

/**
 * The order matters, since the first failing check gives the message: an empty field is reported
 * before a badly formed one, and fields follow their order here, not that of the `showType` codes.
 * The car check wants exactly one of `name` and `carModelName`, so both together fail just as
 * neither does. Mileage "0" passes, "007" does not.
 */
const CHECKS: readonly [keyof Asked, Check<ConfirmEntries>][] = [
  ["contact", { field: "contact", test: filled, message: "请输入联系人" }],
  ["contact", { field: "contact", test: (name) => !name.includes(" "), message: "输入内容不能有空格" }],
  [
    "contact",
    {
      field: "contact",
      test: (name) => !HelperUtils.emojiCheck(name),
      message: "联系人包含非法表情，请重新输入！",
    },
  ],
  ["phone", { field: "phoneNum", test: filled, message: "请输入手机号" }],
  ["phone", { field: "phoneNum", test: isMobile, message: "请输入正确的手机号" }],
  ["plate", { field: "plateNum", test: filled, message: "请输入车牌号" }],
  ["place", { field: "address", test: isNamed, message: "请设置地址" }],
  ["car", { field: "myCar", test: (car) => !car.name !== !car.carModelName, message: "请选择车辆" }],
  ["car", { field: "mile", test: filled, message: "请填写行驶里程" }],
  ["car", { field: "mile", test: (mile) => /^(0|[1-9]\d*)$/.test(mile.trim()), message: NO_WHOLE_MILEAGE }],
  ["delivery", { field: "address", test: isNamed, message: "请添加收货地址" }],
];

export const checksFor = (asked: Asked): Check<ConfirmEntries>[] => checksAsked(CHECKS, asked);

export function confirmInfoOf(entries: ConfirmEntries, asked: Asked): HelpConfirmInfo {
  const { contact, phoneNum, plateNumP, plateNumC, address, myCar, mile, invoice: invoiceInfo } = entries;
  // Delivered goods leave here without `userInfo`. `launchRequestOf` chooses the parts of its
  // request by which of the two is present, so they must not both be set.
  if (asked.delivery) return { address, invoiceInfo };
  // Spreading `false` adds nothing, so a detail that was not asked for has no key at all, rather
  // than an empty text.
  const userInfo = {
    ...(asked.contact && { name: contact }),
    ...(asked.phone && { phone: phoneNum }),
    ...(asked.plate && { province: plateNumP, city: plateNumC, plateNum: plateNumberIn(entries) }),
    ...(asked.place && { address: addressLineOf(address) }),
    ...(asked.car && { carModelName: carTextOf(myCar), mile }),
  };
  return { userInfo, invoiceInfo };
}
