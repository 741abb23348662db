/*
 * Builds fixed answers in the form of a service's reply, with sixteen records for parcels and
 * sixteen for coupons. The sample scenes read their `data` directly.
 */
import { MessageKind } from "@app/services/message/messages";

interface Parcel {
  expressName: string;
  expressNo: string;
  expressType: string;
}

export interface CouponTerms {
  expTime: string;
  /** Yuan. */
  price: number;
}

/**
 * `Extra` adds a kind's own fields to the parcel's, as `CouponTerms` does for coupons.
 */
export interface SampleMessageRecord<Extra = object> {
  type: string;
  id: string;
  title: string;
  context: string;
  time: string;
  unread: number;
  img: string;
  url: string;
  extra: Parcel & Extra;
}

const COUNT = 16;
const PARCEL: Parcel = { expressName: "雁程速运", expressNo: "4402918837", expressType: "2" };
const TERMS: CouponTerms = { expTime: "2026.3.1-2026.3.31", price: 20 };

/**
 * Takes the amount from `TERMS`, so the text and the price on the card agree.
 */
const GIVEN = `店铺送您一张${TERMS.price}元优惠券`;
const COUPON_TEXTS = [
  GIVEN,
  GIVEN,
  "您有一张优惠券即将到期",
  GIVEN,
  "会员日优惠券已到账",
  GIVEN,
  GIVEN,
  "评价有礼，优惠券已放入卡包",
];
const PARCEL_TEXTS = ["您的包裹已揽收", "您的包裹正在运输途中", "您的包裹正在派送"];

/**
 * Repeats the texts in turn: with three of them, place 3 starts again at the first (3 % 3 = 0),
 * and eight fill the sixteen places twice. The records share one id, so it can't serve as a row's
 * key. Fields of `extra` win over the parcel's where names meet.
 */
function answerOf<Extra extends object>(kind: MessageKind, texts: readonly string[], extra: Extra) {
  const data = Array.from(
    { length: COUNT },
    (_, place): SampleMessageRecord<Extra> => ({
      type: String(kind),
      id: "1001",
      title: "示例消息",
      context: texts[place % texts.length] ?? "",
      time: "2026-03-01 10:30:00",
      unread: 1,
      img: "sample",
      url: "",
      extra: { ...PARCEL, ...extra },
    }),
  );
  return { code: "0000", msg: null, success: true, data };
}

/** Made-up answers, for the kinds that no service lists. */
export const MessageSampleData = {
  logList: answerOf(MessageKind.logistics, PARCEL_TEXTS, {}),
  couList: answerOf(MessageKind.coupon, COUPON_TEXTS, TERMS),
};
