import { builtinEnvironments } from "vitest/runtime";

const { setupVM, ...dom } = builtinEnvironments["happy-dom"];

/** Frames load no page here, and the DOM would say so for each of them. */
const isOfFrame = (message) => String(message).includes("Iframe page loading is disabled");

export default {
  ...dom,
  async setupVM(options) {
    const { console } = globalThis;
    const error = (message, ...more) => isOfFrame(message) || console.error(message, ...more);
    globalThis.console = Object.create(console, { error: { value: error } });
    try {
      return await setupVM(options);
    } finally {
      globalThis.console = console;
    }
  },
};
