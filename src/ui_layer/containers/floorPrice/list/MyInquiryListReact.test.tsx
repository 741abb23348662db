/*
 * Tests the inquiry list through its drawn scene: paying, cancelling from the detail, a failed
 * load, and an unpaid inquiry without a sub-inquiry. A demo user is signed in before each test.
 * Where a test needs other answers, `bend` has to set them before the scene is drawn, because the
 * list asks as it opens.
 */
import { router } from "@platform/router/Router";
import { bend } from "@service/control";
import { demoOrderId } from "@service/data/orders/demo";
import { drawInquiryScene } from "@test/features/inquiring";
import { bodiesTo } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { beforeEach, expect, it, vi } from "vitest";

const LIST = "MyInquiryListReact";
const FIND = "inquiry-mapi/find";

beforeEach(signInDemoUser);

it("stops asking for a deposit once it is paid, and leads to the order of a bought car", async () => {
  const { press, pay, reaches, text, asked, clicks } = await drawInquiryScene(LIST);
  await press("立即付款");
  await pay();
  await reaches(LIST);
  await vi.waitFor(() => expect(text()).not.toContain("立即付款"));
  // Written out instead of built from `PAGE_SIZE`, so a changed page size shows up here.
  expect(asked(FIND)[0]).toMatch(/\?pageNumber=1&pageSize=10$/);
  await press("查看购车订单");
  expect(router.shown).toMatchObject({
    key: "CarOrderDetail",
    params: { orderNum: demoOrderId("unpaidCar") },
  });
  // Order and further codes don't matter; both clicks must be among those counted.
  expect(clicks()).toEqual(expect.arrayContaining([41, 42]));
});

it("shows an inquiry as cancelled once its detail has cancelled it", async () => {
  const { press, tap, reaches, text, sent } = await drawInquiryScene(LIST);
  await press("【已报价】");
  await press("取消询价单");
  await press("暂时不想买");
  await tap("确定");
  await reaches(LIST);
  // The rows change only after the list has loaded again, hence the wait.
  await vi.waitFor(() => expect(text().match(/【已取消】/g)).toHaveLength(2));
  // Compares the whole array, so a second cancel request would fail the test.
  expect(bodiesTo(sent, "/cancel")).toEqual([
    { inquiryId: "880260100013", reasonId: 7, reason: "暂时不想买" },
  ]);
});

it("says that there is none only when the service does", async () => {
  // The failures come before the empty list: the first state must offer a reload, and the empty
  // text may appear only after the tap.
  bend({ path: FIND, status: 500, times: 2 }, { path: FIND, data: { count: 0, inquirys: [] } });
  const { shows, tap, text } = await drawInquiryScene(LIST);
  await shows("重新加载");
  expect(text()).not.toContain("暂时没有询价单哦！");
  await tap("重新加载");
  await shows("暂时没有询价单哦！");
});

it("offers no payment for an inquiry without a sub-inquiry", async () => {
  // `nextStepOf` finds no first sub-inquiry to pay for and so gives no step, though the status is
  // the unpaid one.
  bend({ path: FIND, data: { count: 1, inquirys: [{ id: "1", status: 1, statusName: "待付款" }] } });
  const { shows, text } = await drawInquiryScene(LIST);
  await shows("【待付款】支付成功后，商家将为您报价");
  expect(text()).not.toContain("立即付款");
});
