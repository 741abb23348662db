/*
 * Lists the gifts of one cart line, grouped by promotion. giftsOf works them out from the line and
 * the rules, and each promotion becomes a row with its label in front and its presents, with their
 * counts, stacked beside it.
 */
import { globalstyles, ground, ink, space } from "@globals";
import { Box } from "@platform/view/Box";
import { type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { CartItemRecord } from "@store/slices/buycar";
import { giftsOf, type PromotionRules } from "./promotions";

interface GiftsProps {
  line: CartItemRecord;
  rules: PromotionRules;
  style?: Style;
}

/** What comes free with a line. Without a gift it takes no room. */
export function Gifts({ line, rules, style }: GiftsProps) {
  const promotions = giftsOf(line, rules);
  // An empty box would still show its margin, padding and tint.
  if (promotions.length === 0) return null;
  return (
    <Box style={[look.box, style]}>
      {promotions.map(({ id, labelled, presents }) => (
        <Box key={id} style={look.row}>
          <Text style={look.label}>{labelled && rules.giftLabel}</Text>
          <Box style={look.presents}>
            {presents.map(({ name, count }) => (
              <Box key={name} style={look.row}>
                <Text lines={1} style={[look.text, look.presents]}>
                  {name}
                </Text>
                <Text style={look.text}>x {count}</Text>
              </Box>
            ))}
          </Box>
        </Box>
      ))}
    </Box>
  );
}

const { f40 } = globalstyles;
/**
 * The label keeps a width of at least 3em even when it is empty, so the presents of a promotion
 * without a label still line up with those above.
 */
const look = styles({
  box: { marginTop: space.near, padding: space.near, borderRadius: 4, background: ground.orangeTint },
  row: { flexDirection: "row", gap: space.tight },
  label: { minWidth: "3em", whiteSpace: "nowrap", fontSize: f40, color: ink.orange },
  presents: { flex: 1 },
  text: { fontSize: f40, color: ink.second },
});
