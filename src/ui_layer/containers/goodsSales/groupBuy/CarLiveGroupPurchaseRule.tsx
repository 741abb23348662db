/*
 * Shows the rules of group buying as a numbered, scrolling list of fixed texts.
 */
import { TitledPage } from "@components/bars/TitledPage";
import { ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

/**
 * The position gives the number shown, so inserting a rule renumbers those after it. Each text
 * also serves as its React key and must therefore be unique.
 */
const RULES = [
  "拼团成功：自开团起24小时内，参团人数达到成团人数，即为拼团成功。只有在成团人数以内下单并完成支付的用户，才计为团员。",
  "拼团失败：开团24小时后人数仍不足的，即为拼团失败。已支付的订单将在24小时内原路退款。",
  "高峰期间同时支付的人数较多时，以支付完成的先后顺序确定团员，满员后的订单无法参团。",
  "拼团进度可在“我的 - 我的团购”中随时查看，也可以在那里邀请好友参团。",
  "活动期间，拼团成功的团员不能退团或取消订单。收货后如需退货，按商品的退换货规则办理。",
  "拼团商品已享受活动价，不能同时使用优惠券或参加其他优惠活动。",
  "拼团商品数量有限，售完即止。因缺货而无法发货的订单，将全额退款。",
  "只能在活动期间开团和参团，活动开始前和结束后均无法参加。",
];

export default function CarLiveGroupPurchaseRule() {
  return (
    <TitledPage title="拼团规则说明" white>
      <Scroll contentStyle={look.rules}>
        {RULES.map((rule, place) => (
          <Box key={rule} style={look.rule}>
            <Text style={look.number}>{`${place + 1}.    `}</Text>
            <Text style={look.text}>{rule}</Text>
          </Box>
        ))}
      </Scroll>
    </TitledPage>
  );
}

/**
 * `pre` keeps the four spaces after the number, which would otherwise collapse. `flex: 1` gives
 * the text the remaining width, so long rules wrap beside their number and not under it.
 */
const look = styles({
  rules: { padding: `${scale(70)}px ${space.edge}px`, gap: scale(80) },
  rule: { flexDirection: "row", fontSize: scale(50), lineHeight: "1.65" },
  number: { whiteSpace: "pre", fontWeight: "bold", color: ink.red },
  text: { flex: 1, color: ink.main },
});
