/*
 * Delivers push messages as the phone would and follows them to their effects: a scene pushed, a
 * notice to the message centre, or a request to the service. Those three are gathered in opened,
 * told and asked, which start empty for each test. As the opening code is loaded on demand, a test
 * awaits frame() before it reads them.
 */
import { HelperUtils, linked, setUser } from "@globals";
import { deliver, events } from "@platform/events";
import { openOutside } from "@platform/links";
import { router } from "@platform/router/Router";
import { setTransport } from "@platform/transport";
import { inProcess } from "@test/inProcess";
import { beforeEach, expect, it, vi } from "vitest";
import { hearPushMessages } from "./hearPushMessages";
import { readLaunchMessage } from "./readLaunchMessage";

vi.mock(import("@platform/links"), async (load) => ({ ...(await load()), openOutside: vi.fn(() => true) }));

let opened: unknown[];
let told: unknown[];
let asked: string[];

beforeEach(() => {
  opened = [];
  told = [];
  asked = [];
  // Clears the listeners of the test before, which would otherwise add to the same told list a
  // second time.
  events.removeAll();
  hearPushMessages();
  events.on("YJ_USER_MSG_PUSH_RECEIVE", ({ type }) => told.push(type));
  setTransport((request) => {
    asked.push(new URL(request.url).pathname);
    return inProcess(request);
  });
  // byLink is set to undefined because toEqual skips undefined fields, so the expected records
  // needn't name it.
  router.start(
    ["MainScreen", "GoodsDetailsPage"].map((key) => [key, linked(async () => ({ default: () => null }))]),
    (action) => action.type === "push" && opened.push({ ...action.params, byLink: undefined }),
  );
});

/** The code that opens a message comes with the first one. */
async function frame() {
  await vi.dynamicImportSettled();
  // The import alone isn't enough: the results are read one animation frame after it has settled.
  await new Promise(requestAnimationFrame);
}
/**
 * The slash of "a/5" is encoded, so the id stays one segment of the path.
 */
const READ = "/customer-main-mapp/message-mapi/changeReadState/template/a%2F5";

it("opens a tapped message's target and reports the message read", async () => {
  setUser({ token: "t" });
  const message = { pageId: "1803", msgId: "a/5" };
  // Only share reaches the scene, turned from JSON text into an object; car, also JSON text, and
  // order, a ready object, are both left out.
  const records = { share: '{"title":"车"}', car: '{"id":1}', order: { fee: 0 } };
  deliver("pushNotificationOpened", { extras: JSON.stringify({ ...message, ...records }) });
  await frame();
  expect(opened).toEqual([{ ...message, share: { title: "车" } }]);
  expect(told).toEqual([1]);
  await vi.waitFor(() => expect(asked).toContain(READ));
});

it("opens it for a guest as well, and reports nothing", async () => {
  setUser({ token: "" });
  // The title has braces but isn't JSON, and must arrive as the plain text it is.
  const message = { pageId: "1803", msgId: 5, title: "{限时}" };
  deliver("remoteMessageReceived", message);
  await frame();
  expect([opened, told, asked]).toEqual([[message], [], []]);
});

it.each([
  [{ pageId: "0000", url: "https://evil.example/?davo" }, "evil.example吗"],
  [{ actionName: "OpenURL", url: "tel:900" }, "tel:900吗"],
])("leads out of the app only after the user's own tap: %j", async (message, named) => {
  // The replaced alert only records its arguments, so nothing is agreed to until the test calls
  // the second one, the callback for the user's consent.
  const ask = vi.spyOn(HelperUtils, "alert").mockReturnValue();
  deliver("remoteMessageReceived", message);
  await frame();
  expect(openOutside).not.toHaveBeenCalled();
  const [question, agree] = ask.mock.lastCall ?? [];
  expect(question).toContain(named);
  agree?.();
  expect(openOutside).toHaveBeenLastCalledWith(message.url);
  // The mock is made once for the whole module and keeps its calls, so the next row would fail its
  // check that nothing has been opened yet.
  vi.mocked(openOutside).mockClear();
});

it("tells the message centre of what arrives, and ignores what it can't read", async () => {
  deliver("pushMessageReceived", "text");
  deliver("pushNotificationReceived", {});
  deliver("remoteNotificationReceived", {});
  deliver("pushNotificationOpened", { extras: "text" });
  deliver("pushNotificationOpened", {});
  await frame();
  // Five deliveries give three notices and open no scene, so extras that are missing or aren't
  // JSON neither throw nor lead anywhere.
  expect([told, opened]).toEqual([[1, 2, 1], []]);
});

// One message comes in two ways, as a tapped notification and as the answer of getJPushMsg. It
// must open a single scene, and the phone must be asked once, although both the load event and a
// direct readLaunchMessage call follow.
it("opens the message that launched the app once, though it was told as a tapped one before", async () => {
  const message = '{"pageId":"1803","msgId":7}';
  const getJPushMsg = vi.fn((answer: (text: string) => void) => answer(message));
  window.phoneShell = { modules: { DeviceInfoModule: { getJPushMsg } } };
  deliver("pushNotificationOpened", { extras: message });
  events.emit("YJ_APP_LOAD_COMPLETE", {});
  await readLaunchMessage();
  await frame();
  expect(opened).toEqual([{ pageId: "1803", msgId: 7 }]);
  expect(getJPushMsg).toHaveBeenCalledOnce();
  // The shell hangs on window, so it would outlast this test if it weren't taken away.
  window.phoneShell = undefined;
});
