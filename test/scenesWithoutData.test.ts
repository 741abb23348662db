import { tryEveryScene } from "./sceneTrials";

const COUNT = /(num|number|count|stock|quantity)$/i;
/** A real service has no 0, and no empty text or list: it sends null. The demo user has few counts of 0. */
const nullFor = (name: string, value: unknown) => {
  const isCount = typeof value === "number" && COUNT.test(name);
  const isEmpty = value === 0 || value === "" || (Array.isArray(value) && value.length === 0);
  return isCount || isEmpty ? null : value;
};

tryEveryScene({
  "answered with null": { service: { data: null } },
  "answered with {}": { service: { data: {} } },
  "answered with null for counts, empty texts and lists": { service: { rewrite: nullFor } },
});
