/*
 * Checks what the page hands to the share SDK, and that a missing or malformed title takes away
 * both the bar and its share button.
 */
import { shareIcon } from "@globals";
import { standIn } from "@platform/native/registry";
import { draw } from "@test/draw";
import { expect, it, vi } from "vitest";
import CommonPage from "./CommonPage";

it("shares what the jump says, with the app's own picture where it has none", async () => {
  const sdk = { singleShare: vi.fn(), singleShareImg: vi.fn() };
  standIn("MyShareSdk", sdk);
  // The empty picture gives way to shareIcon. No description is given, so the SDK gets undefined
  // in its place.
  const share = { title: "春季养车节", url: "/p", thumbImage: "" };
  const page = await draw(<CommonPage barTitle="专题" canShare isShareOfGroup share={share} />);
  await page.tap("分享");
  await page.tap("微信好友");
  expect(sdk.singleShare.mock.calls).toEqual([
    ["/p?channelId=WEIXIN_open", "春季养车节", undefined, shareIcon, "Wechat"],
  ]);
});

it.each<object>([{}, { barTitle: { a: 1 } }])(
  "has neither bar nor share button without a title: %j",
  async (link) => {
    const { place } = await draw(<CommonPage canShare {...link} />);
    expect(place.querySelector("[aria-label=分享], [aria-label=返回]")).toBe(null);
  },
);
