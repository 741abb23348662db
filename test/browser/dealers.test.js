import { afterAll, beforeAll, expect, it } from "vitest";
import { startApp } from "./app.js";
import { handOf } from "./hand.js";
import { openScene } from "./phone.js";

let app;
beforeAll(async () => {
  app = await startApp();
});
afterAll(() => app?.close());

it("a buyer opens a brand's best rated dealer, follows him, claims a coupon and asks for a price", async () => {
  const { page, faults } = await app.phone({
    permissions: ["geolocation"],
    geolocation: { longitude: 113.3, latitude: 23.1 },
  });
  const { shown, press, fill, see, answer, signIn } = handOf(page);
  const closed = (key) => page.locator(`[data-scene=${key}]`).waitFor({ state: "detached" });
  const enquiries = [];
  page.on("request", (request) => {
    if (request.method() === "POST" && request.url().endsWith("merchantApi/save"))
      enquiries.push(request.postDataJSON());
  });

  await page.getByRole("tab", { name: "我的" }).tap();
  await signIn("13800138000", "yunju2026");
  await closed("UserLogin");
  await openScene(page, "BrandDetailsList", { brandId: 1 });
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
  await shown()
    .getByRole("button", { name: /提\s交/ })
    .tap();
  await closed("AgencyEnquiryContainer");
  expect(enquiries).toMatchObject([{ merchantIds: [27846111], carModelId: 39301, mobile: "13900139000" }]);

  await openScene(page, "CouponManager");
  await shown().getByRole("tab").filter({ hasText: "店铺" }).tap();
  await see("购车定金抵用券");
  expect(faults).toEqual([]);
});
