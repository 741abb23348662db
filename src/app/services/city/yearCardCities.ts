/** The cities in which car-life business takes year cards. */
export const YEAR_CARD_CITIES: readonly number[] = [
  2, 10811, 23644, 25246, 27846, 28153, 29443, 32385, 20947, 11539, 31494, 28343, 12667, 12876, 351, 16007,
];
