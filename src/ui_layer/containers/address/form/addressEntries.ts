/*
 * Holds the entries of an address form together with the rows and checks that the address pages
 * put together for themselves. A given address is first turned into plain entries, which the form
 * edits and the checks test. On leaving, the entries are compared with the starting ones; before
 * saving, the county's id can be added.
 */
import { type Check, filled, isMobile, notBlank } from "@components/forms/checks";
import type { TextRow } from "@components/forms/FormRows";
import { MOBILE, replaceEmojiCharater } from "@components/forms/spellings";
import { givenId, type Id } from "@globals";
import type { DeliveryAddress } from "@network/UserAddressService";
import { detailFits, textsIn } from "../entries";
import { getCountyId, type RegionNames } from "../region/regionRequests";

/** What an address form holds. Without a street, its name and its id are "". */
export interface AddressEntries extends RegionNames {
  name: string;
  mobile: string;
  street: string;
  streetId: Id;
  address: string;
}

export function entriesOf(given: Partial<DeliveryAddress> | undefined): AddressEntries {
  const text = textsIn(given);
  return {
    province: text("province"),
    city: text("city"),
    county: text("county"),
    street: text("street"),
    streetId: givenId(given?.streetId) ?? "",
    address: text("address"),
    mobile: text("mobile"),
    name: text("name"),
  };
}

/**
 * The fields that the user can see. The street's id is not among them, so a change of the id alone
 * raises no question.
 */
const SHOWN = ["name", "mobile", "province", "city", "county", "street", "address"] as const;

export const askIfChanged = (entries: AddressEntries, start: AddressEntries): string | undefined =>
  SHOWN.some((field) => entries[field] !== start[field]) ? "放弃修改地址?" : undefined;

/**
 * The entries hold the county by name only, so its id is looked up from the city and the county at
 * the time of saving.
 */
export const withCountyId = async (entries: AddressEntries) => ({
  ...entries,
  countyId: await getCountyId(entries.city, entries.county),
});

export const receiverRows: readonly TextRow<"name" | "mobile">[] = [
  {
    field: "name",
    label: "收货人",
    hint: "请输入收货人姓名",
    autoComplete: "name",
    maxLength: 20,
    filter: replaceEmojiCharater,
  },
  { ...MOBILE, field: "mobile", label: "联系电话", hint: "请输入手机号码" },
];
/**
 * The field accepts up to 100 characters, but the check may refuse fewer: 36 times "路" is already
 * too long for detailFits.
 */
export const detailRow: TextRow<"address"> = {
  field: "address",
  label: "详细地址",
  hint: "请输入详细地址",
  maxLength: 100,
  filter: replaceEmojiCharater,
};

export const nameChecks: readonly Check<AddressEntries>[] = [
  { field: "name", test: filled, message: "请输入收货人姓名" },
  { field: "name", test: notBlank, message: "收货人姓名不能为空格" },
];
/**
 * An empty number fails this test too, so a form without a check of its own for emptiness still
 * refuses it.
 */
export const mobileCheck: Check<AddressEntries> = {
  field: "mobile",
  test: isMobile,
  message: "请输入正确的手机号码",
};
/**
 * The order decides the message: an empty detail gets the caller's text, while two spaces pass as
 * filled and are caught by the next check.
 */
export const detailChecks = (ifEmpty: string): Check<AddressEntries>[] => [
  { field: "address", test: filled, message: ifEmpty },
  { field: "address", test: notBlank, message: "详细地址不能为空格" },
  { field: "address", ...detailFits },
];
