import { callChat } from "@app/services/ChatService";
import { startLive } from "@app/services/live/LiveRoomLauncher";
import { FlowStatistics } from "@app/services/statistics/FlowStatistics";
import { LogErr, LogInfo, STORAGE, settings } from "@globals";
import { showAlert } from "@platform/overlay/alert";
import { liveRoom, physicalGoods } from "./samples";

/** The discover tab stores each column's copy under one of these and the column's id. */
const DISCOVER_CACHES = ["DISCOVERYLISTDATA", "DISCOVERYSWIPERDATA"];

export function clearDiscoverCaches(): void {
  for (const start of DISCOVER_CACHES)
    STORAGE.removeStartingWith(start).catch((error) => LogErr(start, error));
  showAlert({ message: "清除配置" });
}

/** Without the sign-in that users are asked for. */
export const openChat = (): void =>
  callChat((chat) => chat.openChatWithGoodId(physicalGoods().skuId, settings.chatGroups.production, ""));

export function sendPageStatistic(): void {
  LogInfo("======cilcked Statistics========");
  FlowStatistics.startStatisticsFlow({ flowType: 1 });
}

export const openLiveRoom = (): void => void startLive(liveRoom.id, liveRoom.share, liveRoom.articleId);

/** A callback that writes what a screen hands back to the developer log. */
export const logAs = (name: string) => (answer: unknown) => LogInfo(`${name} : ${JSON.stringify(answer)}`);
