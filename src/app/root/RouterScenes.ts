/*
 * Joins the scene records of the features into one list of key and loader pairs, with MainScreen
 * at its head. The flatMap keeps the order of the features array and, inside a record, the order
 * of its keys; a key found in two records would give two pairs, as nothing here merges them.
 * MainProvider loads this module by a dynamic import handed to router.start, so a static import
 * from start-up code would draw all these lists into the first script. A new feature needs both
 * its import and its place in the array.
 */
import { accountScenes } from "@containers/account/scenes";
import { actHelpScenes } from "@containers/actHelp/scenes";
import { addressScenes } from "@containers/address/scenes";
import { afterSalesScenes } from "@containers/afterSales/scenes";
import { auctionScenes } from "@containers/auction/scenes";
import { bookingScenes } from "@containers/booking/scenes";
import { carCareScenes } from "@containers/carCare/scenes";
import { carDetailScenes } from "@containers/carDetail/scenes";
import { carpkScenes } from "@containers/carpk/scenes";
import { cartScenes } from "@containers/cart/scenes";
import { cashierScenes } from "@containers/cashier/scenes";
import { cityScenes } from "@containers/city/scenes";
import { commonPageScenes } from "@containers/commonPage/scenes";
import { couponScenes } from "@containers/coupon/scenes";
import { devToolsScenes, testMenuScenes } from "@containers/devTools/scenes";
import { discoverScenes } from "@containers/discover/scenes";
import { duobaoScenes } from "@containers/duobao/scenes";
import { flagshipScenes } from "@containers/flagship/scenes";
import { floorPriceScenes } from "@containers/floorPrice/scenes";
import { goodsScenes } from "@containers/goods/scenes";
import { goodsSalesScenes } from "@containers/goodsSales/scenes";
import { groupBuyScenes } from "@containers/groupBuy/scenes";
import { loanScenes } from "@containers/loan/scenes";
import { mainScenes } from "@containers/main/scenes";
import { maintenanceScenes } from "@containers/maintenance/scenes";
import { mallScenes } from "@containers/mall/scenes";
import { messageScenes } from "@containers/message/scenes";
import { myCarScenes } from "@containers/myCar/scenes";
import { orderScenes } from "@containers/order/scenes";
import { qijiandianScenes } from "@containers/qijiandian/scenes";
import { searchScenes } from "@containers/search/scenes";
import { seckillScenes } from "@containers/seckill/scenes";
import { shellScenes } from "@containers/shell/scenes";
import { userScenes } from "@containers/user/scenes";
import { webScenes } from "@containers/web/scenes";
import { yearcardScenes } from "@containers/yearcard/scenes";
import type { SceneLoader, SceneTable } from "@platform/router/Router";

/**
 * MainScreen is taken out because it has to come first, while the other main scenes keep a place
 * among the features. Listing mainScenes whole would put MainScreen into the table twice, at the
 * head and again after commonPageScenes. MainProvider starts the router with this same loader,
 * before the table has arrived.
 */
const { MainScreen, ...mainOthers } = mainScenes;

/** The features' own lists, in the order of the table. */
const features: readonly Record<string, SceneLoader>[] = [
  testMenuScenes,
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
  addressScenes,
  couponScenes,
  goodsScenes,
  cartScenes,
  orderScenes,
  cashierScenes,
  mallScenes,
  bookingScenes,
  floorPriceScenes,
  qijiandianScenes,
  carpkScenes,
  flagshipScenes,
  carCareScenes,
  maintenanceScenes,
  yearcardScenes,
  discoverScenes,
  messageScenes,
  seckillScenes,
  groupBuyScenes,
  duobaoScenes,
  auctionScenes,
  loanScenes,
  goodsSalesScenes,
  actHelpScenes,
  afterSalesScenes,
  devToolsScenes,
];

/** Every scene of the app. The router starts on the first, and gets the others after the first picture. */
export const RouterScenes: SceneTable = [
  ["MainScreen", MainScreen],
  ...features.flatMap((scenes) => Object.entries(scenes)),
];
