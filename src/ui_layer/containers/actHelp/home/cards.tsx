/*
 * Draws the two cards of the campaign: an offer on the goods page and a task of the user. Fields
 * of the answer pass through figure, givenText or codeOf before they are shown, so a missing
 * number reads as 0. For a task, TASK_KINDS maps the status to the wording, the button and the
 * click it reports; kindOfTask serves both the row here and the filter of the task list, which
 * keeps the two in step. Taps are reported upwards, except that the sold-out button calls
 * tellSoldOut itself.
 */
import { defaultHead } from "@assets/actHelp";
import { GoodsPicture } from "@components/goods/GoodsPicture";
import { PriceText } from "@components/prices/PriceText";
import {
  amountOf,
  codeOf,
  f40,
  f44,
  f46,
  f48,
  givenList,
  givenText,
  ground,
  ink,
  scale,
  space,
  stroke,
} from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { centred, inRow, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { tellSoldOut } from "../common";
import type { HelpActivityGoods, HelpTask } from "../requests";
import { SecondTimer } from "../SecondTimer";
import type { GoodsClick, TaskClick } from "./clicks";

/**
 * What amountOf cannot give becomes 0. For the stock this means that an offer without a figure is
 * shown as sold out.
 */
const figure = (value: unknown): number => amountOf(value) ?? 0;

/**
 * On an offer, CLICK_VIEW_ORDER_DETAIL comes from the card as a whole and leads to the page of the
 * offer; no order is involved. With a stock of 3 and a finalAmount of 0 the button reads "0元领";
 * with a stock of 0 it reads "已抢光" and starts no launch.
 */
export function GoodsRow({ row, onClick }: { row: HelpActivityGoods; onClick: (kind: GoodsClick) => void }) {
  // The first SKU stands for the offer, the same one from which the container takes the merchant.
  const [sku] = givenList(row.goodsSkus);
  return (
    <Touch style={[look.card, look.goods]} onPress={() => onClick("CLICK_VIEW_ORDER_DETAIL")}>
      <Box style={look.left}>
        <GoodsPicture uri={givenText(sku?.imgUrl)} style={look.picture} />
        <PriceText yuan={figure(row.amount)} asGiven p={42} line />
      </Box>
      <Box style={look.words}>
        <Text lines={2} style={look.name}>
          {givenText(sku?.goodsSkuName)}
        </Text>
        <Text style={look.note}>已领{figure(row.salesNum)}件</Text>
        <Box style={look.foot}>
          <Text style={look.needed}>需要{figure(row.needHelpNum)}人助力</Text>
          {figure(row.stock) > 0 ? (
            <CardButton text={`${figure(row.finalAmount)}元领`} onPress={() => onClick("CLICK_ZERO_GET")} />
          ) : (
            <CardButton text="已抢光" style={look.soldOut} onPress={tellSoldOut} />
          )}
        </Box>
      </Box>
    </Touch>
  );
}

interface TaskKind {
  /**
   * No status may appear in two kinds, since the first match wins.
   */
  statuses: readonly number[];
  /** Without it the countdown is shown. */
  state?: string;
  /** In place of how many are missing. */
  friendsLine?: string;
  button: string;
  click: TaskClick;
}

/**
 * Status 5, for example, finds the second entry: "已成功" in place of the countdown, the link to the
 * friends, and a button that leads to the order. A new status must be added here before its tasks
 * become visible at all.
 */
const TASK_KINDS: readonly TaskKind[] = [
  { statuses: [1], button: "继续分享", click: "CLICK_SHARE_AGAIN" },
  {
    statuses: [2, 5, 6],
    state: "已成功",
    friendsLine: "查看助力详情>",
    button: "查看订单",
    click: "CLICK_VIEW_ORDER_DETAIL",
  },
  { statuses: [3, 7], state: "已结束", button: "重新抢", click: "CLICK_GET_AGAIN" },
];

/**
 * Undefined for a status in no entry, such as 4; ActHelpMine then leaves the task out of its list.
 */
export const kindOfTask = ({ status }: HelpTask): TaskKind | undefined =>
  TASK_KINDS.find(({ statuses }) => statuses.includes(codeOf(status)));

interface TaskRowProps {
  task: HelpTask;
  onClick: (kind: TaskClick) => void;
  /**
   * Can be called only for a kind without a state text, because the timer is mounted for no other.
   */
  onTimeOver: () => void;
}

export function TaskRow({ task, onClick, onTimeOver }: TaskRowProps) {
  const kind = kindOfTask(task);
  if (!kind) return null;
  // Used by the kinds without a friendsLine, thus for status 1, 3 and 7. With 5 needed and 2 left
  // it reads "需5人助力,还差2人>".
  const missing = `需${figure(task.needHelpNum)}人助力,还差${figure(task.needHelpLeft)}人>`;
  return (
    <Box style={look.card}>
      <Box style={look.goods}>
        <Box style={look.left}>
          <GoodsPicture uri={givenText(task.goodsSkuImg)} style={look.picture} />
          <PriceText yuan={figure(task.finalAmount)} asGiven w="b" />
        </Box>
        <Box style={look.words}>
          <Text lines={2} style={look.name}>
            {givenText(task.goodsSkuName)}
          </Text>
          {kind.state ? (
            <Text style={look.state}>{kind.state}</Text>
          ) : (
            <SecondTimer
              timerTitle="离结束还有"
              remainingTime={task.timeLeft}
              timeOverCallBack={onTimeOver}
            />
          )}
          <Box style={look.foot}>
            <CardButton text={kind.button} onPress={() => onClick(kind.click)} />
          </Box>
        </Box>
      </Box>
      <Touch style={look.friends} onPress={() => onClick("CLICK_VIEW_HELP_DETAIL")}>
        <Heads pictures={Array.isArray(task.imageList) ? task.imageList : []} />
        <Text style={look.note}>{kind.friendsLine ?? missing}</Text>
      </Touch>
    </Box>
  );
}

/**
 * Shows four heads at most: six pictures give the first four. An empty list is replaced by one
 * blank entry, so a task without helpers still shows the default head.
 */
const Heads = ({ pictures }: { pictures: readonly unknown[] }) => (
  <Box style={look.heads}>
    {(pictures.length > 0 ? pictures.slice(0, 4) : [""]).map(givenText).map((uri, place) => (
      <Picture key={place} source={uri ? { uri } : defaultHead} style={look.head} />
    ))}
  </Box>
);

/**
 * The caller's style comes last, so the sold-out look can replace the red ground and the text
 * colour.
 */
const CardButton = ({ text, style, onPress }: { text: string; style?: Style; onPress: () => void }) => (
  <Touch style={[look.button, style]} onPress={onPress}>
    <Text lines={1}>{text}</Text>
  </Touch>
);

/**
 * The auto margins do the placing: the foot sinks to the bottom of the text column, and the button
 * moves to the right whether or not the tag with the needed helpers stands before it. The negative
 * margin makes the heads overlap.
 */
const look = styles({
  card: { margin: `${space.block}px ${space.block}px 0`, borderRadius: 10, background: ground.card },
  goods: { padding: scale(36), flexDirection: "row", gap: scale(36) },
  left: { alignItems: "center", gap: space.tight },
  picture: { width: scale(300), height: scale(300), borderRadius: 6, overflow: "hidden" },
  words: { flex: 1, gap: space.near },
  name: { fontSize: f48, lineHeight: "1.4", fontWeight: 600, color: ink.main },
  note: { fontSize: f40, color: ink.second },
  state: { fontSize: f44, fontWeight: 600, color: ink.red },
  foot: { marginTop: "auto", ...inRow, gap: space.tight },
  needed: {
    padding: "2px 6px",
    borderRadius: 4,
    fontSize: f40,
    color: ink.orange,
    background: ground.orangeTint,
  },
  button: {
    minWidth: scale(270),
    minHeight: 34,
    marginLeft: "auto",
    padding: "0 12px",
    ...centred,
    borderRadius: 17,
    fontSize: f46,
    fontWeight: 600,
    color: ink.onColour,
    background: ground.red,
  },
  soldOut: { color: ink.second, background: stroke.divider },
  friends: {
    minHeight: 45,
    margin: `0 ${scale(36)}px`,
    ...inRow,
    justifyContent: "space-between",
    borderTop: `1px solid ${stroke.divider}`,
  },
  heads: { flexDirection: "row" },
  head: { width: 28, height: 28, marginRight: -6, border: `2px solid ${ground.card}`, borderRadius: "50%" },
});
