// The blocks that both plan pages of a model show.
import { loanIcons } from "@assets/loan/planIcons";
import { GoodsPicture } from "@components/goods/GoodsPicture";
import { grouped } from "@components/prices/figures";
import { PriceText } from "@components/prices/PriceText";
import {
  amountOf,
  f36,
  f40,
  f46,
  givenText,
  ground,
  ink,
  openScene,
  scale,
  settings,
  space,
  stroke,
} from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { LoanCar, Plan, PlanFigures } from "./product";
import { PieWithLegend } from "./widgets/PieWithLegend";

interface CarBlockProps {
  /**
   * `model` is undefined when the product's `carModelId` isn't in its own list. The block then
   * shows a placeholder, but still offers the switch as long as the list has entries.
   */
  car: LoanCar;
  /** Before the guide price. */
  sign: string;
  /**
   * Reachable only when the product lists at least one model.
   */
  onSwitch: () => void;
}

/** The model, which leads to its own page, and the way to another one. */
export function CarBlock({ car: { model, models, product }, sign, onSwitch }: CarBlockProps) {
  // The empty object lets the line of facts come out blank when there is no model.
  const { engine, gearbox, carLevelName, intakeType } = model ?? {};
  // Drops the facts without a text, so no separator stands next to a gap.
  const words = [engine, gearbox, carLevelName, intakeType].filter(givenText);
  return (
    <Box style={look.block}>
      <Box style={look.row}>
        {model ? (
          <Touch
            style={look.car}
            onPress={() => openScene("CarModelDetailPage", { carModelId: product.carModelId })}
          >
            <GoodsPicture uri={givenText(model.imageUrl)} style={look.picture} />
            <Box style={look.lines}>
              <Text style={look.name}>{givenText(model.name)}</Text>
              <PriceText
                text="厂商指导价"
                fc={2}
                sign={sign}
                yuan={grouped(model.officialPriceAmount)}
                asGiven
                p={42}
              />
            </Box>
          </Touch>
        ) : (
          <Text style={[look.lines, look.note]}>暂无车型信息</Text>
        )}
        {models.length > 0 && (
          <Touch style={look.switch} onPress={onSwitch}>
            <Icon source={loanIcons.change} size={20} color={ink.second} />
            <Text style={look.note}>更换车型</Text>
          </Touch>
        )}
      </Box>
      <Text style={look.note}>{words.join(" | ")}</Text>
    </Box>
  );
}

/** Where nobody lends, the price still falls into what is paid now and what is not. */
export function figuresShown({ model }: LoanCar, { terms, figures }: Plan): PlanFigures {
  // Undefined when there is no model or its price isn't a number; the split below can't be made
  // then.
  const price = amountOf(model?.officialPriceAmount);
  // Figures from the service are passed on untouched. Without them, both a price and a down
  // payment rate are needed; if either is missing, the result is empty rather than a set of zeros.
  if (figures || price === undefined || !terms.scale) return figures ?? {};
  const down = (price * terms.scale.value) / 100;
  // Taken from the unrounded down payment, so that its rounding doesn't carry over. A price of
  // 146801 at 30% gives 44040.3 down, shown as 44040, and a loan of 102760.7, shown as 102761.
  const loanAmount = Math.round(price - down);
  // The repayment equals the loan because no company has named a cost; `costAmount` therefore
  // stays undefined.
  return { downPayment: Math.round(down), loanAmount, repaymentAmount: loanAmount };
}

/**
 * One for each part in `PlanPie`, in the same order: repayment, down payment, cost.
 */
const COLORS = ["#D85D27", "#E98D32", "#F4B952"];

interface PlanPieProps {
  figures: PlanFigures;
  /** What the page calls all monthly payments together. */
  totalLabel: string;
  /**
   * Optional, as the chart can also be shown without leading anywhere.
   */
  onPress?: () => void;
}

export const PlanPie = ({ figures, totalLabel, onPress }: PlanPieProps) => (
  <PieWithLegend
    parts={[
      { label: totalLabel, value: figures.repaymentAmount },
      { label: "首付", value: figures.downPayment },
      { label: "分期成本", value: figures.costAmount },
    ]}
    colors={COLORS}
    write={grouped}
    onPress={onPress}
  />
);

const openCreditTest = () =>
  openScene("CommonWebView", {
    sourceUrl: settings.webPages.creditTest,
    barTitle: "测测我能贷多少",
    needTitle: true,
  });

/**
 * The label is a string in braces because it ends in ">", which TSX doesn't accept as bare text.
 */
export const CreditTestLink = () => (
  <Touch style={look.link} onPress={openCreditTest}>
    <Text style={look.linkText}>{"测测我能贷多少>"}</Text>
  </Touch>
);

/**
 * Kept apart from `look` because `car` builds on it too, adding only `flex`.
 */
const row = { ...inRow, gap: space.block } as const;
/**
 * The negative top margin of `link` pulls it closer to the block above it.
 */
const look = styles({
  block: { padding: `${space.block}px ${space.edge}px`, gap: space.near, background: ground.card },
  row,
  car: { ...row, flex: 1 },
  picture: { width: scale(280), height: scale(210), borderRadius: 4 },
  lines: { flex: 1, gap: space.tight },
  name: { fontSize: f46, fontWeight: 600, color: ink.main },
  note: { fontSize: f36, color: ink.second },
  switch: {
    paddingLeft: space.block,
    alignItems: "center",
    gap: 2,
    borderLeft: `1px solid ${stroke.divider}`,
  },
  link: { margin: `${-space.near}px ${space.edge}px ${space.edge}px`, alignSelf: "flex-start" },
  linkText: { fontSize: f40, color: ink.orange },
});
