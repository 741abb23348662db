import type { ReactNode } from "react";
import { LoadingPage } from "./LoadingPage";
import { NetFailure } from "./NetFailure";

interface LoadedProps<T> {
  /** Undefined: it is on its way; null: it could not be had. */
  data: T | null | undefined;
  onReload: () => void;
  children: (data: T) => ReactNode;
}

/** What a screen shows of its data, or what stands in for that until it is there. */
export function Loaded<T>({ data, onReload, children }: LoadedProps<T>) {
  if (data === undefined) return <LoadingPage />;
  return data === null ? <NetFailure onReload={onReload} /> : children(data);
}
