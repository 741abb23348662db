import { downloads } from "@platform/storage/downloads";
import { files } from "@platform/storage/files";
import { bend } from "@service/control";
import { watchRequests } from "@test/requests";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { AdvertisementService } from "./AdvertisementService";

vi.mock("@platform/view/Picture", () => ({ prefetchPicture: async (shown: string) => shown !== "<html>" }));

const answerWith = (imgUrl: string, pageId: string) => {
  const data = { "MA-WEL-01": { items: [{ imgUrl, jump: { pageId } }] } };
  bend({ path: "getAdvPositionInfoNew", data, times: 1 });
};

let pictures: string[];
/** What a start would show and open. */
const kept = async () => {
  const [file] = await Promise.allSettled([files.read("/documents/advertisementImageFile.jpg")]);
  const jump = JSON.parse((await AdvertisementService.readAdvertisementJumpData()) ?? "null");
  return [file.status === "fulfilled" && (await file.value.text()), jump?.pageId];
};
const refresh = async () => {
  const done = AdvertisementService.downloadAdPage();
  // The last second is for a lost answer.
  await vi.advanceTimersByTimeAsync(6000);
  await done;
};

beforeEach(async () => {
  vi.useFakeTimers();
  pictures = [];
  vi.spyOn(files, "address").mockImplementation(async (path) => (await files.read(path)).text());
  vi.spyOn(downloads, "start").mockImplementation((from, to) => {
    pictures.push(from);
    const done = from.startsWith("broken")
      ? Promise.reject(new Error("404"))
      : files.write(to, new Blob([from]));
    return { id: 1, done };
  });
  await AdvertisementService.saveAdvertisementData();
});
afterEach(() => vi.useRealTimers());

it("keeps the launch advert for the next start, and loads a picture once", async () => {
  answerWith("red", "1");
  await refresh();
  expect(await kept()).toEqual(["red", "1"]);
  answerWith("red", "2");
  await refresh();
  expect(await kept()).toEqual(["red", "2"]);
  answerWith("blue", "3");
  await refresh();
  expect(await kept()).toEqual(["blue", "3"]);
  expect(pictures).toEqual(["red", "blue"]);
});

it.each([
  ["its picture can't be loaded", () => answerWith("broken", "2")],
  ["a page comes in place of its picture", () => answerWith("<html>", "2")],
  ["the answer holds no usable one", () => answerWith("", "2")],
  ["the service fails", () => bend({ path: "getAdvPositionInfoNew", status: 500, times: 2 })],
])("forgets the advert, and gives its target to no other picture, when %s", async (_, fail) => {
  answerWith("red", "1");
  await refresh();
  fail();
  await refresh();
  expect(await kept()).toEqual([false, "1"]);
});

it("asks once, however often it is told to within the five seconds", async () => {
  const sent = watchRequests();
  AdvertisementService.downloadAdPage();
  AdvertisementService.downloadAdPage();
  await refresh();
  await vi.advanceTimersByTimeAsync(5000);
  expect(sent).toHaveLength(1);
  expect(new URL(sent[0]?.url ?? "").searchParams.get("cityName")).toBe("广州市");
});
