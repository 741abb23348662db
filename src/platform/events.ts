import { throwLater } from "./faults";
import type { Stop } from "./stop";

/** Every event by name with its payload. Who owns an event declares it here, by declaration merging. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface EventPayloads {}

export type EventName = keyof EventPayloads;
type Listener = (payload: never) => void;

const listeners = new Map<string, Set<Listener>>();

/** The one emitter for notices of the app and events of the phone. */
export const events = {
  on<N extends EventName>(name: N, listener: (payload: EventPayloads[N]) => void): Stop {
    const own: Listener = (payload) => listener(payload);
    const group = listeners.get(name) ?? new Set();
    listeners.set(name, group.add(own));
    return () => group.delete(own);
  },

  emit<N extends EventName>(name: N, payload: EventPayloads[N]): void {
    deliver(name, payload);
  },

  removeAll(): void {
    for (const group of listeners.values()) group.clear();
  },
};

/** The phone's shell raises events by plain name; nobody can check its payload types for it. */
export function deliver(name: string, payload: unknown): void {
  for (const listener of [...(listeners.get(name) ?? [])]) {
    try {
      listener(payload as never);
    } catch (error) {
      throwLater(error);
    }
  }
}
