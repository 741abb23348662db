/*
 * Gathers the flash sale's pictures, borrowing the logo from account and the failure from cashier.
 */
import logo from "../account/logo.svg";
import failed from "../cashier/result-failed.svg";
import subscribed from "./result-booked.svg";
import ended from "./sale-ended.svg";
import soldOut from "./sold-out.svg";

export const seckillPictures = { ended, failed, logo, soldOut, subscribed } as const;
