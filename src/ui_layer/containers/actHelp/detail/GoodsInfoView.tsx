/*
 * Draws the price band of a SKU and, below it, the name and description. phaseOf turns the
 * activity's status into the sales text and the countdown's title, and a phase without a title has
 * no countdown. When the time is over the owner is told; nothing here changes the phase by itself.
 */
import { merchantPriceOf } from "@app/services/goods/sku";
import { PriceText } from "@components/prices/PriceText";
import { amountOf, codeOf, f40, f50, ground, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { GoodsSku } from "@store/GoodsDetail";
import type { HelpGoodsDetail } from "@store/slices/actHelpDetail";
import { CAMPAIGN_RED } from "../common";
import { SecondTimer } from "../SecondTimer";
import { ACT_GOODS_STATUS } from "./HelpDetailConstants";

/**
 * Each field is optional, so that an empty object can stand for goods that have no activity.
 */
export type HelpActivityInfo = Partial<NonNullable<HelpGoodsDetail["activity"]>>;

interface GoodsInfoViewProps {
  priceName: string;
  /** Shows the shop's badges above the name. */
  showType?: boolean;
  goodsInfo: GoodsSku;
  actInfo: HelpActivityInfo;
  /**
   * Both countdowns, to the start and to the end, finish here. OfferPage passes its load function,
   * so the next phase comes with a new answer.
   */
  timeOverCallBack: () => void;
}

/**
 * Status 3 with a salesNum of 25 gives "已售25件" and a countdown to the end. Status 1 says 0 sold
 * whatever salesNum holds, status 2 has text but no countdown, and an unknown status leaves both
 * out.
 */
function phaseOf({ status, salesNum }: HelpActivityInfo): { sold?: string; timerTitle?: string } {
  switch (codeOf(status)) {
    case ACT_GOODS_STATUS.ACT_NOT_START:
      return { sold: "已售0件", timerTitle: "距开始 " };
    case ACT_GOODS_STATUS.ACT_HAS_END:
      return { sold: "活动已结束" };
    case ACT_GOODS_STATUS.ACT_HAS_START:
      return { sold: `已售${amountOf(salesNum) ?? 0}件`, timerTitle: "距结束 " };
    default:
      return {};
  }
}

/** The red band with prices and time, and the name below it. */
export function GoodsInfoView(props: GoodsInfoViewProps) {
  const { priceName, showType = true, goodsInfo: sku, actInfo, timeOverCallBack } = props;
  const { sold, timerTitle } = phaseOf(actInfo);
  // A price that cannot be read is drawn as 0, both for the sale price and for the struck one
  // beside it.
  return (
    <>
      <Box style={look.band}>
        <PriceText
          yuan={amountOf(sku.salePrice) ?? 0}
          p={90}
          w="b"
          small
          fcNum={-1}
          containerStyle={look.price}
        />
        <Box style={look.beside}>
          <Text style={look.tag}>{priceName}</Text>
          <PriceText yuan={merchantPriceOf(sku) ?? 0} p={36} line fcNum={-1} containerStyle={look.former} />
        </Box>
        <Box style={look.end}>
          <Text style={look.sold}>{sold}</Text>
          {timerTitle && (
            <SecondTimer
              {...onRed}
              timerTitle={timerTitle}
              timeOverCallBack={timeOverCallBack}
              remainingTime={actInfo.timeLeft}
            />
          )}
        </Box>
      </Box>
      <Box style={look.head}>
        {showType && (
          <Box style={look.badges}>
            <Text style={[look.tag, look.own]}>自营</Text>
            <Text style={[look.tag, look.chosen]}>品牌精选</Text>
          </Box>
        )}
        <Text lines={2} style={look.name}>
          {sku.name}
        </Text>
        {sku.description && (
          <Text lines={2} style={look.description}>
            {sku.description}
          </Text>
        )}
      </Box>
    </>
  );
}

/**
 * Must stand above onRed and look, since both read it while the module loads.
 */
const YELLOW = "#fdff53";

/** For a countdown on a red ground. */
export const onRed = styles({
  boxStyle: { color: YELLOW, background: "#9a0214" },
  markStyle: { fontSize: 11, color: YELLOW },
});

/**
 * The own and chosen styles are laid over tag and change just its two colours, so a change to the
 * tag's shape reaches the badges too. The automatic left margin of end pushes the sales text and
 * the countdown to the right edge, and the band may wrap when the prices need the room.
 */
const look = styles({
  band: {
    padding: `8px ${scale(36)}px`,
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    gap: scale(16),
    color: ink.onColour,
    background: CAMPAIGN_RED,
  },
  price: { flexShrink: 0 },
  beside: { alignItems: "flex-start", gap: 2 },
  tag: {
    padding: "0 5px",
    borderRadius: 3,
    fontSize: 11,
    fontWeight: 600,
    color: ink.red,
    background: YELLOW,
  },
  badges: { flexDirection: "row", gap: space.tight },
  own: { color: ink.onColour, background: ground.red },
  chosen: { color: ink.onColour, background: "#7b3fc4" },
  former: { color: ground.redTint },
  end: { marginLeft: "auto", alignItems: "flex-end", gap: 3 },
  sold: { fontSize: f40 },
  head: { padding: `${scale(40)}px ${space.edge}px`, gap: space.tight, background: ground.card },
  name: { fontSize: f50, lineHeight: "1.4", fontWeight: 600, color: ink.main },
  description: { fontSize: f40, color: ink.note },
});
