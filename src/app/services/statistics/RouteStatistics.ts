import { currentCityName, customerid } from "@globals";
import { afterInteractions } from "@platform/interactions";
import type { RouterAction } from "@platform/router/Router";
import { FlowStatistics } from "./FlowStatistics";
import { newCarChannel } from "./PageFlowTracker";
import { SceneHistory } from "./SceneHistory";

const history = new SceneHistory();

/** Counts one page view for every scene that the router opens. */
export const RouteStatistics = {
  startRouteStatistics(action: RouterAction): void {
    const url = history.follow(action);
    if (!url) return;
    const view = {
      cityName: currentCityName,
      referer: history.referer ?? "",
      url,
      channel: newCarChannel,
      userId: customerid,
    };
    // The scene comes first.
    afterInteractions(() => FlowStatistics.startStatisticsFlow(view));
  },

  /** The router opens its first scene without an action. */
  startDefRouteStatistics(): void {
    RouteStatistics.startRouteStatistics({ type: "push", key: "MainScreen", params: {} });
  },
};
