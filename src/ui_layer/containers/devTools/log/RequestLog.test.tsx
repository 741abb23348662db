/*
 * Tests the request log's list and details on two requests saved before each test: an older one
 * with an answer and a newer one without. They cover the order, the two tap targets of a row,
 * clearing, a failed read and copying.
 */
import { RequestLogStore } from "@network/RequestLogStore";
import { drawScene } from "@test/drawScene";
import { beforeEach, expect, it, vi } from "vitest";

/**
 * Taken off the store and called bare, these functions must work without `this`.
 */
const { saveRequestInfo, saveResponseInfo, getAllRequestData, clearAllRequestInfo } = RequestLogStore;
const ANSWERED = "https://a.example/first";
const OPEN = "https://a.example/second";

beforeEach(async () => {
  await clearAllRequestInfo();
  saveRequestInfo(true, ANSWERED, "POST", { page: 1 }, false, 1000, { os: "ios" });
  // The answer has 3001 characters and ends in "完". A row shows the first 1000 at most, so finding
  // "长完" proves that the details show all of it.
  saveResponseInfo(true, ANSWERED, "请求成功", `${"长".repeat(3000)}完`, 1000);
  saveRequestInfo(true, OPEN, "GET", undefined, false, 2000, {});
});

it("lists the newest request first; its address opens outside, and the row opens the whole answer", async () => {
  const open = vi.spyOn(window, "open").mockReturnValue(null);
  const { shows, text, tap } = await drawScene("RequestLog");
  await shows("网络请求记录");
  // The newer request comes first, with its status and data empty because nothing has answered it.
  expect(text()).toMatch(/GET: \S+secondResponse:状态: data: Request:.*POST: \S+first/);

  await tap(ANSWERED);
  expect(open.mock.calls[0]?.[0]).toBe(ANSWERED);
  // The address lies within the row, yet tapping it must not open the row's details too.
  expect(text()).not.toContain("请求详情");
  await tap("状态: 请求成功");
  await shows("请求详情", 'head: {"os":"ios"}', 'body: {"page":1}', "长完");
});

it("clears the log, and says nothing when it is empty", async () => {
  const { shows, text, tap, told } = await drawScene("RequestLog");
  await shows(OPEN);
  await tap("清空");
  expect(await told()).toBe("清空成功");
  // The message comes before the list is emptied, hence the polling.
  await expect.poll(text).not.toContain(OPEN);
  expect(await getAllRequestData()).toEqual([]);
  await tap("清空");
  // With no records left, the second tap ends before the message.
  expect(text()).not.toContain("清空成功");
});

it("tells of a log that can't be read", async () => {
  vi.spyOn(RequestLogStore, "getAllRequestData").mockRejectedValue(new Error("broken"));
  const { told, shows } = await drawScene("RequestLog");
  expect(await told()).toBe("获取本地日志失败");
  await shows("网络请求记录");
});

// The first record has no response, the second an empty request; the copy keeps its labels and
// separators in both cases.
it.each([
  [{ request: { method: "GET", url: OPEN, header: "{}" } }, `GET:${OPEN}; head:{}; body:; responseData:`],
  [{ request: {}, response: { responseData: "[]" } }, ":; head:; body:; responseData:[]"],
])("copies a record with a half missing, and tells when the clipboard refuses", async (data, copy) => {
  const writeText = vi.spyOn(navigator.clipboard, "writeText").mockResolvedValue();
  const { tap, told } = await drawScene("RequestLogDetails", { data });
  await tap("复制");
  expect([await told(), writeText.mock.lastCall]).toEqual(["复制成功", [copy]]);

  writeText.mockRejectedValue(new Error("not allowed"));
  await tap("复制");
  expect(await told()).toBe("复制失败");
});
