// A card and a booking as the book keeps them, and the service order that a booking becomes.
import { MaintainLine, OrderType, SMALL_PACKAGE } from "@app/services/order/OrderModel";
import { DAY, MINUTE } from "../../clock";
import { pictureOf } from "../../pictures";
import type { CarModel } from "../carSales/cars";
import type { OrderDraft } from "../orders/record";
import { orderStoreOf, type Store, streetAddressOf } from "../serviceStores/serviceStores";
import type { CardKind } from "./offers";

export interface Card {
  id: string;
  kind: CardKind;
  model: CarModel;
  plate: string;
  boughtAt: number;
}

export interface CardBooking {
  id: string;
  card: Card;
  store: Store;
  /** "3月18日 (周三) 10:00-11:00". */
  time: string;
  mileage: number;
  contact: { contactName: string; contactPhone: string };
  /** A `BookingStatus`. */
  status: number;
  /** When the store began to look at it; without it the booking stays as it is. */
  sentAt?: number;
  /** Once it is approved. */
  orderId?: string;
}

export const endOf = ({ boughtAt, kind }: Card): number => boughtAt + kind.days * DAY;

/** The card screens write the brand before a series or a model, whose names begin with it. */
export const afterBrand = ({ brandName }: CarModel, name: string): string => name.replace(brandName, "");

export const bookedCarOf = ({ model, plate }: Card) => ({
  brandName: model.brandName,
  carModelName: afterBrand(model, model.name),
  plateNumber: plate,
});

/** What every card's service is made of. */
export const CARD_SERVICE = [
  { skuId: 7_100_001, name: "更换机油", part: "原厂合成机油", picture: "goods/engine-oil.svg" },
  { skuId: 7_100_002, name: "更换机油滤芯", part: "原厂机油滤芯", picture: "goods/oil-filter.svg" },
] as const;

export const REFUSAL = "门店设备检修，该时段无法接待，请选择其他门店重新预约。";

/** No store stands behind the local service, so the work is done a little after it was approved. */
const SERVED_AFTER_MS = 2 * MINUTE;

export const serviceOrderOf = ({ card, store, time, contact }: CardBooking): OrderDraft => ({
  type: OrderType.CAR_LIFE_MAINTAIN,
  merchant: { id: store.id, name: store.name },
  performMerchant: orderStoreOf(store),
  servedAfterMs: SERVED_AFTER_MS,
  paymentMethodId: SMALL_PACKAGE,
  items: [
    ...CARD_SERVICE.map(({ skuId, part, picture }) => ({
      skuId,
      skuName: part,
      salePrice: 0,
      quantity: 1,
      type: MaintainLine.GOODS,
      itemExtendinfo: { snapshootInfo: { imgUrl: pictureOf(picture), spuName: part } },
    })),
    // The order list counts a maintenance by its labour.
    ...CARD_SERVICE.map(({ name }) => ({
      skuName: name,
      salePrice: 0,
      quantity: 1,
      type: MaintainLine.LABOUR,
    })),
  ],
  orderExtendInfo: {
    reserveInfo: {
      ...contact,
      reserveTime: time,
      merchantName: store.name,
      merchantMobile: store.phone,
      merchantAddress: streetAddressOf(store),
    },
    annualCarModel: bookedCarOf(card),
  },
});
