import type { Stop } from "./stop";

/** Lets a fault reach the handler of uncaught errors without stopping the work that met it. */
export function throwLater(error: unknown): void {
  setTimeout(() => {
    throw error;
  });
}

/** Takes the place of the platform's own handling of uncaught errors. */
export function handleUncaughtErrors(handler: (error: unknown) => void): Stop {
  const onError = (event: ErrorEvent) => {
    event.preventDefault();
    // The browser raises notices of its own in the same way, such as that a layout took two passes.
    if (event.error) handler(event.error);
  };
  const onRejection = (event: PromiseRejectionEvent) => {
    event.preventDefault();
    handler(event.reason);
  };
  window.addEventListener("error", onError);
  window.addEventListener("unhandledrejection", onRejection);
  return () => {
    window.removeEventListener("error", onError);
    window.removeEventListener("unhandledrejection", onRejection);
  };
}

/** Every method of the console stays callable and prints nothing. */
export function silenceConsole(): void {
  for (const [name, value] of Object.entries(console)) {
    if (typeof value === "function") Object.assign(console, { [name]: () => {} });
  }
}

/** What an error says, whatever was thrown. */
export const errorText = (error: unknown): string => (error instanceof Error ? error.message : String(error));
