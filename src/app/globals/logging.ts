/*
 * Lets console output and debug alerts through according to `RunEnvironment`. The console is
 * silenced once, at load; the functions read the switch anew at each call.
 */
import { silenceConsole } from "@platform/faults";
import { showAlert } from "@platform/overlay/alert";
import { isProd, RunEnvironment } from "./RunEnvironment";

if (!RunEnvironment.logs) silenceConsole();

export function LogInfo(...values: unknown[]): void {
  if (RunEnvironment.logs) console.info("INFO: ", ...values);
}

export function LogErr(...values: unknown[]): void {
  if (RunEnvironment.logs) console.error("ERROR: ", ...values);
}

/** An alert for developers and testers. */
export function DebugAlert(message: string): void {
  // Logs being on is enough, even in production.
  if (RunEnvironment.logs || !isProd) showAlert({ message });
}
