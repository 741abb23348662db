/*
 * Walks through the booking screen: it starts on the card page, goes to the self-service page and
 * changes the city there.
 */
import { router } from "@platform/router/Router";
import { drawScene } from "@test/drawScene";
import { watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { expect, it, vi } from "vitest";

it("opens on the given card; a new city reloads the self-service page only", async () => {
  signInDemoUser();
  const page = await drawScene("MaintainCenter", { annualcardId: "8600320250602002", cityName: "佛山市" });
  await page.shows("安澜L7", "选时段");
  expect(page.text()).not.toContain("佛山市");

  await page.tap("自助保养");
  await page.shows("佛山市", "驰岳");
  await page.tap("佛山市");
  await page.shows("北京市");
  // Watching starts only after both pages have loaded, so what is seen belongs to the new city.
  // The card page's address must not be among it.
  const sent = watchRequests();
  await page.tap("北京市");
  await vi.waitFor(() => expect(sent.map(({ body }) => body).join()).toContain("北京市"));
  expect(sent.map(({ url }) => url).join()).not.toContain("maintenanceAnnualcardIndex");
  expect(router.shown?.key).toBe("MaintainCenter");
  await page.shows("北京市");
});
