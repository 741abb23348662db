import { currentCityName, isAndroid, LogErr, LogInfo, User } from "@globals";
import { loadPatiently } from "@platform/appCode";
import type { RouterAction } from "@platform/router/Router";
import { SceneHistory } from "./SceneHistory";

/** A channel says which half of the app a message comes from, and the platform. */
export const newCarChannel = isAndroid ? "NCAR_ANDROID" : "DODU_DIZ";
export const carLifeChannel = isAndroid ? "LIFE_ANDROID" : "LIFE_IOS";
const LAST_NEW_CAR_TAB = 1;

const history = new SceneHistory();
const tabChannel = () => (PageFlowTracker.channel > LAST_NEW_CAR_TAB ? carLifeChannel : newCarChannel);

/** Knows where the user comes from. */
export const PageFlowTracker = {
  /** The selected tab of the main screen, which sets it. */
  channel: 0,
  routerComArr: history.keys as readonly string[],

  getRouterComPenultimate: (): string => history.referer ?? tabChannel(),

  action(action: RouterAction): void {
    const opened = history.follow(action);
    if (opened) PageFlowTracker.sendMessage(opened);
  },

  sendMessage(key: string): void {
    sendFlowMessage({ flowType: 1, channel: tabChannel(), pageName: key, url: key });
  },
};

interface FlowMessage {
  flowType: number;
  channel: string;
  url?: string;
  referer?: string;
}

let uploader: Promise<typeof import("./StatisticsUploader")> | undefined;

/** Sends a message together with what all of them carry: the user, the city and the scene before. */
export function sendFlowMessage<M extends FlowMessage>(message: M): void {
  LogInfo("埋点消息====", message.flowType, message.url);
  const whole = {
    ...message,
    referer: message.referer ?? PageFlowTracker.getRouterComPenultimate(),
    passportId: User.token,
    cityName: currentCityName,
  };
  // Nothing is sent before the user does something.
  uploader ??= loadPatiently(() => import("./StatisticsUploader"));
  uploader
    .then(({ StatisticsUploader }) => StatisticsUploader.inputOneMessage(whole))
    .catch((error) => LogErr("PageFlowTracker", error));
}
