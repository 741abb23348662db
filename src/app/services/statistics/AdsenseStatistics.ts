import { clock } from "@platform/clock";
import { PageFlowTracker, sendFlowMessage } from "./PageFlowTracker";

/** A tap on an advert of a content page. */
export interface AdsenseClickMessage {
  /** The page's id. */
  url?: string;
  /** The ids of the page, the floor and the advert, joined by "_". */
  adsenseCode?: string;
  adsenseName?: string;
  adsenseId?: string | number;
  channel?: string;
  referer?: string;
  flowType?: number;
}

export const AdsenseStatistics = {
  /** Waits one frame, so that the scene which the advert opens has been pushed. */
  action(message: AdsenseClickMessage): void {
    clock.frame(() => {
      const { flowType = 3, channel = PageFlowTracker.getRouterComPenultimate() } = message;
      sendFlowMessage({ ...message, flowType, channel });
    });
  },
};
