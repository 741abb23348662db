/*
 * Asks the service for a car and its plans, and turns a chosen plan into an application draft.
 * `ownPlanOf` gives the plan to open with, `askForPlan` the answers to later terms, and
 * `companyShown` finds the company behind the plan's figures before `draftOf` writes it down.
 * Plans carry the very `terms` object they were asked with, since `PlanChooser` compares it by
 * identity to tell a stale plan.
 */
import { amountOf, givenList, type Id, reducedBy, sameId } from "@globals";
import { recordOf } from "@network/read";
import type { LoanApplyDraft } from "../../apply/LoanApplyDraft";
import { askFinance } from "../../askFinance";
import {
  commonDraftOf,
  type FinanceCompanyPlan,
  figuresIn,
  type LoanCar,
  type LoanPlanQuote,
  type LoanProduct,
  type OfferedPlan,
  type Plan,
  type Terms,
} from "../product";

export const askForProduct = (productId: Id) =>
  askFinance<LoanProduct>("loanCarDetailApi/loanCarDetail", { productId });

/**
 * Either term stays undefined if no choice is marked as the default.
 */
export const ownPlanOf = ({ product, scales, lives }: LoanCar): Plan => ({
  terms: { scale: scales.find(({ isDefault }) => isDefault), life: lives.find(({ isDefault }) => isDefault) },
  figures: figuresIn(product),
});

/** `figures` stand in place of the answer's own. */
export async function askForPlan(
  { product, model }: LoanCar,
  terms: Terms,
  figures?: Plan["figures"],
): Promise<Plan> {
  const { scale, life } = terms;
  const sent = await askFinance<LoanPlanQuote>("loanCarDetailApi/loanCarPlan", {
    officialPriceAmount: model?.officialPriceAmount,
    carModelId: product.carModelId,
    scaleId: scale?.id,
    scaleName: scale?.value.toString(),
    liftId: life?.id,
    liftName: life?.value,
    carBrandId: product.carBrand?.id,
    carSerialId: product.carSerial?.id,
  });
  const quote = recordOf(sent ?? {});
  const companies = givenList(quote.financeCompanyList);
  // No companies means no figures, even if the caller passed some in. That absence is what brings
  // up the notice that nobody offers the plan.
  return { terms, companies, figures: companies.length > 0 ? (figures ?? quote) : undefined };
}

/**
 * Whose figures the plan shows: the product's own company until a move, if it offers these terms; else the
 * listed one that asks for the most similar sum, as the service may round them differently.
 */
export function companyShown(
  { product }: LoanCar,
  { figures, companies = [] }: OfferedPlan,
): FinanceCompanyPlan {
  const { monthAmount } = figures;
  // A company without an amount is infinitely far away, so any with a known amount comes before
  // it.
  const distance = (company: FinanceCompanyPlan) =>
    Math.abs((amountOf(company.monthAmount) ?? Number.POSITIVE_INFINITY) - (amountOf(monthAmount) ?? 0));
  // Identity tells the product's own figures from an answer's, which are another object even if
  // the numbers agree.
  const own = figures === product && companies.find(({ id }) => sameId(id, product.loanId));
  // Sorts a copy, because `sort` works in place and the list belongs to the plan, whose order the
  // rows follow.
  const [nearest] = [...companies].sort((one, other) => distance(one) - distance(other));
  // The plan's sum replaces the listed one, so the buyer applies for the amount on show.
  return { ...(own || nearest), monthAmount };
}

export function draftOf(car: LoanCar, plan: OfferedPlan, company: FinanceCompanyPlan): LoanApplyDraft {
  const { scale, life } = plan.terms;
  const carPrice = car.model?.officialPriceAmount;
  // With 159,800 and a down payment of 63,920, `loadPrice` is 95,880. The fields after the spread
  // win over the common ones.
  return {
    ...commonDraftOf(car, plan, company.monthAmount),
    year: life.value,
    carPrice,
    loadPrice: reducedBy(carPrice, plan.figures.downPayment),
    platForm: company.id,
    carPriStr: `首付${scale.name}${life.value}年还款（${company.name ?? ""}）`,
  };
}
