/*
 * Describes the developer menu as data: each entry has a label and either a scene to open or an
 * action to run. `TestRouter` draws the entries in the order given here and carries out the tapped
 * one. Parameters come from the samples and actions from their own module, so adding a screen
 * usually takes one line here. Nothing is opened or built while the lists are set up, as they hold
 * functions rather than results.
 */
import { HelperUtils, type SceneKey } from "@globals";
import type { SceneRecord } from "@platform/router/Router";
import { clearDiscoverCaches, logAs, openChat, openLiveRoom, sendPageStatistic } from "./actions";
import * as sample from "./samples";

/** What an entry may ask of the menu itself. */
export interface Menu {
  /**
   * Leaves the menu; the first entry uses it as the way back.
   */
  close: () => void;
  /**
   * Shows the numeric keyboard that the menu screen holds, which an entry can't reach by itself.
   */
  showKeyboard: () => void;
}

/**
 * An entry has either `scene` or `run`, and the menu tells them apart by the presence of `run`.
 * `params` is a function so that each opening gets its own record: a screen that writes into its
 * parameters then doesn't change the next opening. Because `scene` is a `SceneKey`, a key that
 * isn't declared fails to compile.
 */
export type Entry =
  | { label: string; scene: SceneKey; params?: () => SceneRecord }
  | { label: string; run: (menu: Menu) => void };

/**
 * Labels must differ from each other, as they serve as keys on the screen, and tests find entries
 * by them. Scenes may repeat: `OrderFallow` is opened once with a shipped and once with a
 * delivered order, and `GoodsDetailsPage` with physical and with virtual goods. Entries without
 * `params` open their scene with no record at all, even where the label warns that the screen
 * shows an error without its props.
 */
