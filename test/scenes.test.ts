import { router } from "@platform/router/Router";
import { refuse } from "@service/types";
import { expect, it } from "vitest";
import { records } from "./sceneRecords";
import { tryEveryScene } from "./sceneTrials";

tryEveryScene({ "all well": {}, refused: { service: { refuse: refuse("9999", "系统繁忙") } } });

it("has records only for scenes that exist", () => {
  expect(Object.keys(records).filter((name) => !router.has(name.replace(/\/\d$/, "")))).toEqual([]);
});
