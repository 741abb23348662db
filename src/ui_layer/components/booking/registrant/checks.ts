import { type Check, filled, fits, isMobile } from "@components/forms/checks";
import { COMPANY, PERSON, type RegistrantField, type RegistrantFormValues } from "./values";

export type RegistrantCheck = Check<RegistrantFormValues, RegistrantField>;

export const isName = fits(/^[\p{Script=Han}\w·]+$/u);
export const isCompanyName = fits(/^[\p{Script=Han}\w·()（）]+$/u);
/** The unified social credit code; its check character is not computed. */
const isLicense = fits(/^[159Y][1239]\d{6}[\dA-HJ-NP-RTUWXY]{10}$/);

const MONTH_AND_DAY = "(0\\d|1[0-2])([0-2]\\d|3[01])";
const ID_CARD = new RegExp(
  `^([1-9]\\d{7}${MONTH_AND_DAY}\\d{3}|[1-9]\\d{5}[1-9]\\d{3}${MONTH_AND_DAY}\\d{3}[\\dX])$`,
);
/** True for a malformed number. Neither the check digit nor the calendar is asked. */
export const IDCardCheck = (text: string): boolean => !ID_CARD.test(text);

/** A field that must be filled, and well. */
export const wanted = (
  field: RegistrantField,
  test: (text: string) => boolean,
  ifEmpty: string,
  ifWrong: string,
): RegistrantCheck[] => [
  { field, test: filled, message: ifEmpty },
  { field, test, message: ifWrong },
];

export const mobileChecks = (field: RegistrantField) =>
  wanted(field, isMobile, "请输入手机号码", "请输入正确的手机号码");

const signerChecks = (field: RegistrantField) =>
  wanted(field, isName, "请输入经办人姓名", "请输入正确的经办人姓名").map((check) => ({
    ...check,
    when: ({ isGenEContract }: RegistrantFormValues) => isGenEContract === true,
  }));

/** What a booking asks of each kind of registrant, in the order in which it is told. */
export const registrantChecks: Record<RegistrantFormValues["selectPersonage"], readonly RegistrantCheck[]> = {
  [PERSON]: [
    ...wanted("userName", isName, "请输入上牌人姓名", "请输入正确的上牌人姓名"),
    ...mobileChecks("mobile"),
    ...wanted("idCard", (text) => !IDCardCheck(text), "请输入身份证号码", "身份证号码格式不正确"),
    ...signerChecks("signName"),
  ],
  [COMPANY]: [
    ...wanted("companyName", isCompanyName, "请输入公司名称", "请输入正确的公司名称"),
    ...mobileChecks("linkmanMobile"),
    ...wanted("license", isLicense, "请输入营业执照注册号", "营业执照注册号格式不正确"),
    ...signerChecks("comSignName"),
  ],
};
