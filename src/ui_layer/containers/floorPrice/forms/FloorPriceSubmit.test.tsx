import { UserAddressService } from "@network/UserAddressService";
import { router } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { refuse } from "@service/types";
import { settle } from "@test/draw";
import { drawInquiryScene } from "@test/features/inquiring";
import { openKeys } from "@test/navigation";
import { bodiesTo } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { beforeEach, expect, it, vi } from "vitest";

const SUBMIT = "c2b/submit";
const owner = (name = "林晓", phone = "13900139000") => ({
  请输入你的真实名字: name,
  请输入你的手机号码: phone,
});

beforeEach(signInDemoUser);

const open = (orderPrice: number | string | null = 200) =>
  drawInquiryScene("FloorPriceSubmit", {
    sku: { id: 26010201 },
    orderData: { city: "广州市", cityId: 27846, productId: 60102, buyTpye: 0, orderPrice },
  });

it.each([
  ["", "", "请输入您的真实姓名"],
  ["林 晓", "", "用户名存在空格"],
  ["林晓", "", "手机号码不能为空"],
  ["林晓", "23900139000", "手机号码格式不对"],
])("refuses %j with %j: %s", async (name, phone, message) => {
  const { fill, tap, told, asked } = await open();
  await fill(owner(name, phone));
  await tap("提交订单");
  expect([await told(), asked(SUBMIT)]).toEqual([message, []]);
});

it("sends once, also when the terms are unticked and ticked meanwhile, and charges what the service asks", async () => {
  const { fill, tap, sent, reaches } = await open(1);
  await fill(owner());
  const release = hold({ path: SUBMIT });
  for (const text of ["提交订单", "同意交易条款", "同意交易条款", "提交订单"]) await tap(text);
  await settle(release);
  await reaches("ConfirmPay");
  expect(router.shown?.params.order).toMatchObject({ fee: "200.00", type: "1" });
  expect(bodiesTo(sent, SUBMIT).map((body) => Object.values(body))).toEqual([
    [27846, 1, 60102, "林晓", "13900139000", 26010201, false],
  ]);
});

it.each([
  ["0", undefined],
  [0, { subId: 7, deposit: 200 }],
  [200, { subId: 7, deposit: 0 }],
])("opens no cashier for a price of %j answered with %j", async (price, data) => {
  if (data) bend({ path: SUBMIT, data });
  const { fill, tap, reaches, asked } = await open(price);
  await fill(owner());
  await tap("提交订单");
  await reaches("FloorPricePaySuccess");
  expect(asked("payment")).toEqual([]);
});

it("shows who signs in over the form the deposit that he owes, and sends no other", async () => {
  const { fill, tap, sent, shows, reaches } = await open(0);
  await shows("使用一次免费询价");
  const data = { myFreeInquiryChance: 0, firstInquiryPrice: 200 };
  const release = hold({ path: "product/id", data });
  await settle(signInDemoUser);
  await fill(owner());
  await tap("提交订单");
  await settle(release);
  await shows("定金：¥200");
  expect(bodiesTo(sent, SUBMIT)).toEqual([]);
  await tap("提交订单");
  await reaches("ConfirmPay");
  expect(bodiesTo(sent, SUBMIT)).toMatchObject([{ inquiryPrice: 200 }]);
});

it("sends one inquiry though nobody can say at first whether it is out, and shows it before it is paid", async () => {
  bend({ path: SUBMIT, actsFirst: true, status: 500, times: 1 });
  bend({ path: "inquiry-mapi/find", times: 1 }, { path: "inquiry-mapi/find", status: 500, times: 2 });
  const { fill, tap, told, sent, reaches } = await open(200);
  await fill(owner());
  await tap("提交订单");
  expect(await told()).toContain("暂时无法确认");
  await tap("提交订单");
  await reaches("MyInquiryListReact");
  expect(bodiesTo(sent, SUBMIT)).toHaveLength(1);
});

it.each([
  ["the product has one by now", 200, "定金：¥200"],
  ["only the service knows it", undefined, "定金：--"],
])("asks for the deposit that its opener didn't have: %s", async (_name, firstInquiryPrice, shown) => {
  bend({ path: "product/id", data: { productId: 60102, myFreeInquiryChance: 0, firstInquiryPrice } });
  const { fill, tap, shows, reaches } = await open(null);
  await shows(shown);
  await fill(owner());
  await tap("提交订单");
  await reaches("ConfirmPay");
  expect(router.shown?.params.order).toMatchObject({ fee: "200.00" });
});

it("tells a refusal and can be sent again", async () => {
  bend({ path: SUBMIT, refuse: refuse("1", ""), times: 1 });
  const { fill, tap, told, reaches } = await open();
  await fill(owner());
  await tap("提交订单");
  expect([await told(), openKeys()]).toEqual(["提交失败", ["FloorPriceSubmit"]]);
  await tap("提交订单");
  await reaches("ConfirmPay");
});

it("opens no cashier for an inquiry that is answered while its given-up form slides out", async () => {
  const { fill, tap, asked } = await open();
  await fill(owner());
  const release = hold({ path: SUBMIT });
  await tap("提交订单");
  router.transitionMs = 500;
  await settle(() => router.pop());
  await settle(release);
  await vi.waitFor(() => expect(router.scenes.map(({ key }) => key)).not.toContain("FloorPriceSubmit"), 3000);
  expect([asked(SUBMIT).length, openKeys()]).toEqual([1, []]);
});

it("on a web page's road counts the city's dealers, and offers the free chance only once", async () => {
  const params = { buytype: 2, productId: 60102 };
  const { press, shows, fill, reaches } = await drawInquiryScene("NormalSelectCityForWeb", params);
  await press("免费询价");
  await shows("广州市共有5家4S店为您报价");
  await fill(owner());
  await press("提交订单");
  await reaches("NormalSelectCityForWeb", "FloorPricePaySuccess");
  await settle(() => router.pop());
  await shows("获得底价 ￥200");
});

it("takes from a late address book only what the buyer hasn't typed", async () => {
  const data = {
    id: 1,
    name: "陈伟",
    mobile: "13800138000",
    province: "",
    city: "",
    county: "",
    address: "",
  };
  let answer = () => {};
  const late = new Promise<void>((done) => (answer = done));
  vi.spyOn(UserAddressService, "getAddress").mockReturnValue(late.then(() => ({ code: 0, data })));
  const { fill, place } = await open();
  await fill({ 请输入你的真实名字: "林晓" });
  await settle(answer);
  expect([...place.querySelectorAll("input")].map(({ value }) => value)).toEqual(["林晓", "13800138000"]);
});
