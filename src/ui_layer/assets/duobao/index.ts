/*
 * Gathers the lottery pictures; all but `won` come from other features' folders.
 */
import sampleCar from "../fixedpricecar/sedan.svg";
import noRecords from "../user/empty-history.svg";
import head from "../user/head.svg";
import won from "./lottery-won.svg";

export const lotteryPictures = { head, noRecords, sampleCar, won } as const;
