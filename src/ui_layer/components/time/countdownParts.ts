/** The time that a countdown has left. */
export interface CountdownParts {
  days: number;
  hours: number;
  minutes: number;
  seconds: number;
}

/**
 * For 93784, minutes is 1563 and hours 26, which gives 1 day, 2 hours, 3 minutes and 4 seconds.
 */
export function countdownParts(total: number): CountdownParts {
  // Drops any fraction and turns NaN into 0.
  const whole = Math.trunc(total) || 0;
  if (whole < 60) return { days: 0, hours: 0, minutes: 0, seconds: whole };
  const minutes = Math.floor(whole / 60);
  const hours = Math.floor(minutes / 60);
  return { days: Math.floor(hours / 24), hours: hours % 24, minutes: minutes % 60, seconds: whole % 60 };
}
