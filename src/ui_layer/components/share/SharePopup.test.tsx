import type { ShareObject } from "@app/services/ShareService";
import { events } from "@platform/events";
import { standIn } from "@platform/native/registry";
import { RootLayer } from "@platform/overlay/rootLayer";
import { draw, settle } from "@test/draw";
import { createRef } from "react";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { SharePopup, type SharePopupHandle, type SharePopupProps } from "./SharePopup";

const sdk = { singleShare: vi.fn(), singleShareImg: vi.fn() };
beforeEach(() => {
  vi.useFakeTimers();
  standIn("MyShareSdk", sdk);
});
afterEach(() => {
  vi.clearAllMocks();
  vi.useRealTimers();
});

async function openPopup(props: SharePopupProps) {
  const popup = createRef<SharePopupHandle>();
  const onShared = vi.fn();
  const view = (more?: SharePopupProps) => (
    <>
      <SharePopup ref={popup} onShared={onShared} {...props} {...more} />
      <RootLayer />
    </>
  );
  const screen = await draw(view());
  const show: SharePopupHandle["show"] = (...given) => popup.current?.show(...given);
  await settle(() => show());
  return { ...screen, onShared, show, redraw: (more?: SharePopupProps) => screen.redraw(view(more)) };
}

const card = (more?: ShareObject): ShareObject => ({ title: "A", description: "B", url: "/p", ...more });

it.each<[type: string | undefined, target: string, card: ShareObject, sent: unknown[]]>([
  [undefined, "微信", card({ url: "/p?id=1" }), ["/p?id=1&channelId=WEIXIN_open", "A", "B", "Wechat"]],
  ["seckill", "QQ", card(), ["/p?channelId=QQ_open", "A", "B", "QQ"]],
  ["floorPrice", "微博", card(), ["/p ", "A", "B", "SinaWeibo"]],
  ["carLiveGroupPurchase", "微博", card(), ["/p ", "B", "A", "SinaWeibo"]],
  ["groupBuy", "朋友圈", card({ titleWechatTimeline: "T" }), ["/p", "T", "B", "WechatMoments"]],
  ["groupBuy", "朋友圈", card(), ["/p?channelId=WEIXIN_open", "A", "B", "WechatMoments"]],
  ["carlifeGoods", "朋友圈", card({ moreDescription: "M" }), ["/p", "M", undefined, "WechatMoments"]],
  ["fixedPrice", "朋友圈", card(), ["/p", "A B", undefined, "WechatMoments"]],
])("type %s sends %s its card", async (type, target, shareObj, [url, title, description, platform]) => {
  const { tap } = await openPopup({ type, shareObj });
  await tap(target);
  expect(sdk.singleShare.mock.calls).toEqual([[url, title, description, undefined, platform]]);
});

it("shares a picture file alone, and says when there is nothing to share", async () => {
  const { tap, text, show } = await openPopup({});
  await tap("微信");
  expect(text()).toContain("分享失败");
  await settle(() => show(0, false, undefined, card({ imgPath: "/shot.png" })));
  await tap("微博");
  expect(sdk.singleShareImg.mock.calls).toEqual([["/shot.png", "SinaWeibo"]]);
  expect(sdk.singleShare).not.toHaveBeenCalled();
});

it("takes the card of its properties each time it receives them, and keeps a shown one without", async () => {
  const { tap, show, redraw } = await openPopup({ shareObj: card() });
  await settle(() => show(0, false, undefined, card({ url: "/shown" })));
  await redraw();
  await tap("微博");
  await redraw({ shareObj: undefined });
  await settle(() => show());
  await tap("微博");
  expect(sdk.singleShare.mock.calls.map(([url]) => url)).toEqual(["/p ", "/shown "]);
});

const wait = () => settle(() => vi.advanceTimersByTime(20_000));

it.each([
  ["the word of success", () => events.emit("shareStatus", { code: "1" }), true, true],
  ["a cancelled share", () => events.emit("shareStatus", { code: "0" }), false, false],
  ["silence", wait, true, false],
])("reports %s once", async (_name, end, success, strictSuccess) => {
  const { tap, show, onShared } = await openPopup({ shareObj: card() });
  await tap("微信");
  await settle(end);
  await wait();
  await settle(() => show(0, false, undefined, undefined, true));
  await tap("微信");
  await settle(end);
  events.emit("shareStatus", { code: "1" });
  expect(onShared.mock.calls).toEqual([
    [true, success, "wechat_friend"],
    [true, strictSuccess, "wechat_friend"],
  ]);
});

it("reports a share that still waits with the next target, and when its screen closes", async () => {
  const { tap, show, onShared, close } = await openPopup({ shareObj: card() });
  await tap("微信");
  await settle(() => show());
  await tap("QQ");
  expect(onShared.mock.calls).toEqual([[true, true, "qq"]]);
  expect(sdk.singleShare.mock.lastCall?.[0]).toBe("/p?channelId=WEIXIN_open&channelId=QQ_open");
  await close();
  expect(onShared).toHaveBeenCalledTimes(2);
});
