/*
 * Draws the two blocks of the purchase plan page: the estimate of all costs, and one row for each
 * loan company. Neither keeps any state. The estimate prints the service's amounts as they come,
 * without adding them up here, and the row leaves it to the page to decide what is ticked and what
 * a press does.
 */
import { loanIcons } from "@assets/loan/planIcons";
import { PriceText } from "@components/prices/PriceText";
import { Tick } from "@components/shelf/Tick";
import { type Amount, f36, f46, givenText, ground, ink, space } from "@globals";
import { showAlert } from "@platform/overlay/alert";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { CompanyFacts, companyLook } from "../widgets/companyRows";
import { PieWithLegend } from "../widgets/PieWithLegend";
import type { LoanCompany, PurchasePlans } from "./plans";

const COLORS = ["#ea5300", "#f98700", "#f9d602"];

const warn = () => showAlert({ title: "温馨提示", message: "最终分期额度以银行审批额度为准!" });
/**
 * An amount without a text becomes "¥--", so the line of fees stays complete when the service
 * leaves one out.
 */
const yuan = (amount: Amount) => `¥${givenText(amount) ?? "--"}`;

/** What the car costs in the end, and of what that is made. */
export function Estimate({ info }: Pick<PurchasePlans, "info">) {
  const { totalPrice, totalLoanPayment, downPayment, tax, purchaseTax, licenseFee, strongInsurance } = info;
  // In step with `COLORS`, which also has three entries. Tax, licence and insurance are not parts
  // of their own, as `tax` already contains them.
  const parts = [
    { label: "还款总额", value: totalLoanPayment },
    { label: "首付", value: downPayment },
    { label: "其他费用", value: tax },
  ];
  return (
    <Box style={look.block}>
      <Box style={look.total}>
        <Text style={look.label}>预计总额</Text>
        <PriceText yuan={givenText(totalPrice)} asGiven p={64} w="b" />
        <Touch label="温馨提示" onPress={warn}>
          <Icon source={loanIcons.warning} size={18} color={ink.note} />
        </Touch>
      </Box>
      <Box style={look.box}>
        <PieWithLegend parts={parts} colors={COLORS} write={givenText} />
        <Text style={look.fees}>
          {`其他费用：${yuan(tax)}=购置税${yuan(purchaseTax)}+上牌费用${yuan(licenseFee)}+交强险${yuan(strongInsurance)}/年`}
        </Text>
      </Box>
    </Box>
  );
}

interface LoanCompanyRowProps {
  company: LoanCompany;
  selected: boolean;
  onPress: () => void;
}

/**
 * Acts as a radio button: the page passes `selected` to the one company it has settled on, and
 * `onPress` makes it ask for plans with this company.
 */
export const LoanCompanyRow = ({ company, selected, onPress }: LoanCompanyRowProps) => (
  <Touch style={companyLook.row} feedback="underlay" role="radio" checked={selected} onPress={onPress}>
    <Tick on={selected} />
    <CompanyFacts logo={company.icon} name={company.name} slogan={company.salesPromotion}>
      <PriceText text="月供" fc={2} yuan={givenText(company.monthPayment)} asGiven w="b" />
    </CompanyFacts>
  </Touch>
);

const look = styles({
  block: { padding: space.edge, gap: space.block },
  total: { ...inRow, gap: space.near },
  label: { fontSize: f46, fontWeight: 600, color: ink.main },
  box: { borderRadius: 6, background: ground.inset },
  fees: { padding: `0 ${space.edge}px ${space.block}px`, fontSize: f36, color: ink.note },
});
