/*
 * Shows what the finance companies ask for a car and sends the buyer on to apply. `LoanCarPage`
 * loads the product and hands the car down, `PlanChooser` holds the slider terms and asks for
 * plans, and `Calculator` draws what they give it, keeping nothing itself but the reference to the
 * sheet. Both ways to apply, from a row and from the sheet, hang on `offered`, which is missing
 * while the plan is stale or incomplete.
 */
import type { BottomSheet } from "@components/dialogs/BottomSheet";
import { Section } from "@components/rows/Section";
import { givenId, type Id, openScene } from "@globals";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { useRef } from "react";
import { LoanCarPage, type ShownCar } from "../LoanCarPage";
import { type Choosing, PlanChooser } from "../PlanChooser";
import { CarBlock, CreditTestLink, figuresShown, PlanPie } from "../parts";
import type { FinanceCompanyPlan, LoanProduct } from "../product";
import { companyLook } from "../widgets/companyRows";
import { FinancePlanRow } from "./FinancePlanRow";
import { PlanDetailSheet } from "./PlanDetailSheet";
import { askForPlan, askForProduct, companyShown, draftOf, ownPlanOf } from "./plans";

export interface CommonLoanPageParams {
  productId?: Id | undefined;
  /** Callers send them; the product's answer tells them anew. */
  carModelId?: Id | undefined;
  carSerialId?: Id | undefined;
  carBrandId?: Id | undefined;
}

/**
 * Stands in for any falsy result of `givenId`, a 0 included.
 */
const DEFAULT_PRODUCT = 7294;

/** What each finance company asks for one model, at the down payment and the term that the buyer picks. */
export default function CommonLoanPage({ productId }: CommonLoanPageParams) {
  // The product brings figures but no list of companies, so the opening plan needs a request too.
  // `complete` passes those figures on, and the answer then adds the companies without replacing
  // the figures.
  return (
    <LoanCarPage title="分期方案" productId={givenId(productId) || DEFAULT_PRODUCT} ask={askForProduct}>
      {(shown) => (
        <PlanChooser
          {...shown}
          termTitle="年限"
          first={ownPlanOf(shown.car)}
          complete={({ terms, figures }) => askForPlan(shown.car, terms, figures)}
          ask={(terms) => askForPlan(shown.car, terms)}
        >
          {(choosing) => <Calculator {...shown} {...choosing} />}
        </PlanChooser>
      )}
    </LoanCarPage>
  );
}

function Calculator({
  car,
  openModels,
  plan,
  stale,
  offered,
  sliders,
  notice,
}: ShownCar<LoanProduct> & Choosing) {
  const details = useRef<BottomSheet>(null);
  const figures = figuresShown(car, plan);
  const { scale, life } = plan.terms;
  // The check on `offered` also narrows its type for `draftOf`, which needs both terms to be
  // chosen.
  const apply = (company: FinanceCompanyPlan) =>
    offered && openScene("CommitLoanReq", draftOf(car, offered, company));
  // On the scene opened here `productId` means the company's product and `prodId` the car's. The
  // terms are those of the plan on show, which may lag behind the sliders while it is stale.
  const open = ({ id }: FinanceCompanyPlan) =>
    openScene("PorductDetailLoanPage", {
      productId: id,
      scaleId: scale?.id,
      liftId: life?.id,
      prodId: car.productId,
    });
  return (
    <>
      <Scroll>
        <CarBlock car={car} sign="" onSwitch={openModels} />
        <Section>
          <Box style={stale && companyLook.stale}>
            <PlanPie figures={figures} totalLabel="分期总额" onPress={() => details.current?.open()} />
          </Box>
          <CreditTestLink />
          {sliders}
        </Section>
        <Section title="选择分期方案">
          {notice}
          <Box style={stale && companyLook.stale}>
            {plan.companies?.map((company) => (
              <FinancePlanRow
                key={company.id}
                company={company}
                onPress={() => open(company)}
                onApply={offered && (() => apply(company))}
              />
            ))}
          </Box>
        </Section>
      </Scroll>
      <PlanDetailSheet
        sheet={details}
        figures={figures}
        scaleName={scale?.name}
        notice={notice}
        onApply={offered && (() => apply(companyShown(car, offered)))}
      />
    </>
  );
}
