/*
 * The plate rules of the two kinds of card. `PlateRow` uses `tidy`, `isValid` and `tellWrong`
 * while the plate is edited, and the page uses `numberOf` for the order.
 */
import { HelperUtils } from "@globals";
import { showAlert } from "@platform/overlay/alert";

export interface Plate {
  province: string;
  /** Where it is picked apart from the entry. */
  letter?: string;
  entry: string;
}

export interface PlateRule {
  maxLength: number;
  /** What becomes of the entry when it is left. */
  tidy: (entry: string) => string;
  numberOf: (plate: Plate) => string;
  isValid: (plate: Plate) => boolean;
  tellWrong: () => void;
}

export const WRONG_PLATE = "请输入正确的车牌号";

/**
 * Matches six or seven characters in either case: "A12345" is a letter, four characters and a last
 * one, while "A1234" is too short.
 */
const AFTER_PROVINCE = /^[A-Z][A-Z0-9]{4,5}[A-Z0-9领学警港澳]$/i;

/**
 * The letter is part of the entry here. Each function trims for itself, so an entry that wasn't
 * tidied gives the same result.
 */
export const yearCardPlate: PlateRule = {
  maxLength: 7,
  tidy: (entry) => entry.trim(),
  numberOf: ({ province, entry }) => province + entry.trim(),
  isValid: ({ entry }) => AFTER_PROVINCE.test(entry.trim()),
  tellWrong: () => showAlert({ title: "提示", message: WRONG_PLATE }),
};

const PROVINCES = "冀豫云辽黑湘皖鲁苏浙赣鄂桂甘晋蒙陕吉闽贵粤青藏川宁琼渝京津沪新";
/**
 * Seven characters with the province and letter in front, such as 粤A1234学.
 */
const ORDINARY = new RegExp(
  `^[${PROVINCES}军空海北沈兰济南广成使领A-Z][A-Z][A-Z0-9]{4}[A-Z0-9挂学警港澳]$`,
  "i",
);
const NEW_ENERGY = new RegExp(`^[${PROVINCES}][A-Z]([DF][A-HJ-NP-Z0-9][0-9]{4}|[0-9]{5}[DF])$`, "i");

const whole = ({ province, letter = "", entry }: Plate) => province + letter + entry;

export const subCardPlate: PlateRule = {
  maxLength: 10,
  // Takes out the first space: "12 34学" becomes "1234学", while "12 3 45" keeps one and is refused.
  tidy: (entry) => entry.replace(" ", ""),
  numberOf: whole,
  isValid: (plate) => ORDINARY.test(whole(plate)) || NEW_ENERGY.test(whole(plate)),
  tellWrong: () => HelperUtils.alert(WRONG_PLATE),
};
