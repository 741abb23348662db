import { clock } from "@platform/clock";
import { PATIENCE_MS } from "@platform/patience";
import { Spinner } from "@platform/view/Spinner";
import { useEffect, useState } from "react";

/**
 * Stands where something may come that takes room: `{load.awaited && <Coming />}`. Until then what follows on the page
 * is out of sight and reach, so that nothing moves under a finger; but nothing waits longer than four seconds.
 */
export function Coming() {
  const [isLate, setLate] = useState(false);
  useEffect(() => clock.after(PATIENCE_MS, () => setLate(true)), []);
  if (isLate) return null;
  return (
    <div className="coming">
      <Spinner />
    </div>
  );
}
