// Cards and bookings as the app is told them.
import { activityRules } from "@components/web/activityRules";
import {
  BookingStatus,
  type CardAppointment,
  type CardAppointmentDetail,
  SUB_CARD,
  type YearCard,
} from "@components/yearcard/records";
import { timeText } from "../../clock";
import type { User } from "../../state";
import { verifyCodeOf } from "../orders/answer";
import { streetAddressOf } from "../serviceStores/serviceStores";
import { defaultCardOf, openOrderOf, servicesLeft } from "./cards";
import { afterBrand, bookedCarOf, CARD_SERVICE, type Card, type CardBooking, endOf, REFUSAL } from "./record";

/**
 * `isCheck` compares objects, so `card` must come from the user's book and not be a copy. The
 * names are cut to avoid repeats: the series loses the brand, and the model loses the series.
 */
export function cardRecordOf(user: User, card: Card): YearCard {
  const { kind, model } = card;
  // Looking for the order also moves the user's bookings on, so an approval that is due is made
  // here and counts in `residueTimes` below.
  const order = openOrderOf(user, card);
  // Sub cards take the rules at place 2, other cards those at place 0. Without rules the
  // description is empty; otherwise they are numbered from 1.
  const rules = activityRules[kind.type === SUB_CARD ? 2 : 0] ?? [];
  return {
    id: card.id,
    annualcarCard: { name: kind.name, type: kind.type },
    validityEndTime: timeText(endOf(card)),
    residueTimes: servicesLeft(user, card),
    logoImgUrl: model.brandImgUrl,
    brandName: model.brandName,
    carSeriesName: afterBrand(model, model.carSerialName),
    carModelName: model.name.replace(model.carSerialName, "").trim(),
    plateNumber: card.plate,
    description: rules.map((rule, place) => `${place + 1}. ${rule}`).join("\n"),
    isCheck: card === defaultCardOf(user),
    annualCardAppointOrder: order ? { orderId: order.id, verifyCode: verifyCodeOf(order) ?? "" } : undefined,
  };
}

/**
 * `maintainId` stays undefined until the booking is approved, since the service order is placed at
 * that point.
 */
export const bookingRowOf = ({ id, orderId, status, store, time }: CardBooking): CardAppointment => ({
  annualcardAppointId: id,
  maintainId: orderId,
  status,
  merchant: { name: store.name },
  bespeakTime: time,
});

/**
 * The code is the booking's id behind a fixed prefix, so booking 530101 shows YY26530101.
 */
export const bookingDetailOf = ({ id, status, card, store, time }: CardBooking): CardAppointmentDetail => ({
  code: `YY26${id}`,
  status,
  actionDecription: status === BookingStatus.REFUSED ? REFUSAL : "",
  userCardId: card.id,
  appointTime: time,
  ...bookedCarOf(card),
  merchantId: store.id,
  merchantName: store.name,
  merchantMobile: store.phone,
  merchantAddress: streetAddressOf(store),
  maintainGoodsSkuId: CARD_SERVICE[0].skuId,
});
