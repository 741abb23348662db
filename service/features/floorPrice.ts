// Asking dealers for their lowest price: the product, the inquiry, the desired price and the purchase.
import { InquiryStatus } from "@network/InquirySheet";
import { offerById, offerOfModel, savingOf, skuOf } from "../data/carSales/offers";
import { provincesOf } from "../data/carSales/offersRecords";
import { productOf } from "../data/carSales/products";
import { inquirersOf, sheetOf, summaryOf, voucherOf } from "../data/inquiries/answer";
import { buyAt, freeChancesOf, inquiriesOf, inquiryById, placeInquiry } from "../data/inquiries/inquiries";
import {
  INQUIRY_DEPOSIT,
  type Inquiry,
  type Quote,
  statusOf,
  subIdOf,
  WISH_DEPOSIT,
} from "../data/inquiries/record";
import { readCodesFrom } from "../data/orders/codes";
import { cities, cityById } from "../data/places/cities";
import { dealersIn } from "../data/places/dealers";
import { pageAskedFor } from "../paging";
import { say } from "../say";
import type { User } from "../state";
import { type Call, type Envelope, type Handler, ok, type Routes, refuse, signedIn } from "../types";

const { UNPAID, WAITING, BOUGHT, CANCELLED } = InquiryStatus;

/** The products that the app asks for where a link names none. */
const DEFAULTS: Partial<Record<string, number>> = { 525: 60102, 183: 60201 };

/** Older orders name their car by its model. */
const offerOf = (id: unknown) => offerById("floor", DEFAULTS[String(id)] ?? id) ?? offerOfModel("floor", id);
const offShelf = () => refuse("INQUIRY001", "该车型已下架");

const product: Handler = ({ params, user }) => {
  const offer = offerOf(params.id);
  if (!offer) return offShelf();
  const { seller, model } = offer;
  const served = cities.filter(({ isNewCar }) => isNewCar);
  const offerCount = dealersIn(seller.city, model.brandId).length;
  return ok({
    ...productOf(offer),
    merchant: { merchantId: seller.id, merchantName: seller.name, offerCount },
    firstInquiryPrice: INQUIRY_DEPOSIT,
    myFreeInquiryChance: freeChancesOf(user),
    calculateAvgDiscount: savingOf(offer),
    inquriryCount: inquirersOf(offer),
    cities: served.map(({ id, name }) => ({ id, name })),
    province: provincesOf(served),
  });
};

const submit = signedIn(({ body, user }) => {
  const offer = offerOf(body.productId);
  if (!offer) return offShelf();
  const sku = skuOf(offer, body.skuId);
  const city = cityById(String(body.cityId));
  const [linkman, mobile] = [String(body.receiverName ?? ""), String(body.contactMobile)];
  const isFree = Number(body.inquiryPrice) === 0;
  if (!sku) return refuse("INQUIRY002", "所选颜色暂无库存");
  if (!city?.isNewCar) return refuse("INQUIRY003", "该城市暂无4S店报价");
  if (!linkman || !/^1\d{10}$/.test(mobile)) return refuse("INQUIRY004", "请填写正确的姓名和手机号码");
  if (isFree && freeChancesOf(user) < 1) return refuse("INQUIRY005", "您的免费询价机会已用完");
  const deposit = isFree ? 0 : INQUIRY_DEPOSIT;
  const inquiry = placeInquiry(user, { offer, sku, city, linkman, mobile, deposit, isLoan: !!body.isLoan });
  return ok({ subId: subIdOf(inquiry, 0), deposit });
});

const list = signedIn(({ query, user }) => {
  const all = inquiriesOf(user);
  return ok({ count: all.length, inquirys: pageAskedFor(all, query).map(sheetOf) });
});

/** Wraps a handler that is about one of the user's own inquiries. */
const withInquiry = (act: (inquiry: Inquiry, call: Call) => Envelope) =>
  signedIn((call) => {
    const inquiry = inquiryById(call.user, call.params.id ?? call.body.inquiryId);
    return inquiry ? act(inquiry, call) : refuse("INQUIRY006", "询价单不存在");
  });

