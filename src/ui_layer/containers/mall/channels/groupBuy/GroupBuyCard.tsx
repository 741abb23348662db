/*
 * Draws one group buy as a poster with its group size, prices and name. The status code picks an
 * entry from MARKS_BY_STATUS, which supplies the words of the status pill, an optional stamp and
 * an optional arrow. The tap is handed back to the caller with the whole group.
 */
import { icons } from "@assets/icons";
import { type NewCarGroupBuyActivity, withColours } from "@components/groupBuy/activity";
import { PosterCard } from "@components/newCar/channel/cards";
import { OfferPrice, Pill, PillText, Stamp } from "@components/newCar/channel/marks";
import { SPACED } from "@components/prices/PriceText";
import { codeOf, ink, scale, space, stroke } from "@globals";
import { Icon } from "@platform/view/Icon";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

interface Marks {
  text: string;
  stamp?: { text: string; color?: string };
  /**
   * Adds the arrow to the status pill and nothing more; the card can be pressed in every status.
   */
  joins?: true;
}

const ENDED = { text: "已结束" };
/**
 * Statuses 1 and 2 share this object and 3 spreads it, so a change to its text reaches all three.
 */
const COMING: Marks = { text: "即将开团" };
const FAILED: Marks = { text: "未成团", stamp: ENDED };

const MARKS_BY_STATUS: Readonly<Record<number, Marks>> = {
  1: COMING,
  2: COMING,
  3: { ...COMING, stamp: { text: "即将开始", color: ink.orange } },
  4: FAILED,
  5: FAILED,
  6: FAILED,
  7: { text: "立即参团", joins: true },
  8: { text: "已成团", stamp: ENDED },
  9: FAILED,
};

interface GroupBuyCardProps {
  group: NewCarGroupBuyActivity;
  onPress: (group: NewCarGroupBuyActivity) => void;
}

export function GroupBuyCard({ group, onPress }: GroupBuyCardProps) {
  const { banners, actPriceStr, groupNumber, activitySku } = group;
  // A status outside the table gives undefined, although the table's type may not say so, hence
  // the checks on marks below. Status 7 gives "立即参团" with an arrow, 8 gives "已成团" with the "已结束"
  // stamp, and 10 gives neither pill nor stamp.
  const marks = MARKS_BY_STATUS[codeOf(group.status)];
  const over = (
    <>
      <Pill style={look.size}>
        <PillText>{`${groupNumber ?? 0}人团`}</PillText>
      </Pill>
      {marks && (
        <Pill tone="white" style={look.status}>
          <PillText>{marks.text}</PillText>
          {marks.joins && <Icon source={icons.next} size={scale(42)} />}
        </Pill>
      )}
      {marks?.stamp && <Stamp {...marks.stamp} />}
    </>
  );
  // A group without a guide price passes "0.00" to OfferPrice, and one without banners passes an
  // undefined picture.
  return (
    <PosterCard picture={banners?.[0]?.image} height={586} over={over} onPress={() => onPress(group)}>
      <OfferPrice
        price={actPriceStr}
        guide={activitySku?.suggestPriceStr ?? "0.00"}
        sign={SPACED}
        size={66}
        style={look.prices}
      />
      <Text lines={2} style={look.name}>
        {withColours(activitySku?.goodsName, activitySku?.spec)}
      </Text>
    </PosterCard>
  );
}

const look = styles({
  size: { position: "absolute", top: space.block, left: space.edge },
  status: { position: "absolute", bottom: space.block, left: space.edge },
  prices: { flexDirection: "column" },
  name: {
    flex: 1,
    paddingLeft: space.block,
    borderLeft: `1px solid ${stroke.divider}`,
    fontSize: scale(42),
    wordBreak: "keep-all",
    color: ink.main,
  },
});
