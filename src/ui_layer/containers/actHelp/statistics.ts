/*
 * Reports campaign events to FlowStatistics, stamped with the current time. `HelpEvent` is derived
 * from the keys of `EVENT_IDS`, so a new event needs its entry there first.
 */
import { FlowStatistics } from "@app/services/statistics/FlowStatistics";
import { clock } from "@platform/clock";

const EVENT_IDS = {
  goodsPage: "282",
  launchFromRow: "283",
  tasksPage: "284",
  launchAgain: "285",
  offer: "286",
  launchFromOffer: "287",
  skuSheet: "288",
  infoSheet: "289",
  invitation: "290",
  weixin: "291",
  moments: "292",
} as const;

export type HelpEvent = keyof typeof EVENT_IDS;

export const countEvent = (event: HelpEvent): void =>
  FlowStatistics.startStatisticsFlowEvent({
    eventId: EVENT_IDS[event],
    eventSource: 1,
    queryTime: clock.now(),
  });
