import { standIn } from "./registry";

export interface NativeBridgeModule {
  /** Tells the shell the address and port of the developer's computer. It answers once. */
  invokeCallBack(record: { ip: string }, answer: (error?: unknown, result?: unknown) => void): void;
}

declare module "./registry" {
  interface NativeModules {
    NativeBridgeModule: NativeBridgeModule;
  }
}

/** A page loads its code from where it stands, and from no other computer. */
export function standInBridge(): void {
  standIn("NativeBridgeModule", {
    invokeCallBack: (_record, answer) => answer(new Error("no shell takes the address")),
  });
}
