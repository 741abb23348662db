/*
 * Gives each tab two drawings of one motif, an outline for the usual state and, under the same
 * name with `_a`, a filled one, and holds two header gradients.
 */
import carSelected from "@tabler/icons/filled/car.svg?raw";
import compassSelected from "@tabler/icons/filled/compass.svg?raw";
import homeSelected from "@tabler/icons/filled/home.svg?raw";
import toolSelected from "@tabler/icons/filled/tool.svg?raw";
import userSelected from "@tabler/icons/filled/user.svg?raw";
import car from "@tabler/icons/outline/car.svg?raw";
import compass from "@tabler/icons/outline/compass.svg?raw";
import home from "@tabler/icons/outline/home.svg?raw";
import tool from "@tabler/icons/outline/tool.svg?raw";
import user from "@tabler/icons/outline/user.svg?raw";

/** The tabs' drawings: usual, and selected. */
export {
  car as tabs_newcar,
  carSelected as tabs_newcar_a,
  compass as tabs_descover,
  compassSelected as tabs_descover_a,
  home as tabs_home,
  homeSelected as tabs_home_a,
  tool as tabs_carlife,
  toolSelected as tabs_carlife_a,
  user as tabs_usercenter,
  userSelected as tabs_usercenter_a,
};

/** The grounds of the home header: over the page's first picture, and over the scrolled page. */
export const home_top_search_bar_ccc =
  "linear-gradient(#f32e37, rgba(243, 46, 55, 0.92) 80%, rgba(243, 46, 55, 0))";
/**
 * Both stops sit at 99%, so white turns grey without a blend and the last hundredth reads as a
 * bottom line: 2px on a 200px header.
 */
export const home_top_search_bar_fff = "linear-gradient(#fff 99%, #e6e6e6 99%)";
