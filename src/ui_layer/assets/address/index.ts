/*
 * Splits the address drawings by form: addressIcons hold SVG markup as text, addressPictures
 * don't.
 */
import locate from "@tabler/icons/outline/current-location.svg?raw";
import edit from "@tabler/icons/outline/edit.svg?raw";
import emptyBook from "./empty-addresses.svg";

export const addressIcons = { locate, edit } as const;
export const addressPictures = { emptyBook } as const;
