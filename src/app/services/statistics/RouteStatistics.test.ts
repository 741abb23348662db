/*
 * Checks which scenes count as page views and which scene each view names as the one before it.
 * The first test sends router actions through RouteStatistics and spies on the counting call; the
 * second drives a SceneHistory of its own.
 */
import { flushInteractions } from "@platform/interactions";
import { expect, it, vi } from "vitest";
import { FlowStatistics } from "./FlowStatistics";
import { RouteStatistics } from "./RouteStatistics";
import { SceneHistory } from "./SceneHistory";

const push = (key: string) => ({ type: "push", key, params: {} }) as const;

it("counts a page view for every opened scene, with the one before", () => {
  const count = vi.spyOn(FlowStatistics, "startStatisticsFlow").mockReturnValue();
  RouteStatistics.startDefRouteStatistics();
  RouteStatistics.startRouteStatistics(push("CarPk"));
  RouteStatistics.startRouteStatistics({ type: "back" });
  RouteStatistics.startRouteStatistics(push("CarPkMain"));
  // The counting is put off with afterInteractions, so the spy is read only after this flush.
  flushInteractions();
  // Going back takes "CarPk" off the history, so "CarPkMain" follows "MainScreen" again. The back
  // itself counts nothing.
  expect(count.mock.calls.map(([view]) => [view?.referer, view?.url])).toEqual([
    ["", "MainScreen"],
    ["MainScreen", "CarPk"],
    ["MainScreen", "CarPkMain"],
  ]);
});

it("remembers the last eleven scenes", () => {
  const history = new SceneHistory();
  // The twelfth push finds eleven keys, more than the ten allowed before a push, and drops "1":
  // "2" to "12" stay.
  for (let scene = 1; scene <= 12; scene++) history.follow(push(String(scene)));
  expect([history.keys.length, history.keys[0], history.referer]).toEqual([11, "2", "11"]);
});
