/*
 * Draws the panel of budget choices: a group of chips for each list, and below them a button with
 * the number of series found. It keeps no state. A tap on a chip reports the change through
 * onChoose, and the owner sends new choices and a new total back down. The button alone calls
 * onDone.
 */
import { MainButton } from "@components/buttons/MainButton";
import type { LoanBudgetLists } from "@components/loan/loanCars";
import { f40, ground, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { MarkedTitle } from "../MarkedTitle";
import type { Choices } from "./choices";

/**
 * The groups in their order on the screen. The first word of a pair is a key of both the lists and
 * the choices, so it finds the options as well as the chosen one. The car price is left out, as it
 * has a panel of its own.
 */
const GROUPS = [
  ["firstPay", "首付（万）"],
  ["monthPay", "月供范围（元）"],
  ["periods", "期限"],
] as const;

interface BudgetPanelProps {
  lists: LoanBudgetLists;
  /**
   * Compared with the options by identity: these must be the very entries of lists, as an equal
   * copy would light no chip. A missing choice lights "不限".
   */
  choices: Choices;
  total: number;
  /**
   * Gets one key at a time, so the owner has to merge it into the other choices. For "不限" the
   * value is undefined.
   */
  onChoose: (change: Choices) => void;
  onDone: () => void;
}

/** Down payment, monthly payment and term. It stays open while the list below follows each choice. */
export const BudgetPanel = ({ lists, choices, total, onChoose, onDone }: BudgetPanelProps) => (
  <>
    <Scroll style={look.groups} contentStyle={look.content}>
      {GROUPS.map(([list, title]) => (
        <Box key={list}>
          <MarkedTitle title={title} />
          <Box style={look.options}>
            {[undefined, ...lists[list]].map((option) => (
              <Chip
                key={option?.name ?? ""}
                text={option?.name ?? "不限"}
                chosen={option === choices[list]}
                onPress={() => onChoose({ [list]: option })}
              />
            ))}
          </Box>
        </Box>
      ))}
    </Scroll>
    <MainButton text={`查看${total}个车型`} style={look.button} onPress={onDone} />
  </>
);

/**
 * A second tap on a lit chip reports the same option again and does not clear it; "不限" does that.
 */
const Chip = ({ text, chosen, onPress }: { text: string; chosen: boolean; onPress: () => void }) => (
  <Touch role="radio" checked={chosen} style={look.option} onPress={onPress}>
    <Text lines={1} style={[look.chip, chosen && look.chosen]}>
      {text}
    </Text>
  </Touch>
);

/**
 * The groups may shrink but don't grow, so a low screen scrolls them and leaves the button in
 * view.
 */
const look = styles({
  groups: { flex: "0 1 auto" },
  content: { paddingBottom: space.edge },
  options: { padding: `0 ${space.edge}px`, flexDirection: "row", flexWrap: "wrap", columnGap: scale(56) },
  option: { minWidth: scale(240), height: 44, justifyContent: "center" },
  chip: {
    borderRadius: 4,
    fontSize: f40,
    lineHeight: 32,
    textAlign: "center",
    color: ink.second,
    background: ground.page,
  },
  chosen: { color: ink.onColour, background: ground.orange },
  button: { marginLeft: 0, marginRight: 0, borderRadius: 0 },
});
