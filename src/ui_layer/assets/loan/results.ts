import banner from "./banner-loan.svg";
import sent from "./result-sent.svg";

export const resultPictures = { banner, sent } as const;
