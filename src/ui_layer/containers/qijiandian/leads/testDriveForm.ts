// The form of a test drive, and how long it is remembered.
import { keep, readKept } from "@app/services/keptValues";
import type { Check } from "@components/forms/checks";
import type { LeadCar, LeadContact, LeadPlace } from "@components/lead/enquiry";
import { type Id, STORAGE } from "@globals";
import { TEST_DRIVE_KEY } from "@network/SessionStore";
import { clock } from "@platform/clock";
import { contactChecks } from "./contactChecks";

export interface TestDriveForm extends LeadContact, LeadPlace, LeadCar {
  merchantId: Id;
  /** The dealer's name with its address. */
  merchantName: string;
  subDriveTime: string;
  customerId: Id;
  /** The model's group and its place there. Stored, not sent. */
  selectIndex: readonly [string, string] | undefined;
}

export const DRIVE_TIMES = ["一周内", "一个月内"] as const;
export const NO_DATA = "-暂无数据-";
export const FAILED = "加载失败，点击重试";

// A row is empty while its list is on its way, and reads `NO_DATA` when that has brought nothing.
export const withoutModel = (text: string) => ({
  carModelId: "",
  carModelName: text,
  selectIndex: undefined,
});
export const withoutSeries = (text: string) => ({
  carSerialId: "",
  carSerialName: text,
  ...withoutModel(text),
});
export const withoutDealer = (text: string) => ({
  merchantId: "",
  merchantName: text,
  ...withoutSeries(text),
});

export const isChosen = (text: string): boolean => !["", NO_DATA, FAILED].includes(text);

export const testDriveChecks: readonly Check<TestDriveForm>[] = [
  ...contactChecks,
  { field: "provinceName", test: isChosen, message: "请选择所在地区" },
  { field: "cityName", test: isChosen, message: "请选择城市" },
  { field: "merchantName", test: isChosen, message: "请选择经销商" },
  { field: "carSerialName", test: isChosen, message: "请选择车系" },
  { field: "carModelName", test: isChosen, message: "请选择车型" },
];

const LEFT_AT_KEY = "currentnewtimekey";
const REMEMBERED_MS = 5 * 60_000;
/** Stands in place of a form that is forgotten. */
const FORGOTTEN = "5";

export const saveForm = (form: TestDriveForm): Promise<void> => keep(TEST_DRIVE_KEY, form);
export const noteLeaving = (): Promise<void> => keep(LEFT_AT_KEY, clock.now());

export async function storedFormOf(brandId: Id): Promise<TestDriveForm | undefined> {
  const stored = await STORAGE.load<TestDriveForm | string | null>({ key: TEST_DRIVE_KEY }).catch(() => null);
  return stored && typeof stored === "object" && String(stored.brandId) === String(brandId)
    ? stored
    : undefined;
}

export async function forgetOldForm(): Promise<void> {
  const leftAt = await readKept<number>(LEFT_AT_KEY);
  if (leftAt && clock.now() - leftAt >= REMEMBERED_MS)
    STORAGE.replace({ key: TEST_DRIVE_KEY, data: FORGOTTEN }).catch(() => {});
}
