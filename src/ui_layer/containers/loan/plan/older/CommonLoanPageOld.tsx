/*
 * Shows the plans for one purchase and passes the chosen one on to the application. Each move of a
 * slider or tick on a company is merged into `wish`, and `plans.load()` asks again with it; the
 * answer brings back the wish it was made for, completed by the service's marks, and a failure
 * restores the last one shown. Pressing the button leads straight to the application, or first
 * through the options sheet when the store is still open. The sheet then reports through
 * `callback` and continues through `goloan`.
 */
import { waitingFor } from "@app/services/AppSpinner";
import type { NewCarCoupon } from "@app/services/coupon/couponUse";
import { TitledPage } from "@components/bars/TitledPage";
import { askForCoupons } from "@components/booking/fixedPrice";
import { MainButton } from "@components/buttons/MainButton";
import type { BuyOptionsSelection } from "@components/buyOptions/BuyOptions";
import { NO_STOCK } from "@components/buyOptions/colors";
import { Section } from "@components/rows/Section";
import { Loaded } from "@components/states/Loaded";
import { HelperUtils, openScene, sameId } from "@globals";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { LoanApplyType } from "../../LoanApplyType";
import { ChoiceSlider } from "../widgets/ChoiceSlider";
import { companyLook, NOBODY_OFFERS, Notice } from "../widgets/companyRows";
import { Estimate, LoanCompanyRow } from "./blocks";
import {
  applicationOf,
  type ChosenLoan,
  type CommonLoanPageOldParams,
  draftAfter,
  optionsOf,
} from "./handOvers";
import { askForPlans, type LoanChoice, markedOf, type PurchasePlans, type Wish } from "./plans";

/** The loans for a car that is being bought at a fixed price, in a flash sale or in a group. */
export default class CommonLoanPageOld extends Screen<CommonLoanPageOldParams> {
  private wish: Wish = {};
  private selection: BuyOptionsSelection | undefined;

  private readonly plans = this.opensWith(() => askForPlans(this.props, this.wish), {
    onData: ({ wish }) => {
      // Takes over the marked rate and year as if chosen, so the next query names both even if
      // only one slider was moved.
      this.wish = wish;
    },
    onFailure: () => this.takeBack(),
    tell: ({ message }) => HelperUtils.alert(message),
  });

  private choose(change: Wish) {
    this.wish = { ...this.wish, ...change };
    this.plans.load();
  }

  /** Sliders and tick go back to the plan that is still shown. */
  private takeBack(): void {
    // Without a first answer there is nothing to go back to, and the wish stays as it is.
    this.wish = this.plans.data?.wish ?? this.wish;
  }

  private submit(loan: ChosenLoan) {
    const { fromDetail, orderData = {} } = this.props;
    if (!fromDetail) return openScene("CommitLoanReqOld", applicationOf(this.props, loan, orderData));
    // Drops what an earlier visit to the sheet had reported, so that it can't slip into this
    // application.
    this.selection = undefined;
    return openScene("NormalSelectCity", {
      ...optionsOf(this.props),
      callback: (selection) => {
        this.selection = selection;
      },
      // Holds the loan as it was when the button was pressed.
      goloan: () => this.goloan(loan),
    });
  }

  private async goloan(loan: ChosenLoan) {
    // Nothing comes back only for a fixed price without a matching car; the toast then replaces
    // the application.
    const draft = draftAfter(this.props, this.selection);
    if (!draft) return showToast(NO_STOCK);
    let coupons: NewCarCoupon[] | undefined;
    // Only a fixed price asks for coupons here, and the application opens after they have arrived.
    if (this.props.applyType === LoanApplyType.FIXED_PRICE) {
      const asking = askForCoupons(draft.goodsId ?? "", draft.merchantId, draft.goodsSkuId);
      coupons = await this.latest("coupons", waitingFor(asking));
    }
    openScene("CommitLoanReqOld", applicationOf(this.props, loan, draft, coupons));
  }

  private slider(title: string, choices: LoanChoice[], field: "rate" | "year") {
    const chosen = choices.find(({ value }) => sameId(value, this.wish[field]));
    return (
      <ChoiceSlider
        title={title}
        choices={choices}
        chosen={chosen}
        onChoose={({ value }) => this.choose({ [field]: value })}
      />
    );
  }

  private renderPlans = ({ info, scales, times, companies, wish }: PurchasePlans) => {
    const { rate, year, companyId } = this.wish;
    // The wished company may be missing from a new list; the marked one is ticked then. The wish
    // keeps its id all the same, so with 511 wished and 510 marked, 511 is ticked again as soon as
    // a list contains it.
    const company = companies.find(({ id }) => sameId(id, companyId)) ?? markedOf(companies);
    // `wish` is the one the shown answer belongs to. While the sliders are ahead of it, figures
    // and rows are dimmed and the button is busy, so no rate is submitted with a plan made for
    // another. A change of company alone doesn't count.
    const stale = rate !== wish.rate || year !== wish.year;
    return (
      <>
        <Scroll>
          <Section>
            <Box style={stale && companyLook.stale}>
              <Estimate info={info} />
            </Box>
            {this.slider("首付", scales, "rate")}
            {this.slider("年限", times, "year")}
          </Section>
          <Section title="选择分期方案">
            {companies.length === 0 && <Notice>{NOBODY_OFFERS}</Notice>}
            <Box style={stale && companyLook.stale}>
              {companies.map((one) => (
                <LoanCompanyRow
                  key={one.id}
                  company={one}
                  selected={one === company}
                  onPress={() => this.choose({ companyId: one.id })}
                />
              ))}
            </Box>
          </Section>
        </Scroll>
        <MainButton
          pinned
          text="提交申请"
          busy={stale}
          disabled={companies.length === 0}
          onPress={() => this.submit({ rate, year, company })}
        />
      </>
    );
  };

  override render() {
    return (
      <TitledPage title="分期方案">
        <Loaded from={this.plans}>{this.renderPlans}</Loaded>
      </TitledPage>
    );
  }
}
