/*
 * Turns a saved invoice into the flat entries that the form edits, and the entries back into an
 * invoice. startOf makes the first entries, fromContact and fromRegion make partial changes to
 * merge into them, and invoiceOf makes the result. The company's name and code are kept twice,
 * once for each type of invoice, and unitOf picks the pair by the type.
 */
import {
  InvoiceHead,
  type InvoiceInfo,
  type InvoiceSetParams,
  InvoiceType,
  invoiceContents,
  invoiceSummary,
  NO_INVOICE_TEXT,
} from "@components/address/InvoiceInfo";
import { givenId } from "@globals";
import type { DeliveryAddress } from "@network/UserAddressService";
import { textsIn } from "../entries";
import { orStartRegion, regionText } from "../region/RegionChoice";
import type { RegionNames } from "../region/regionRequests";

export const STREET_HINT = "请选择街道信息";

/** What the invoice form holds. Each type of invoice has a unit of its own. */
export interface InvoiceEntries
  extends Omit<InvoiceInfo, "title" | "content" | "invoiceInfo" | "provincename" | "cityname"> {
  electCompany: string;
  electIdentification: string;
  /**
   * The region as one text. startOf reads it from provincename and invoiceOf writes it back there;
   * street and cityname go the same way.
   */
  provinceText: string;
  street: string;
  /** The region whose streets are offered. It stands in for names that are missing. */
  held: RegionNames;
}

export const isPaper = ({ invoiceType }: InvoiceEntries): boolean => invoiceType === InvoiceType.paper;
export const isForCompany = (entries: InvoiceEntries): boolean =>
  entries.selectHeadIndex === InvoiceHead.company;

export const unitOf = (entries: InvoiceEntries) =>
  isPaper(entries)
    ? { company: entries.company, identification: entries.identification }
    : { company: entries.electCompany, identification: entries.electIdentification };

export function startOf({ invoiceInfo, invoiceMess, canChoose = true }: InvoiceSetParams): InvoiceEntries {
  const given = invoiceInfo ?? {};
  const text = textsIn(given);
  const wasPaper = given.invoiceType === InvoiceType.paper;
  const wasElectronic = given.invoiceType === InvoiceType.electronic;
  // Sends the form back to an electronic invoice and to content 1, while the texts of the given
  // record are still taken over.
  const startsAnew = canChoose && invoiceMess === NO_INVOICE_TEXT;
  // A record that was paper turns electronic only through startsAnew. Without any record the
  // answer hangs on canChoose: true gives electronic, false gives paper.
  const isElectronic = startsAnew || wasElectronic || (canChoose && !wasPaper);
  return {
    invoiceType: isElectronic ? InvoiceType.electronic : InvoiceType.paper,
    selectHeadIndex:
      given.selectHeadIndex === InvoiceHead.company ? InvoiceHead.company : InvoiceHead.personal,
    selectContentIndex: given.selectContentIndex === 2 && !startsAnew ? 2 : 1,
    company: wasPaper ? text("company") : "",
    identification: wasPaper ? text("identification") : "",
    electCompany: wasElectronic ? text("company") : "",
    electIdentification: wasElectronic ? text("identification") : "",
    payeeName: text("payeeName"),
    userPhone: text("userPhone"),
    userMail: text("userMail"),
    Address: text("Address"),
    provinceText: text("provincename"),
    // Older records hold the hint in place of a street.
    street: text("cityname").replace(STREET_HINT, ""),
    held: orStartRegion({ province: text("province"), city: text("city"), county: text("country") }),
    province: text("province"),
    city: text("city"),
    country: text("country"),
    provinceId: givenId(given.provinceId),
    cityId: givenId(given.cityId),
    countryId: givenId(given.countryId),
    streetId: givenId(given.streetId),
  };
}

/** What the contact of the last order adds to the entries. */
export function fromContact(
  contact: Partial<DeliveryAddress>,
  entries: InvoiceEntries,
): Partial<InvoiceEntries> {
  // Entries that have a text win over the contact's. The region goes into held and not into
  // province, where invoiceOf finds it as the fallback; it comes together with its street, and
  // only while no province is set, so that street and region stay a pair.
  const text = textsIn(contact);
  const region = { province: text("province"), city: text("city"), county: text("county") };
  return {
    ...(!entries.province && { held: region, street: text("street") }),
    userPhone: entries.userPhone || text("mobile"),
    payeeName: entries.payeeName || text("name"),
    Address: entries.Address || text("address"),
    provinceText: entries.provinceText || regionText(region),
  };
}

/**
 * The street and the ids belong to the former region. The ids are written out as undefined because
 * a merge would keep the old value of a key that is absent. The county goes under the invoice's
 * own key, `country`.
 */
export const fromRegion = (held: RegionNames) => ({
  held,
  provinceText: regionText(held),
  province: held.province,
  city: held.city,
  country: held.county,
  street: "",
  provinceId: undefined,
  cityId: undefined,
  countryId: undefined,
  streetId: undefined,
});

export function invoiceOf(entries: InvoiceEntries): InvoiceInfo {
  // Takes out what only the form knows. The rest still holds the paper invoice's company and
  // identification, so unit has to be spread after it to put the right pair in place.
  const { electCompany, electIdentification, provinceText, street, held, ...same } = entries;
  const unit = unitOf(entries);
  // Only an electronic invoice gets the phone and the mail added: content X, phone 138 and no mail
  // give "X,138,".
  const content = invoiceContents[entries.selectContentIndex];
  return {
    ...same,
    ...unit,
    title: isForCompany(entries) ? unit.company : "个人",
    invoiceInfo: invoiceSummary({ ...entries, ...unit }),
    content: isPaper(entries) ? content : [content, entries.userPhone, entries.userMail].join(","),
    province: entries.province || held.province,
    city: entries.city || held.city,
    country: entries.country || held.county,
    provincename: provinceText,
    cityname: street,
  };
}
