/** Ends what a call began: a subscription, a timer, a running interaction. Calling it twice is harmless. */
export type Stop = () => void;

/** Ends several things at once. */
export const stopAll =
  (...stops: readonly Stop[]): Stop =>
  () => {
    for (const stop of stops) stop();
  };
