// The adverts of the loan home. Each quotes a plan that the page behind it really shows.

import { carBrands, HOT_BRANDS } from "../data/carSales/cars";
import { type Offer, offerOfModel } from "../data/carSales/offers";
import { type LoanPlan, plansFor, RATES, USUAL, YEARS } from "../data/loans/plans";
import { type Poster, posterOf, type Tone } from "../drawing/posters";
import { inTurn } from "../lists";
import { inWan } from "../money";
import { pictureOf } from "../pictures";
import type { AdPositions, Advert } from "../types";

/**
 * The share of the price paid down, in percent, and the length of the loan: a rate of 50 goes with
 * the advert that says 首付五成.
 */
interface Terms {
  rate: number;
  years: number;
}

/**
 * Writes the two short texts of a poster from the plan it quotes, so each advert position can
 * stress other figures of the same plan.
 */
type Words = (plan: LoanPlan) => Pick<Poster, "note" | "tag">;

const SUBSIDISED: Terms = { rate: 50, years: 2 };
const LOW_ENTRY: Terms = { rate: 20, years: 4 };
const TONES: readonly Tone[] = ["sky", "peach", "mint", "rose"];
const DEEP_TONES: readonly Tone[] = ["ocean", "night", "forest"];

/**
 * Rounded for the poster alone; the plan keeps its exact payment.
 */
const monthly = ({ monthlyPay }: LoanPlan) => `月供${Math.round(monthlyPay)}元`;
const entry = ({ downPayment }: LoanPlan) => `首付${inWan(downPayment)}万`;
const briefly: Words = (plan) => ({ note: entry(plan), tag: monthly(plan) });
/**
 * Terms are held in years but shown in monthly instalments: a plan of 2 years reads 24期.
 */
const bothPayments: Words = (plan) => ({ note: `${entry(plan)} ${plan.years * 12}期`, tag: monthly(plan) });

/** The calculator opens on the usual terms; other terms have the page of their company's product. */
const jumpFor = (offer: Offer, { company, rate, years }: LoanPlan) =>
  rate === USUAL.rate && years === USUAL.years
    ? { pageId: "4210", productId: offer.id }
    : {
        pageId: "4211",
        productId: company.planId,
        prodId: offer.id,
        scaleId: RATES.indexOf(rate) + 1,
        liftId: YEARS.indexOf(years) + 1,
      };

/**
 * Turns car models into posters, in the order given. Each model leads to its loan offer, the
 * offer's price and the terms lead to a plan, and that one plan feeds both the words and the jump,
 * so the poster and its target agree.
 */
function carAdverts(
  modelIds: number[],
  size: Poster["size"],
  terms: Terms,
  words: Words,
  tones = TONES,
): Advert[] {
  // The tone goes by the place in `modelIds`, so a model that is left out below still uses up its
  // turn and the others keep their colours.
  return modelIds.flatMap((modelId, place) => {
    const offer = offerOfModel("loan", modelId);
    // Without an offer there is no price to plan for, so the empty list leaves `plan` undefined.
    // Of several plans the first is quoted.
    const [plan] = offer ? plansFor(offer.price, terms.rate, terms.years) : [];
    // A model without a loan offer or a plan for these terms yields no advert, so a position may
    // show fewer items than it lists ids.
    if (!offer || !plan) return [];
    const { carSerialName: title, paint, body } = offer.model;
    const look = {
      size,
      tone: inTurn(tones, place),
      picture: `cars/${paint}/${body}`,
      square: true,
    } as const;
    return { title, imgUrl: posterOf({ ...look, title, ...words(plan) }), jump: jumpFor(offer, plan) };
  });
}

/**
 * Going through the hot names first gives the adverts their order. A name that no brand bears adds
 * nothing.
 */
const brandAdverts = HOT_BRANDS.flatMap((name) => carBrands.filter((brand) => brand.name === name)).map(
  ({ id, name, logoUrl }) => ({
    text: name,
    imgUrl: logoUrl,
    jump: { pageId: "4212", brandId: id, brandNameId: id },
  }),
);

/**
 * Built once, when the module loads, so the plans quoted here are worked out then and not for each
 * request.
 */
export const adverts: AdPositions = {
  "MA-JRS-01": {
    name: "分期首页轮播",
    items: carAdverts([30101, 39301, 40001], [1264, 700], USUAL, bothPayments, DEEP_TONES),
  },
  "MA-JRS-02": { name: "分期品牌", items: brandAdverts },
  "MA-JRS-03": {
    name: "热门车型",
    items: carAdverts([39001, 30201, 39201, 39401, 31501, 30401], [420, 500], USUAL, briefly),
  },
  "MA-JRS-04": {
    name: "贴息专区",
    items: carAdverts([30301, 39601, 32901, 32501], [620, 340], SUBSIDISED, ({ interest }) => ({
      note: "首付五成",
      tag: `利息${Math.round(interest)}元`,
    })),
  },
  "MA-JRS-07": {
    name: "融资租赁",
    items: carAdverts([31401, 39901, 33001, 30701], [620, 340], LOW_ENTRY, briefly),
  },
  "MA-JRS-05": {
    name: "分期通栏",
    items: [
      {
        title: "轻松分期",
        imgUrl: pictureOf("scenes/banner-loan.svg"),
        jump: { actionName: "BrandSelectForLoan" },
      },
    ],
  },
  "MA-JRS-06": {
    name: "精选好车",
    items: carAdverts([39701, 33301, 30601, 31301], [620, 637], USUAL, bothPayments),
  },
};
