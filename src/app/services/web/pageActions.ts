/*
 * Maps the names that pages call to what the app does for them. Each action gets the whole message
 * and the host: what concerns the page's own screen goes through the host, the rest to the router,
 * the jumps and the services. Fields of a message may be of any kind, so they are converted or
 * checked before use.
 */
import { HelperUtils, isRecord, LogErr } from "@globals";
import { router } from "@platform/router/Router";
import { FileUtils } from "../FileUtils";
import { actions as jumpActions } from "../jumps/jumpTargets";
import { showMainTab } from "../jumps/MainTabs";
import { openTarget, ourService } from "../jumps/openTarget";
import { jumpTo } from "../jumps/PageJumpRegistry";
import { callPhone, openAddress } from "../openAddress";
import { CommonWebUploadHandler } from "./CommonWebUploadHandler";
import { payForPage } from "./payForPage";
import { cardOf, shareAtOnce } from "./shareCards";
import type { PageAction, PageActions } from "./WebPageHost";

const soundAction: PageAction = (message, host) => host.sound.onHandle(message);

/** What every page can ask for, whatever its protocol. */
export const pageActions: PageActions = {
  GoBack: (_message, host) => host.go(-1),
  GoForward: (_message, host) => host.go(1),
  Reload: (_message, host) => host.go(0),
  pop: (_message, host) => host.closeScene(),
  popTo: ({ pageName }) => router.popTo(String(pageName)),
  // `index` counts for the main screen alone; other names go to the router as they are.
  pushToPage: ({ pageName, index }) =>
    pageName === "MainScreen" ? showMainTab(index) : router.popTo(String(pageName)),
  mainScreen: (message) => jumpActions.mainScreen?.(message, ourService),
  // A `jump` that is no record ends here as false, and nothing opens.
  pageJump: ({ jump }) => isRecord(jump) && jumpTo(jump),
  normalSelectCity: ({ params }) => openTarget("NormalSelectCityForWeb", isRecord(params) ? params : {}),

  openURL: ({ url }) => openAddress(url),
  callphone: ({ phoneNumber }) => callPhone(phoneNumber),
  uploadAction: ({ actionId }) => actionId && HelperUtils.uploadAction(String(actionId)),

  // `share` wins over `shareObj`. Without a record the card is undefined, which leaves the choice
  // to the host. A height that is missing or no number becomes 0.
  share: ({ share, shareObj, bottomHeight }, host) =>
    host.share(cardOf(share ?? shareObj), Number(bottomHeight) || 0),
  shareToWxFriend: shareAtOnce("shareToWXFriend"),
  shareToWXTimeLine: shareAtOnce("shareToWXTimeLine"),

  pay: payForPage,

  async savePhoto({ source }, host) {
    // Both endings become a boolean, so a failed save is logged and still answered, with `result`
    // false.
    const saving = FileUtils.saveImageToCameraRoll(String(source));
    const result = await saving.then(
      () => true,
      (error) => {
        LogErr("savePhoto", error);
        return false;
      },
    );
    host.sendMessage({ actionName: "savePhotoResult", result });
  },
  startRecord: soundAction,
  stopRecord: soundAction,
  startPlay: soundAction,
  pausePlay: soundAction,
  async upLoadAudio(message, host) {
    // What the upload resolves to is itself the message for the page.
    host.sendMessage(await CommonWebUploadHandler.uploadAudio2(host.sound.recorded(message.uri), message));
  },
};
