import { HelperUtils, LogErr } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { HttpClient } from "@network/HttpClient";
import { RequestLogStore } from "@network/RequestLogStore";
import { SessionStore } from "@network/SessionStore";
import { os } from "@platform/device";
import { nativeModule } from "@platform/native/registry";
import type { DeviceRecord } from "@platform/native/shell";
import { unchanged } from "@platform/unchanged";

/** Lets messages for a customer reach this device. */
export const bindAppDevice = (customerId: number | string = ""): Promise<void> =>
  tellPushService(ApiEndpoints.USER_PUSH_BIND_DEVICE, customerId, true);

/** From now on the device belongs to nobody. */
export const unbindAppDevice = (): Promise<void> =>
  tellPushService(ApiEndpoints.USER_PUSH_UNBIND_DEVICE, "", false);

/** The app works without push messages, so no failure goes beyond this. */
async function tellPushService(address: string, customerId: number | string, withToken: boolean) {
  const isSameUser = unchanged(SessionStore.session);
  try {
    const clientId = await registrationId();
    logRegistration(address, clientId);
    const { devid, osVer, deviceToken } = await deviceRecord();
    // Too late: the device would go back to the former customer.
    if (!isSameUser()) return;
    const device = {
      customerId,
      deviceId: devid,
      deviceType: os === "ios" ? "2" : "1",
      clientId,
      devicetoken: (withToken && os === "ios" && deviceToken) || "",
      os,
      osVersion: osVer ?? "",
    };
    await HttpClient.getOnce(addressOf(address, device));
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

/** Android answers by a callback. iOS answers by a promise, and no function can cross to it. */
async function deviceRecord(): Promise<Partial<DeviceRecord>> {
  const device = HelperUtils.getDeviceInfo();
  if (os === "ios") return (await device.getAllDeviceInfo?.()) ?? device;
  return new Promise((answer) => {
    if (device.getAllDeviceInfo) device.getAllDeviceInfo(answer);
    else answer(device);
  });
}

/** Testers look the id up in the request log. */
function logRegistration(url: string, id: string): void {
  const fields = { time: id, body: id, isFormData: id, header: id };
  RequestLogStore.handleRequestLog(true, true, { url, method: `推送注册 ${id}`, ...fields });
}
