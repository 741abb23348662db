/*
 * Runs the enquiry scene against the demo service, from opening the form to the saved lead. `open`
 * draws the scene and waits for its button; `send` fills in the contact and returns what was
 * posted. Between these, `hold` delays chosen answers and `bend` changes them, which sets the
 * order in which lists, account and taps meet.
 */
import { SessionStore } from "@network/SessionStore";
import { router } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { allLeads } from "@service/data/carSales/leads";
import { refuse } from "@service/types";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { bodiesTo, watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { pass, stopTimers } from "@test/time";
import { beforeEach, expect, it, vi } from "vitest";

const NAME = "请输入您的真实名字";
const PHONE = "请输入您的手机号码";

// Each test begins signed out; the one about the account signs in by itself.
beforeEach(() => SessionStore.clearLoginInfo());

async function open(params: object = {}) {
  // Watching starts before the scene is drawn, so its first requests count too.
  const sent = watchRequests();
  const form = await drawScene("CarSeriesInquiry", { carSerialId: 301, brandId: 3, ...params });
  await form.shows("提交");
  return {
    ...form,
    async send() {
      await form.fill({ [NAME]: "林先生", [PHONE]: "139-0000-1111" });
      await form.tap("提交");
      await form.shows("温馨提示");
      // Returns every body posted to the address, so a list of one also shows that nothing was
      // sent twice.
      return bodiesTo(sent, "merchantApi/save");
    },
  };
}

it("asks the city's first dealer about the cheapest model, under the series' own names", async () => {
  const form = await open();
  // Only the series and brand ids were passed in; model, names and dealer come from the services.
  // The phone loses its dashes.
  expect(await form.send()).toEqual([
    {
      carModelName: "驰岳X5 2025款 1.5T 舒适型",
      carModelId: 30101,
      carSerialName: "驰岳X5",
      carSerialId: 301,
      merchantIds: [27846130],
      merchantNames: ["广州华盛驰岳海珠店"],
      brandId: 3,
      brandName: "驰岳",
      provinceId: 27845,
      provinceName: "广东省",
      cityId: 27846,
      cityName: "广州市",
      linkman: "林先生",
      mobile: "13900001111",
    },
  ]);
  await form.shows("询价成功!");
  await form.tap("确定");
  expect(router.shown?.key).toBe("Opener");
});

it("checks name and phone, keeps what is typed from the account, and sends once", async () => {
  signInDemoUser();
  // Held back so that the first two taps meet an empty name and then an empty phone.
  const account = hold({ path: "custInfo" });
  const form = await open({ isChangeMerchant: false, merchant: { id: 27846131, name: "甲店" } });
  expect(form.text()).not.toContain("广州市");
  await form.tap("提交");
  expect(await form.told()).toBe("请填写您的姓名");
  await form.fill({ [NAME]: "林先生" });
  await form.tap("提交");
  expect(await form.told()).toBe("请输入正确的手机号码");

  await settle(account);
  // Keeps the first enquiry on its way while the second tap falls; one lead must result.
  const saved = hold({ path: "merchantApi/save" });
  await form.tap("提交");
  await form.tap("提交");
  await settle(saved);
  await form.shows("询价成功!");
  expect(allLeads()).toMatchObject([
    { linkman: "林先生", mobile: "13800138000", dealers: [{ id: 27846131 }] },
  ]);
});

it("takes the first dealer of the city picked last, whichever list answers last", async () => {
  const form = await open();
  await form.tap("广州华盛驰岳海珠店");
  await form.shows("广州宏泰驰岳黄埔店");
  // Holds only the first dealer request, the one for 佛山市, so that it answers after the one for
  // 深圳市. In the taps below, 佛山市 comes twice: as the choice, then as the title that opens the list
  // again.
  const slow = hold({ path: "regionApi/getMerchant", times: 1 });
  for (const text of ["广州市", "佛山市", "佛山市", "深圳市"]) await form.tap(text);
  await form.shows("深圳华盛驰岳");
  await settle(slow);
  expect(await form.send()).toMatchObject([{ cityName: "深圳市", merchantIds: [28153130] }]);
});

it("waits for the city's first dealer where another province's failure has shown the form before", async () => {
  // The refused province brings the form up while the dealers are still held, so the button can be
  // tapped before a dealer is known.
  bend({ path: "regionApi/getCity", refuse: refuse("9999", "系统繁忙"), times: 1 });
  const dealers = hold({ path: "regionApi/getMerchant" });
  const form = await open();
  expect(form.text()).not.toContain("广州华盛驰岳海珠店");
  await form.fill({ [NAME]: "林先生", [PHONE]: "13900001111" });
  await form.tap("提交");
  dealers();
  await vi.waitFor(() => expect(allLeads()).toMatchObject([{ dealers: [{ id: 27846130 }] }]));
});

it("waits for no other province once it has the dealer", async () => {
  // One province never answers, so the load of all places never ends. The lead must still arrive
  // within the 400 ms that pass.
  hold({ path: "regionApi/getCity", times: 1 });
  const form = await open();
  await form.fill({ [NAME]: "林先生", [PHONE]: "13900001111" });
  stopTimers();
  await form.tap("提交");
  for (const ms of [100, 100, 100, 100]) await pass(ms);
  expect(allLeads()).toMatchObject([{ dealers: [{ id: 27846130 }] }]);
});

it("names no dealer in a city that has none", async () => {
  const form = await open();
  for (const text of ["所在城市：", "梅州市"]) await form.tap(text);
  await form.shows("暂无可选店铺");
  // No dealer is sent as one empty id and name, not as an empty list.
  expect(await form.send()).toMatchObject([{ cityName: "梅州市", merchantIds: [""], merchantNames: [""] }]);
});

it("shows its form and invents nothing when no list knows the city or the car", async () => {
  // No city matches the user's and the series can't be loaded, so neither wait yields anything.
  // The enquiry goes out with blanks, and the service turns it down.
  bend(
    { path: "regionApi/getCity", data: [{ id: 1, name: "别处" }] },
    { path: "getCarSerialDetail", status: 500 },
  );
  const form = await open();
  expect(await form.send()).toMatchObject([
    { merchantIds: [""], carModelId: "", carSerialName: "", brandName: "" },
  ]);
  await form.shows("询价失败!");
});
