/*
 * Builds the foot bar of an offer: chat, the plain purchase and one button that depends on stock
 * and activity status. statusButtonOf picks that button, and BottomView gives it the main place
 * with the purchase beside it. Taps and the end of the countdown are told to the owner as action
 * codes; only the chat is opened from here.
 */
import { ChatService } from "@app/services/ChatService";
import { icons } from "@assets/icons";
import { DetailFootBar, type FootButton, FootIcon } from "@components/detail/DetailFootBar";
import { amountOf, codeOf, ink, stroke } from "@globals";
import { clock } from "@platform/clock";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { GoodsSku } from "@store/GoodsDetail";
import { useMemo } from "react";
import { CAMPAIGN_RED } from "../common";
import { SecondTimer } from "../SecondTimer";
import { type HelpActivityInfo, onRed } from "./GoodsInfoView";
import {
  BOTTOM_BAR_ACTION_TYPE as ACTION,
  type BottomAction,
  BOTTOM_BAR_ACTIVITY_STATUS as STATUS,
} from "./HelpDetailConstants";

interface BottomViewProps {
  /** The campaign has pieces of the SKU left. */
  isSale: boolean;
  goodsSku: GoodsSku;
  actInfo: HelpActivityInfo;
  bottomAction: (action: BottomAction) => void;
}

/**
 * Stock comes before status: with isSale false the sold-out button is shown even for status 1,
 * which would otherwise count down to the start. Undefined means that the campaign has no button
 * to offer.
 */
function statusButtonOf(props: BottomViewProps, startsAt: number): FootButton | undefined {
  const { isSale, goodsSku, actInfo, bottomAction } = props;
  // Goods without an activity come with an empty object. Without this check they would show as
  // sold out when isSale is false, instead of leaving just the plain purchase.
  if (Object.keys(actInfo).length === 0) return undefined;
  const idle = { disabled: true, onPress() {} };
  switch (isSale ? codeOf(actInfo.status) : STATUS.SOLD_OUT) {
    case STATUS.NO_MONEY_GET:
      return {
        text: `${amountOf(goodsSku.salePrice) ?? 0}元领`,
        onPress: () => bottomAction(ACTION.NO_MONEY_GET),
      };
    case STATUS.NOT_START: {
      const text = <UntilStart startsAt={startsAt} onEnd={() => bottomAction(ACTION.TIMER_OVER)} />;
      return { ...idle, text, style: look.coming };
    }
    case STATUS.ACT_DID_END:
      return { ...idle, text: "活动已结束" };
    case STATUS.SOLD_OUT:
      return { text: "已抢光", style: look.soldOut, onPress: () => bottomAction(ACTION.GOODS_SOLD_OUT) };
    default:
      return undefined;
  }
}

function UntilStart({ startsAt, onEnd }: { startsAt: number; onEnd: () => void }) {
  // Taken from the fixed start, so a countdown that is mounted late is still right: with startsAt
  // 100000 and the clock at 40000 it gets 60000. The memo keeps that number unchanged while the
  // bar is drawn again.
  const remainingTime = useMemo(() => startsAt - clock.now(), [startsAt]);
  return (
    <Box style={look.untilStart}>
      <Text style={onRed.markStyle}>距开始</Text>
      <SecondTimer {...onRed} remainingTime={remainingTime} timeOverCallBack={onEnd} />
    </Box>
  );
}

/** Customer service, the plain purchase, and what the campaign offers now. */
export function BottomView(props: BottomViewProps) {
  const { goodsSku, actInfo, bottomAction } = props;
  const chat = () => {
    ChatService.openChatWithGoodId(goodsSku.goodsId, goodsSku.merchantId, "help", actInfo.finalAmount);
    bottomAction(ACTION.CONTACT_US);
  };
  const buy = { text: "直接购买", onPress: () => bottomAction(ACTION.BUY_NOW) };
  // The countdown comes and goes with the SKU; its time runs on.
  const startsAt = useMemo(() => clock.now() + (amountOf(actInfo.timeLeft) ?? 0), [actInfo]);
  // Without a status button the second place stays empty and the purchase moves into the main one.
  const status = statusButtonOf(props, startsAt);
  return (
    <DetailFootBar second={status && buy} main={status ?? buy}>
      <Box style={look.service}>
        <FootIcon icon={icons.chat} caption="联系客服" onPress={chat} />
      </Box>
    </DetailFootBar>
  );
}

const look = styles({
  service: { flex: 1 },
  coming: { minWidth: 120, background: CAMPAIGN_RED },
  untilStart: { alignItems: "center", gap: 2 },
  soldOut: { color: ink.second, background: stroke.divider },
});