export const ENTRIES: readonly Entry[] = [
  { label: "返回", run: (menu) => menu.close() },
  { label: "运行环境", scene: "Runtime" },
  { label: "ActHelpMainScroll", scene: "ActHelpMainScroll" },
  { label: "分类列表", scene: "CommodityClassify" },
  { label: "实物详情", scene: "GoodsDetailsPage", params: sample.physicalGoods },
  { label: "收藏列表", scene: "CollectionList" },
  { label: "登录入口", scene: "UserLogin" },
  { label: "设置", scene: "UserSetting" },
  { label: "网络请求log", scene: "RequestLog" },
  { label: "一口价uat", scene: "BuyItNowPage", params: sample.fixedPriceCar },
  { label: "车生活服务门店", scene: "CarWashDetail" },
  { label: "询底价详情页", scene: "FloorPriceDetailPage", params: sample.inquiryCar },
  { label: "手机绑定入口", scene: "MobileBind" },
  { label: "个人中心", scene: "Profile" },
  { label: "服务结算", scene: "OrderDetailServer" },
  { label: "汽车结算", scene: "CarOrderDetail", params: sample.carOrder },
  { label: "下单", scene: "BookOrder" },
  { label: "支付", scene: "PayMent" },
  { label: "商品列表", scene: "ShoppeList" },
  { label: "购物车", scene: "BuyCar" },
  { label: "车型对比", scene: "CarPk", params: sample.carsToCompare },
  { label: "对比结果", scene: "CarPkRes", params: sample.comparedCars },
  { label: "订单跟踪", scene: "OrderFallow", params: sample.shippedOrder },
  { label: "选择品牌", scene: "SelectBrands" },
  { label: "询底价提交", scene: "FloorPriceSubmit", params: sample.inquiry },
  { label: "询底单详情", scene: "FloorPriceDetail", params: sample.inquiry },
  { label: "vu收银台", scene: "ConfirmPay", params: sample.unpaidOrder },
  { label: "用户中心", scene: "UserCenter", params: sample.unpaidOrder },
  { label: "开发调试设置", scene: "DevSetting" },
  { label: "询底价频道页", scene: "FloorPriceChannelPage" },
  { label: "询底价订单提交页(没有props会报红)", scene: "FloorPriceSubmit" },
  { label: "我的询价列表", scene: "MyInquiryListReact" },
  { label: "询底价订单详情(没有props会报红)", scene: "FloorPriceOrderDetail" },
  { label: "询底价订单详情选择城市(没有props会报红)", scene: "FloorDetailSelectCity" },
  { label: "询底价商品详情", scene: "FloorPriceDetail" },
  { label: "新车搜索", scene: "SearchCarList" },
  { label: "实物结算页实物结算页实物结算页", scene: "RealgoodsSettlement" },
  { label: "车生活", scene: "CarLifeSecKillList" },
  { label: "相机", scene: "Camera" },
  { label: "意见反馈", scene: "Feedback" },
  { label: "修改昵称", scene: "ChangeName" },
  { label: "浏览历史", scene: "BrowserHistoryContainer" },
  { label: "申请售后", scene: "ApplyService" },
  { label: "车生活秒杀", scene: "CarLifeSecKillDetail" },
  { label: "新车秒杀频道页", scene: "SecKillNewCarChannel", params: () => ({ index: 1 }) },
  { label: "新车秒杀商品详情页", scene: "SecKillNewCarDetail" },
  { label: "ip配置", scene: "Setup" },
  { label: "地址管理", scene: "AddressListPage", params: () => ({ callback: logAs("addressData") }) },
  { label: "小能", run: openChat },
  { label: "选择时段", scene: "SelectTime" },
  { label: "车生活钣喷结算", scene: "SprayPayment", params: sample.sprayOrder },
  { label: "优惠券2", scene: "CouponManager" },
  { label: "车生活保养结算", scene: "MaintainPayment" },
  { label: "钣金喷漆", scene: "PrintDetail" },
  {
    label: "新增发票",
    scene: "InvoiceAddPage",
    // The callback stands in for the screen that would normally wait for the invoice. An answer of
    // {"id":1} is written to the log as `invoiceData : {"id":1}`.
    params: () => ({ invoiceType: 1, callback: logAs("invoiceData") }),
  },
  { label: "使用优惠券", scene: "CouponUsePage", params: sample.couponChoice },
  { label: "物流查询", scene: "OrderFallow", params: sample.deliveredOrder },
  { label: "GitWebView", scene: "GiftWebView", params: sample.campaignPage },
  { label: "NetFailure", scene: "NetFailure" },
  { label: "CommonWebView", scene: "CommonWebView", params: sample.lotteryPage },
  { label: "CommonWebView2", scene: "CommonWebView2", params: sample.shareHostPage },
  { label: "CommonWebView_url", scene: "CommonWebView2", params: sample.outsidePage },
  { label: "加入年卡", scene: "JoinYearCarPage" },
  { label: "清除发现模块接口缓存", run: clearDiscoverCaches },
  { label: "显示数字键盘", run: (menu) => menu.showKeyboard() },
  { label: "虚拟商品旗舰店", scene: "GoodsDetailsPage", params: sample.virtualGoods },
  { label: "竞拍提交订单", scene: "SubmitOrder" },
  { label: "车品团购频道页", scene: "CarLiveGroupPurchaseChannel" },
  { label: "经销商列表", scene: "AgencyListContainer" },
  { label: "经销商详情页", scene: "AgencyDetailContainer" },
  { label: "经销商询价", scene: "AgencyEnquiryContainer" },
  { label: "经销商全部车型列表", scene: "AgencyCarListContainer" },
  { label: "经销商Table首页", scene: "AgencyLauncherContainer" },
  { label: "品牌详情页", scene: "BrandDetailsList" },
  { label: "试驾", scene: "TestDrive" },
  { label: "旗舰店入口", scene: "BrandAreaPage" },
  { label: "经销商首页", scene: "AgencyDetailContainer" },
  { label: "公共页面", scene: "CommonPage", params: sample.contentPage },
  { label: "批量埋点统计接口调试", run: sendPageStatistic },
  { label: "百度地图导航", scene: "BaiduMapNavigator" },
  { label: "友盟统计", run: () => HelperUtils.uploadAction("register_999") },
];

/** Always in view, below the others. */
export const PINNED_ENTRIES: readonly Entry[] = [
  { label: "视频终端页", scene: "VideoNewsDetailPage" },
  { label: "花椒直播", run: openLiveRoom },
];
