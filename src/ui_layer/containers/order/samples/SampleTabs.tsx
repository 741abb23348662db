/*
 * Holds what the order mock-ups share: the page frame, the common values of a sample, its lines,
 * and a list with two columns of choices. SampleTabs keeps the chosen tab and the chosen filter of
 * each tab. A tap in `Choices` reports an index, the state changes, and the rows are filtered anew
 * while drawing, so no filtered list is stored.
 */
import { ground, ink, phoneBars, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Heading } from "@platform/view/Heading";
import { List } from "@platform/view/List";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { type ReactNode, useState } from "react";

export interface SampleTab<T> {
  /**
   * Also the key of its choice in the left column, so the names on one page must differ. The same
   * holds for the filters of a tab.
   */
  name: string;
  /** The first shows all rows; each other one those in the state of its name. */
  filters: readonly string[];
  rows: readonly T[];
  row: (sample: T) => ReactNode;
}

/** What orders and inquiries have in common. */
export const sample = {
  orderNum: "A20160516",
  carType: "安澜 安澜L7 2016款 2.0T 豪华型",
  orderDate: "2016-05-16",
  orderTime: "21:07:56",
};

/**
 * Repeats the list as a whole: [a, b] gives [a, b, a, b, a, b]. The copies are the same objects,
 * so nothing in them can serve as a unique key, and SampleTabs uses the index.
 */
export const thrice = <T,>(samples: readonly T[]): T[] => [...samples, ...samples, ...samples];

/** A dealer's list of samples. Each tab remembers its filter. */
export function SampleTabs<T extends { orderType: string }>({ tabs }: { tabs: readonly SampleTab<T>[] }) {
  const [shown, setShown] = useState(0);
  // Maps a tab's place to its filter's place. After the second filter is chosen in the second tab
  // it is { 1: 1 }; the first tab has no entry and counts as 0.
  const [filterOf, setFilters] = useState<Record<number, number>>({});
  const tab = tabs[shown];
  // Without tabs there is nothing to draw. The hooks stand above this return because they must run
  // in the same order on each render.
  if (!tab) return null;
  const filter = filterOf[shown] ?? 0;
  // Filter 0 lets every row through. Any other is compared by its name with `orderType`, so a name
  // that no sample has gives an empty list.
  return (
    <SamplePage heading={tab.name}>
      <Box style={look.choices}>
        <Choices names={tabs.map(({ name }) => name)} chosen={shown} onChoose={setShown} />
        <Choices
          names={tab.filters}
          chosen={filter}
          onChoose={(next) => setFilters({ ...filterOf, [shown]: next })}
        />
      </Box>
      <List
        items={tab.rows.filter(({ orderType }) => filter === 0 || orderType === tab.filters[filter])}
        rowKey={(_row, index) => index}
        row={(one) => <Box style={look.card}>{tab.row(one)}</Box>}
      />
    </SamplePage>
  );
}

/** The mock-ups have no title bar: the back key leaves them. */
export const SamplePage = ({ heading, children }: { heading: string; children: ReactNode }) => (
  <Box style={look.page}>
    <Heading>
      <Text style={look.heading}>{heading}</Text>
    </Heading>
    {children}
  </Box>
);

interface ChoicesProps {
  names: readonly string[];
  chosen: number;
  onChoose: (index: number) => void;
}

/**
 * Keeps no state of its own: the mark follows `chosen`, so a tap shows only once the parent has
 * taken the index from `onChoose`.
 */
const Choices = ({ names, chosen, onChoose }: ChoicesProps) => (
  <Box style={look.column}>
    {names.map((name, index) => (
      <Touch
        key={name}
        style={look.choice}
        role="radio"
        checked={index === chosen}
        onPress={() => onChoose(index)}
      >
        <Text style={[look.text, index === chosen && look.red]}>{name}</Text>
      </Touch>
    ))}
  </Box>
);

/** One line of a sample: a text at the left, and some under each other at the right. Empty ones are left out. */
export const SampleLine = ({ left, right = [], red }: { left?: string; right?: string[]; red?: boolean }) => (
  <Box style={look.line}>
    <Text style={[look.text, look.left]}>{left}</Text>
    <Box style={look.right}>
      {right.filter(Boolean).map((text) => (
        <Text key={text} style={[look.text, red && look.red]}>
          {text}
        </Text>
      ))}
    </Box>
  </Box>
);

/**
 * The page leaves room for the phone's top bar itself, as it has no title bar to do so. `pre-line`
 * keeps the line break in a left text, such as the one after "报价截止时间". `left` takes the free width
 * even when it is empty, which holds the right column at the edge.
 */
const look = styles({
  page: { flex: 1, paddingTop: phoneBars.top, background: ground.card },
  heading: { padding: `14px ${space.edge}px`, fontSize: scale(52), fontWeight: 600, color: ink.main },
  choices: { flexDirection: "row", borderBlock: `1px solid ${stroke.divider}`, background: ground.inset },
  column: { width: "50%" },
  choice: { height: 44, padding: `0 ${space.edge}px`, justifyContent: "center" },
  card: { padding: `${space.near}px ${space.edge}px`, borderBottom: `${space.block}px solid ${ground.page}` },
  line: { padding: `${space.tight}px 0`, flexDirection: "row", gap: space.block },
  left: { flex: 1, whiteSpace: "pre-line" },
  right: { alignItems: "flex-end", gap: space.tight },
  text: { fontSize: scale(42), color: ink.main },
  red: { color: ink.red },
});
