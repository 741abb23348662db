import { Spinner } from "@platform/view/Spinner";

/**
 * Stands where something may come that takes room: `{load.awaited && <Coming />}`. Until then what follows on the page
 * is out of sight and reach, so that nothing moves under a finger; but nothing waits longer than four seconds.
 */
export const Coming = () => (
  <div className="coming">
    <Spinner />
  </div>
);
