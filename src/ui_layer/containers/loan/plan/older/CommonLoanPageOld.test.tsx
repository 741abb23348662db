/*
 * Draws the loan page for one order and checks two things: the queries it sends for plans and the
 * parameters it hands to the next scene. `open` starts the recording, waits until the first plan
 * is on screen and returns readers for the latest query and hand-over. The cases then steer the
 * answers with `hold` and `bend` to reach a changed company list, a failed request, a list without
 * a mark and the way through the options sheet.
 */
import { bend, hold } from "@service/control";
import { offerById } from "@service/data/carSales/offers";
import { productOf } from "@service/data/carSales/products";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { slide, sliderOf } from "@test/features/loan";
import { catchOpenings } from "@test/navigation";
import { watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { expect, it, vi } from "vitest";

/**
 * The fraction shows which figure goes where: the query carries the truncated 146800, `carStr`
 * keeps 146800.9, and the end price is 146800.9 - 999 = 145801.9.
 */
const orderData = {
  name: "安澜L7",
  goodsId: 60201,
  merchantId: 21,
  goodsSkuId: 16_020_101,
  totalPrice: 146_800.9,
  orderPrice: 999,
};

async function open(params = {}) {
  const sent = watchRequests();
  const scene = await drawScene("CommonLoanPageOld", { applyType: 1, brandId: 1, orderData, ...params });
  await scene.shows("预计总额");
  const opened = catchOpenings();
  // A function, so that each call also sees the requests sent since the last one.
  const queries = () =>
    sent.filter(({ url }) => url.includes("selectLoanProdInfo")).map(({ url }) => url.split("?")[1]);
  return { ...scene, opened, queries, handed: () => opened.mock.lastCall?.[1] };
}

it("follows the ticked company to another place in the list, and the default one once it is gone", async () => {
  const { tap, shows, queries, handed } = await open();
  await tap("快禾消费金融");
  await slide("首付", 0);
  await shows("首付¥29360");
  const car = "price=146800&goodsSkuId=16020101&carbrand=1";
  // The last query names year 3 although that slider was not moved: the page took it over from the
  // marks in the first answer.
  expect([queries()[0], queries().at(-1)]).toEqual([car, `${car}&rate=20&year=3&companyId=511`]);
  await tap("提交申请");
  expect(handed()).toMatchObject({
    showData: { loanStr: "首付20%3年还款（快禾消费金融）", carStr: "安澜L7（146800.9）" },
    loanData: { platform: 511, rate: 20, year: 3, payprice: 999 },
  });

  await slide("年限", 3);
  // Repeated because the button stays busy until the four-year plan is there. Company 511 is
  // missing from that list, so the marked 510 is handed over.
  await vi.waitFor(async () => {
    await tap("提交申请");
    expect(handed()).toMatchObject({ loanData: { platform: 510, year: 4 } });
  });
});

it("sends nothing while a plan is awaited, and goes back to the shown one when it fails", async () => {
  const { tap, told, opened, handed } = await open();
  // Has to come before the slide, whose request it keeps open.
  const release = hold({ path: "selectLoanProdInfo", status: 500 });
  await slide("年限", 0);
  await tap("提交申请");
  expect(opened).not.toHaveBeenCalled();
  await settle(release);
  await told();
  expect(sliderOf("年限").value).toBe("2");
  await tap("提交申请");
  expect(handed()).toMatchObject({ loanData: { platform: 509, year: 3 } });
});

it("hands over no line and no company while none is ticked", async () => {
  // The only company carries no `isDefault`, so nothing is ticked, yet the list isn't empty and
  // the button still works.
  bend({ path: "selectLoanProdInfo", data: { companyList: [{ id: 1, name: "云岭银行" }] } });
  const { tap, handed } = await open();
  await tap("提交申请");
  expect(handed()).toMatchObject({ showData: { loanStr: undefined }, loanData: { platform: null } });
});

it("takes colours and store from the sheet, with the coupons for that car", async () => {
  signInDemoUser();
  const offer = offerById("fixed", 60201);
  const { tap, shows, opened, handed } = await open({ fromDetail: true, ...(offer && productOf(offer)) });
  await tap("提交申请");
  const { callback, goloan } = handed() as { callback: (chosen: object) => void; goloan: () => void };
  // Goes on before `callback` has reported any colours, so no car is found and the page shows a
  // toast.
  await settle(goloan);
  await shows("暂无库存, 请选择其他颜色");

  const shop = { id: 7, name: "白云店" };
  callback({
    exteriorColorIndex: 2,
    interiorsColorIndex: 1,
    exteriorColor: { displayName: "曜石黑" },
    shop,
    currentCityId: 9,
  });
  await settle(goloan);
  await vi.waitFor(() => expect(opened.mock.lastCall?.[0]).toBe("CommitLoanReqOld"));
  expect(handed()).toMatchObject({
    orderData: {
      goodsSkuId: 16_020_106,
      selectCarColor: "曜石黑",
      addressObj: shop,
      merchantShopId: 7,
      cityId: 9,
      endPrice: 145_801.9,
    },
    coupons: [{ favAmount: 500 }],
  });
});
