/*
 * Describes the text rows that `PlateRegistrantForm` lays out: label, hint, limits, and the
 * warnings given on leaving a field. What a booking demands stands apart in `registrantChecks`, so
 * a change of wording here does not reach the submit checks. Rows of the same sort share their
 * limits through spreads such as `NAME` and `SIGNER`.
 */
import { filled } from "@components/forms/checks";
import type { TextRow } from "@components/forms/FormRows";
import { documentNumber, MOBILE, personName } from "@components/forms/spellings";
import { isCompanyName, isName, mobileChecks, type RegistrantCheck, wanted } from "./checks";
import type { RegistrantField } from "./values";

export interface RegistrantRow extends TextRow<RegistrantField> {
  /** Told when the field is left. They only warn. */
  warnings?: readonly RegistrantCheck[];
}

const NAME = { maxLength: 20, filter: personName };
const MOBILE_HINT = "请输入手机号码";
const SIGNER = { ...NAME, label: "签约人姓名", hint: "请输入经办人姓名" };
/** The account's own number. */
const SIGNER_MOBILE = { label: "签约人手机", editable: false };
/**
 * Hangs on the signer's name row, because the number's own row can't be edited and carries no
 * warnings. It asks only that the account's number is there.
 */
const hasMobile = (field: RegistrantField): RegistrantCheck => ({
  field,
  test: filled,
  message: MOBILE_HINT,
});

export const CONS_TYPE_NAME: RegistrantRow = {
  ...NAME,
  field: "userName",
  label: "上牌人姓名",
  hint: "请输入上牌人姓名",
  autoComplete: "name",
  warnings: wanted("userName", isName, "请输入上牌人姓名", "请输入正确的提车人姓名"),
};
export const CONS_TYPE_MOBILE: RegistrantRow = {
  ...MOBILE,
  field: "mobile",
  label: "上牌人手机",
  hint: MOBILE_HINT,
  warnings: mobileChecks("mobile"),
};
/**
 * 18 is the longer of the two lengths that `IDCardCheck` accepts; the other is 15.
 */
export const CONS_TYPE_IDCARD = { label: "身份证号码", hint: "请输入身份证号码", maxLength: 18 };
export const CONS_TYPE_SIGN: RegistrantRow = {
  ...SIGNER,
  field: "signName",
  warnings: [
    ...wanted("signName", isName, "请输入经办人姓名", "请输入正确的经办人姓名"),
    hasMobile("signMobile"),
  ],
};
export const CONS_TYPE_SIGNMOBILE: RegistrantRow = {
  ...SIGNER_MOBILE,
  field: "signMobile",
  hint: "请输入签约人手机号码",
};

export const CONS_TYPE_COMPANYNAME: RegistrantRow = {
  maxLength: 20,
  field: "companyName",
  label: "上牌公司名称",
  hint: "请输入公司名称",
  warnings: wanted("companyName", isCompanyName, "请输入公司名称", "请输入正确的公司名称"),
};
export const CONS_TYPE_LINKMANMOBILE: RegistrantRow = {
  ...MOBILE,
  field: "linkmanMobile",
  label: "联系手机",
  hint: MOBILE_HINT,
  warnings: mobileChecks("linkmanMobile"),
};
/**
 * 18 characters are what a licence needs, 1+1+6+10. Leaving the field warns only when it is empty;
 * its form is tested by `registrantChecks`.
 */
export const CONS_TYPE_LICENSE: RegistrantRow = {
  field: "license",
  label: "营业执照注册号",
  hint: "请输入营业执照注册号",
  maxLength: 18,
  filter: documentNumber,
  warnings: [{ field: "license", test: filled, message: "请输入营业执照注册号" }],
};
export const CONS_TYPE_COMSIGN: RegistrantRow = {
  ...SIGNER,
  field: "comSignName",
  warnings: [
    ...wanted("comSignName", isName, "请输入签约人姓名", "请输入正确的签约人姓名"),
    hasMobile("comSignMobile"),
  ],
};
export const CONS_TYPE_COMSIGNMOBILE: RegistrantRow = {
  ...SIGNER_MOBILE,
  field: "comSignMobile",
  hint: MOBILE_HINT,
};