/** Why its quotes can't be taken up. */
const CLOSED: Partial<Record<number, Envelope>> = {
  [UNPAID]: refuse("INQUIRY007", "请先支付询价金"),
  [WAITING]: refuse("INQUIRY008", "商家尚未报价"),
  [BOUGHT]: refuse("INQUIRY009", "该询价单已购车"),
  [CANCELLED]: refuse("INQUIRY010", "询价单已取消"),
};
const unknownQuote = () => refuse("INQUIRY011", "报价不存在");

/** Wraps a handler that is about a quote that can still be taken up. */
const withQuote = (act: (inquiry: Inquiry, quote: Quote, user: User) => Envelope) =>
  signedIn(({ params, user }) => {
    for (const inquiry of inquiriesOf(user)) {
      const quote = inquiry.quotes.find(({ id }) => String(id) === params.id);
      if (quote) return CLOSED[statusOf(inquiry)] ?? act(inquiry, quote, user);
    }
    return unknownQuote();
  });

function cancel(inquiry: Inquiry): Envelope {
  const status = statusOf(inquiry);
  const refusal = status === BOUGHT || status === CANCELLED ? CLOSED[status] : undefined;
  if (!refusal) inquiry.cancelled = true;
  return refusal ?? ok();
}

function sendVoucher(inquiry: Inquiry): Envelope {
  const code = voucherOf(inquiry);
  if (!code) return refuse("INQUIRY012", "暂无凭证码");
  say(`Text message to ${inquiry.mobile}: voucher ${code}`);
  return ok();
}

function bargain(inquiry: Inquiry, { body }: Call): Envelope {
  const closed = CLOSED[statusOf(inquiry)];
  const quote = inquiry.quotes.find(({ dealer }) => dealer.id === Number(body.merchantId));
  const price = Number(body.wantedPrice);
  if (closed) return closed;
  if (!quote) return unknownQuote();
  if (inquiry.wish) return refuse("INQUIRY013", "每张询价单只能提交一次心仪价");
  if (!(price > 0)) return refuse("INQUIRY014", "请输入正确的心仪价");
  if (price >= quote.price) return refuse("INQUIRY015", "心仪价需低于当前报价");
  if (price < quote.price * 0.8) return refuse("INQUIRY016", "心仪价不能低于当前报价的80%");
  inquiry.wish = { quote, price };
  return ok({ subid: subIdOf(inquiry, 1), secInquiryPrice: WISH_DEPOSIT });
}

/** Its fields stand beside `success`. */
function buy(inquiry: Inquiry, quote: Quote, user: User) {
  const { id, orderAmount } = buyAt(user, inquiry, quote);
  return { ...ok(), payFlag: orderAmount > 0, orderId: id, orderPrice: orderAmount };
}

readCodesFrom(2, (user, id) => {
  const inquiry = inquiryById(user, id);
  return inquiry && voucherOf(inquiry);
});

export const routes: Routes = {
  "GET /ncar-main-mapp/c2bbuycar-mapi/product/id/:id": product,
  "POST /transaction-mapp/inquiry-mapi/c2b/submit": submit,
  "GET /transaction-mapp/inquiry-mapi/find": list,
  "GET /transaction-mapp/inquiry-mapi/:id": withInquiry((inquiry) => ok(sheetOf(inquiry))),
  "GET /transaction-mapp/inquiry-mapi/sendVerifyCode/:id": withInquiry(sendVoucher),
  "POST /transaction-mapp/inquiry-mapi/cancel": withInquiry(cancel),
  "POST /transaction-mapp/inquiry-mapi/bargain": withInquiry(bargain),
  "GET /transaction-mapp/inquiry-mapi/c2b/buycar/:id": withQuote((inquiry, quote) =>
    ok(summaryOf(inquiry, quote)),
  ),
  "GET /transaction-mapp/order-mapi/inquiry/submit/:id": withQuote(buy),
};
