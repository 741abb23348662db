// The plans of a loan: for a model, of one company, and for a car that is being bought.

import { modelsOfSeries } from "../content/carSeries";
import { carModelById } from "../data/carSales/cars";
import { costsOf } from "../data/carSales/costs";
import { modelOfProduct, type Offer, productIdOf, productOfSku } from "../data/carSales/offers";
import {
  companyById,
  type FinanceCompany,
  type LoanPlan,
  loanProductById,
  plansFor,
  RATES,
  USUAL,
  usualPlanOf,
  YEARS,
} from "../data/loans/plans";
import { priceText, sumOf } from "../money";
import { type Handler, ok, type Routes, refuse } from "../types";

/**
 * The common answer when the model, the car, the company or the price of a request is of no use.
 */
const NO_PRODUCT = refuse("NCCAC170902", "没有找到该商品");

/** In per cent. */
const monthRateOf = ({ yearlyInterest }: FinanceCompany) => Math.round((yearlyInterest / 12) * 1e5) / 1e3;

/**
 * The interest is the whole cost of a loan, hence the 0 beside it. The month's rate is rounded to
 * three decimals: 0.045 a year is 0.00375 a month, shown as 0.375.
 */
const figuresOf = (plan: LoanPlan) => ({
  downPayment: plan.downPayment,
  loanAmount: plan.lent,
  repaymentAmount: plan.repayment,
  monthAmount: plan.monthlyPay,
  monthRate: monthRateOf(plan.company),
  interest: plan.interest,
  otherAmount: 0,
  costAmount: plan.interest,
});

/** A choice's id is its place, from 1. */
const choicesOf = (values: number[], usual: number) =>
  values.map((value, place) => ({ id: place + 1, name: String(value), isDefault: value === usual }));

/**
 * Describes the car with all models of its series, so a page can switch between them, and with the
 * rates and terms to choose from. Two handlers build their answers on it.
 */
const carOf = ({ model, sku }: Offer) => ({
  carBrand: { id: model.brandId, name: model.brandName, logo: model.brandImgUrl },
  carSerial: { id: model.carSerialId },
  carModelId: model.id,
  goodsSkuid: sku.id,
  carModelList: modelsOfSeries(model.carSerialId).map((one) => ({
    id: one.id,
    name: one.name,
    carSerialId: one.carSerialId,
    productId: productIdOf(one),
    version: `${one.engine} ${one.trim}`,
    year: Number(one.year),
    imageUrl: one.imageUrl,
    officialPrice: priceText(one.price),
    officialPriceAmount: one.price,
    engine: one.engine,
    gearbox: one.gearbox,
    carLevelName: one.level,
    intakeType: one.intake,
  })),
  financeScaleList: choicesOf(RATES, USUAL.rate),
  financeLifeList: choicesOf(YEARS, USUAL.years),
});

const carDetail: Handler = ({ body }) => {
  const offer = loanProductById(body.productId);
  if (!offer) return NO_PRODUCT;
  // The page opens with this plan, so the figures and the named company must both be taken from
  // it.
  const plan = usualPlanOf(offer.price);
  return ok({ ...carOf(offer), ...figuresOf(plan), loanId: plan.company.id, loanName: plan.company.name });
};

/** The figures beside the list are those of its cheapest plan. */
const carPlans: Handler = ({ body }) => {
  const model = carModelById(body.carModelId);
  if (!model) return NO_PRODUCT;
  // The names of the choices are the values themselves, as `choicesOf` writes them: the name 30 is
  // read back as a rate of 30.
  const plans = plansFor(model.price, Number(body.scaleName), Number(body.liftName));
  const financeCompanyList = plans.map(({ company, monthlyPay }) => ({
    id: company.planId,
    name: company.name,
    mlogo: company.logo,
    yjSlogan: company.slogan,
    monthAmount: monthlyPay,
    monthRate: monthRateOf(company),
  }));
  // If no company lends on these terms there is no first plan, and the answer is a success without
  // data.
  return ok(plans[0] && { ...figuresOf(plans[0]), financeCompanyList });
};

/** No figures where the company doesn't lend on these terms. */
function figuresAt(company: FinanceCompany, price: unknown, rate: unknown, years: unknown) {
  // Compares the company objects themselves, so `company` must be the one that the plans refer to
  // and not a copy.
  const plan = plansFor(Number(price), Number(rate), Number(years)).find((one) => one.company === company);
  return plan && figuresOf(plan);
}

/**
 * The text of the conditions, made from the company's own terms: 5 years become 60期, and an
 * interest of 0.045 becomes 4.50%.
 */
