/*
 * Checks the address that the web view builds and the card that it shares. The browser frame is
 * replaced by a link, so a test reads the address from its href and speaks as the page through the
 * captured callback.
 */
import { standIn } from "@platform/native/registry";
import type { MyShareSdk } from "@platform/native/shell";
import type { WebFrameProps } from "@platform/web/WebFrame";
import { draw, settle } from "@test/draw";
import { expect, it, vi } from "vitest";
import { CommonWebView } from "./CommonWebView";

/**
 * Set anew whenever the replaced frame renders, so it can be called only after a draw.
 */
let say: WebFrameProps["onText"];
vi.mock("@platform/web/WebFrame", () => ({
  WebFrame({ source, onText }: WebFrameProps) {
    say = onText;
    return <a href={"uri" in source ? source.uri : undefined}>page</a>;
  },
}));

it("tells the page of the device first, then what the caller adds, then the rest", async () => {
  const { place } = await draw(<CommonWebView sourceUrl="https://h/p" params={{ city: 7, token: "x" }} />);
  const { searchParams } = new URL(place.querySelector("a")?.href ?? "");
  // The caller's token takes its place after city, and the app's later value replaces "x" without
  // moving the name.
  const names = ["device", "devId", "city", "token", "ver", "rnHeight", "rnWidth", "os", "channelId"];
  expect([...searchParams.keys()]).toEqual(names);
  expect(searchParams.get("token")).toBe("");
});

it("shares the last card again where the page names none", async () => {
  const singleShare = vi.fn<MyShareSdk["singleShare"]>();
  standIn("MyShareSdk", { singleShare, singleShareImg: vi.fn() });
  const { tap } = await draw(<CommonWebView share={{ title: "活动" }} sourceUrl="https://h/p" />);
  // The first round falls back to the caller's card, the second names its own, and the third must
  // repeat the second.
  for (const card of ["", `&shareObj=${encodeURIComponent('{"title":"文章"}')}`, ""]) {
    await settle(() => say?.({ text: `actionName=share${card}`, params: undefined, trusted: true }));
    await tap("微信");
  }
  expect(singleShare.mock.calls.map(([, title]) => title)).toEqual(["活动", "文章", "文章"]);
});
