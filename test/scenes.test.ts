/*
 * Tries scenes against a healthy and a refusing service, then checks the listed scenes and the
 * records against the router.
 */
import { router } from "@platform/router/Router";
import { refuse } from "@service/types";
import { expect, it } from "vitest";
import { records } from "./sceneRecords";
import { lists, tryEveryScene } from "./sceneTrials";

// Stands first because it starts the router, which `missing` asks while tests are still being
// collected.
tryEveryScene({ "all well": {}, refused: { service: { refuse: refuse("9999", "系统繁忙") } } });

const tables = Object.values(lists).flatMap((exported) => Object.values(exported));
const keys = tables.filter((table) => !Array.isArray(table)).flatMap(Object.keys);
const missing = keys.filter((key) => !router.has(key));
// Named after what it misses, so that a trial of one scene runs it too.
it(`finds every scene in RouterScenes.ts ${missing}`, () => expect(missing).toEqual([]));

it("has records only for scenes that exist", () => {
  // One digit after a slash is dropped: "CarInfo/2" is looked up as "CarInfo".
  expect(Object.keys(records).filter((name) => !router.has(name.replace(/\/\d$/, "")))).toEqual([]);
});
