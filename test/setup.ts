import { setTransport } from "@platform/transport";
import { afterEach, beforeEach, vi } from "vitest";
import { straighten } from "../service/control";
import { reset } from "../service/state";
import { inProcess } from "./inProcess";

// A busy machine must fail no test: only what never comes waits this long.
const PATIENCE_MS = 10_000;
const { waitFor } = vi;
vi.waitFor = (check, options) =>
  waitFor(check, typeof options === "number" ? options : { timeout: PATIENCE_MS, ...options });

// Requests reach the local service without a network, and each test finds it as on its first day.
beforeEach(() => {
  reset();
  straighten();
  setTransport(inProcess);
});

afterEach(() => {
  document.body.replaceChildren();
});
