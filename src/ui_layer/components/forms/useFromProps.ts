import { useCallback, useRef, useState } from "react";

/**
 * What a widget shows of its properties, and may change by itself until its parent hands it
 * properties again, changed or not. The record's identity tells when: only function components keep
 * it, as React copies the record for a class that is held by reference.
 */
export function useFromProps<P extends object, S>(
  props: P,
  take: (props: P) => S,
): [shown: S, show: (value: S) => void] {
  const [own, setOwn] = useState<{ under: P; value: S }>();
  const latest = useRef(props);
  latest.current = props;
  const show = useCallback((value: S) => setOwn({ under: latest.current, value }), []);
  return [own?.under === props ? own.value : take(props), show];
}
