import { accountScenes } from "@containers/account/scenes";
import { bookingScenes } from "@containers/booking/scenes";
import { carDetailScenes } from "@containers/carDetail/scenes";
import { cityScenes } from "@containers/city/scenes";
import { commonPageScenes } from "@containers/commonPage/scenes";
import { mainScenes } from "@containers/main/scenes";
import { myCarScenes } from "@containers/myCar/scenes";
import { searchScenes } from "@containers/search/scenes";
import { shellScenes } from "@containers/shell/scenes";
import { userScenes } from "@containers/user/scenes";
import { webScenes } from "@containers/web/scenes";
import type { SceneLoader, SceneTable } from "@platform/router/Router";

const { MainScreen, ...mainOthers } = mainScenes;

/** The features' own lists, in the order of the table. */
const features: readonly Record<string, SceneLoader>[] = [
  shellScenes,
  webScenes,
  carDetailScenes,
  cityScenes,
  searchScenes,
  commonPageScenes,
  mainOthers,
  accountScenes,
  userScenes,
  myCarScenes,
  bookingScenes,
];

/** Every scene of the app. The router starts on the first. */
export const RouterScenes: SceneTable = [
  ["MainScreen", MainScreen],
  ...features.flatMap((scenes) => Object.entries(scenes)),
];
