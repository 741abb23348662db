/*
 * Asks for one company's loan and turns its plan into an application draft. `startingPlanOf` picks
 * the opening terms by the ids in `start`, and `askForPlan` sends those same ids again with the
 * values of the moved terms. Its answer is laid over the product's figures, and `draftOf` reads
 * the result once the plan can be applied for.
 */
import { type Id, sameId, sumOf } from "@globals";
import { recordOf } from "@network/read";
import type { LoanApplyDraft } from "../../apply/LoanApplyDraft";
import { askFinance } from "../../askFinance";
import {
  commonDraftOf,
  figuresIn,
  type LoanCar,
  type LoanProduct,
  type OfferedPlan,
  type Plan,
  type PlanFigures,
  type Terms,
} from "../product";

export interface FinanceProductDetail extends LoanProduct {
  name?: string;
  /** `hit` counts its applicants. */
  financeCompany?: { id?: Id; name?: string; mlogo?: string; hit?: Id };
  /** HTML. */
  productRemark?: string;
  phone?: string;
}

/** The company's product, and the choices that the page began with. They go with every request. */
interface CarDetailPlan {
  productId: Id;
  scaleId: Id;
  liftId: Id;
}

export const askForDetail = (start: CarDetailPlan, prodId: Id) =>
  askFinance<FinanceProductDetail>("loanCarDetailApi/loanProductDetail", { ...start, prodId });

/**
 * `sameId` matches ids across types, so a start of 2 finds the choice "2". An id that isn't listed
 * leaves its term undefined.
 */
export const startingPlanOf = ({ product, scales, lives }: LoanCar, start: CarDetailPlan): Plan => ({
  terms: {
    scale: scales.find(({ id }) => sameId(id, start.scaleId)),
    life: lives.find(({ id }) => sameId(id, start.liftId)),
  },
  figures: figuresIn(product),
});

export async function askForPlan(
  { product, model }: LoanCar,
  start: CarDetailPlan,
  terms: Terms,
): Promise<Plan> {
  // The ids in `start` don't follow the sliders; `scaleName` and `liftName` carry the move, as in
  // `liftId` 3 with `liftName` 2.
  const sent = await askFinance<PlanFigures>("loanCarDetailApi/loanCarDetailPlan", {
    officialPriceAmount: model?.officialPriceAmount ?? 0,
    ...start,
    scaleName: terms.scale?.value.toString() ?? "",
    liftName: terms.life?.value ?? "",
  });
  const figures = figuresIn(recordOf(sent ?? {}));
  // Fields that the answer lacks are filled from the product, as it is spread first. An answer
  // without figures gives undefined, so the product's own don't pass for an offer.
  return { terms, figures: figures && { ...product, ...figures } };
}

export function draftOf(car: LoanCar<FinanceProductDetail>, plan: OfferedPlan): LoanApplyDraft {
  const { repaymentAmount, downPayment, otherAmount, monthAmount } = plan.figures;
  const { id, name } = car.product.financeCompany ?? {};
  // Cuts 1.5 years to 1, for this field and the text below; the common draft gets the uncut term
  // with the plan.
  const year = Math.trunc(plan.terms.life.value);
  // The car price is summed from what is paid, not taken from the model: 124,511.52 + 50,940 =
  // 175,451.52.
  return {
    ...commonDraftOf(car, plan, monthAmount),
    year,
    carPrice: sumOf([repaymentAmount, downPayment, otherAmount]),
    loadPrice: sumOf([repaymentAmount, otherAmount]),
    platForm: id,
    carPriStr: `首付${plan.terms.scale.name} ${year}年还款（${name ?? ""}）`,
  };
}
