/*
 * Answers for the signed-in user's own page: a summary with counts, the personal data and changes
 * to them, and a row of suggested goods. The nickname and mobile live on the user, while picture,
 * birthday and member type live in his profile. The update routes write to these same two places,
 * and summaryOf and customerOf read them anew for each request.
 */
import type { CustomerInfo } from "@app/services/user/customer";
import type { UserCentreSummary } from "@app/services/user/summary";
import { cardStatusOf } from "../data/cards/cards";
import { goodsDrawnAs } from "../data/goods/goods";
import { finalPriceOf } from "../data/goods/promotions";
import { messagesOf, unreadAmong } from "../data/messages/messages";
import { balanceOf } from "../data/users/coins";
import { favoritesOf } from "../data/users/favorites";
import { defaultCarOf } from "../data/users/garages";
import { profiles } from "../data/users/profiles";
import { usableCoupons } from "../data/wallet/wallet";
import type { User } from "../state";
import { type AdPositions, ok, type Routes, refuse, signedIn } from "../types";

/**
 * Chosen once at load, in the order of these names; the advert items below, with their ecPrice,
 * are worked out at that time too.
 */
const liked = goodsDrawnAs("phone-mount", "inflator", "neck-pillow", "sunshade", "floor-mat", "wax");
export const adverts: AdPositions = {
  "MA-YHZ-01": {
    name: "猜你喜欢",
    items: liked.map(({ skuImage, skuName, price, productId, merchantId, skuId }) => ({
      imgUrl: skuImage,
      text: skuName,
      ecPrice: finalPriceOf({ productId, price }),
      jump: { pageId: "1803", goodsId: productId, merchantId, skuId },
    })),
  },
};

function summaryOf(user: User): UserCentreSummary {
  const { imageUrl, memberType } = profiles.get(user);
  const favorites = favoritesOf(user);
  // The favorites are split into articles and the rest, so the two counts add up to the whole: 10
  // favorites with 3 articles give a favoriteCount of 7 and a favoriteContentCount of 3.
  const articles = favorites.filter(({ channel }) => channel === "").length;
  return {
    customerId: user.id,
    customerName: user.nickname,
    customerImgUrl: imageUrl,
    customerMemberType: memberType,
    levelId: 1,
    couponCount: usableCoupons(user).length,
    messageCount: unreadAmong(messagesOf(user)),
    favoriteCount: favorites.length - articles,
    favoriteContentCount: articles,
    yunjuCoin: balanceOf(user),
    myCar: defaultCarOf(user),
  };
}

function customerOf(user: User): CustomerInfo {
  const { imageUrl, birthday } = profiles.get(user);
  return { customerId: user.id, nickName: user.nickname, mobile: user.mobile, birthday, imageUrl };
}

export const routes: Routes = {
  "GET /customer-main-mapp/custcenter-mapi/info": signedIn(({ user }) => ok(summaryOf(user))),
  "GET /life-main-mapp/myAnnualcard-mapi/entry": signedIn(({ user }) => ok(cardStatusOf(user))),

  "GET /customer-main-mapp/custinfo-mapi/custInfo": signedIn(({ user }) => ok(customerOf(user))),
  "POST /customer-main-mapp/custinfo-mapi/update": signedIn(({ user, body }) => {
    // A field that is absent or no string stays as it was, so the app can send just what has
    // changed.
    if (typeof body.nickName === "string") {
      // Refusing here, before the first write, also leaves a birthday sent along with the bad
      // nickname unsaved.
      if (/管理员|客服/.test(body.nickName)) return refuse("CUST0003", "昵称包含敏感词，请重新输入");
      user.nickname = body.nickName;
    }
    if (typeof body.birthday === "string") profiles.get(user).birthday = body.birthday;
    return ok(true);
  }),
  "POST /customer-main-mapp/custinfo-mapi/uploadAndUpdateImageUrl": signedIn(({ user, body }) => {
    // For a multipart form, service/http.ts has already turned the file into a data address, so a
    // text arrives here.
    profiles.get(user).imageUrl = String(body.photoImg);
    return ok(profiles.get(user).imageUrl);
  }),
};
