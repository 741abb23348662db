/*
 * Builds the rules that the invoice form's entries are held to. Each rule has a field, a test, a
 * message and a `when` that picks the entries it applies to, so one list serves paper and
 * electronic invoices, for a person or a company.
 */
import { type Check, filled, fits, isMobile, notBlank } from "@components/forms/checks";
import { detailFits } from "../entries";
import { type InvoiceEntries, isForCompany, isPaper, unitOf } from "./invoiceEntries";

const MAIL = /^[\w-]+@[\w-]+(.[\w-])+/;
const ONLY_SPACES = /^ +$/;

const isElectronic = (entries: InvoiceEntries) => !isPaper(entries);

const unitCheck = (
  field: "company" | "identification",
  test: (text: string) => boolean,
  message: string,
): Check<InvoiceEntries> => ({
  field,
  when: isForCompany,
  // Ignores the value handed in for the field: an electronic invoice keeps its unit in
  // electCompany and electIdentification, and unitOf finds the pair that goes with the type.
  test: (_, all) => test(unitOf(all)[field]),
  message,
});

/** `fictitious`: the order has no delivery address, so the invoice needs a receiver of its own. */
export function invoiceChecks(fictitious: boolean): Check<InvoiceEntries>[] {
  const isPosted = (entries: InvoiceEntries) => fictitious && isPaper(entries);
  return [
    unitCheck("company", filled, "请填写单位名称"),
    unitCheck("identification", filled, "请填写纳税人识别码"),
    { field: "payeeName", when: isPosted, test: filled, message: "请填写收票人姓名" },
    { field: "userPhone", when: () => fictitious, test: isMobile, message: "请输入正确的手机号码" },
    { field: "provinceText", when: isPosted, test: filled, message: "请选择所在地区" },
    { field: "Address", when: isPosted, test: filled, message: "请填写详细地址" },
    { field: "Address", when: isPosted, test: notBlank, message: "详细地址不能为空格" },
    { field: "Address", when: isPaper, ...detailFits },
    unitCheck("company", (name) => !ONLY_SPACES.test(name), "请填写正确的单位名称"),
    {
      field: "userMail",
      when: isElectronic,
      // The two are joined before the test, so one of them is enough: an empty mail and the phone
      // "138" are tested as "138".
      test: (mail, { userPhone }) => filled(mail + userPhone),
      message: "填写的收票人信息不能为空",
    },
    { field: "userMail", when: isElectronic, test: fits(MAIL), message: "请输入正确的邮箱" },
  ];
}
