/*
 * Drives the loan application form and the page that follows it, against a service whose answers
 * can be held back or bent. The tests look at three things together: the message shown, the bodies
 * sent, and what is left in storage. They cover the order of the checks, repeated sends, the
 * stored applicant, lost answers, missing city lists and a car that sells out.
 */
import { STORAGE, setCurrentCityName } from "@globals";
import { ID_CARD_KEY, SessionStore } from "@network/SessionStore";
import { maskSecrets } from "@network/secrets";
import { router } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { offerById } from "@service/data/carSales/offers";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { bodiesTo, watchRequests } from "@test/requests";
import records from "@test/scenes/loan.json";
import { signInDemoUser } from "@test/signIn";
import { expect, it, onTestFinished, vi } from "vitest";
import { loadApplicant, saveApplicant } from "./applicant";

const [NAME, MOBILE, ID_CARD] = ["请输入您的姓名", "请输入您的手机号码", "请输入您的身份证号"];
const NUMBER = "44010619920308002X";
const LIN = { [NAME]: "林晓", [MOBILE]: "13900139000", [ID_CARD]: NUMBER };
const key = "getLoanReqObj";
/**
 * Loading rejects where no record was ever stored, which becomes "nothing" here. That keeps it
 * apart from null, the mark of a record that was emptied.
 */
const saved = () => STORAGE.load({ key }).catch(() => "nothing");

async function open() {
  const sent = watchRequests();
  const scene = await drawScene("CommitLoanReq", records.CommitLoanReq);
  // Waits until the field with this hint has the given text, since the last data arrives some time
  // after the page is drawn.
  const holds = (hint: string, text: string) =>
    vi.waitFor(async () => {
      await settle();
      expect(scene.place.querySelector<HTMLInputElement>(`[placeholder="${hint}"]`)?.value).toBe(text);
    });
  return { ...scene, holds, applications: () => bodiesTo(sent, "insertLoanApply") };
}

it("checks a guest's entries in their order, keeps none of them, and then leads him to sign in", async () => {
  const { tap, fill, told, applications } = await open();
  await tap("同意davo分期服务平台用户使用协议");
  // Each round adds to what the former ones left in the fields, so "239" is still there when the
  // name is given. Only the first failing check is told. The fourth number is too short at 16
  // characters; the fifth has a small x and passes, which leaves the unticked terms.
  for (const [entries, message] of [
    [{}, "填写的内容不能空"],
    [{ [MOBILE]: "239" }, "姓名不能为空"],
    [{ [NAME]: "林晓" }, "请输入正确的手机号码"],
    [{ ...LIN, [ID_CARD]: "4401061992030800" }, "请输入正确的身份证号码"],
    [{ [ID_CARD]: "44010619920308002x" }, "未同意使用协议"],
  ] as const) {
    await fill(entries);
    await tap("提交申请");
    expect(await told()).toBe(message);
  }
  // With the terms ticked again all checks pass, and only then is the guest led to sign in.
  // Nothing was sent or stored on the way.
  await tap("同意davo分期服务平台用户使用协议");
  await tap("提交申请");
  expect([router.shown?.key, applications(), await saved()]).toEqual(["UserLogin", [], "nothing"]);
});

it("sends once, with what was typed before the last data came and the city that was picked", async () => {
  signInDemoUser();
  // Held so that the name is typed before the last data comes. Afterwards the empty mobile is
  // filled from it, but the typed name stays.
  const lastData = hold({ path: "findUserInfo" });
  const { tap, fill, shows, holds, applications } = await open();
  await shows("首付金额 ￥47940", "月供 ￥3327");
  await fill({ [NAME]: "林晓" });
  await settle(lastData);
  await holds(MOBILE, "13800138000");

  await tap("广州市");
  await tap("广东省");
  await shows("浙江省");
  await tap("浙江省");
  await tap("嘉兴市");
  // Picking a city writes the record at once, together with the name typed earlier.
  expect(await saved()).toMatchObject({ linkman: "林晓", cityName: "嘉兴市", provinceName: "浙江省" });

  // While the answer is held, the mobile is changed and the busy button tapped. The body below is
  // still the only one, so that tap sent nothing.
  const answer = hold({ path: "insertLoanApply" });
  await tap("提交申请");
  await fill({ [MOBILE]: "13900139000" });
  await tap("请求中");
  await settle(answer);
  await shows("恭喜您分期申请已成功", "立即订车");
  const { scalePrice, loadPrice, carPrice } = records.CommitLoanReq;
  expect(applications()).toMatchObject([
    {
      applyType: 4,
      linkman: "林晓",
      cityId: 13105,
      platForm: 9,
      rate: "30",
      year: 3,
      scalePrice,
      loadPrice,
      carPrice,
      monthPrice: 3327.49,
    },
  ]);
  // The number does go out in the body, but the masked text must not show even its first digits.
  expect(maskSecrets(JSON.stringify(applications()))).not.toContain("440106");

  // What he typed meanwhile makes another application of it; the same one isn't sent again.
  for (const _ of ["another", "the same"]) {
    // The first round sends the mobile that was changed meanwhile, which makes a second
    // application. The second round changes nothing and only opens the success page again, so the
    // total stays at 2.
    await settle(() => router.pop());
    await tap("提交申请");
    await shows("恭喜您分期申请已成功");
  }
  expect(applications()).toHaveLength(2);
});

