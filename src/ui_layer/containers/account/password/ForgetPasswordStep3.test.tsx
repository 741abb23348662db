/*
 * Runs the last password step on a drawn screen, with blank scenes in the router so that the scene
 * shown afterwards can be checked. The first test walks one form through refused entries to a
 * success; the second covers a guest who has no opener.
 */
import { storeComparison } from "@app/services/carpk/comparison";
import { tickedEntry } from "@app/services/carpk/entries";
import { readKept } from "@app/services/keptValues";
import { User } from "@globals";
import { COMPARISON_KEY } from "@network/SessionStore";
import { router } from "@platform/router/Router";
import { SMS_CODE } from "@service/data/users/smsCodes";
import { addCarPk } from "@store/actions/CarPkActions";
import { createAppStore } from "@store/createAppStore";
import { drawScreen } from "@test/drawScreen";
import { watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { allowQuickTaps } from "@test/taps";
import { expect, it } from "vitest";
import ForgetPasswordStep3 from "./ForgetPasswordStep3";

/**
 * Written out instead of imported, so a changed wording makes the test fail.
 */
const RULE = "密码只能是6-16位大小写字母或数字";

it("takes a new password only when it is one, and signs the user out", async () => {
  // The form drops a press when `checkQuick` refuses it, and this test presses five times in a
  // row.
  allowQuickTaps();
  const blank = async () => ({ default: () => null });
  router.start(["MainScreen", "UserSetting", "ForgetPasswordStep3"].map((key) => [key, blank]));
  router.push("UserSetting");
  router.push("ForgetPasswordStep3");
  signInDemoUser();
  const params = { mobile: "13800138000", verificationCode: SMS_CODE };
  const form = await drawScreen(<ForgetPasswordStep3 {...params} fromController="UserSetting" />);
  const enter = async (first: string, second: string) => {
    await form.fill({ 请输入新密码: first, 请再次输入新密码: second });
    await form.tap("提 交");
    return form.told();
  };

  // Watching starts after the sign-in, so the list holds what the form itself sends.
  const sent = watchRequests();
  // Both entries agree, but five letters are one too few.
  expect(await enter("abcde", "abcde")).toBe(RULE);
  // These are too short as well, but the difference is told first.
  expect(await enter("abc", "abd")).toBe("两次密码输入不一致,请重新输入");
  // Six spaces count as no entry, so the rule is told and not the difference.
  expect(await enter("      ", "abcdef")).toBe(RULE);
  // All three refusals came from the form itself.
  expect(sent).toEqual([]);
  // This one does reach the service, and a refusal there leaves the user signed in.
  expect(await enter("yunju2026", "yunju2026")).toBe("新密码不可与旧密码相同");
  expect(User.token).toBeTruthy();
  expect(await enter("______", "______")).toBe("密码更新成功,请重新登录");
  expect([User.token, router.shown?.key]).toEqual(["", "MainScreen"]);
});

it("leads home who came by a link, past no sign-in screen, and leaves a guest the cars that he compares", async () => {
  const { dispatch, getState } = createAppStore({});
  dispatch(addCarPk([tickedEntry({ id: 1, name: "车1" })]));
  storeComparison(getState().carpk.data);
  // Counts the cars in both places, the store and the kept values, since signing out could empty
  // either.
  const cars = async () => [
    getState().carpk.data.length,
    (await readKept<unknown[]>(COMPARISON_KEY))?.length,
  ];
  const blank = async () => ({ default: () => null });
  // There is no "UserLogin" among the scenes, so the way back has to end at "MainScreen".
  router.start(["MainScreen", "ForgetPasswordStep3"].map((key) => [key, blank]));
  router.push("ForgetPasswordStep3");
  const form = await drawScreen(<ForgetPasswordStep3 mobile="13800138000" verificationCode={SMS_CODE} />);
  await form.fill({ 请输入新密码: "abc_123", 请再次输入新密码: "abc_123" });
  await form.tap("提 交");
  expect([await form.told(), router.shown?.key]).toEqual(["密码更新成功,请重新登录", "MainScreen"]);
  expect(await cars()).toEqual([1, 1]);
});
