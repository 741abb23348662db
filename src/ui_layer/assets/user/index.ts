/*
 * Supplies the user screens with icons and pictures. The icons are SVG source text that follows
 * the text colour of the place it is drawn in, so one drawing can serve in several colours.
 */
import camera from "@tabler/icons/filled/camera.svg?raw";
import coin from "@tabler/icons/filled/coin-yuan.svg?raw";
import crown from "@tabler/icons/filled/crown.svg?raw";
import merchant from "@tabler/icons/outline/building-store.svg?raw";
import birthday from "@tabler/icons/outline/cake.svg?raw";
import car from "@tabler/icons/outline/car.svg?raw";
import addCar from "@tabler/icons/outline/circle-plus.svg?raw";
import phone from "@tabler/icons/outline/device-mobile.svg?raw";
import address from "@tabler/icons/outline/map-pin.svg?raw";
import messages from "@tabler/icons/outline/message-dots.svg?raw";
import settings from "@tabler/icons/outline/settings.svg?raw";
import nickName from "@tabler/icons/outline/user.svg?raw";
import cardYear from "./card-year.svg";
import emptyFavourites from "./empty-favourites.svg";
import emptyHistory from "./empty-history.svg";
import head from "./head.svg";
import header from "./header.svg";

/** One-colour drawings of the user's screens. */
export const userIcons = {
  settings,
  messages,
  addCar,
  crown,
  merchant,
  birthday,
  camera,
  car,
  phone,
  address,
  nickName,
  coin,
} as const;
/**
 * Imported without `?raw`, so these are addresses for an image and keep their own colours; they
 * can't stand where SVG text is expected.
 */
export const userPictures = { header, head, cardYear, emptyHistory, emptyFavourites } as const;
