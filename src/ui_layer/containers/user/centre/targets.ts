import { JUMP_TYPE_NEW_USER_GIFT } from "@app/services/account/LoginController";
import { ChatService } from "@app/services/ChatService";
import { Cnf, HelperUtils, openScene } from "@globals";

type Open = () => void;

/** Who registers from here is led to the gift for new users. */
const signInForGift = () => openScene("UserLogin", { jumpType: JUMP_TYPE_NEW_USER_GIFT });

/** Leads a guest to sign in instead. */
const forUsers =
  (open: Open, signIn: Open = signInForGift): Open =>
  () =>
    HelperUtils.isLogin() ? open() : signIn();

/** The order list, started on one of its tabs. */
const orders = (index: number): Open => forUsers(() => openScene("MyCarOrderPage", { index }));

/** Where the user centres lead. */
export const targets = {
  profile: forUsers(() => openScene("PersonalInfo")),
  settings: () => openScene("UserSetting"),
  messages: forUsers(
    () => openScene("MsgList"),
    () => openScene("UserLogin"),
  ),

  allOrders: orders(0),
  waitService: orders(1),
  waitPay: orders(2),
  waitReceive: orders(3),
  waitRate: orders(4),
  afterSale: forUsers(() => openScene("CarLifeGoodsCancelList")),

  cart: () => openScene("BuyCar", { needBack: true }),
  coupons: forUsers(() => openScene("CouponManager")),
  coins: forUsers(() => openScene("YJCoinManager")),
  groupBuys: forUsers(() => openScene("MyGroupPurchaseList")),
  loans: forUsers(() => openScene("MyLoanList")),
  inquiries: forUsers(() => openScene("MyInquiryListReact")),
  auctions: () => openScene("MyAuction"),
  history: forUsers(() => openScene("BrowserHistoryContainer")),
  favourites: forUsers(() => openScene("CollectionList")),
  service: () => ChatService.openChatWithGoodId("", "", "", "", false),
  invite: () =>
    openScene("CommonWebView", {
      needTitleShare: false,
      canShare: "1",
      barTitle: "邀请有礼",
      sourceUrl: `${Cnf.SHARE_DOMAIN}/invitment/invit.html`,
    }),
} satisfies Record<string, Open>;

const OFFER_CODE = 148;

/** The page that offers the year card; each centre shares it in its own way. */
export function openCardOffer(sharing: { canShare: true | "1"; needShareCoupon?: boolean }): void {
  HelperUtils.uploadAction(OFFER_CODE);
  const url = `${Cnf.SHARE_DOMAIN}/staticpage/maintain_card.html`;
  openScene("CommonWebView2", {
    needTitle: false,
    ...sharing,
    sourceUrl: url,
    share: {
      thumbImage: `${Cnf.SHARE_DOMAIN}/staticpage/img/sharepic.png`,
      description: "汽车保养生态年卡预约抢购专场",
      title: "狂欢返场 准时打“卡”",
      tagName: "davo",
      url,
    },
  });
}
