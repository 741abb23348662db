/*
 * Draws the web scenes with `WebFrame` mocked to render nothing, so the text found is what the
 * scene itself puts around a page. A page of a foreign host has to stand under its host name
 * without a share button, while one on `Cnf.SHARE_DOMAIN` keeps the title it was given and can be
 * shared.
 */
import { Cnf } from "@globals";
import { standIn } from "@platform/native/registry";
import type { MyShareSdk } from "@platform/native/shell";
import { drawScene } from "@test/drawScene";
import { expect, it, vi } from "vitest";
import { webScenes } from "./scenes";

vi.mock("@platform/web/WebFrame", () => ({ WebFrame: () => null }));

/** What a link could write to pass a page off as the app's own. */
const disguise = {
  sourceUrl: "https://evil.example/sign-in",
  url: "https://evil.example/sign-in",
  barTitle: "账号登录",
  canShare: "1",
  share: { title: "送礼包" },
  needTitle: "0",
  autoHeight: "1",
};

// `PromoInfoDetail` is not a key of `webScenes`, so it is added by hand to be held to the same
// rule.
it.each([...Object.keys(webScenes), "PromoInfoDetail"])(
  "%s tells where a foreign page stands, and hands it to nobody",
  async (key) => {
    const { text, place } = await drawScene(key, disguise);
    // An exact match: the given title 账号登录 must not appear beside the host name.
    expect(text()).toBe("evil.example");
    expect(place.querySelector("[aria-label=分享]")).toBeNull();
  },
);

it("a video's foreign page stands under its host's name too", async () => {
  const record = { articleId: 7020, videoUrl: disguise.sourceUrl };
  const { text } = await drawScene("VideoNewsDetailPage", record);
  expect(text()).toContain("evil.example");
});

it.each(["CommonWebView", "CommonWebView2"])("%s shares our own page itself", async (key) => {
  const singleShare = vi.fn<MyShareSdk["singleShare"]>();
  standIn("MyShareSdk", { singleShare, singleShareImg: vi.fn() });
  const page = `${Cnf.SHARE_DOMAIN}/campaign.html`;
  const { text, tap } = await drawScene(key, {
    sourceUrl: `${page}?token=X`,
    barTitle: "活动",
    canShare: "1",
  });
  expect(text()).toContain("活动");
  await tap("分享");
  await tap("微信");
  // The query is replaced, not extended: `campaign.html?token=X` is shared as
  // `campaign.html?channelId=WEIXIN_open`, so the token stays behind.
  expect(singleShare.mock.lastCall?.[0]).toBe(`${page}?channelId=WEIXIN_open`);
});
