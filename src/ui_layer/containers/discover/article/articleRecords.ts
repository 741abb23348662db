/*
 * Turns an article's detail into the two records that other services take: a card for sharing and
 * an entry for the favorites. Both are built afresh at each call.
 */
import { type ArticleDetail, sourceOf } from "@app/services/discover/articles";
import type { ShareObject } from "@app/services/ShareService";
import type { NewFavorite } from "@app/services/user/favoriteRequests";
import { FavoriteItemType } from "@app/services/user/favorites";
import { articlePicture } from "@app/services/web/shareCards";
import { Cnf, type Id } from "@globals";
import { addressOf } from "@network/address";
import { clock } from "@platform/clock";

/**
 * Works without a detail: title "" and the general picture. An empty shareIcon also falls back to
 * that picture.
 */
export const shareCardOf = (articleId: Id, detail: ArticleDetail = {}): ShareObject => ({
  title: detail.title ?? "",
  tagName: "头条",
  description: detail.description,
  url: addressOf(`${Cnf.SHARE_DOMAIN}/discovery/article_detail_new.html`, { articleId }),
  thumbImage: detail.shareIcon || articlePicture,
});

/**
 * The snapshot copies title, author and pictures as they are at the moment of keeping.
 */
export const favoriteOf = (articleId: Id, detail: ArticleDetail): NewFavorite => ({
  itemType: FavoriteItemType.article,
  itemId: articleId,
  itemName: detail.title,
  channel: "",
  snapshot: {
    articleId,
    articleTitle: detail.title ?? "",
    author: sourceOf(detail),
    authorImg: detail.sourceIcon,
    collectTime: clock.trueNow(),
    imgUrl: detail.firstImg,
  },
});
