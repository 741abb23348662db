/*
 * Holds the two tables by which a jump finds its target: actions by name and pages by id.
 * `PageJumpRegistry` looks a key up and either runs the step found or has the sender open the
 * scene named. Steps get the record and its sender, so that what a sender may open or leave for is
 * decided by the sender. A page id whose entry is a function runs that function even if a screen
 * has added a handler; only ids that name a scene can be taken over.
 */
import { HelperUtils, openScene, type SceneKey } from "@globals";
import { enterLiveRoom } from "../live/enterLiveRoom";
import type { JumpRecord } from "./JumpRecord";
import { MainTab, showDiscoverColumn, showMainTab } from "./MainTabs";
import type { Sender } from "./openTarget";

/** Whatever its sender may not do stays undone. */
export type Step = (record: JumpRecord, sender: Sender) => void;

const openOutsideApp: Step = ({ url }, sender) => sender.leave(url);

/** Leads anyone else to sign in; the step is not taken up afterwards. */
export const forSignedIn =
  (step: Step): Step =>
  (record, sender) => {
    // Asked when the step is taken, not when it is wrapped, so the tables can be built before
    // anyone signs in.
    if (HelperUtils.isLogin()) step(record, sender);
    else openScene("UserLogin");
  };

/**
 * The scene gets the whole record under `obj`, not spread among its parameters.
 */
const openTimeSlots = forSignedIn((record, sender) => sender.open("SelectTime", { from: "AD", obj: record }));

/** Actions by name. Any other name is a scene's key. */
export const actions: Readonly<Record<string, Step>> = {
  mainScreen({ index, discoveryColumnIndex }) {
    showMainTab(index);
    // Compared with undefined because 0 is a valid column. Without the field the column stays as
    // it was.
    if (discoveryColumnIndex !== undefined) showDiscoverColumn(discoveryColumnIndex);
  },
  SelectTime: openTimeSlots,
  LiveFunction({ liveId, share }) {
    if (liveId) enterLiveRoom(liveId, share);
  },
  OpenURL: openOutsideApp,
};

/** Page ids, compared as text: a scene's key, or a step of its own. */
export const pages: Readonly<Record<string, SceneKey | Step>> = {
  "0000": openOutsideApp,
  "0301": "HomePage",
  "0303": () => showMainTab(MainTab.newCar),
  "0305": () => showMainTab(MainTab.carLife),
  "0306"({ index }) {
    showMainTab(MainTab.discover);
    // Here `index` is the column, not the tab; without one the first column, 0, is shown.
    showDiscoverColumn(index);
  },
  "0801": "NewCarChannel",
  "0802": "SearchCarList",
  "0803": "BuyItNowPage",
  "0805": "CarPk",
  "0806": "CarPkMain",
  "0810": "CarLiveGroupPurchaseChannel",
  "0901": "NewCarChannel",
  "0903": "FloorPriceDetailPage",
  "1003": "SecKillNewCarDetail",
  "11": "SelectCarCenter",
  "1103": "MyDuoBaoDetails",
  "1203": "AuctionNewCarDetail",
  "1303": "GroupPurchaseDetail",
  "1402": "CarWashDetail",
  "1500": "BeforeMainterance",
  "1501": "NSelfMainTainPage",
  "1601": "PrintDetail",
  "1701": "CarLifeSecKillList",
  "1702": "CarLifeSecKillDetail",
  "1703": "ActHelpMainScroll",
  "1704": "ActHelpDetail",
  "1801": "CommodityClassify",
  "1802": "CommidityList",
  "1803": "GoodsDetailsPage",
  "3001": "YJWebPage",
  "3002": "GiftWebView",
  "3003": "YearCardWebView",
  "3004": "YearCardAppointment",
  "3008": "CommonWebView",
  "3009": "NormalWebView",
  "3010": "MyCardDetail",
  "4001": "SelectCarCore",
  "4002": "NewsDetailPage",
  "4003": "MoreServicePage",
  "4005": openTimeSlots,
  "4006": "CommonWebView2",
  "4007"({ liveId, share, articleId }) {
    // Unlike `LiveFunction`, this passes the article on. Without a `liveId` nothing opens.
    if (liveId) enterLiveRoom(liveId, share, articleId);
  },
  "4210": "CommonLoanPage",
  "4211": "PorductDetailLoanPage",
  "4212": "BrandSelectForLoanSelectModel",
  "4213": "LoanMainScreen",
  "5001": "CCommonPage",
  "5002": "CarModelDetailPage",
  "5003": "BrandDetailsList",
  "5004": "BrandAreaPage",
  "5005": "TestDrive",
  "5006": "CommonPage",
  "6002": "CarSeriesMain",
  "7001": "CarLifeGoodsCancelList",
  "7002": "CarLifeGoodsCancelDetail",
  "7003": "MyCarOrderPage",
};
