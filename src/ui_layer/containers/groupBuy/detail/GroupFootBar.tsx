/*
 * Draws the foot of the group page and decides whether it invites into this group or leads to
 * others. The decision rests on status, places left and end time. Joining and loans are handed
 * back to the page, while the chat and the way to the channel are handled here.
 */
import { ChatService } from "@app/services/ChatService";
import { icons } from "@assets/icons";
import { DetailFootBar, FootIcon } from "@components/detail/DetailFootBar";
import { GroupBuyActivityStatus, type NewCarGroupBuyActivity } from "@components/groupBuy/activity";
import { backTo, codeOf, HelperUtils, netConfigs, openScene } from "@globals";

const CHAT_CLICK = 85;
const GROUP_BUY_CHANNEL = 6;

/**
 * Only an exact 0 means full: a running group whose remainNumber is missing still counts as having
 * places.
 */
export const hasPlaces = ({ status, remainNumber }: NewCarGroupBuyActivity): boolean =>
  codeOf(status) === GroupBuyActivityStatus.RUNNING && remainNumber !== 0;

interface GroupFootBarProps {
  group: NewCarGroupBuyActivity;
  onJoin: () => void;
  onLoan: () => void;
  /** Closes the page, where the channel isn't below it. */
  onLeave: () => void;
}

/** Invites into a group that is open, and else to another one. */
export function GroupFootBar({ group, onJoin, onLoan, onLeave }: GroupFootBarProps) {
  // An end time of 0 closes the group even while its status still says running.
  const isOpen = hasPlaces(group) && group.activityEndTimeSec !== 0;
  const jumpToChannel = () => {
    // If the channel is already open below, going back is enough. Otherwise this page closes
    // first, so that the channel takes its place instead of lying on top of it.
    if (backTo("NewCarChannel")) return;
    onLeave();
    openScene("NewCarChannel", { index: GROUP_BUY_CHANNEL });
  };
  const join = { text: "我要参团", note: `定金¥${group.depositPrice ?? "--"}`, onPress: onJoin };
  return (
    <DetailFootBar
      second={isOpen && netConfigs.finance_visible !== "1" && { text: "去分期", onPress: onLoan }}
      main={isOpen ? join : { text: "参加别的团", onPress: jumpToChannel }}
    >
      <FootIcon icon={icons.chat} caption="联系客服" onPress={() => chat(group)} />
    </DetailFootBar>
  );
}

function chat({ activitySku, merchantId, actPrice }: NewCarGroupBuyActivity): void {
  HelperUtils.uploadAction(CHAT_CLICK);
  ChatService.openChatWithGoodId(activitySku?.goodsSkuId, merchantId, "group", actPrice);
}
