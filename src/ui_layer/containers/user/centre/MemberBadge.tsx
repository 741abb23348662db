/*
 * Draws a small label with an icon for certain kinds of member, looked up by number in a table. A
 * new kind needs only an entry there.
 */
import { userIcons } from "@assets/user";
import { scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

const badges: Readonly<Record<number, { icon: string; text: string }>> = {
  2: { icon: userIcons.merchant, text: "商家" },
  3: { icon: userIcons.crown, text: "VIP" },
};

/** What kind of member the user is; ordinary ones have no badge. */
export function MemberBadge({ type = 1 }: { type: number | undefined }) {
  // A missing type counts as 1, which has no entry, so nothing is drawn until the type is known.
  const badge = badges[type];
  if (!badge) return null;
  return (
    <Box style={look.badge}>
      <Icon source={badge.icon} size={scale(38)} />
      <Text style={look.text}>{badge.text}</Text>
    </Box>
  );
}

/**
 * The radius of 28 is half the height of 56, which makes the ends fully round.
 */
const look = styles({
  badge: {
    height: scale(56),
    padding: `0 ${scale(18)}px`,
    ...inRow,
    gap: scale(8),
    borderRadius: scale(28),
    background: "linear-gradient(100deg, #ffe9c7, #ffc983)",
    color: "#8a4b12",
  },
  text: { fontSize: scale(36), fontWeight: "bold" },
});
