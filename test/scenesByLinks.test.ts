/*
 * Opens scenes that links may reach with their parameters missing or replaced; other scenes get no
 * test here.
 */
import type { SceneRecord } from "@platform/router/Router";
import { tryEveryScene } from "./sceneTrials";

/**
 * Keeps the names only: { id: 7 } becomes { id: "../?#" }.
 */
const withAll = (record: SceneRecord, value: unknown): SceneRecord =>
  Object.fromEntries(Object.keys(record).map((name) => [name, value]));

tryEveryScene({
  "without parameters": { link: () => ({}) },
  "with texts for parameters": { link: (record) => withAll(record, "../?#") },
  "with records for parameters": { link: (record) => withAll(record, { length: 1 }) },
});
