import { tryEveryScene } from "./sceneTrials";

tryEveryScene({
  "answered with null": { service: { data: null } },
  "answered with {}": { service: { data: {} } },
});
