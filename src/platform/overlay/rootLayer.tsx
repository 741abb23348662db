import { Fragment, type ReactNode, useSyncExternalStore } from "react";
import type { Stop } from "../stop";

interface Sheet {
  id: number;
  view: ReactNode;
}

let sheets: readonly Sheet[] = [];
let lastId = 0;
const watchers = new Set<() => void>();

function change(next: readonly Sheet[]): void {
  sheets = next;
  for (const watcher of [...watchers]) watcher();
}

export interface Shown {
  update: (view: ReactNode) => void;
  close: Stop;
}

/** Shows a view above every screen, until it is closed. It outlives the screen that raised it. */
export function showAbove(view: ReactNode): Shown {
  lastId += 1;
  const id = lastId;
  change([...sheets, { id, view }]);
  return {
    update: (next) => change(sheets.map((sheet) => (sheet.id === id ? { id, view: next } : sheet))),
    close: () => change(sheets.filter((sheet) => sheet.id !== id)),
  };
}

/** For tests: each begins without what the last one has left above its screens. */
export const closeAllAbove = (): void => change([]);

const watch = (watcher: () => void): Stop => {
  watchers.add(watcher);
  return () => watchers.delete(watcher);
};

/** Drawn once, above the router. */
export function RootLayer() {
  return useSyncExternalStore(watch, () => sheets).map(({ id, view }) => (
    <Fragment key={id}>{view}</Fragment>
  ));
}
