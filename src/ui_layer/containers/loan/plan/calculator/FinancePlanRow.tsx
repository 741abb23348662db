/*
 * Draws one finance company's offer: its facts, the monthly payment in whole yuan, the monthly
 * rate, and a button to apply. The row itself opens the company's page through `onPress`, while
 * the inner button goes through `onApply`. Unknown amounts don't hide the row.
 */
import { grouped } from "@components/prices/figures";
import { PriceText } from "@components/prices/PriceText";
import { amountOf, f36, f40, ink, yuanText } from "@globals";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { FinanceCompanyPlan } from "../product";
import { CompanyFacts, companyLook } from "../widgets/companyRows";

interface FinancePlanRowProps {
  company: FinanceCompanyPlan;
  onPress: () => void;
  /** Missing while there is nothing to apply for. */
  onApply: (() => void) | undefined;
}

export function FinancePlanRow({ company, onPress, onApply }: FinancePlanRowProps) {
  // `&&` lets an unknown amount pass through as undefined, where rounding it would give NaN.
  // 8186.09 becomes 8186 here, while the detail sheet keeps the cents.
  const monthly = amountOf(company.monthAmount);
  // Like an amount in cents, so that halves go up.
  const rate = amountOf(company.monthRate) === undefined ? "--" : `${yuanText(company.monthRate)}%`;
  // The button looks the same whether or not `onApply` is there; without it, the optional call
  // makes a press apply for nothing.
  return (
    <Touch style={companyLook.row} feedback="underlay" onPress={onPress}>
      <CompanyFacts logo={company.mlogo} name={company.name} slogan={company.yjSlogan}>
        <PriceText text="月供" fc={2} yuan={grouped(monthly && Math.round(monthly))} asGiven w="b" />
        <Text style={look.label}>
          月利率：<Text style={look.rate}>{rate}</Text>
        </Text>
      </CompanyFacts>
      <Touch style={look.button} onPress={() => onApply?.()}>
        <Text style={look.apply}>立即申请</Text>
      </Touch>
    </Touch>
  );
}

const look = styles({
  label: { fontSize: f36, color: ink.second },
  rate: { color: ink.red },
  button: { padding: "6px 10px", border: `1px solid ${ink.red}`, borderRadius: 4 },
  apply: { fontSize: f40, color: ink.red },
});
