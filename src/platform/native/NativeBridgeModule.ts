import { standIn } from "./registry";

/** A page loads its code from where it stands, and from no other computer. */
export function standInBridge(): void {
  standIn("NativeBridgeModule", {
    invokeCallBack: (_record, answer) => answer(new Error("no shell takes the address")),
  });
}
