/*
 * Draws the real LaunchOverlay and drives it by taps, the back key and hand-made load events. Each
 * test first sets what the overlay decides by: the stored START_FLAG chooses between guide and
 * advert, and a saved advert decides whether there is anything to show after that. The results are
 * read from the count of YJ_APP_LOAD_COMPLETE, the scenes pushed, and the elements left on the
 * page.
 */
import { AdvertisementService } from "@app/services/adverts/AdvertisementService";
import { SettingStorage } from "@network/SettingStorage";
import { pressBack } from "@platform/backKey";
import { events } from "@platform/events";
import { standIn } from "@platform/native/registry";
import { router } from "@platform/router/Router";
import { downloads } from "@platform/storage/downloads";
import { files } from "@platform/storage/files";
import { draw, settle } from "@test/draw";
import { pass, stopTimers } from "@test/time";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { LaunchOverlay } from "./LaunchOverlay";
// Compiled ahead: on a busy machine the overlay would give up waiting for them.
import "./GuidePager";
import "./LaunchAdView";

// The real module stays in use, but prefetching reports success at once without a fetch.
vi.mock("@platform/view/Picture", async (real) => ({ ...(await real()), prefetchPicture: async () => true }));

const PICTURE = "/documents/advertisementImageFile.jpg";
const readPushMessage = vi.fn();
let complete: number;
let opened: string[];
let page: Awaited<ReturnType<typeof draw>>;

beforeEach(async () => {
  complete = 0;
  opened = [];
  // It comes late, and would replace the kept advert in the middle of a test.
  vi.spyOn(AdvertisementService, "downloadAdPage").mockResolvedValue();
  // The listener of an earlier test adds to the same counter, so leaving it in place would count
  // one end twice.
  events.removeAll();
  events.on("YJ_APP_LOAD_COMPLETE", () => {
    complete += 1;
  });
  router.start(
    ["MainScreen", "CarPk"].map((key) => [key, async () => ({ default: () => null })]),
    (action) => action.type === "push" && opened.push(action.key),
  );
  standIn("DeviceInfoModule", { getJPushMsg: readPushMessage });
  // With no stored flag the guide is due, so a test that wants the advert or nothing must set the
  // flag itself.
  await SettingStorage.delete("START_FLAG");
  await files.remove(PICTURE);
});
afterEach(() => page.close());

const start = async () => {
  page = await draw(<LaunchOverlay />);
  await vi.waitFor(async () => {
    await settle();
    // While the overlay is deciding, its box has no child and the count is 0. A view makes it
    // greater, and an overlay that is gone gives undefined, which also ends the wait.
    expect(page.place.firstElementChild?.childElementCount, "what the plain cover holds").not.toBe(0);
  });
};
const startAgain = async () => {
  await page.close();
  await start();
};
/**
 * Dispatched by hand, so that a test chooses when the overlay passes from loading to shown.
 */
const pictureLoads = () => settle(() => page.place.querySelector("img")?.dispatchEvent(new Event("load")));

it("shows the guide once, and ends it with a tap on its last picture", async () => {
  stopTimers();
  await start();
  await pictureLoads();
  await page.tap("引导页1");
  expect(complete).toBe(0);
  await page.tap("跳过");
  // The second tap falls into the 200 ms fade, where end returns early, so the event is still
  // counted once.
  await page.tap("跳过");
  expect(complete).toBe(1);
  await pass(250);
  expect(page.place.childElementCount).toBe(0);

  // The first start stored the marker, so this one doesn't bring the guide back.
  await startAgain();
  expect(page.place.querySelector("img")).toBeNull();
});

it("shows the guide's ground before a slow picture, and ends it by the back key", async () => {
  stopTimers();
  await start();
  // In the loading phase the back key is caught but ends nothing, hence true with a count of 0.
  expect([pressBack(), complete]).toEqual([true, 0]);
  // After 1000 ms without a load event the overlay shows the view anyway, and from then on the
  // back key ends it. The load that follows finds the phase already past loading and changes
  // nothing.
  await pass(1000);
  await settle(() => expect(pressBack()).toBe(true));
  await pictureLoads();
  await pass(250);
  expect([complete, page.place.childElementCount, pressBack()]).toEqual([1, 0, false]);
});

it("reads the push message that launched the app when there is nothing to show", async () => {
  // Must equal GUIDE_MARKER in LaunchOverlay character for character, since isGuideDue compares
  // the two as text.
  await SettingStorage.set("START_FLAG", { flag: "2016-11-19 14:51:90" });
  await start();
  await vi.waitFor(() => expect(readPushMessage).toHaveBeenCalled());
  expect([complete, page.place.childElementCount]).toEqual([0, 0]);
});

it("shows the kept advert, and opens its target after a tap", async () => {
  await SettingStorage.set("START_FLAG", { flag: "2016-11-19 14:51:90" });
  vi.spyOn(downloads, "start").mockImplementation((_, to) => ({
    id: 1,
    done: files.write(to, new Blob(["."])),
  }));
  await AdvertisementService.saveAdvertisementData({ imgUrl: "a", jump: { actionName: "CarPk" } });
  await start();
  // LaunchOverlay passes no seconds, so the count stands at its default of 3.
  expect(page.text()).toBe("跳过 3 s");
  await page.tap("广告");
  // The overlay ends before it reads the jump data, so the count is 1 at once while the push has
  // to be waited for.
  expect(complete).toBe(1);
  await vi.waitFor(() => expect(opened).toEqual(["CarPk"]));
});
