/*
 * Draws one dealer as a row that serves as plain information, as a button or as a check box,
 * depending on `onPress` and `checked`. The words are built once and then put into either a box or
 * a touchable frame, so all three look alike. The badge comes from the dealer's type unless the
 * caller decides.
 */
import { RowArrow } from "@components/rows/RowArrow";
import { f40, f48, givenText, ground, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";
import { type AgencyInfo, is4S } from "./AgencyInfo";

interface DealerRowProps {
  dealer: AgencyInfo;
  /** Whether "4S店" stands before the name; else as the dealer's type says. */
  badge?: boolean;
  tone?: "orange" | "grey";
  addressLines?: number;
  /** Stands before the address. */
  addressIcon?: string;
  /** Before the words, such as a tick. */
  lead?: ReactNode;
  /** At the end of the name's line, in place of the arrow. */
  end?: ReactNode;
  /** Makes the row a check box. */
  checked?: boolean;
  onPress?: (() => void) | undefined;
  style?: Style;
}

/** A dealer's name and address. */
export function DealerRow(props: DealerRowProps) {
  // The default applies only when `badge` is left out: an explicit `false` hides the badge even
  // for a 4S shop.
  const { dealer, badge = is4S(dealer), tone, addressLines = 1, addressIcon } = props;
  const { lead, end, checked, onPress, style } = props;
  // An arrow promises a way onward, so a check box has none, nor has a row that can't be pressed.
  // `end ?? arrow` below falls back to it only when `end` is null or undefined; `end={false}`
  // leaves the place empty.
  const arrow = onPress && checked === undefined && <RowArrow />;
  const content = (
    <>
      {lead}
      <Box style={look.words}>
        <Box style={look.line}>
          {badge && <DealerBadge tone={tone} />}
          <Text lines={1} style={look.name}>
            {givenText(dealer.name)}
          </Text>
          {end ?? arrow}
        </Box>
        <Box style={look.place}>
          {addressIcon && <Icon source={addressIcon} size={14} color={ink.note} />}
          <Text lines={addressLines} style={look.address}>
            {givenText(dealer.address)}
          </Text>
        </Box>
      </Box>
    </>
  );
  // Without `onPress` the row has no role and no feedback, and `checked` only keeps the arrow
  // away.
  if (!onPress) return <Box style={[look.row, style]}>{content}</Box>;
  return (
    <Touch
      style={[look.row, style]}
      feedback="underlay"
      role={checked === undefined ? "button" : "checkbox"}
      checked={checked}
      onPress={onPress}
    >
      {content}
    </Touch>
  );
}

/**
 * The tone is also the key of its style in `look`, so a new tone needs a style of the same name. A
 * row that passes no tone gets orange here.
 */
const DealerBadge = ({ tone = "orange" }: { tone?: DealerRowProps["tone"] }) => (
  <Text style={[look.badge, look[tone]]}>4S店</Text>
);

const look = styles({
  row: {
    padding: `${scale(44)}px ${space.edge}px`,
    ...inRow,
    gap: scale(36),
    borderTop: `1px solid ${stroke.divider}`,
    background: ground.card,
  },
  words: { flex: 1, gap: space.near },
  line: { ...inRow, gap: space.near },
  place: { ...inRow, gap: space.tight },
  name: { flex: 1, fontSize: f48, color: ink.main },
  address: { flex: 1, fontSize: f40, color: ink.note },
  badge: {
    padding: "0 4px",
    borderRadius: 3,
    fontSize: 11,
    lineHeight: 16,
    whiteSpace: "nowrap",
    color: ink.onColour,
  },
  orange: { background: ground.orange },
  grey: { background: ink.second },
});
