// Applying for a loan. What it costs is the book's, whatever the app has sent.
import { sellerNamed } from "../data/carSales/bookings";
import { type Offer, offerById, productOfSku, skuOf, stockOf, wayOfSku } from "../data/carSales/offers";
import { saleById } from "../data/carSales/offersOnSale";
import { APPLY_TYPES, applicants, applicationById, placeApplication } from "../data/loans/loans";
import { companyById, loanProductById, plansFor } from "../data/loans/plans";
import { dealerById } from "../data/places/dealers";
import type { User } from "../state";
import { type Call, type Envelope, ok, type Routes, refuse, signedIn } from "../types";

/**
 * One refusal serves an offer that is not found, a sku the offer lacks and a wrong application
 * type, so the app gets the same answer for all three.
 */
const OFF_THE_SHELF = refuse("AAORD24025", "商品已下架");
const refusal = (why: string) => refuse("NCFIN0001", why);

const TOLD = "linkman mobile carId jobId houseType socialSecurity".split(" ");
/** Only a plain loan tells where its applicant lives; the city of a purchase is where the car is picked up. */
const HOME = "cityName provinceName cityId provinceId".split(" ");

/**
 * Keeps only the listed fields of the body and lays them over what is already stored for the user.
 * A field that is not sent keeps its earlier value, and anything unlisted in the body is dropped.
 */
function remember(user: User, body: Call["body"], fields: string[]): void {
  const told = Object.entries(body).filter(([field]) => fields.includes(field));
  applicants.set(user, { ...applicants.get(user), ...Object.fromEntries(told) });
}

function apply(user: User, offer: Offer | undefined, body: Call["body"]): Envelope {
  const sku = offer && skuOf(offer, body.goodsSkuid);
  // The type sent must be the one that belongs to the way the offer is sold. A missing type
  // becomes NaN, which equals nothing, so it is refused as well.
  if (!offer || !sku || APPLY_TYPES[offer.way] !== Number(body.applyType)) return OFF_THE_SHELF;
  if (!body.linkman || !body.mobile || !body.carId) return refusal("请填写申请人信息");
  // The request picks only the rate, the years and perhaps the company; the price comes from the
  // offer. With no company named, the first plan is taken.
  const plan = plansFor(offer.price, Number(body.rate), Number(body.year)).find(
    ({ company }) => !body.platForm || company === companyById(body.platForm),
  );
  if (!plan) return refusal("该金融机构不提供此分期方案");

  // Runs only after every check has passed, so a refused application leaves the stored details as
  // they were.
  remember(user, body, offer.way === "loan" ? [...TOLD, ...HOME] : TOLD);
  const seller = { merchantId: sellerNamed(body.merchantId).id, store: dealerById(body.addressId) };
  return ok(placeApplication(user, { offer, sku, plan, ...seller }).id);
}

/**
 * A fixed-price sku leads to its offer by its product. For other skus `applyId` is looked up as a
 * sale, and one that is over gives undefined, which `apply` answers as off the shelf.
 */
function offerBought({ goodsSkuid, applyId }: Call["body"]): Offer | undefined {
  if (wayOfSku(goodsSkuid) === "fixed") return offerById("fixed", productOfSku(goodsSkuid));
  const sale = saleById(applyId);
  return sale?.state === "over" ? undefined : sale;
}

/** 1: its car can be booked now. A plain loan takes any of its colours. */
const bookingCheck = signedIn(({ user, query }) => {
  const application = applicationById(user, query.get("applyId"));
  if (!application) return refuse("NCCAC170902", "没有找到该商品");
  const { offer, sku, booking } = application;
  // An application already booked, or whose sale is over, gets a successful answer of 0; only
  // short stock is told as a refusal.
  if (booking || saleById(offer.activityId)?.state === "over") return ok(0);
  const stock = offer.way === "loan" ? stockOf(offer) : sku.stock;
  return stock > 0 ? ok(1) : refuse("NCTRX12004", "该车型库存不足");
});

export const routes: Routes = {
  "GET /ncar-finance-mapp/loanInfoApi/findUserInfo": signedIn(({ user }) => ok(applicants.get(user) ?? null)),
  "POST /ncar-main-mapp/loan-mapi/insertLoanApply": signedIn(({ user, body }) =>
    apply(user, loanProductById(body.productId), body),
  ),
  "POST /ncar-main-mapp/loan-mapi/insertApply": signedIn(({ user, body }) =>
    apply(user, offerBought(body), body),
  ),
  "GET /ncar-main-mapp/carloan-mapi/validationApplyGoods": bookingCheck,
};
