import { setApp } from "@globals";
import { bend } from "@service/control";
import { DEMO_LOAN } from "@service/data/loans/loans";
import { demoOrderId } from "@service/data/orders/demo";
import { settle as buy } from "@service/data/settlements/settlements";
import { signInFirst } from "@service/types";
import { beforeEach, expect, it, onTestFinished, vi } from "vitest";
import { settle } from "./draw";
import { drawScene } from "./drawScene";
import { registerCompany } from "./features/booking";
import { DEMO } from "./features/inquiring";
import { openKeys } from "./navigation";
import { watchRequests } from "./requests";
import { recordOf } from "./sceneRecords";
import { demoUser, signInDemoUser } from "./signIn";
import { allowQuickTaps } from "./taps";

type Scene = Awaited<ReturnType<typeof drawScene>>;
/** A text to tap once it is shown, or what is typed or done before. */
type Step = string | Record<string, string> | ((scene: Scene) => Promise<void>);

interface Sending {
  scene: string;
  params?: () => object;
  steps: Step[];
  path: string;
  /** What the refusal leaves on the screen. */
  left: string;
}

const MSG = "名额已满";
const OWNER = { 请输入你的真实名字: "林晓", 请输入你的手机号码: "13900139000" };
const lottery = (stageId: number, activityId: number) => () => ({
  lottery: { stageId, linkObj: { activityId } },
});
const pickCar = ["添加爱车", "诺瑞克", "诺瑞克N60", "2024 款", "诺瑞克N60 2024款 2.0T 豪华型"];

const sendings: Sending[] = [
  {
    scene: "VirtualGoodOrderConfirmPage",
    params: () => ({ data: buy(demoUser(), 10, [{ skuId: 90029, quantity: 1 }]), shoppingType: 10 }),
    steps: [{ 请输入您的手机号码: "13900139000" }, "确认", "提交订单"],
    path: "cart-mapi/order",
    left: MSG,
  },
  {
    scene: "CarLifeGoodsOrderDetail",
    params: () => ({ orderNum: demoOrderId("shippedGoods") }),
    steps: ["确认收货", "确认收货"],
    path: "updateStatus",
    left: "订单处理等待中",
  },
  { scene: "BookOrder", steps: [registerCompany, "提交订单"], path: "fixbuy/submit", left: MSG },
  {
    scene: "BookOrderForLoan",
    params: () => ({ applyId: DEMO_LOAN }),
    steps: [(scene) => scene.shows("定金:￥999"), registerCompany, "提交订单"],
    path: "fixbuy/submit",
    left: MSG,
  },
  {
    scene: "CommitLoanReq",
    steps: [(scene) => scene.shows("月供 ￥3327"), "提交申请"],
    path: "insertLoanApply",
    left: "申请分期失败",
  },
  {
    scene: "CommitLoanReqOld",
    steps: [(scene) => scene.shows("白领", "自有分期"), "确认"],
    path: "insertApply",
    left: "申请分期失败",
  },
  { scene: "FloorPriceSubmit", steps: [OWNER, "提交订单"], path: "c2b/submit", left: MSG },
  {
    scene: "FloorPriceOrderDetail",
    params: () => ({ orderId: DEMO.quoted }),
    steps: ["发送到手机"],
    path: "sendVerifyCode",
    left: "发送短信失败",
  },
  { scene: "SuitablePrice", steps: [{ 请输入您的心仪价格: "160000" }, "去支付"], path: "bargain", left: MSG },
  {
    scene: "SureBuyNewCar",
    steps: [(scene) => scene.shows("车主信息"), OWNER, "提交订单"],
    path: "inquiry/submit",
    left: MSG,
  },
  {
    scene: "CarSeriesInquiry",
    params: () => ({ carSerialId: 301, brandId: 3 }),
    steps: [
      (scene) => scene.shows("提交"),
      { 请输入您的真实名字: "林晓", 请输入您的手机号码: "13900139000" },
      "提交",
    ],
    path: "merchantApi/save",
    left: "询价失败!",
  },
  {
    scene: "TestDrive",
    params: () => ({ brandId: 3 }),
    steps: ["预约试驾"],
    path: "addSubscribeDrive",
    left: "预约失败",
  },
  {
    scene: "BrandDetailsList",
    params: () => ({ brandId: 3 }),
    steps: [(scene) => scene.shows("粉丝数: 8257"), "关注"],
    path: "followApi/follow",
    left: "粉丝数: 8257",
  },
  {
    scene: "AgencyEnquiryContainer",
    steps: [{ 请输入您的姓名: "林晓", 请输入您的手机号码: "13900139000" }, "提\u00a0交"],
    path: "merchantApi/save",
    left: MSG,
  },
  {
    scene: "AgencyDetailContainer",
    steps: [(scene) => scene.shows("427粉丝数"), "关注"],
    path: "informationApi/tags",
    left: MSG,
  },
  { scene: "AddressListPage", steps: ["删除", "确定"], path: "address-mapi/delete", left: MSG },
  { scene: "MyCarList", params: () => ({}), steps: pickCar, path: "mycar-mapi/addMyCar", left: MSG },
  { scene: "UserCenter", steps: ["驰岳X5", ...pickCar], path: "mycar-mapi/addMyCar", left: MSG },
  {
    scene: "MyDuoBaoDetails",
    params: lottery(40200100, 40200000),
    steps: ["立即夺宝", "立即参与", "确认支付", "确认"],
    path: "oneyuanbuy-mapi/buy",
    left: "非常抱歉！",
  },
  {
    scene: "MyDuoBaoDetails",
    params: lottery(40100099, 40100000),
    steps: ["去领奖", { 请输入您的姓名: "林晓", 请输入您的联系方式: "13900139000" }, "提交", "是"],
    path: "receive/",
    left: "系统错误，请重试",
  },
];

