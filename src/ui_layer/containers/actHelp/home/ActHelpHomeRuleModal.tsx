/*
 * Shows the campaign's rule text in a closable card, which the owner controls directly, as the ref
 * is handed on to ClosableCard.
 */
import { f44, ink, scale, space } from "@globals";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { Ref } from "react";
import { ClosableCard } from "../ClosableCard";

export const ActHelpHomeRuleModal = ({
  ruleContent = "",
  ref,
}: {
  ruleContent?: string;
  ref: Ref<ClosableCard>;
}) => (
  <ClosableCard ref={ref} title="活动规则">
    <Scroll style={look.area}>
      <Text style={look.rule}>{ruleContent}</Text>
    </Scroll>
  </ClosableCard>
);

/**
 * The text area may shrink below its set height where room is short but does not grow beyond it.
 */
const look = styles({
  area: { flex: "0 1 auto", height: scale(750), boxShadow: "inset 0 -10px 10px -10px rgba(0,0,0,.2)" },
  rule: {
    padding: space.edge,
    fontSize: f44,
    lineHeight: "1.7",
    whiteSpace: "pre-line",
    color: ink.second,
  },
});
