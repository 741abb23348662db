import { deliver } from "../events";
import { receiveLink } from "../links";
import type { NativeModules, ShellEvents } from "./shell";

declare module "../events" {
  interface EventPayloads extends ShellEvents {}
}

/** What the phone's shell puts on the page before the app starts, and how it reaches the app later. */
interface PhoneShell {
  modules?: Partial<NativeModules>;
  emit?: (event: string, payload: unknown) => void;
  openLink?: (link: string) => void;
}

declare global {
  interface Window {
    phoneShell?: PhoneShell;
  }
}

const standIns: Partial<NativeModules> = {};

/** The shell's module, else the stand-in that answers without one; any module may be absent. */
export function nativeModule<K extends keyof NativeModules>(name: K): NativeModules[K] | undefined {
  return window.phoneShell?.modules?.[name] ?? standIns[name];
}

/** Answers for a module that the shell does not bring. Undefined takes the answer back. */
export function standIn<K extends keyof NativeModules>(name: K, module: NativeModules[K] | undefined): void {
  standIns[name] = module;
}

/** Lets the shell raise events and hand over links. */
export function openShell(): void {
  window.phoneShell = { ...window.phoneShell, emit: deliver, openLink: receiveLink };
}
