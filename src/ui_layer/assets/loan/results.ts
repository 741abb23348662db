/*
 * Joins the loan banner with a sent picture from the auction folder.
 */
import sent from "../auction/result-sent.svg";
import banner from "./banner-loan.svg";

export const resultPictures = { banner, sent } as const;
