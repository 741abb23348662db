// What the card services say. The local service reads this too, so it imports types only.
import type { Id } from "@globals";

/** The `type` of a sub card; any other is a year card. */
export const SUB_CARD = 3;

/** One of the user's cards. */
export interface YearCard {
  id?: Id;
  annualcarCard?: { name?: string; type?: number };
  /** "2026-05-31 23:59:59". */
  validityEndTime?: string;
  /** Free services left. */
  residueTimes?: number;
  logoImgUrl?: string;
  brandName?: string;
  carSeriesName?: string;
  carModelName?: string;
  plateNumber?: string;
  /** Its rules. */
  description?: string;
  /** It is the user's default card. */
  isCheck?: boolean;
  /** The service that was approved and is not over yet. */
  annualCardAppointOrder?: { verifyCode?: string; orderId?: Id };
}

export const BookingStatus = { CANCELLED: -1, WAITING: 0, IN_REVIEW: 1, APPROVED: 2, REFUSED: 3 } as const;

/** A booking made with a card, as a row of the list. */
export interface CardAppointment {
  annualcardAppointId: Id;
  /** The service order that it has become. */
  maintainId?: Id | undefined;
  /** A `BookingStatus`. */
  status?: number;
  merchant?: { name?: string };
  bespeakTime?: string;
}

export type CardAppointmentDetail = {
  status?: number;
  userCardId?: Id;
  maintainGoodsSkuId?: Id | undefined;
  merchantId?: Id | undefined;
} & {
  [Text in
    | "code"
    | "statusName"
    | "actionDecription"
    | "appointTime"
    | "brandName"
    | "carModelName"
    | "plateNumber"
    | "merchantName"
    | "merchantMobile"
    | "merchantAddress"]?: string | undefined;
};

/** A card on offer. Prices are yuan, shown and sent as they come. */
export interface YearCardSku {
  id: Id;
  skuName?: string;
  price?: Id;
  nominalValue?: Id;
  goodsSkuId?: Id;
  spuId?: Id;
  discription?: string;
}

/** A brand, a series or a model, as the card services name it. */
export interface Named {
  id?: Id | undefined;
  name?: string | undefined;
  logo?: string | undefined;
}

interface Plate {
  plateNumP?: string | undefined;
  plateNumC?: string | undefined;
  plateNum?: string | undefined;
}

export interface CustomerCar extends Plate {
  carBrand?: Named;
  carSerial?: Named;
  /** The model. */
  car?: Named;
}

/** Who buys a year card. */
export interface CardCustInfo {
  customer?: { imgUrl?: string; name?: string; mobile?: string };
  car?: CustomerCar;
}

export interface SubCardCarChoice {
  brandId: Id;
  brandName: string;
  carSeriesId: Id;
  carSeriesName: string;
  carModelId: Id;
  carModelName: string;
}

/** Who buys a sub card. */
export interface UserCarInfo {
  customer?: { imgUrl?: string; name?: string; phone?: string };
  carinfo?: (Partial<SubCardCarChoice> & Plate & { plateNumber?: string; logo?: string })[];
}

export interface SubCardSeries {
  carSeriesId?: Id;
  carSeriesName?: string;
  annualcarCardModels?: YearCardSku[];
}

export interface SubCardSupportedBrand {
  brandId?: Id;
  carSeriesModels?: SubCardSeries[];
}
