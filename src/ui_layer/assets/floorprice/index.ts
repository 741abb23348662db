/*
 * Separates inquiry icons, imported as SVG text through `?raw`, from pictures imported as image
 * addresses, because the two kinds have to be drawn differently.
 */
import sms from "@tabler/icons/outline/device-mobile-message.svg?raw";
import sheet from "@tabler/icons/outline/file-description.svg?raw";
import face from "@tabler/icons/outline/mood-smile.svg?raw";
import owner from "@tabler/icons/outline/user.svg?raw";
import car from "./car.svg";
import empty from "./empty-inquiries.svg";

export const inquiryIcons = { face, owner, sheet, sms } as const;
export const inquiryPictures = { car, empty } as const;
