/*
 * Draws one merchant's card: a head with the name, the promotions that apply, and below them
 * whatever lines the host passes as children. The promotions are worked out from the group and the
 * rules on each render, so the card has no state to keep in step. The tag is exported too, for
 * promotions shown elsewhere.
 */
import { checkoutIcons } from "@assets/checkout";
import { globalstyles, ground, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { CartMerchantGroup } from "@store/slices/buycar";
import type { ReactNode } from "react";
import { merchantPromotions, type PromotionRules } from "./promotions";

interface MerchantGroupProps {
  group: CartMerchantGroup;
  rules: PromotionRules;
  /** Stands before the merchant's name, such as the cart's check box. */
  lead?: ReactNode;
  /** Its lines. */
  children: ReactNode;
}

/** One merchant's card in the cart or a checkout: name, promotions, lines. */
export function MerchantGroup({ group, rules, lead, children }: MerchantGroupProps) {
  // An empty list leaves out the whole box below, whose padding and border would otherwise show as
  // a blank strip.
  const promotions = merchantPromotions(group, rules);
  return (
    <Box style={look.card}>
      <Box style={look.head}>
        {lead}
        <Icon source={checkoutIcons.shop} size={scale(58)} color={ink.main} />
        <Text lines={1} style={look.name}>
          {group.merchantName}
        </Text>
      </Box>
      {promotions.length > 0 && (
        <Box style={look.promotions}>
          {promotions.map(({ id, label, text }) => (
            <Box key={id} style={look.promotion}>
              <PromotionTag text={label} />
              <Text style={look.reason}>{text}</Text>
            </Box>
          ))}
        </Box>
      )}
      {children}
    </Box>
  );
}

/**
 * Stays on one line and doesn't shrink beside the reason, so it is the reason that wraps. A label
 * that is too long ends at the width of its container.
 */
export const PromotionTag = ({ text }: { text: string }) => (
  <Text lines={1} style={look.tag}>
    {text}
  </Text>
);

const { f36, f40, f46 } = globalstyles;
const divider = `1px solid ${stroke.divider}`;
/**
 * The head is never lower than 45: where scale(140) comes to 40 it is 45 high, where it comes to
 * 50 it is 50. Head and promotions each draw their own lower border, so the head is closed off
 * even if no promotions follow.
 */
const look = styles({
  card: { marginTop: scale(40), background: ground.card },
  head: {
    minHeight: Math.max(45, scale(140)),
    padding: `0 ${space.edge}px`,
    flexDirection: "row",
    alignItems: "center",
    gap: space.near,
    borderBottom: divider,
  },
  name: { flex: 1, fontSize: f46, fontWeight: 600, color: ink.main },
  promotions: { padding: `${space.block}px ${space.edge}px`, gap: space.near, borderBottom: divider },
  promotion: { flexDirection: "row", alignItems: "center", gap: space.near },
  reason: { flex: 1, fontSize: f40, color: ink.second },
  tag: {
    flexShrink: 0,
    alignSelf: "flex-start",
    maxWidth: "100%",
    padding: "0 4px",
    border: `1px solid ${ink.red}`,
    borderRadius: 3,
    fontSize: f36,
    color: ink.red,
  },
});
