/** The shares that the demo user bought before the service's start; the book of coins knows what they cost. */
export const DEMO_PURCHASES = [
  { place: 2, hoursAgo: 3, count: 12 },
  { place: 1, hoursAgo: 20, count: 10, isLucky: true },
  { place: 3, hoursAgo: 30, count: 45 },
  { place: 1, hoursAgo: 50, count: 5 },
  { place: 4, hoursAgo: 60, count: 8 },
];
