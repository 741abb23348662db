// A ticket runs out while its user fills in a page, and he signs in again as himself.
import { finishSignIn } from "@app/services/account/finishSignIn";
import { cacheCustomerInfo } from "@app/services/user/customer";
import { SessionStore } from "@network/SessionStore";
import type { SceneRecord } from "@platform/router/Router";
import { signIn, state } from "@service/state";
import { afterAll, beforeAll, expect, it, vi } from "vitest";
import { settle } from "./draw";
import { drawScene } from "./drawScene";
import { pick, typeMileage } from "./features/maintenance";
import { recordOf, rest } from "./sceneRecords";
import { demoUser, signInDemoUser } from "./signIn";
import { allowQuickTaps } from "./taps";

type Page = Awaited<ReturnType<typeof drawScene>>;

const PAGES: Record<string, { params?: SceneRecord; choose: (page: Page) => Promise<unknown> }> = {
  JoinYearCarPage: {
    async choose(page) {
      for (const step of ["更换", "安澜", "L5", "安澜L5 2025款 1.5T 豪华型", "davo尊享年卡"]) {
        await rest();
        await page.tap(step);
      }
      await page.type("B77777");
      await page.tap("设置发票信息");
      await rest();
      await page.fill({ 请填写邮箱号码: "lina@example.com" });
      await page.tap("保存");
    },
  },
  MyCardDetail: {
    async choose({ place }) {
      const strip = place.querySelector(".sideways");
      strip?.scrollTo({ left: 250 });
      await settle(() => strip?.dispatchEvent(new Event("scroll")));
    },
  },
  SelfSeverWash: {
    async choose(page) {
      for (const step of ["社区店", "勾选更换空调滤清器", "车小匠快修快保（天河店）"]) {
        await page.tap(step);
        await rest();
      }
    },
  },
  NYearMaintainPage: {
    params: { annualcardId: "8600120250318001" },
    async choose(page) {
      await typeMileage(page, "10000km", "10001");
      await page.tap("社区店");
      await page.tap("车小匠快修快保（天河店）");
    },
  },
  NSelfMainTainPage: {
    params: {
      car: { id: 702, carModelId: 30204, carModelName: "安澜L7", mileage: "28400", myDefault: false },
    },
    choose: (page) => page.tap("前刹车片 "),
  },
  BeforeMainterance: {
    async choose(page) {
      await page.tap("驰岳X5");
      await pick({ id: 702, carModelId: 30204, carModelName: "安澜L7", mileage: "28400" }, true);
    },
  },
  PrintDetail: {
    async choose(page) {
      await page.tap("广州市");
      await pick({ name: "深圳市" });
      for (const step of ["全车翻新", "选择喷漆颜色"]) {
        await rest();
        await page.tap(step);
      }
      await settle(() => page.place.querySelectorAll<HTMLElement>("[role=radio]")[1]?.click());
    },
  },
};

/** All that is read, typed and ticked. */
const shown = (place: HTMLElement) => [
  place.textContent,
  ...[...place.querySelectorAll("input")].map(({ value }) => value),
  ...[...place.querySelectorAll("[aria-checked=true], [aria-selected=true]")].map((one) => one.textContent),
];

beforeAll(
  () => void vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout", "setInterval", "clearInterval"] }),
);
afterAll(() => void vi.useRealTimers());

it.each(Object.entries(PAGES))("%s keeps what its user has chosen", async (key, { params, choose }) => {
  allowQuickTaps();
  signInDemoUser();
  await cacheCustomerInfo();
  const page = await drawScene(key, params);
  await rest();
  const atFirst = shown(page.place);
  await choose(page);
  await rest();
  const chosen = shown(page.place);
  expect(chosen).not.toEqual(atFirst);

  await settle(SessionStore.lapse);
  await settle(() => finishSignIn(signIn(demoUser()), { mobile: demoUser().mobile }));
  await rest();
  expect(shown(page.place)).toEqual(chosen);
});

/** Orders, each with the taps up to the one that sends it. */
const ORDERS = [
  { key: "CommitLoanReq", order: ["提交申请"], done: "恭喜您分期申请已成功" },
  {
    key: "MyDuoBaoDetails",
    params: { lottery: { stageId: 40200100, linkObj: { activityId: 40200000 } } },
    first: ["立即夺宝", "立即参与"],
    order: ["确认支付", "确认"],
    done: "购买成功",
  },
];

it.each(ORDERS)(
  "$key sends with the next tap what the lapse has kept back, and tells nothing of it",
  async ({ key, params = recordOf(key), first = [], order, done }) => {
    allowQuickTaps();
    signInDemoUser();
    await cacheCustomerInfo();
    const page = await drawScene(key, params);
    const tap = async (text: string) => {
      await rest();
      await page.tap(text);
    };
    for (const text of first) await tap(text);
    await rest();
    state.tokens.clear();
    state.tickets.clear();
    for (const text of order) await tap(text);
    await rest();
    expect(page.text()).not.toMatch(/失败|异常|授权/);

    await settle(() => finishSignIn(signIn(demoUser()), { mobile: demoUser().mobile }));
    for (const text of order) await tap(text);
    await rest();
    expect(page.text()).toContain(done);
  },
);
