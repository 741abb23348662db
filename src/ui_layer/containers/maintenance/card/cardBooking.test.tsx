/*
 * Plays card bookings from the maintenance page to their result against the demo service, and then
 * compares the screen with the service's own records. The cases cover a plain booking with its
 * complaints, a booking whose answer is lost, and a city without stores.
 */
import { bend } from "@service/control";
import { bookingsOf } from "@service/data/cards/cards";
import { defaultCarOf } from "@service/data/users/garages";
import { drawScene } from "@test/drawScene";
import { pick, typeMileage } from "@test/features/maintenance";
import { arrivalAt } from "@test/navigation";
import { bodiesTo, watchRequests } from "@test/requests";
import { demoUser, signInDemoUser } from "@test/signIn";
import { expect, test } from "vitest";

const BOOKINGS = "getAnnualcardAppointList";

/**
 * Waits for both the package and the store to appear, so the tests start from a loaded page.
 */
async function open() {
  signInDemoUser();
  const screen = await drawScene("NYearMaintainPage", { annualcardId: "8600120250318001" });
  await screen.shows("更换机油(原厂合成机油)", "驰安汽车服务中心（天河店）4.70km");
  return screen;
}

test("books with a higher mileage, at the store that stays chosen behind the other tab", async () => {
  const screen = await open();
  // Pressed before any mileage is typed, to draw the complaint about it.
  await screen.tap("选时段");
  await screen.shows("行驶里程不能小于上次预约行驶里程");
  await typeMileage(screen, "10000km", "10001");
  await screen.tap("社区店");
  await screen.tap("选时段");
  await screen.shows("明天");
  await screen.tap("下单 15:00-16:00");
  await screen.shows("更换机油（原厂合成机油）", "实付款：¥ 0.00");

  // Each row meets a different check first. The first one also lacks a number and the second also
  // has an emoji, so the order of the checks is tested as well.
  for (const [name, phone, complaint] of [
    ["林 晓", "", "用户名存在空格"],
    ["林😀", "23900139000", "手机号码格式不对"],
    ["林😀", "13900139000", "联系人包含非法表情，请您重新输入！"],
  ] as const) {
    await screen.fill({ 请输入你的真实名字: name, 请输入手机号码: phone });
    await screen.tap("提交订单");
    expect(await screen.told()).toBe(complaint);
  }
  // Only the name is replaced; the number stays from the loop's last round, as the stored contact
  // shows below.
  await screen.fill({ 请输入你的真实名字: "林晓" });
  await screen.tap("提交订单");
  const { id } = await arrivalAt("PriceOrderStatus");
  await screen.shows("恭喜您，预约成功！", "15:00-16:00，");
  const contact = { contactName: "林晓", contactPhone: "13900139000" };
  expect(bookingsOf(demoUser())[0]).toMatchObject({ id, mileage: 10001, store: { id: 27846011 }, contact });
  // The typed 10001 belongs to the booking alone; the car in the garage keeps its own mileage.
  expect(defaultCarOf(demoUser())?.mileage).toBe("12600");
});

// In the first case the list can be read and one press is enough. In the second the list answers
// once and then fails twice, so the first press ends unconfirmed and the next one finds the
// booking.
test.each([
  { lists: [], told: [], reaches: "PriceOrderStatus" },
  {
    lists: [
      { path: BOOKINGS, times: 1 },
      { path: BOOKINGS, status: 500, times: 2 },
    ],
    told: ["暂时无法确认"],
    reaches: "MyCardOrderDetail",
  },
])("takes one of the card's services though an answer is lost: $told", async ({ lists, told, reaches }) => {
  const sent = watchRequests();
  const screen = await open();
  await typeMileage(screen, "10000km", "10001");
  await screen.tap("选时段");
  await screen.shows("明天");
  await screen.tap("下单 15:00-16:00");
  await screen.shows("实付款：¥ 0.00");
  await screen.fill({ 请输入你的真实名字: "林晓", 请输入手机号码: "13900139000" });
  // The service makes the booking first and then answers 500, so the booking exists though the
  // page got no proper answer.
  bend({ path: "createBespeak", actsFirst: true, status: 500 }, ...lists);
  for (const message of told) {
    await screen.tap("提交订单");
    await screen.shows(message);
  }
  await screen.tap("提交订单");
  const { id } = await arrivalAt(reaches);
  // One request in all, even where the button was pressed twice, and the id reached is that of the
  // stored booking.
  expect([id, bodiesTo(sent, "createBespeak").length]).toEqual([bookingsOf(demoUser())[0]?.id, 1]);
});

test("a city without stores keeps the car and the packages", async () => {
  const screen = await open();
  await screen.tap("广州市");
  await pick({ name: "鄂州市" });
  // The city has changed and the stores are gone, but the two chosen items are still counted.
  await screen.shows("鄂州市", "暂无可选门店", "已选2项");
  await screen.tap("选时段");
  await screen.shows("暂无符合条件的店铺");
});
