/*
 * Draws the calculator's two tabs from one result that holds the plans for both. The tab, the
 * first payment and the term are kept here as positions in the label lists, and planOf turns them
 * into one plan. That plan feeds the total, the three loan figures and the price list alike, so
 * they can't disagree. A change of choice asks for nothing: it picks another plan from the same
 * result.
 */
import { carIcons } from "@assets/buyItNow";
import { StringUtil } from "@components/basics/StringUtil";
import { TabStrip } from "@components/tabs/TabStrip";
import { type Amount, f40, f44, f46, f48, ground, ink, isRecord, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Fragment, useState } from "react";
import { CalcOptionRow } from "./CalcOptionRow";
import { CalcPriceList } from "./CalcPriceList";

interface Plan extends Partial<Record<"totalPrice" | "firstPay" | "monthlyPay" | "interest", Amount>> {
  detail?: Readonly<Record<string, Amount>>;
}

/** What a car costs in the end, as the service reckons it. */
export interface PriceCalcResult {
  /**
   * Needed on the loan tab too: planOf takes a result without it for no result at all.
   */
  full?: Plan;
  /** By first payment, then by term. */
  loan?: readonly Plan[];
}

/**
 * The order counts: position 1 is the loan tab, both in CostTabs and in what onTab reports.
 */
const TABS = ["全款", "分期"];
/**
 * The texts are labels. What picks a plan is the position, so the order must match that of the
 * service's loan list.
 */
const RATIOS = ["20%", "30%", "40%", "50%"];
/**
 * The length of this list is also the step from one first payment to the next in the loan list.
 * Adding or removing a term moves every plan after the first group, so the service's list must
 * change with it.
 */
const TERMS = ["1年", "2年", "3年", "5年"];
const FIGURES = [
  ["首付", "firstPay"],
  ["月供", "monthlyPay"],
  ["利息", "interest"],
] as const;

interface CostTabsProps {
  /** The car's name. */
  name: string | undefined;
  result: PriceCalcResult | undefined;
  onTab?: (onLoan: boolean) => void;
}

/** The body of both calculators. It picks a plan out of the result, and reckons nothing. Its owner scrolls it. */
export function CostTabs({ name, result, onTab }: CostTabsProps) {
  const [tab, setTab] = useState(0);
  const [ratio, setRatio] = useState(0);
  const [term, setTerm] = useState(0);
  const onLoan = tab === 1;
  // The loan list is flat, with the terms running fastest. For 40% (ratio 2) over two years (term
  // 1) the place is 4 * 2 + 1 = 9; the last of the 16 places, 50% over five years, is 4 * 3 + 3 =
  // 15.
  const plan = planOf(result, onLoan ? TERMS.length * ratio + term : undefined);
  // The tab lives here, and the owner merely hears of it. Both must be told together, or the
  // owner's loan button would no longer fit the tab.
  const turn = (chosen: number) => {
    setTab(chosen);
    onTab?.(chosen === 1);
  };
  // Ratio and term are state of CostTabs, not of the rows, so they outlast a visit to the full
  // price tab, where the rows aren't drawn.
  const choices = [
    { label: "首付比例", data: RATIOS, index: ratio, onPress: setRatio },
    { label: "分期年限", data: TERMS, index: term, onPress: setTerm },
  ];
  // The price list tells two cases apart: undefined while there is no plan, and an empty record
  // for a plan whose detail is missing or isn't a record.
  return (
    <>
      <Box style={look.tip}>
        <Icon source={carIcons.note} size={14} color={ink.note} />
        <Text style={look.small}>各地资费略有差异，预估计仅供参考</Text>
      </Box>
      <Text style={look.name}>{name}</Text>
      <TabStrip titles={TABS} chosen={tab} onChoose={turn} />
      <Box style={look.band}>
        <Box role="status" style={look.total}>
          <Text style={look.label}>预计总额:</Text>
          <Text style={look.sum}>{StringUtil.formatPrice(plan?.totalPrice)}</Text>
        </Box>
        {onLoan && <Figures plan={plan} />}
        {onLoan &&
          choices.map(({ label, ...row }) => (
            <Fragment key={label}>
              <Text style={look.small}>{label}</Text>
              <CalcOptionRow {...row} />
            </Fragment>
          ))}
      </Box>
      <CalcPriceList data={plan && (isRecord(plan.detail) ? plan.detail : {})} />
    </>
  );
}

/** Nothing until a whole result has come; an empty plan where that lacks the one asked for. */
function planOf(result: PriceCalcResult | undefined, loanPlace: number | undefined): Plan | undefined {
  if (!result?.full || !result.loan) return undefined;
  // Compared with undefined because place 0 is a real plan, 20% over one year. A place beyond the
  // list's end gives the empty plan.
  return loanPlace === undefined ? result.full : (result.loan[loanPlace] ?? {});
}

const Figures = ({ plan }: { plan: Plan | undefined }) => (
  <Box style={look.figures}>
    {FIGURES.map(([label, field]) => (
      <Box key={field} style={look.figure}>
        <Text style={look.small}>{label}</Text>
        <Text lines={1} style={look.amount}>
          {StringUtil.formatPrice(plan?.[field])}
        </Text>
      </Box>
    ))}
  </Box>
);

const look = styles({
  tip: { padding: `${space.block}px ${space.edge}px 0`, ...inRow, gap: 4 },
  small: { fontSize: f40, color: ink.second },
  name: { padding: `${space.near}px ${space.edge}px`, fontSize: f48, fontWeight: 600, color: ink.main },
  band: { padding: `14px ${space.edge}px`, gap: space.near, background: ground.orangeTint },
  total: { flexDirection: "row", alignItems: "baseline", justifyContent: "center", gap: 6 },
  label: { fontSize: f46, color: ink.main },
  sum: { fontSize: 22, fontWeight: "bold", color: ink.orange },
  figures: { paddingBottom: space.tight, flexDirection: "row" },
  figure: { flex: 1, alignItems: "center", gap: 2 },
  amount: { fontSize: f44, fontWeight: 600, color: ink.main },
});
