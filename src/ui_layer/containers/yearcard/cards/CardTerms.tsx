/*
 * Shows what a card gives, as two benefits side by side, and below them the rules from the card's
 * own description. The card's type picks between two sets of wording, while the rules text comes
 * with the card. It can be drawn without a card, which leaves the rules empty.
 */
import { SUB_CARD, type YearCard } from "@components/yearcard/records";
import { codeOf, ground, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import oilSign from "@tabler/icons/outline/droplet.svg?raw";
import checkSign from "@tabler/icons/outline/shield-check.svg?raw";

/**
 * Both sets need the same three keys, because `CardTerms` destructures whichever is chosen.
 */
const TERMS = {
  year: { service: "全年免费基础保养", check: "全年免费安全检测", heading: "年卡权益及活动规则" },
  sub: { service: "免费基础保养", check: "免费安全检测", heading: "超值小保养权益及活动规则" },
};

/** What a card gives, and its rules. */
export function CardTerms({ card }: { card: YearCard | undefined }) {
  // Only `SUB_CARD` selects the second set; every other code falls to the year wording. The
  // optional chaining lets a missing card or missing `annualcarCard` through without throwing.
  const { service, check, heading } = codeOf(card?.annualcarCard?.type) === SUB_CARD ? TERMS.sub : TERMS.year;
  return (
    <Box style={look.terms}>
      <Box style={look.row}>
        <Benefit icon={oilSign} text={service} />
        <Box style={look.divider} />
        <Benefit icon={checkSign} text={check} />
      </Box>
      <Box style={look.panel}>
        <Box style={look.row}>
          <Box style={look.line} />
          <Text style={look.heading}>{heading}</Text>
          <Box style={look.line} />
        </Box>
        <Text style={look.rules}>{card?.description}</Text>
      </Box>
    </Box>
  );
}

/**
 * `icon` is the SVG's markup, not an address, because the `?raw` imports yield the file's text.
 * `flex: 1` gives both benefits the same width, which keeps the divider in the middle.
 */
const Benefit = ({ icon, text }: { icon: string; text: string }) => (
  <Box style={look.benefit}>
    <Box style={look.disc}>
      <Icon source={icon} size={scale(76)} color={ink.orange} />
    </Box>
    <Text style={look.text}>{text}</Text>
  </Box>
);

/**
 * `pre-line` keeps the line breaks of the description, which HTML would otherwise fold into
 * spaces. The panel's minimum height holds its size when the text is short or missing, and the two
 * `line` boxes share the free width so the heading stays centred.
 */
const look = styles({
  terms: { padding: `${space.near}px ${scale(78)}px ${scale(60)}px`, gap: scale(60) },
  row: { ...inRow, gap: space.block },
  benefit: { flex: 1, alignItems: "center", gap: space.near },
  disc: { padding: scale(30), borderRadius: "50%", background: ground.orangeTint },
  text: { fontSize: scale(42), color: ink.main },
  divider: { width: 1, height: scale(150), background: stroke.divider },
  panel: {
    minHeight: scale(840),
    padding: space.edge,
    gap: scale(40),
    borderRadius: scale(30),
    background: ground.inset,
  },
  line: { flex: 1, height: 1, background: stroke.outline },
  heading: { fontSize: scale(46), fontWeight: 600, color: ink.main },
  rules: { fontSize: scale(42), lineHeight: "1.75em", whiteSpace: "pre-line", color: ink.second },
});
