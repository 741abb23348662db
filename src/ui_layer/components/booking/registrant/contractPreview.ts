import type { Amount } from "@globals";
import type { NewCarOrderDraft } from "../draft";
import { type RegistrantFormValues, registrantOf } from "./values";

/** What a booking tells the contract of its car. */
export interface BookingCarInfo {
  isGroup: false;
  orderData?: NewCarOrderDraft;
  /** Such as "全款". */
  orderCarType?: string;
  buyTpye?: number;
}

/** What the contract's page learns of a group buy, which hands over its own draft. */
export interface GroupBuyCarInfo {
  isGroup?: true;
  carInfo?: { carName?: string; appearance?: string; interior?: string };
  totalPrice?: Amount;
  deposit?: Amount;
  /** The balance. */
  payment?: Amount;
  buyWay?: string;
  address?: string;
}

export type ContractCarInfo = BookingCarInfo | GroupBuyCarInfo;

/** Parameters of `ContractDetail`. A company's name and licence stand in a person's fields. */
export interface ContractPreviewParams extends ReturnType<typeof registrantOf> {
  selectPersonage: RegistrantFormValues["selectPersonage"];
  carInfo?: ContractCarInfo;
}

/** Stands in the contract for what is not known yet. */
export const BLANK = "--";

export function contractPreviewOf(
  values: RegistrantFormValues,
  carInfo: ContractCarInfo | undefined,
): ContractPreviewParams {
  const { userName, mobile, idCard, signName, signMobile } = registrantOf(values);
  return {
    userName: userName || BLANK,
    mobile: mobile || BLANK,
    idCard: idCard || BLANK,
    signName: signName || BLANK,
    signMobile: signMobile || BLANK,
    selectPersonage: values.selectPersonage,
    carInfo,
  };
}
