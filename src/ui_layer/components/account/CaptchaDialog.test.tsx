/*
 * Runs the dialog against the test service: a refused captcha must not reach `sureAction` and must
 * change the picture, and the same text must pass once the service accepts it.
 */
import { bend } from "@service/control";
import { drawScreen } from "@test/drawScreen";
import { expect, it, vi } from "vitest";
import { CaptchaDialog } from "./CaptchaDialog";

it("hands over only a captcha that the service accepts, and shows another one after a refusal", async () => {
  const sure = vi.fn();
  const dialog = await drawScreen(
    <CaptchaDialog mobile="13800138000" cancleAction={() => {}} sureAction={sure} />,
  );
  // Reads `src` anew on each call, so a comparison with `first` notices a new picture.
  const address = () => dialog.place.querySelector("img")?.src;
  const first = address();
  await dialog.fill({ 请输入图形验证码: "abcd" });
  await dialog.tap("确定");
  expect(await dialog.told()).toBe("验证失败");
  expect([sure.mock.calls, address() === first]).toEqual([[], false]);
  bend({ path: "captcha/verify", data: undefined });
  await dialog.tap("确定");
  await vi.waitFor(() => expect(sure).toHaveBeenCalledWith("abcd"));
});
