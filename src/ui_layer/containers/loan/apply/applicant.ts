// Who applies for a loan: what both forms ask of him, and what is kept for the next time.
import { IDCardCheck } from "@components/booking/registrant/checks";
import { type Check, filled, isMobile } from "@components/forms/checks";
import type { TextRow } from "@components/forms/FormRows";
import { documentNumber, MOBILE } from "@components/forms/spellings";
import { givenText, HelperUtils, type Id, isRecord, LogErr, STORAGE } from "@globals";
import { ID_CARD_KEY, SessionStore } from "@network/SessionStore";

export interface Applicant {
  linkman: string;
  mobile: string;
  /** The number of his identity card. */
  carId: string;
}

export const NOBODY: Applicant = { linkman: "", mobile: "", carId: "" };

export interface SavedLoanApplicant extends Partial<Applicant> {
  cityName?: string;
  provinceName?: string;
  cityId?: Id;
  provinceId?: Id;
}

/** As the service remembers him. */
export interface LastApplicant extends SavedLoanApplicant {
  jobId?: Id;
  houseType?: Id;
  socialSecurity?: Id;
}

export const isAnybody = ({ linkman, mobile, carId }: Partial<Applicant>): boolean =>
  Boolean(linkman || mobile || carId);

export const applicantOf = ({ linkman, mobile, carId }: SavedLoanApplicant) => ({
  linkman: givenText(linkman),
  mobile: givenText(mobile),
  carId: documentNumber(givenText(carId) ?? "") || undefined,
});

export const applicantChecks: readonly Check<Applicant>[] = [
  { field: "linkman", test: (_, applicant) => isAnybody(applicant), message: "填写的内容不能空" },
  { field: "linkman", test: filled, message: "姓名不能为空" },
  { field: "mobile", test: isMobile, message: "请输入正确的手机号码" },
  { field: "carId", test: (number) => !IDCardCheck(number), message: "请输入正确的身份证号码" },
];

export const applicantRows = {
  name: { field: "linkman", label: "姓       名", hint: "请输入您的姓名", maxLength: 10 },
  mobile: { ...MOBILE, field: "mobile", label: "手机号码", hint: "请输入您的手机号码" },
  idCard: {
    field: "carId",
    label: "身份证号",
    hint: "请输入您的身份证号",
    maxLength: 18,
    filter: documentNumber,
  },
} satisfies Record<string, TextRow<keyof Applicant>>;

/** The ID-card number lies among the secrets. `SessionStore` forgets both at each sign-in and sign-out. */
const key = "getLoanReqObj";

export async function loadApplicant(): Promise<SavedLoanApplicant | undefined> {
  const [saved, carId] = await Promise.all([
    STORAGE.load<SavedLoanApplicant | null>({ key }).catch(() => null),
    SessionStore.getInfo(ID_CARD_KEY).catch(() => null),
  ]);
  return isRecord(saved) ? { carId: carId ?? "", ...saved } : undefined;
}

/** Null empties the record. A guest's entries are not kept. */
export function saveApplicant(applicant: SavedLoanApplicant | null): void {
  if (!HelperUtils.isLogin()) return;
  const { carId = "", ...record } = applicant ?? {};
  SessionStore.saveInfo(ID_CARD_KEY, carId);
  STORAGE.replace({ key, data: applicant && record, expires: null }).catch((error) => LogErr("loan", error));
}