function remarkOf(company: FinanceCompany): string {
  const { leastRate, mostYears, yearlyInterest, name } = company;
  const chapters = [
    ["适用范围", `首付${leastRate}%起，最长${mostYears * 12}期。`],
    ["利率与费用", `年利率${(yearlyInterest * 100).toFixed(2)}%，等额本息，每月还款相同，不收手续费。`],
    ["申请材料", "身份证、驾驶证和近半年的银行流水。"],
    ["办理流程", `提交申请后即可订车，${name}在1个工作日内与您联系，额度以其审批为准。`],
  ];
  // Joined into one HTML string that carries its styles in the tags.
  return chapters
    .map(
      ([title, text]) =>
        `<h4 style="margin:12px 13px 2px;font-size:12px">${title}</h4><p style="margin:0 13px;color:#666;font-size:12px;line-height:1.7">${text}</p>`,
    )
    .join("");
}

const productDetail: Handler = ({ body }) => {
  // The names mislead here: `productId` is the lending company, and `prodId` is the car.
  const company = companyById(body.productId);
  const offer = loanProductById(body.prodId);
  if (!company || !offer) return NO_PRODUCT;
  // A choice's id counts from 1, so id 2 reads place 1 of the list. If the company has no such
  // plan, `figuresAt` gives undefined, and spreading that adds no figures while the rest of the
  // page remains.
  return ok({
    ...carOf(offer),
    ...figuresAt(company, offer.price, RATES[Number(body.scaleId) - 1], YEARS[Number(body.liftId) - 1]),
    name: company.planName,
    financeCompany: { id: company.id, name: company.name, mlogo: company.logo, hit: company.applicants },
    productRemark: remarkOf(company),
    phone: company.phone,
  });
};

/** The ids that come along are those that the page began with: the names hold. */
const productPlan: Handler = ({ body }) => {
  const company = companyById(body.productId);
  if (!company) return NO_PRODUCT;
  // The price is taken from the body, as the page shows it. Without a matching plan the answer has
  // no data.
  return ok(figuresAt(company, body.officialPriceAmount, body.scaleName, body.liftName));
};

const purchasePlans: Handler = ({ query }) => {
  const model = modelOfProduct(productOfSku(query.get("goodsSkuId")));
  const price = Number(query.get("price"));
  // Written as a negation so that NaN is refused along with 0 and negative prices; a missing price
  // reads as 0.
  if (!model || !(price > 0)) return NO_PRODUCT;
  // The usual rate stands in only when none is sent. One that isn't in the list is still
  // calculated, but then no choice is marked as the default.
  const rate = Number(query.get("rate") ?? USUAL.rate);
  const years = Number(query.get("year") ?? USUAL.years);
  const plans = plansFor(price, rate, years);
  // The chosen company is kept as long as it lends on these terms; otherwise the first plan takes
  // its place, for instance after a change of rate.
  const plan = plans.find(({ company }) => company === companyById(query.get("companyId"))) ?? plans[0];
  // `parseFloat` takes the litres from the front of the engine's name, so 1.5T gives 1.5. A name
  // that doesn't begin with a number gives NaN, which becomes 0.
  const fees = costsOf(price, Number.parseFloat(model.engine) || 0, model.seats).full?.detail ?? {};
  // The costs are keyed by their Chinese labels; a cost that isn't there counts as 0.
  const { 购置税: purchaseTax = 0, 上牌费用: licenseFee = 0, 交强险: strongInsurance = 0 } = fees;
  const tax = sumOf([purchaseTax, licenseFee, strongInsurance].map(Number));
  // The total is the down payment, all repayments with their interest, and the tax together:
  // 30000, 75000 and 10000 make 115000. Without a plan the loan's figures are undefined, but the
  // tax and the choices are still sent, so other terms can be picked.
  return ok({
    tax,
    purchaseTax,
    licenseFee,
    strongInsurance,
    downPayment: plan?.downPayment,
    totalLoanPayment: plan?.repayment,
    totalPrice: plan && sumOf([plan.downPayment, plan.repayment, tax]),
    scaleList: RATES.map((value) => ({ name: `${value}%`, value, isDefault: value === rate })),
    timeList: YEARS.map((value) => ({ name: `${value}年`, value, isDefault: value === years })),
    companyList: plans.map(({ company, monthlyPay }) => ({
      id: company.id,
      name: company.name,
      icon: company.logo,
      salesPromotion: company.slogan,
      monthPayment: monthlyPay,
      isDefault: company === plan?.company,
    })),
  });
};

export const routes: Routes = {
  "POST /ncar-finance-mapp/loanCarDetailApi/loanCarDetail": carDetail,
  "POST /ncar-finance-mapp/loanCarDetailApi/loanCarPlan": carPlans,
  "POST /ncar-finance-mapp/loanCarDetailApi/loanProductDetail": productDetail,
  "POST /ncar-finance-mapp/loanCarDetailApi/loanCarDetailPlan": productPlan,
  "GET /ncar-main-mapp/carloan-mapi/selectLoanProdInfo": purchasePlans,
};
