/*
 * Opens the gift page with a user token set and shares it, to check that the page's address
 * carries the token and the shared link does not.
 */
import { Cnf, setUser } from "@globals";
import { standIn } from "@platform/native/registry";
import type { MyShareSdk } from "@platform/native/shell";
import { draw } from "@test/draw";
import { expect, it, vi } from "vitest";
import { GiftWebView } from "./SchemeWebView";

// A plain link takes the frame's place, so the page's address can be read from its href.
vi.mock("@platform/web/WebFrame", () => ({
  WebFrame: ({ source }: { source: { uri: string } }) => <a href={source.uri}>page</a>,
}));

it("gives the page the user's token, and keeps it out of the link for friends", async () => {
  setUser({ token: "T" });
  const singleShare = vi.fn<MyShareSdk["singleShare"]>();
  standIn("MyShareSdk", { singleShare, singleShareImg: vi.fn() });
  const sourceUrl = `${Cnf.SHARE_DOMAIN}/gift.html?from=home`;
  const { place, tap } = await draw(<GiftWebView sourceUrl={sourceUrl} />);
  expect(place.querySelector("a")?.href).toBe(`${sourceUrl}&device=RN&channelId=rezaz&token=T`);
  await tap("分享");
  await tap("微信");
  // The channelId of the page's own address comes first; the one for the chosen way of sharing is
  // added after it.
  const link = `${sourceUrl}&device=RN&channelId=rezaz&channelId=WEIXIN_open`;
  expect(singleShare.mock.calls[0]?.[0]).toBe(link);
});
