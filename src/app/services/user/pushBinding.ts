import { HelperUtils, LogErr } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { HttpClient } from "@network/HttpClient";
import { RequestLogStore } from "@network/RequestLogStore";
import { SessionStore } from "@network/SessionStore";
import { os } from "@platform/device";
import type { DeviceRecord } from "@platform/native/DeviceInfoModule";
import { nativeModule } from "@platform/native/registry";

declare module "@platform/native/PushClient" {
  interface PushClient {
    /** The id under which the push service reaches this device. */
    getRegistrationID?(answer: (id?: string) => void): void;
  }
}

/** Lets messages for a customer reach this device. */
export const bindAppDevice = (customerId: number | string = ""): Promise<void> =>
  tellPushService(ApiEndpoints.USER_PUSH_BIND_DEVICE, customerId, true);

/** From now on the device belongs to nobody. */
export const unbindAppDevice = (): Promise<void> =>
  tellPushService(ApiEndpoints.USER_PUSH_UNBIND_DEVICE, "", false);

/** The app works without push messages, so no failure goes beyond this. */
async function tellPushService(address: string, customerId: number | string, withToken: boolean) {
  const session = SessionStore.session();
  try {
    const clientId = await registrationId();
    logRegistration(address, clientId);
    const { devid, osVer, deviceToken } = await deviceRecord();
    // Too late: the device would go back to the former customer.
    if (session !== SessionStore.session()) return;
    const device = {
      customerId,
      deviceId: devid,
      deviceType: os === "ios" ? "2" : "1",
      clientId,
      devicetoken: (withToken && os === "ios" && deviceToken) || "",
      os,
      osVersion: osVer ?? "",
    };
    await HttpClient.get(addressOf(address, device));
  } catch (error) {
    LogErr("pushBinding", error);
  }
}

const registrationId = () =>
  new Promise<string>((answer) => {
    const client = nativeModule("PushClient");
    if (client?.getRegistrationID) client.getRegistrationID((id) => answer(id ?? ""));
    else answer("");
  });

/** Android answers by the callback, iOS by the promise. */
const deviceRecord = () =>
  new Promise<DeviceRecord>((answer, fail) => {
    HelperUtils.getDeviceInfo().getAllDeviceInfo?.(answer)?.then(answer, fail);
  });

/** Testers look the id up in the request log. */
function logRegistration(url: string, id: string): void {
  const fields = { time: id, body: id, isFormData: id, header: id };
  RequestLogStore.handleRequestLog(true, true, { url, method: `推送注册 ${id}`, ...fields });
}
