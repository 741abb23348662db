/*
 * Opens the author's page against the test service and follows what reaches the screen and the
 * storage when the author changes, the list fails or the customer signs out.
 */
import { refreshScene, STORAGE } from "@globals";
import { SessionStore } from "@network/SessionStore";
import { bend, hold } from "@service/control";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { signInDemoUser } from "@test/signIn";
import { expect, it, vi } from "vitest";

it("neither shows nor stores the last author's articles when it turns to another", async () => {
  // Holds back the first author's list alone. It is released once the second author's page stands,
  // so that the answer comes too late.
  const release = hold({ path: "findYJMediaArticles", times: 1 });
  const screen = await drawScene("YJHeadMainPage", { id: 1002, rowData: { id: 1002, name: "旅行社" } });
  await screen.shows("旅行社", "作品：0");
  await settle(() => refreshScene("YJHeadMainPage", { id: 1006 }));
  await screen.shows("试驾现场", "直播中", "预告");
  await settle(release);
  expect(screen.text()).not.toContain("旅行社");
  expect(JSON.stringify(await STORAGE.load({ key: "YJHeadMainPageLISTDATA1006" }))).not.toContain("旅行社");
});

it("keeps the author above a list that failed, and above one that is empty", async () => {
  // Both failures have to be used up before the list can come back empty.
  bend({ path: "findYJMediaArticles", status: 500, times: 2 });
  const screen = await drawScene("YJHeadMainPage", { id: 1010 });
  await screen.shows("老城车志", "加载失败");
  await screen.tap("重新加载");
  await screen.shows("老城车志", "没有更多内容");
});

it("forgets the customer at a sign-out after it has closed", async () => {
  // A missing entry makes the load reject, which is read as "none" here.
  const stored = () => STORAGE.load({ key: "YJHeadMainPageCUSTOMERID" }).catch(() => "none");
  signInDemoUser();
  const screen = await drawScene("YJHeadMainPage", { id: 1001 });
  await vi.waitFor(async () => expect(await stored()).toBe("10001"));
  await screen.close();
  SessionStore.clearLoginInfo();
  await vi.waitFor(async () => expect(await stored()).toBe("none"));
});
