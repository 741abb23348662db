/*
 * Turns birthdays from the service's text into parts for the page and the wheels, and back into
 * padded text.
 */
import { twoDigits } from "@app/services/times";
import { dateWheels } from "@components/forms/dateWheels";

/** Year, month and day. */
export type Birthday = readonly string[];

const FIRST_YEAR = 1950;
/**
 * Written without zeros, as the wheels have it.
 */
const UNSET: Birthday = ["2016", "8", "8"];

export const birthdayWheels = dateWheels(FIRST_YEAR, ["", "", ""]);

/**
 * "1990-05-12" gives 1990, 05 and 12, zeros kept.
 */
export const readBirthday = (text?: string | undefined): Birthday => (text ? text.split("-") : UNSET);
export const writeBirthday = (birthday: Birthday): string => birthday.map(twoDigits).join("-");
/** As the wheels write it. */
export const withoutZeros = (birthday: Birthday): string[] => birthday.map((part) => String(Number(part)));
