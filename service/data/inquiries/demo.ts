// The demo user's inquiries: one in every status.

import { HOUR, now } from "../../clock";
import { offerOfModel } from "../carSales/offers";
import { demoOrder } from "../orders/demo";
import { placedAt } from "../orders/record";
import { cityById } from "../places/cities";
import { INQUIRY_DEPOSIT, type Inquiry, inquiryFrom } from "./record";

const GUANGZHOU = 27846;

/**
 * `more` is spread last, so it can replace anything, the deposit included. An unknown model or
 * city throws instead of leaving a gap in the demo.
 */
function asked(number: number, modelId: number, hoursAgo: number, more: Partial<Inquiry> = {}): Inquiry {
  const offer = offerOfModel("floor", modelId);
  const city = cityById(GUANGZHOU);
  if (!offer || !city) throw new Error(`no inquiry can be made about ${modelId}`);
  const buyer = { linkman: "陈伟", mobile: "13800138000", isLoan: false, deposit: INQUIRY_DEPOSIT };
  const draft = { offer, sku: offer.sku, city, ...buyer };
  return { ...inquiryFrom(draft, number, now() - hoursAgo * HOUR), ...more };
}

/** Takes dealer, price and paint from the order that it has become. */
function bought(inquiry: Inquiry): Inquiry {
  const order = demoOrder("unpaidCar");
  const [line] = order.items;
  const [first] = inquiry.quotes;
  if (!line || !first) return inquiry;
  // The order's paint picks the SKU; if none matches, the inquiry keeps its own.
  const paint = line.itemExtendinfo?.snapshootInfo?.attrs?.外观颜色;
  const sku = inquiry.offer.skus.find(({ exterior }) => exterior === paint) ?? inquiry.sku;
  // One object serves as both the listed quote and the purchased one.
  const quote = { ...first, dealer: { ...first.dealer, ...order.merchant }, price: line.salePrice };
  return { ...inquiry, sku, quotes: [quote], purchase: { quote, orderId: order.id, at: placedAt(order) } };
}

/**
 * Newest first, as the book expects. In turn they are unpaid, waiting (answer due in 20 hours),
 * quoted, bought and cancelled. The first lapses 24 hours after it was asked. Numbers stay below
 * 100, where the book's counter starts, so ids don't clash.
 */
export const demoInquiries = (): Inquiry[] => [
  asked(15, 39401, 0.5),
  asked(14, 30201, 2, { quotedAt: now() + 20 * HOUR, isLoan: true }),
  asked(13, 30102, 9, { quotedAt: now() - 6 * HOUR }),
  bought(asked(12, 30202, 30, { quotedAt: now() - 26 * HOUR, deposit: 0 })),
  asked(11, 39001, 240, { cancelled: true }),
];
