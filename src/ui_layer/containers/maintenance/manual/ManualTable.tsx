/*
 * Draws a maintenance handbook as a grid, with a fixed column of item names beside one column for
 * each visit. `ManualTable` finds the visit whose band holds the car's mileage, scrolls near it
 * and has `Visit` draw it in stronger colours. Names and marks are separate columns, so they line
 * up only because both follow the order of `items` and share one cell height.
 */
import { f44, givenList, givenText, ground, type Id, ink, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { useEffect, useRef } from "react";

export interface HandbookItem {
  id: Id;
  name?: string;
}

/** A visit: its label and its band in kilometres, and what is replaced at it. */
export interface HandbookRule {
  mileage?: number;
  startMileage?: number;
  endMileage?: number;
  items?: HandbookItem[];
}

interface ManualTableProps {
  items: readonly HandbookItem[];
  rules: readonly HandbookRule[];
  mileage: number;
}

const COLOURS = {
  current: { head: "#7ed1f2", title: "white", cell: "#f6fcfe", replaced: "#4bbfed", kept: "#d2d2d2" },
  other: { head: "white", title: "#666666", cell: "white", replaced: "#a5dff6", kept: "#e9e9e9" },
} as const;

/** The items stay in place while the visits scroll sideways. It opens at the car's own visit. */
export function ManualTable({ items, rules, mileage }: ManualTableProps) {
  // The band includes its start and excludes its end: with 5000 to 10000, a car at 5000 is in it
  // and one at 10000 belongs to the next. A missing end counts as 0, so such a rule matches no
  // mileage from 0 up.
  const isCurrent = ({ startMileage, endMileage }: HandbookRule) =>
    (startMileage ?? 0) <= mileage && mileage < (endMileage ?? 0);
  const visits = useRef<Scroll>(null);
  const current = rules.findIndex(isCurrent);
  // Aims one column before the current visit, so index 3 scrolls to child 2 and the preceding
  // visit stays in view. It runs again only when the index changes, which leaves the user's own
  // scrolling alone.
  useEffect(() => visits.current?.scrollToChild(current - 1, false), [current]);
  return (
    <Scroll contentStyle={look.table}>
      <Box style={look.names}>
        {[{ id: "", name: "保养项目" }, ...items].map(({ id, name }) => (
          <Box key={id} style={look.cell}>
            <Text lines={2}>{givenText(name)}</Text>
          </Box>
        ))}
      </Box>
      <Scroll ref={visits} horizontal style={look.visits}>
        {rules.map((rule) => (
          <Visit key={rule.mileage} rule={rule} items={items} current={isCurrent(rule)} />
        ))}
      </Scroll>
    </Scroll>
  );
}

/**
 * One column: the head with the mileage, then a mark for each of the table's items, not just for
 * those that the rule lists.
 */
function Visit({
  rule,
  items,
  current,
}: {
  rule: HandbookRule;
  items: readonly HandbookItem[];
  current: boolean;
}) {
  const colours = current ? COLOURS.current : COLOURS.other;
  // The ids are compared strictly, so a rule must give an id in the same type as the item list
  // does: 7 and "7" would not match.
  const replaced = givenList(rule.items).map(({ id }) => id);
  return (
    <Box style={[look.visit, { background: colours.cell }]}>
      <Box style={[look.cell, { background: colours.head, color: colours.title }]}>
        <Text>{`${givenText(rule.mileage) ?? ""}KM`}</Text>
      </Box>
      {items.map(({ id }) => (
        <Box key={id} style={look.cell}>
          <Text style={[look.mark, { background: replaced.includes(id) ? colours.replaced : colours.kept }]}>
            {replaced.includes(id) ? "换" : "一"}
          </Text>
        </Box>
      ))}
    </Box>
  );
}

const LINE = `1px solid ${stroke.divider}`;
const look = styles({
  table: { padding: `${space.block}px 0`, flexDirection: "row", alignItems: "flex-start" },
  names: { width: 96, fontWeight: 600, color: ink.main, background: ground.inset },
  visits: { flex: 1, minWidth: 0 },
  visit: { width: 78 },
  cell: {
    height: 48,
    ...centred,
    borderRight: LINE,
    borderBottom: LINE,
    fontSize: f44,
  },
  mark: { width: 26, lineHeight: "26px", borderRadius: 13, color: ink.main, textAlign: "center" },
});
