import { readJumpRecord } from "@app/services/jumps/JumpRecord";
import { HelperUtils, isAndroid } from "@globals";
import { restoreUser } from "@network/restoreUser";
import { nativeModule } from "@platform/native/registry";
import { openLaunchMessage } from "./openPushMessage";

let read = false;

/** Opens the push message that launched the app, once nothing of the launch lies over the screens. */
export async function readLaunchMessage(): Promise<void> {
  if (read) return;
  read = true;
  await restoreUser();
  if (isAndroid) {
    HelperUtils.getDeviceInfo().getJPushMsg?.((text) => openLaunchMessage(readJumpRecord(text)));
  } else {
    nativeModule("NetInfoSelf")
      ?.getRemoteMessageInfo?.()
      .then(openLaunchMessage, () => {});
  }
}
