// The blocks of a new car's first page, in the order in which they stand there.

import { carIcons } from "@assets/buyItNow";
import { GuessYouLikeStrip, type GuessYouLikeStripProps } from "@components/goods/GuessYouLikeStrip";
import { GuaranteeRow } from "@components/goods/page/GuaranteeRow";
import { Carousel } from "@components/pictures/Carousel";
import { LoadingImage } from "@components/pictures/LoadingImage";
import { RowArrow } from "@components/rows/RowArrow";
import { deviceWidth, f40, f44, f46, ground, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { Fragment, type ReactNode } from "react";

/** Other pictures begin at their first again. */
export const CarPictures = ({ pictures }: { pictures: readonly string[] }) =>
  pictures.length > 0 && (
    <Carousel
      key={pictures[0]}
      items={pictures}
      page={(uri) => <LoadingImage source={{ uri }} imgType="i800" fit="contain" style={look.picture} />}
      dots
      style={look.pictures}
    />
  );

/**
 * Only `name` must be passed, and even that may be undefined, which leaves the title empty.
 * Without `onChangeModel` the button is not drawn, but the rows for facts and prices stay in the
 * layout even when they hold nothing.
 */
interface CarHeadProps {
  name: string | undefined;
  /** Engine, gearbox and the like. Empty ones are left out. */
  facts?: readonly (string | undefined)[];
  /** Brings the button "更换车型". */
  onChangeModel?: () => void;
  /** The prices, side by side. */
  children?: ReactNode;
}

/**
 * The empty facts are filtered out before the rest are numbered, so a divider stands only between
 * two visible facts. For "1.5T", undefined and "自动" the places are 0 and 1, which gives one
 * divider, before "自动". The fact is its own key, so the facts of one head must differ.
 */
export const CarHead = ({ name, facts = [], onChangeModel, children }: CarHeadProps) => (
  <Box style={look.head}>
    <Box style={look.line}>
      <Text lines={2} style={look.name}>
        {name}
      </Text>
      {onChangeModel && (
        <Touch style={look.change} onPress={onChangeModel}>
          <Icon source={carIcons.change} size={16} color={ink.red} />
          <Text style={look.small}>更换车型</Text>
        </Touch>
      )}
    </Box>
    <Box style={[look.line, look.wraps]}>
      {facts.filter(Boolean).map((fact, place) => (
        <Fragment key={fact}>
          {place > 0 && <Box style={look.divider} />}
          <Text style={look.small}>{fact}</Text>
        </Fragment>
      ))}
    </Box>
    <Box style={[look.line, look.wraps, look.prices]}>{children}</Box>
  </Box>
);

/**
 * The button keeps no choice of its own: the owner passes the new `choice` after the sheet has
 * been used.
 */
interface ChoiceButtonProps {
  /** What was chosen in the options sheet; until then the button invites with `prompt`. */
  choice: string | undefined;
  /**
   * Also shown when `choice` is an empty string, since that counts as nothing chosen.
   */
  prompt: string;
  /**
   * Called with or without a choice, so the same tap lets the buyer choose again.
   */
  onPress: () => void;
}

/**
 * The plus sign and the prompt depend on the same test of `choice`, so they appear and vanish
 * together. A long choice widens the button from 60% of the screen up to the width of the band,
 * and is then held to one line.
 */
export const ChoiceButton = ({ choice, prompt, onPress }: ChoiceButtonProps) => (
  <Box style={look.choiceBand}>
    <Touch style={look.choice} onPress={onPress}>
      {!choice && <Text style={look.plus}>+</Text>}
      <Text lines={1} style={look.choiceText}>
        {choice || prompt}
      </Text>
    </Touch>
  </Box>
);

/**
 * The label falls back to "经销商" when the name is undefined or empty, so the button still has a
 * spoken name. The visible text has no such fallback and stays blank.
 */
export const DealerRow = ({ name, onPress }: { name: string | undefined; onPress: () => void }) => (
  <Touch style={[look.line, look.dealer]} feedback="underlay" label={name || "经销商"} onPress={onPress}>
    <Icon source={carIcons.dealer} size={18} color={ink.red} />
    <Text lines={1} style={look.dealerName}>
      {name}
    </Text>
    <RowArrow />
  </Touch>
);

/**
 * Takes no props: the four texts are the same for every car.
 */
export const CarBadges = () => <GuaranteeRow texts={["品质保证", "透明低价", "贴心服务", "买车有礼"]} />;

/**
 * Hands all its props on to the strip unchanged and adds only the gap above it.
 */
export const OtherCars = (strip: GuessYouLikeStripProps) => (
  <Box style={look.others}>
    <GuessYouLikeStrip {...strip} />
  </Box>
);

/**
 * `line` is shared by the title, the facts, the prices and the dealer row, so a change to it moves
 * all four. `name` and `dealerName` take the free width and push what follows them to the right
 * edge. The gradient of `pictures` shows wherever a picture fitted with "contain" leaves room. The
 * choice button's radius of 19 is half its least height of 38, which rounds its ends fully.
 */
const look = styles({
  pictures: { height: deviceWidth * 0.9, background: `linear-gradient(${ground.card}, #e9edf2)` },
  picture: { width: "100%", height: "100%" },
  head: { padding: `${scale(40)}px ${space.edge}px`, gap: space.tight, background: ground.card },
  line: { ...inRow, columnGap: space.near },
  wraps: { flexWrap: "wrap" },
  name: { flex: 1, fontSize: 17, lineHeight: "1.4", fontWeight: 600, wordBreak: "keep-all", color: ink.main },
  change: { paddingLeft: space.block, alignItems: "center", borderLeft: `1px solid ${stroke.divider}` },
  small: { fontSize: f40, color: ink.second },
  divider: { width: 1, height: 10, background: stroke.outline },
  prices: { marginTop: space.tight, alignItems: "baseline" },
  choiceBand: { padding: `0 ${space.edge}px ${scale(44)}px`, alignItems: "center", background: ground.card },
  choice: {
    minWidth: deviceWidth * 0.6,
    maxWidth: "100%",
    minHeight: 38,
    padding: "0 16px",
    ...inRow,
    justifyContent: "center",
    gap: 4,
    border: `1px solid ${stroke.outline}`,
    borderRadius: 19,
  },
  plus: { fontSize: 18, fontWeight: 300, color: ink.note },
  choiceText: { flexShrink: 1, fontSize: f44, color: ink.main },
  dealer: {
    minHeight: 48,
    padding: `0 ${space.edge}px`,
    borderTop: `1px solid ${stroke.divider}`,
    background: ground.card,
  },
  dealerName: { flex: 1, fontSize: f46, color: ink.main },
  others: { marginTop: space.block },
});
