// A model as a loan product, and its plans. Amounts are yuan.

import { type Amount, amountOf, givenList, type Id, sameId, sumOf } from "@globals";
import type { SentList } from "@network/read";

export interface LoanModel {
  id?: Id;
  name?: string;
  version?: string;
  year?: Id;
  /** The guide price as a text, and as a number. */
  officialPrice?: string;
  officialPriceAmount?: Amount;
  imageUrl?: string;
  engine?: string;
  gearbox?: string;
  carLevelName?: string;
  intakeType?: string;
  productId?: Id;
}

/** `name` is the percentage without its sign, or the years. */
export interface FinanceChoice {
  id?: Id;
  name?: Id;
  isDefault?: boolean;
}

export interface PlanFigures {
  downPayment?: Amount;
  /** All monthly payments together. */
  repaymentAmount?: Amount;
  costAmount?: Amount;
  otherAmount?: Amount;
  interest?: Amount;
  /** In per cent. */
  monthRate?: Amount;
  loanAmount?: Amount;
  monthAmount?: Amount;
}

export interface LoanProduct extends PlanFigures {
  carBrand?: { id?: Id; name?: string; logo?: string };
  carSerial?: { id?: Id };
  carModelId?: Id;
  carModelList?: SentList<LoanModel>;
  financeScaleList?: SentList<FinanceChoice>;
  financeLifeList?: SentList<FinanceChoice>;
  goodsSkuid?: Id;
  /** The company of its own figures. */
  loanId?: Id;
}

export interface FinanceCompanyPlan {
  id?: Id;
  name?: string;
  mlogo?: string;
  monthAmount?: Amount;
  monthRate?: Amount;
  yjSlogan?: string;
}

export interface LoanPlanQuote extends PlanFigures {
  /** Missing when nobody offers a plan. */
  financeCompanyList?: SentList<FinanceCompanyPlan>;
}

/** A choice as a slider names it: "30%", "36期". `value` is the percentage, or the years. */
export interface Choice extends FinanceChoice {
  name: string;
  value: number;
}

export interface Terms {
  scale?: Choice | undefined;
  life?: Choice | undefined;
}

/** One answer, with the terms that it was asked for. */
export interface Plan {
  terms: Terms;
  /** Missing when nobody offers these terms. */
  figures: PlanFigures | undefined;
  companies?: FinanceCompanyPlan[];
}

/** A plan that can be applied for. */
export interface OfferedPlan extends Plan {
  terms: { scale: Choice; life: Choice };
  figures: PlanFigures;
}

export const isOffered = (plan: Plan): plan is OfferedPlan =>
  Boolean(plan.terms.scale && plan.terms.life && plan.figures);

const named = (choices: SentList<FinanceChoice>, nameOf: (value: number) => string): Choice[] =>
  givenList(choices).flatMap((choice) => {
    const value = amountOf(choice.name);
    return value === undefined ? [] : { ...choice, value, name: nameOf(value) };
  });

/** What the plan pages read of a product, worked out once for each answer. */
export function carOf<P extends LoanProduct>(productId: Id, product: P) {
  const models = givenList(product.carModelList);
  return {
    productId,
    product,
    models,
    model: models.find(({ id }) => sameId(id, product.carModelId)),
    scales: named(product.financeScaleList, (percent) => `${percent}%`),
    lives: named(product.financeLifeList, (years) => `${years * 12}期`),
  };
}
export type LoanCar<P extends LoanProduct = LoanProduct> = ReturnType<typeof carOf<P>>;

/** What a plan's own figures are, where it has any. */
export const figuresIn = <F extends PlanFigures>(figures: F): F | undefined =>
  amountOf(figures.monthAmount) === undefined ? undefined : figures;

/** What the drafts of both plan pages have in common. */
export function commonDraftOf(car: LoanCar, { terms, figures }: OfferedPlan, monthPrice: Amount) {
  const { officialPrice, imageUrl } = car.model ?? {};
  const name = car.model?.name ?? "";
  const payments = (amountOf(monthPrice) ?? 0) * terms.life.value * 12;
  return {
    rate: String(terms.scale.value),
    goodsSkuid: car.product.goodsSkuid,
    totalPayment: sumOf([figures.downPayment, figures.otherAmount, payments]),
    scalePrice: figures.downPayment,
    monthPrice,
    carUrl: imageUrl,
    carDes: name,
    productId: car.productId,
    carStr: `${name}（${officialPrice ?? ""}）`,
  };
}
