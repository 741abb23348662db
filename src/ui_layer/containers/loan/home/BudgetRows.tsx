/*
 * Lays out the budgets as three rows of five cells, each of which opens the finder. The cell
 * passes on all the lists together with its own place, so the finder can look up the entry without
 * asking for the lists again. Until the lists are there the cells are blank but can be tapped.
 */
import type { LoanBudgetLists } from "@components/loan/loanCars";
import { f40, givenText, ground, ink, openScene, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

/**
 * list names the budgets a row shows, start the parameter that carries the tapped place. The third
 * monthly payment thus opens the finder with clickItemMonthPay: 2.
 */
const ROWS = [
  { label: "首付", list: "firstPay", start: "clickItemFirstPay" },
  { label: "月供", list: "monthPay", start: "clickItemMonthPay" },
  { label: "车价", list: "carPrice", start: "clickItemCarPrice" },
] as const;
/**
 * Fixed, so a short list leaves blank cells and the columns stay in line. Entries after the fifth
 * aren't shown.
 */
const PLACES = [0, 1, 2, 3, 4];
const NONE: LoanBudgetLists = { carPrice: [], firstPay: [], monthPay: [], periods: [] };

/** Each cell opens the finder with its budget; a blank one, with all cars. */
export const BudgetRows = ({ lists = NONE }: { lists: LoanBudgetLists | undefined }) => (
  <Box style={look.rows}>
    {ROWS.map(({ label, list, start }) => (
      <Box key={list} style={look.row}>
        <Text style={look.label}>{label}</Text>
        {PLACES.map((place) => {
          // Joined to the row's label below, as in "月供3-5千", it tells apart cells of different
          // rows.
          const name = givenText(lists[list][place]?.name) ?? "";
          const open = () => openScene("VariedSelectForLoan", { ...lists, [start]: place });
          return (
            <Touch key={place} style={look.cell} label={label + name} feedback="underlay" onPress={open}>
              <Text style={look.name}>{name}</Text>
            </Touch>
          );
        })}
      </Box>
    ))}
  </Box>
);

const look = styles({
  rows: { marginTop: space.block, gap: 1 },
  row: { ...inRow, background: ground.card },
  label: { padding: `0 ${space.block}px`, fontSize: f40, color: ink.note },
  cell: { flex: 1, minHeight: 44, justifyContent: "center" },
  name: { borderLeft: `1px solid ${stroke.divider}`, fontSize: f40, textAlign: "center", color: ink.main },
});
