import { type Check, filled, fits, isMobile } from "@components/forms/checks";
import type { FormRules } from "@components/forms/Form";
import { givenText, HelperUtils, type Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { isSuccess, messageOf } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { events } from "@platform/events";
import type { MyCar } from "@store/slices/mycar";

export type Plate = Pick<MyCar, "plateNumP" | "plateNumC" | "plateNum">;

/** Who brings which car to the store. */
export interface ServiceUserInfoValues extends Plate {
  contact: string;
  phoneNum: string;
}

/** Which rows are shown and checked; all of them unless told otherwise. */
export interface ContactNeeds {
  needContact?: boolean;
  needPhone?: boolean;
  needCarPlate?: boolean;
}

/** The plate that a form shows for a car. */
export const plateIn = (car: Partial<MyCar> | undefined): Plate => ({
  plateNumP: givenText(car?.plateNumP) || "粤",
  plateNumC: givenText(car?.plateNumC) || "A",
  plateNum: givenText(car?.plateNum) ?? "",
});

const CHECKS: readonly (Check<ServiceUserInfoValues> & { need?: keyof ContactNeeds })[] = [
  { need: "needContact", field: "contact", test: filled, message: "请输入联系人" },
  {
    field: "contact",
    test: (contact) => !HelperUtils.emojiCheck(contact),
    message: "联系人包含非法表情，请您重新输入！",
  },
  { need: "needPhone", field: "phoneNum", test: filled, message: "请输入手机号" },
  { need: "needPhone", field: "phoneNum", test: isMobile, message: "请输入正确的手机号码" },
  { need: "needCarPlate", field: "plateNum", test: filled, message: "请输入车牌号" },
  { need: "needCarPlate", field: "plateNum", test: fits(/[A-Za-z0-9]{4,5}/), message: "请输入正确的车牌号" },
];

/** For `new Form(this, contactRules(car))`. */
export const contactRules = (car?: Partial<MyCar> | undefined, needs: ContactNeeds = {}) =>
  ({
    start: { contact: "", phoneNum: "", ...plateIn(car) },
    checks: CHECKS.filter(({ need }) => !need || needs[need] !== false),
  }) satisfies FormRules<ServiceUserInfoValues>;

/** Writes the plate into the user's car, and answers whether it is saved. A failure is told. */
export async function updateCarPlateNumber(id: Id, { plateNumP, plateNumC, plateNum }: Plate) {
  const answer = await HttpClient.post(ApiEndpoints.UPDATE_CARINFO, { id, plateNumP, plateNumC, plateNum });
  const failure = isSuccess(answer) ? undefined : messageOf(answer);
  if (failure) HelperUtils.alert(failure);
  if (isSuccess(answer)) events.emit("YJ_UPDATE_USER_INFO_NOTIFY", {});
  return isSuccess(answer);
}
