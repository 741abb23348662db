/*
 * Fills in the binding form and checks its alerts, its requests and the order in which it closes
 * and reports.
 */
import { SMS_CODE } from "@service/data/users/smsCodes";
import { drawScreen } from "@test/drawScreen";
import { watchRequests } from "@test/requests";
import { expect, it, vi } from "vitest";
import MobileBind from "./MobileBind";

const NUMBER = "13900139000";
const identity = { access_token: "t", openId: "o" };

// The entries pass their checks, so it is the missing `didBind` that stops the press: no request,
// and the screen stays open.
it("stands without an identity, and binds nothing", async () => {
  const sent = watchRequests();
  const form = await drawScreen(<MobileBind />);
  await form.fill({ 请输入手机号码: NUMBER, 请输入验证码: "1234" });
  await form.tap("完成");
  expect([await form.told(), form.closeScene.mock.calls.length, sent]).toEqual(["绑定失败", 0, []]);
});

it("hands over the new sign-in when it has closed", async () => {
  const didBind = vi.fn();
  const form = await drawScreen(<MobileBind {...identity} didBind={didBind} />);
  const sent = watchRequests();
  await form.fill({ 请输入手机号码: NUMBER, 请输入验证码: "0" });
  await form.tap("完成");
  // The code "0" fails the check of the entry, so nothing has been sent yet.
  expect([await form.told(), sent]).toEqual(["验证码错误,请重新输入", []]);
  await form.fill({ 请输入验证码: SMS_CODE });
  await form.tap("完成");
  expect(await form.told()).toBe("绑定成功");
  expect(didBind).toHaveBeenCalledWith(expect.objectContaining({ token: expect.any(String) }), NUMBER);
  expect(form.closeScene).toHaveBeenCalledBefore(didBind);
  // `identity` has no `authType`, so the request must carry the default "1".
  expect(new URLSearchParams(String(sent[0]?.body)).get("authType")).toBe("1");
});
