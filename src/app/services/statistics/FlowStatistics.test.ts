/*
 * Checks which fields `FlowStatistics` lets a caller decide, with the shared queue replaced by a
 * spy so that nothing is sent.
 */
import { expect, it, vi } from "vitest";
import { DataBatchStatistics } from "./DataBatchStatistics";
import { FlowStatistics } from "./FlowStatistics";

it("adds the device and the kind of record to what the caller says, and sends nothing without a record", () => {
  const queue = vi.spyOn(DataBatchStatistics, "startBatchStatistics").mockResolvedValue();
  FlowStatistics.startStatisticsFlowEvent(undefined);
  const event = { eventId: "7", eventSource: 1, queryTime: 5 };
  // The caller's `flowType` 1 and `terminalType` "web" give way to 5 and "android"; only
  // `extendInfo` gets through.
  FlowStatistics.startStatisticsFlowEvent(event, { flowType: 1, terminalType: "web", extendInfo: "a" });
  expect(queue.mock.calls).toEqual([
    [
      expect.stringMatching(/^https:.*\/statistics-rest-app\/api\/batchStatistics$/),
      {
        flowEvent: event,
        flow: expect.objectContaining({ flowType: 5, terminalType: "android", extendInfo: "a" }),
      },
    ],
  ]);
});
