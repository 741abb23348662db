/*
 * Runs jumps through the real registry, tables and router, and compares what the app did with what
 * was expected. The router's callback and two event listeners write into one list, `done`, in the
 * order things happen. `jump` sends a record, waits for the frame on which the registry acts, and
 * returns that list. Only the live room's launcher is replaced.
 */
import { developerTool, inner, setUser } from "@globals";
import { events } from "@platform/events";
import { router } from "@platform/router/Router";
import { beforeEach, expect, it, vi } from "vitest";
import type { JumpRecord } from "./JumpRecord";
import { ourService } from "./openTarget";
import { addHandler, jumpTo, removeHandler } from "./PageJumpRegistry";

/**
 * Vitest lifts `vi.mock` above the imports, so the function its factory uses has to be hoisted
 * too.
 */
const startLive = vi.hoisted(() => vi.fn());
vi.mock("../live/LiveRoomLauncher", () => ({ startLive }));

const screen = async () => ({ default: () => null });
/**
 * These scenes exist in the router but are wrapped, so that the cases below can show a jump by
 * name does not reach them.
 */
const CLOSED = [
  ["UserRegisterPassword", inner(async () => screen())],
  ["RequestLog", developerTool(async () => screen())],
] as const;
const SCENES = [
  "MainScreen",
  "UserLogin",
  "SelectTime",
  "SelectCarCenter",
  "GoodsDetailsPage",
  "NSelfMainTainPage",
  "ConfirmPay",
];
let done: unknown[];

// Each case starts signed out, with an empty list and fresh listeners. Handlers live in the
// registry's own map and are not cleared here, so a case that adds one has to remove it.
beforeEach(() => {
  done = [];
  startLive.mockClear();
  setUser({ token: "" });
  events.removeAll();
  events.on("mainScreenSelect", (tab) => done.push(`tab ${tab}`));
  events.on("discoveryColumnIndex", (column) => done.push(`column ${column}`));
  router.start([...SCENES.map((key) => [key, screen] as const), ...CLOSED], (action) => {
    if (action.type === "push") done.push([action.key, action.params]);
    if (action.type === "backTo") done.push(`back to ${action.key}`);
  });
});

/** What the app did on the next frame. */
async function jump(record: JumpRecord) {
  jumpTo(record);
  // Nothing may happen before the frame: a caller still has time to close its own screen.
  expect(done).toEqual([]);
  await new Promise(requestAnimationFrame);
  return done;
}

const goods = { pageId: "1803", needLogin: true, goodsId: 7 };
const slots = { pageId: "4005", merchantId: 3 };

// Page ids are looked up as text, so "801" does not find "0801". "constructor" is a name every
// plain object inherits, which the lookup of own keys passes over. The tab "x" is no number and
// falls back to 0.
it.each<[string, JumpRecord, unknown[]]>([
  [
    "a page id goes before an action",
    { pageId: "0303", actionName: "SelectTime" },
    ["back to MainScreen", "tab 1"],
  ],
  ["the car-life tab", { pageId: "0305" }, ["back to MainScreen", "tab 3"]],
  ["the discover tab and its first column", { pageId: "0306" }, ["back to MainScreen", "tab 2", "column 0"]],
  ["a tab given as text", { actionName: "mainScreen", index: "3" }, ["back to MainScreen", "tab 3"]],
  [
    "no tab of that name, but a column",
    { actionName: "mainScreen", index: "x", discoveryColumnIndex: 0 },
    ["back to MainScreen", "tab 0", "column 0"],
  ],
  ["the car finder", { pageId: "11" }, [["SelectCarCenter", { pageId: "11" }]]],
  ["a page id asks for no sign-in", goods, [["GoodsDetailsPage", goods]]],
  ["an action may", { actionName: "GoodsDetailsPage", needLogin: true }, [["UserLogin", {}]]],
  ["time slots are for signed-in users", slots, [["UserLogin", {}]]],
  ["an id is text", { pageId: "801" }, []],
  ["a name that is no scene", { actionName: "constructor" }, []],
  ["a step of the registration", { actionName: "UserRegisterPassword" }, []],
  ["a developers' tool in production", { actionName: "RequestLog" }, []],
  ["no target", {}, []],
])("%s", async (_name, record, expected) => {
  expect(await jump(record)).toEqual(expected);
});

it("opens the time slots for a signed-in user", async () => {
  setUser({ token: "t" });
  expect(await jump(slots)).toEqual([["SelectTime", { from: "AD", obj: slots }]]);
});

// The third jump has no `liveId` and so starts nothing, which leaves two calls.
it("hands the article to the live room by page id only", async () => {
  const room = { liveId: 5, share: { url: "u" }, articleId: 9 };
  await jump({ pageId: "4007", ...room });
  await jump({ actionName: "LiveFunction", ...room });
  await jump({ pageId: "4007" });
  await vi.waitFor(() =>
    expect(startLive.mock.calls).toEqual([
      [5, room.share, 9],
      [5, room.share],
    ]),
  );
});

it("lets a screen take over a page id of the table", async () => {
  const first = vi.fn();
  const second = vi.fn();
  const record = { pageId: "1501" };
  addHandler("1501", first);
  addHandler("1501", second);
  // The table has no 9999, so this handler is dropped and the later jump to that id calls nobody.
  addHandler("9999", first);
  await jump(record);
  await jump({ pageId: "9999" });
  expect(second).toHaveBeenCalledExactlyOnceWith(record, ourService);
  expect(first).not.toHaveBeenCalled();
  // With the handler gone, the id leads to its scene in the table again.
  removeHandler("1501");
  expect(await jump(record)).toEqual([["NSelfMainTainPage", record]]);
});

it.each(["https://api.yunjuchefu.example/pay", "https://elsewhere.example/pay"])(
  "names no address for the cashier to ask: %s",
  async (payJsonUrl) => {
    const record = { actionName: "ConfirmPay", order: { targetId: 1, payJsonUrl } };
    // `payJsonUrl` is dropped whichever host it names, while the rest of the order reaches the
    // scene.
    expect(await jump(record)).toEqual([["ConfirmPay", { ...record, order: { targetId: 1 } }]]);
  },
);