beforeEach(() => {
  signInDemoUser();
  setApp({ isConnected: true });
  allowQuickTaps();
});

/** What the scene has been left with, once it has been answered. */
async function answered({ scene: key, params = () => recordOf(key), steps }: Omit<Sending, "left">) {
  const scene = await drawScene(key, { ...params() });
  // An alert outlives its scene.
  onTestFinished(async () => void (scene.place.querySelector("[role=alertdialog]") && (await scene.told())));
  for (const step of steps) {
    if (typeof step === "function") await step(scene);
    else if (typeof step === "object") await scene.fill(step);
    else await vi.waitFor(() => scene.tap(step));
  }
  return scene;
}

it.each(sendings)("$scene tells nothing when its user must sign in first", async (sending) => {
  const sent = watchRequests();
  bend({ path: sending.path, refuse: signInFirst() });
  const scene = await answered(sending);
  // The token is renewed before the second time.
  await vi.waitFor(() => expect(sent.filter(({ url }) => url.includes(sending.path))).toHaveLength(2));
  for (let turn = 0; turn < 5; turn++) await settle();
  const told = [...scene.place.querySelectorAll("[role=alertdialog], .over[role=status]")];
  expect(told.map(({ textContent }) => textContent).join()).not.toMatch(
    new RegExp(`授权失败|${sending.left}`),
  );
  expect(openKeys()).not.toContain("DuobaoPayResult");
});

it.each(sendings)("$scene hears a refusal in code 0000: $left", async (sending) => {
  bend({ path: sending.path, refuse: { code: "0000", msg: MSG, success: false, data: {} } });
  const scene = await answered(sending);
  await scene.shows(sending.left);
  expect(scene.text()).not.toMatch(/成功/);
  expect(openKeys()).not.toContain("ConfirmPay");
});

it.each(sendings.filter(({ path }) => path === "fixbuy/submit"))(
  "$scene says so when nobody knows whether the car is ordered",
  async (sending) => {
    bend({ path: sending.path, actsFirst: true, status: 500 });
    expect(await (await answered(sending)).told()).toContain("暂时无法确认");
  },
);

/** Rows that are taken off a list, though the answer to that is lost. */
const removals: (Omit<Sending, "left"> & { over: string })[] = [
  { scene: "AddressListPage", steps: ["删除", "确定"], path: "address-mapi/delete", over: "新港东路1088号" },
  {
    scene: "MyCarList",
    params: () => ({ from: "UserCenter", bottomShow: "1" }),
    steps: ["删除", "确定删除"],
    path: "mycar-mapi/delete",
    over: "安澜L7",
  },
  {
    scene: "CollectionList",
    steps: [(scene) => scene.shows("【车系】"), "编辑", "全选", "取消收藏", "确定"],
    path: "removeById",
    over: "【车系】",
  },
];

it.each(removals)("$scene looks again when nobody knows whether $over is gone", async (removal) => {
  bend({ path: removal.path, actsFirst: true, status: 500 });
  const scene = await answered(removal);
  await vi.waitFor(async () => {
    await settle();
    expect(scene.text()).not.toContain(removal.over);
  });
});
