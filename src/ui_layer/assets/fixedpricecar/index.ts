import invoice from "@tabler/icons/outline/receipt.svg?raw";
import payment from "@tabler/icons/outline/wallet.svg?raw";
import car from "./sedan.svg";

/** The sample car of the early fixed-price screens, and the drawings of their rows. */
export const earlyPictures = { car, invoice, payment } as const;
