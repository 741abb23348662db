/*
 * Takes a signed-in buyer from a brand to its best rated dealer, where he follows, claims a coupon
 * and sends an enquiry, then looks for the coupon among his own. The phone is given a position, as
 * the dealers are also sorted by distance.
 */
import { expect, it } from "vitest";
import { runningApp } from "./app.js";

const app = runningApp();

it("a buyer opens a brand's best rated dealer, follows him, claims a coupon and asks for a price", async () => {
  const { page, faults, shown, press, pressNamed, fill, see, answer, goHome, tab, closed, signIn } =
    await app.phone({
      permissions: ["geolocation"],
      geolocation: { longitude: 113.3, latitude: 23.1 },
    });
  // Gathers enquiries from the start, so the comparison below also fails if one was sent twice.
  const enquiries = [];
  page.on("request", (request) => {
    if (request.method() === "POST" && request.url().endsWith("merchantApi/save"))
      enquiries.push(request.postDataJSON());
  });

  await signIn();
  await tab("新车");
  await pressNamed("安澜");
  await press("经销商");
  await press("距离最近");
  await press("评价最高");
  await shown().getByRole("button").filter({ hasText: "km" }).first().getByText("4.8分").tap();

  await see("联系店铺", "主推车型");
  await press("关注");
  await see("已关注");
  await shown().getByText("领券", { exact: true }).first().tap();
  await answer("确定");
  await see("已领券");

  await press("全部车型");
  await press("安澜S1");
  await shown().getByText("询价", { exact: true }).first().tap();
  await fill("请输入您的姓名", "林晓");
  await fill("请输入您的手机号码", "13900139000");
  // The button's label has a whitespace character between its two signs, which the pattern
  // requires.
  await shown()
    .getByRole("button", { name: /提\s交/ })
    .tap();
  // The form closes after sending, so the request has been recorded by the time it is checked.
  await closed("AgencyEnquiryContainer");
  expect(enquiries).toMatchObject([{ merchantIds: [27846111], carModelId: 39301, mobile: "13900139000" }]);

  await goHome();
  await tab("我的");
  await press("优惠券");
  await shown().getByRole("tab").filter({ hasText: "店铺" }).tap();
  await see("购车定金抵用券");
  expect(faults).toEqual([]);
});
