import type { ReactNode } from "react";
import { LoadingPage } from "./LoadingPage";
import { NetFailure } from "./NetFailure";

interface LoadedProps<T> {
  /** Undefined: it is on its way; null: it could not be had. */
  data: T | null | undefined;
  onReload: () => void;
  children: (data: T) => ReactNode;
}

/** @deprecated Declare the load with `Screen.loads` and hand it to `Loaded`. */
export function LoadedByHand<T>({ data, onReload, children }: LoadedProps<T>) {
  if (data === undefined) return <LoadingPage />;
  return data === null ? <NetFailure onReload={onReload} /> : children(data);
}
