/**
 * Holds the codes by which the views tell an activity's phase and the foot bar names its events to
 * OfferPage.
 */
export const ACT_GOODS_STATUS = { ACT_NOT_START: 1, ACT_HAS_END: 2, ACT_HAS_START: 3 } as const;

/** The first three are the activity's own status. */
export const BOTTOM_BAR_ACTIVITY_STATUS = {
  NOT_START: 1,
  ACT_DID_END: 2,
  NO_MONEY_GET: 3,
  SOLD_OUT: 4,
} as const;

export const BOTTOM_BAR_ACTION_TYPE = {
  CONTACT_US: 1,
  BUY_NOW: 2,
  NO_MONEY_GET: 3,
  TIMER_OVER: 4,
  GOODS_SOLD_OUT: 5,
} as const;

/**
 * The union of the values above, so another number does not compile.
 */
export type BottomAction = (typeof BOTTOM_BAR_ACTION_TYPE)[keyof typeof BOTTOM_BAR_ACTION_TYPE];
