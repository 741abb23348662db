import { customerid, STORAGE, User } from "@globals";
import { events } from "@platform/events";
import { deviceStore } from "@platform/storage/deviceStore";
import { beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { ID_CARD_KEY, SessionKeyValueStore, SessionStore } from "./SessionStore";

const ID_CARD = "440100199001011234";
const SIGNED_IN = { token: "t", tgt: "g", session_key: "s", token_exp_secs: 60, tgt_exp_secs: 3600 };

beforeEach(async () => {
  SessionStore.clearLoginInfo();
  SessionStore.saveLoginInfo(SIGNED_IN);
  SessionStore.saveWechatInfo('{"openID":"o"}');
  SessionStore.saveCustomerId("10001");
  SessionStore.saveCustInfo('{"mobile":"13800138000"}');
  SessionStore.saveAddressList('[{"id":1}]');
  SessionStore.saveInfo(ID_CARD_KEY, ID_CARD);
  STORAGE.save({ key: "getLoanReqObj", data: { linkman: "林晓" } });
});

const everything = () =>
  Promise.all([
    SessionStore.getTGT(),
    SessionStore.getTGTExpireTime(),
    SessionStore.getToken(),
    SessionStore.getTokenExpireTime(),
    SessionStore.getSessionKey(),
    SessionStore.getWechatInfo(),
    SessionStore.getInfo(ID_CARD_KEY),
    SessionStore.getCustomerId(),
    SessionStore.getCustInfo(),
    SessionStore.getAddressList(),
  ]);

test("signing out leaves nothing of the user", async () => {
  expect(await everything()).not.toContain("");
  SessionStore.clearLoginInfo();
  expect(await everything()).toEqual(["", "", "", "", "", "", "", "", null, null]);
  expect([User.token, customerid]).toEqual(["", ""]);
});

test("signing in over another user leaves nothing to fill forms with", async () => {
  const expiry = await SessionStore.getTokenExpireTime();
  SessionStore.saveLoginInfo({ token: "t2", tgt: "g2", token_exp_secs: 0 });
  const [ticket, , token, tokenExpiry, , ...personal] = await everything();
  expect([ticket, token]).toEqual(["g2", "t2"]);
  expect(tokenExpiry).toBe(expiry);
  expect(personal).toEqual(["", "", "", null, null]);
  await expect(STORAGE.load({ key: "getLoanReqObj" })).rejects.toThrow();
});

test.each([
  ["his number", { mobile: "13800138000" }, false],
  ["his outside account", { openID: "o" }, false],
  ["another number", { mobile: "13900139000" }, true],
  ["nothing to know him by", {}, true],
])(
  "after a ticket ran out, who signs in with %s is told from the former user",
  async (_, identity, isOther) => {
    const heard = vi.fn();
    onTestFinished(events.on("userChanged", heard));
    SessionStore.lapse();
    await everything();
    SessionStore.saveLoginInfo(SIGNED_IN, identity);
    expect(heard.mock.calls).toEqual([[{ signedIn: true, formerLeft: isOther }]]);
  },
);

test("secrets are not in the plain store", async () => {
  await SessionKeyValueStore.written();
  const stored = await Promise.all((await deviceStore.keys()).map((key) => deviceStore.get(key)));
  expect(await deviceStore.keys()).toContain("YJCustInfo");
  for (const secret of ["t", "g", "s", '{"openID":"o"}', ID_CARD]) expect(stored).not.toContain(secret);
});

test("broken records read as nothing", async () => {
  SessionStore.saveCustInfo("{broken");
  SessionStore.saveAddressList('{"not":"a list"}');
  expect(await SessionStore.getCustInfo()).toBeNull();
  expect(await SessionStore.getAddressList()).toBeNull();
});
