import { countAnswer } from "@platform/askingAgain";
import { clock } from "@platform/clock";
import { closeAlerts } from "@platform/overlay/alert";
import { closeAllAbove } from "@platform/overlay/rootLayer";
import { setTransport } from "@platform/transport";
import { straighten } from "@service/control";
import { reset } from "@service/state";
import { afterAll, afterEach, beforeEach, vi } from "vitest";
import { inProcess } from "./inProcess";

// Requests reach the local service without a network, and each test finds it as on its first day.
beforeEach(() => {
  reset();
  straighten();
  setTransport(inProcess);
  // What the former test's service has told of the time is forgotten.
  clock.forget();
  // Enough answers to make up for all that it has lost.
  for (let answers = 0; answers < 30; answers += 1) countAnswer();
});

afterEach(() => {
  closeAlerts();
  closeAllAbove();
  document.body.replaceChildren();
});

// Screens bring the code of their next scenes ahead, which must not outlast the file.
afterAll(() => vi.dynamicImportSettled());
