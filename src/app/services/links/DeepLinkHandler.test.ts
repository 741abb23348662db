/*
 * Follows links as text through `handleDeepLink` and checks where they lead. A scene arrives as a
 * push in the callback of `router.start`, a tab as a `mainScreenSelect` event, and both land in
 * `done` in the order they happen. The live room's start is mocked instead, and the mock's
 * arguments are checked.
 */
import { Cnf, linked, setUser } from "@globals";
import { events } from "@platform/events";
import { router } from "@platform/router/Router";
import { bend } from "@service/control";
import { beforeEach, expect, it, vi } from "vitest";
import { handleDeepLink } from "./DeepLinkHandler";

const startLive = vi.hoisted(() => vi.fn());
vi.mock("../live/LiveRoomLauncher", () => ({ startLive }));

const scene = () => async () => ({ default: () => null });
let done: unknown[];
beforeEach(() => {
  done = [];
  events.removeAll();
  events.on("mainScreenSelect", (tab) => done.push(`tab ${tab}`));
  router.start(
    [
      ["MainScreen", linked(scene())],
      ["GoodsDetailsPage", linked(scene())],
      ["SelectTime", scene()],
    ],
    (action) => {
      // Only pushes count. `byLink` is checked and taken off, so the cases below list just what
      // the link itself has said.
      if (action.type !== "push") return;
      const { byLink, ...params } = action.params;
      expect(byLink).toBe(true);
      done.push(params);
    },
  );
});

async function follow(link: string) {
  handleDeepLink(link);
  // `dispatch` opens a scene in `clock.frame`, not at once, so the list is read after a frame.
  await new Promise(requestAnimationFrame);
  return done;
}

const PAGE = `${Cnf.SHARE_DOMAIN}/live.html`;
/**
 * `readLink` splits the query at "&" before it decodes, so a card's JSON has to be encoded whole.
 */
const cardText = (card: object) => encodeURIComponent(JSON.stringify(card));
const GOODS = "actionName=GoodsDetailsPage";

// In the first case each part splits at its first "=": `id=4=5` gives "4=5" and, coming later,
// replaces `id=1`. `from=` stays as empty text, while `=x` has no name and `y` no "=", so both are
// left out. The "+" stays, since `decodeURIComponent` makes no space of it.
it.each<[string, string, unknown[]]>([
  [
    "reads the query into the scene's parameters",
    `yjcf://url?${GOODS}&id=1&id=4=5&title=%E8%BD%AE%E8%83%8E+%26&from=&=x&y`,
    [{ actionName: "GoodsDetailsPage", id: "4=5", title: "轮胎+&", from: "" }],
  ],
  [
    "takes a record of words, and no other",
    `yjcf://url?${GOODS}&lottery=%7B%22id%22%3A1%7D&car=%7B%22id%22%3A1%7D&isRemoved=1`,
    [{ actionName: "GoodsDetailsPage", lottery: { id: 1 } }],
  ],
  [
    "shares one of our own pages",
    `yjcf://url?${GOODS}&share=${cardText({ url: PAGE, title: "车" })}`,
    [{ actionName: "GoodsDetailsPage", share: { url: PAGE, title: "车" } }],
  ],
  [
    "shares neither a foreign page nor a file of the phone",
    `yjcf://url?${GOODS}&share=${cardText({ url: "https://evil.example/", imgPath: "/DCIM/1.jpg", thumbImage: "file:///DCIM/1.jpg", title: "车" })}`,
    [{ actionName: "GoodsDetailsPage", share: { title: "车" } }],
  ],
  [
    "believes no name of a seller",
    `yjcf://url?${GOODS}&merchantId=7&merchantName=davo`,
    [{ actionName: "GoodsDetailsPage", merchantId: "7" }],
  ],
  [
    "finds the prefix anywhere",
    `打开 https://app.yunjuchefu.example/applinks?${GOODS}`,
    [{ actionName: "GoodsDetailsPage" }],
  ],
  ["selects a tab", "yjcf://url?actionName=mainScreen&index=2", ["tab 2"]],
  ["selects the first tab for no number", "yjcf://url?actionName=mainScreen&index=x", ["tab 0"]],
  [
    "acts once for every prefix",
    "yjcf://url?actionName=mainScreen&index=1&from=http://app.yunjuchefu.example/applinks?actionName=mainScreen",
    ["tab 1", "tab 0"],
  ],
  ["drops a broken record", `yjcf://url?${GOODS}&car={id`, []],
  ["drops broken percent text", `yjcf://url?${GOODS}&title=100%`, []],
  ["ignores other hosts", `https://elsewhere.example/applinks?${GOODS}`, []],
  ["ignores what is no scene", "yjcf://url?actionName=toString", []],
])("%s", async (_name, link, expected) => {
  // One unreadable part drops the whole link: `{id` fails in `JSON.parse`, `100%` in
  // `decodeURIComponent`.
  expect(await follow(link)).toEqual(expected);
});

it("enters a live room with what it shares", async () => {
  await follow(`yjcf://url?actionName=zhibo&liveId=8&share=${cardText({ url: PAGE })}`);
  // `enterLiveRoom` loads the launcher by a dynamic import, so a single frame may be too short a
  // wait.
  await vi.waitFor(() => expect(startLive).toHaveBeenCalledWith("8", { url: PAGE }));
});

it("goes where an advert leads, but not to a page that orders untapped", async () => {
  setUser({ token: "t" });
  const jump = { pageId: "1803", goodsId: 7 };
  const data = { "MA-WEL-01": { items: [{ jump: { pageId: "4005", merchantId: 3 } }, { jump }] } };
  bend({ path: "getAdvPositionInfoNew", data });
  // Index 0 leads to page 4005 and index 1 to 1803; of the two jumps only the second may arrive.
  for (const index of [0, 1]) handleDeepLink(`yjcf://url?actionName=ad&code=MA-WEL-01&index=${index}`);
  await vi.waitFor(() => expect(done).toEqual([jump]));
});
