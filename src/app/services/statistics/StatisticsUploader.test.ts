/*
 * Follows statistics messages from the objects that raise them, through the uploader's queue, to
 * the query string of the request. The channel, the queue and the last answer live in module-wide
 * objects, so what one test leaves there reaches the next unless it is put back.
 */
import { Cnf, setCurrentCityName, setUser } from "@globals";
import { LOST_AFTER_MS } from "@platform/patience";
import { setTransport } from "@platform/transport";
import { watchRequests } from "@test/requests";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { AdsenseStatistics } from "./AdsenseStatistics";
import { NewCarProductDetailsMessage } from "./NewCarProductDetailsMessage";
import { PageFlowTracker } from "./PageFlowTracker";
import { StatisticsUploader } from "./StatisticsUploader";

beforeEach(() => {
  setUser({ token: "t" });
  setCurrentCityName("广州市");
});
afterEach(() => {
  vi.useRealTimers();
  PageFlowTracker.channel = 0;
});

const fieldsOf = (url = "") => Object.fromEntries(new URL(url).searchParams);

it("sends what is filled in, and keeps the answer that ties a tap to its search", async () => {
  const sent = watchRequests();
  // The uploader drops falsy values: the empty keyword goes, while " " and "0" are texts with
  // something in them and stay.
  NewCarProductDetailsMessage.action({ keyword: "", clickUrl: " ", keyFlowId: "0" });
  // Sending is asynchronous. Once the answer's data has arrived here, the request is sure to have
  // been recorded.
  await vi.waitFor(() => expect(StatisticsUploader.keyFlowId).toBe("flow-1"));
  expect(sent[0]?.url).toContain(Cnf.STATISTIC_DOMAIN);
  expect(fieldsOf(sent[0]?.url)).toEqual({
    clickUrl: " ",
    keyFlowId: "0",
    channel: "NCAR_ANDROID",
    flowType: "4",
    passportId: "t",
    referer: "NCAR_ANDROID",
    cityName: "广州市",
  });
});

it("sends one message at a time, and goes on when an answer is lost", async () => {
  vi.useFakeTimers();
  const pages: (string | undefined)[] = [];
  setTransport(({ url }) => {
    pages.push(fieldsOf(url).url);
    // This answer never comes, so only the time limit can free the queue for the second message.
    return new Promise(() => {});
  });
  for (const url of ["1", "2"]) StatisticsUploader.inputOneMessage({ url });
  // One millisecond short of the limit the first message still holds the queue; the next
  // millisecond gives it up and sends the second.
  await vi.advanceTimersByTimeAsync(LOST_AFTER_MS - 1);
  expect(pages).toEqual(["1"]);
  await vi.advanceTimersByTimeAsync(1);
  expect(pages).toEqual(["1", "2"]);
  // The second answer is lost too, and its message leaves the queue all the same: sendAll shifts
  // after a failure as after a success.
  await vi.advanceTimersByTimeAsync(LOST_AFTER_MS);
  expect(StatisticsUploader.messageQueue).toEqual([]);
});

it("names the selected half of the app where an advert's tap came from", async () => {
  const sent = watchRequests();
  // Tab 3 lies above the last new-car tab, 1, and no scene has been opened here, so the referer
  // falls back to the car-life channel. The message's own channel stays as given.
  PageFlowTracker.channel = 3;
  AdsenseStatistics.action({ url: "12", adsenseId: 7, channel: "NCAR_ANDROID" });
  await vi.waitFor(() => expect(sent).toHaveLength(1));
  expect(fieldsOf(sent[0]?.url)).toMatchObject({
    referer: "LIFE_ANDROID",
    channel: "NCAR_ANDROID",
    flowType: "3",
  });
});
