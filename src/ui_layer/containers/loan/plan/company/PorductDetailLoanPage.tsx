/*
 * Shows one company's loan for a car, lets the buyer adjust it in a sheet, and opens the
 * application. The params become `start`, whose ids go with the product request and with each plan
 * request after it. `PlanChooser` gets no `complete` here, so the product's own figures count as
 * the first answer and no second request is made until a slider moves. `Product` then draws the
 * plan, and applies only while `offered` is there.
 */
import { MainButton } from "@components/buttons/MainButton";
import { BottomSheet } from "@components/dialogs/BottomSheet";
import { Section } from "@components/rows/Section";
import { givenId, givenText, type Id, openScene, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { useRef } from "react";
import { LoanCarPage, type ShownCar } from "../LoanCarPage";
import { type Choosing, PlanChooser } from "../PlanChooser";
import { CarBlock, CreditTestLink, figuresShown, PlanPie } from "../parts";
import { companyLook } from "../widgets/companyRows";
import { CompanyHead, Description, FootBar, SellingPoints } from "./blocks";
import { FigureColumns, PlanBox } from "./figures";
import { askForDetail, askForPlan, draftOf, type FinanceProductDetail, startingPlanOf } from "./plans";

/**
 * Ids alone come in; car, terms and figures are then read from the product's answer.
 */
export interface PorductDetailLoanPageParams {
  /** The company's product. */
  productId?: Id | undefined;
  /**
   * The down payment to start with. It selects the slider's first stop, if the product lists that
   * id.
   */
  scaleId?: Id | undefined;
  liftId?: Id | undefined;
  /** The car's product. */
  prodId?: Id | undefined;
}

/** One finance company's loan for one model. */
export default function PorductDetailLoanPage(params: PorductDetailLoanPageParams) {
  // `||` also replaces a falsy id such as 0. The sliders never change these values; they stay as
  // the page was opened.
  const start = {
    productId: givenId(params.productId) || 9,
    scaleId: givenId(params.scaleId) || 2,
    liftId: givenId(params.liftId) || 3,
  };
  return (
    <LoanCarPage
      title="产品详情"
      productId={givenId(params.prodId) || 3231}
      ask={(prodId) => askForDetail(start, prodId)}
    >
      {(shown) => (
        <PlanChooser
          {...shown}
          termTitle="期限"
          first={startingPlanOf(shown.car, start)}
          ask={(terms) => askForPlan(shown.car, start, terms)}
        >
          {(choosing) => <Product {...shown} {...choosing} />}
        </PlanChooser>
      )}
    </LoanCarPage>
  );
}

/**
 * The sliders live in the sheet, which the plan's box opens. The notice stands both there and on
 * the page, so a failed request can be retried from either place.
 */
function Product(props: ShownCar<FinanceProductDetail> & Choosing) {
  const { car, openModels, plan, stale, offered, sliders, notice } = props;
  const sheet = useRef<BottomSheet>(null);
  const figures = figuresShown(car, plan);
  // Takes the company from the product, not from the plan: this page deals with one company, so
  // `draftOf` needs no third argument as it does in the calculator.
  const apply = () => offered && openScene("CommitLoanReq", draftOf(car, offered));
  // One element serves the foot bar and the sheet, so both buttons are enabled and disabled
  // together.
  const button = <MainButton pinned text="立即申请" disabled={!offered} onPress={apply} />;
  return (
    <>
      <Scroll>
        <CompanyHead product={car.product} />
        <Section>
          <CarBlock car={car} sign="￥" onSwitch={openModels} />
          {notice}
          <Box style={stale && companyLook.stale}>
            <PlanBox figures={figures} terms={plan.terms} onPress={() => sheet.current?.open()} />
            <PlanPie figures={figures} totalLabel="还款总额" />
          </Box>
          <CreditTestLink />
          <SellingPoints />
        </Section>
        <Description html={givenText(car.product.productRemark) ?? ""} />
      </Scroll>
      <FootBar phone={givenText(car.product.phone)}>{button}</FootBar>
      <BottomSheet ref={sheet} title="调整分期方案" style={look.sheet} foot={button}>
        {notice}
        <Box style={stale && companyLook.stale}>
          <FigureColumns figures={figures} />
        </Box>
        {sliders}
      </BottomSheet>
    </>
  );
}

const look = styles({ sheet: { minHeight: scale(1100) } });