it("keeps the ID-card number for the next visit, but not in the plain record", async () => {
  signInDemoUser();
  const { fill } = await open();
  await fill(LIN);
  expect(await saved()).toMatchObject({ linkman: "林晓" });
  // The number is looked for in the whole stored text, so it can't hide under another field's
  // name. It still comes back through loadApplicant.
  expect(JSON.stringify(await saved())).not.toContain(NUMBER);
  expect(await loadApplicant()).toMatchObject({ linkman: "林晓", carId: NUMBER });
});

it("takes 0 for a failure, frees the button, and has emptied the stored applicant", async () => {
  signInDemoUser();
  saveApplicant({ linkman: "林晓", mobile: "13900139000", carId: NUMBER });
  // Only the first request gets the 0, so the retry at the end meets the normal answer.
  bend({ path: "insertLoanApply", data: 0, times: 1 });
  const { tap, told, holds, shows } = await open();
  await holds(ID_CARD, NUMBER);
  await tap("提交申请");
  // The record is already null although the application failed, because it is emptied when sending
  // starts. The form still has its entries, and so the retry works without typing.
  expect([await told(), await saved()]).toEqual(["申请分期失败，请联系客服...", null]);
  expect(await SessionStore.getInfo(ID_CARD_KEY)).toBe("");
  await tap("提交申请");
  await shows("恭喜您分期申请已成功");
});

it("sends an application once whose answer was lost, and asks what came of it first", async () => {
  signInDemoUser();
  const { tap, told, shows, applications } = await open();
  await shows("月供 ￥3327");
  // The first request for the list is held so that the failures below can be set up before it is
  // answered.
  const lists = hold({ path: "findloanList", times: 1 });
  // The application takes effect on the service, but the page gets a 500 and can't know that.
  bend({ path: "insertLoanApply", actsFirst: true, status: 500 });
  await tap("提交申请");
  // With the list failing too, both the first send and the next press end in the uncertain
  // message. Once a list arrives, the application is found in it and no second one is sent.
  bend({ path: "findloanList", status: 500, times: 4 });
  await settle(lists);
  for (const _ of [1, 2]) {
    expect(await told()).toContain("暂时无法确认是否提交成功");
    await tap("提交申请");
  }
  await shows("恭喜您分期申请已成功", "您上次的提交已成功");
  expect(applications()).toHaveLength(1);
});

it("sends no other city's id while the lists can't be had", async () => {
  signInDemoUser();
  setCurrentCityName("拉萨市");
  // The city's name is shared by the whole app, so it is put back for the tests that follow.
  onTestFinished(() => setCurrentCityName("广州市"));
  // Neither the regions nor an earlier applicant can supply an id, so the city goes out by name
  // with an empty one.
  bend({ path: "regionApi", status: 500 }, { path: "findUserInfo", data: null });
  const { tap, fill, applications } = await open();
  await fill(LIN);
  await tap("提交申请");
  await vi.waitFor(() => expect(applications()).toMatchObject([{ cityName: "拉萨市", cityId: "" }]));
});

it("takes the offer to book back once the car is sold out", async () => {
  signInDemoUser();
  const { tap, text, shows } = await drawScene("ApplySuccess", { applyId: 880001 });
  await shows("立即订车");
  await tap("立即订车");
  await shows("提车地址");
  // Takes pieces of each sku until none is left, so the car is sold out while the booking page is
  // open.
  for (const sku of offerById("loan", 60202)?.skus ?? []) while (sku.take());
  await settle(() => router.pop());
  // The page asks again only after the return, so the button disappears a little later than the
  // pop.
  await vi.waitFor(async () => {
    await settle();
    expect(text()).not.toContain("立即订车");
  });
});
