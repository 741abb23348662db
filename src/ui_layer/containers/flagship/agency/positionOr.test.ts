/*
 * Checks that two dealer pages load by themselves when the question about the position gets no
 * answer at all.
 */
import { drawScene } from "@test/drawScene";
import { recordOf } from "@test/sceneRecords";
import { pass, stopTimers } from "@test/time";
import { expect, it, onTestFinished, vi } from "vitest";

it.each([
  ["AgencyDetailContainer", "km"],
  ["CarModelEnquiryContainer", "4S店"],
])("%s loads though the browser's question about the position stays open", async (key, dealer) => {
  vi.stubGlobal("navigator", { ...navigator, geolocation: { getCurrentPosition: () => {} } });
  onTestFinished(() => void vi.unstubAllGlobals());
  stopTimers();
  const screen = await drawScene(key, recordOf(key));
  // After 1000 ms the 8000 ms of patience in positionOr.ts are still running; the second wait
  // makes 9000 and ends them.
  await pass(1000);
  expect(screen.text()).not.toContain(dealer);
  await pass(8000);
  await screen.shows(dealer);
});
