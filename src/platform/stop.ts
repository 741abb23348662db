/** Ends what a call began: a subscription, a timer, a running interaction. Calling it twice is harmless. */
export type Stop = () => void;
