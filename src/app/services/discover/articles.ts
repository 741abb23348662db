import { codeOf, type Id, settings } from "@globals";
import type { ShareObject } from "../ShareService";

export const ContentType = { video: 1, link: 2, live: 3, otherLink: 4 } as const;
export const Presentation = { SINGLE_IMAGE: 1, THREE_IMAGE_A: 2, THREE_IMAGE_B: 3, BIG_IMAGE: 4 } as const;

/** Stands in for the picture of an article that has none. */
export const PLACEHOLDER_IMAGE_URL = `${settings.pictureHost}/none.png`;

/** One article, as the lists send it. */
export interface Article {
  id?: Id;
  title?: string;
  /** The line below the title. */
  childTitle?: string;
  contentType?: number;
  /** By `contentType`: the video's address, or a `JumpRecord` or an `ArticleLiveLink` as JSON. */
  extLink?: string;
  presentation?: number;
  firstImg?: { img1?: string; img2?: string; img3?: string };
  minFirstImg?: string;
  source?: string;
  author?: string;
  visits?: number;
  publishTime?: string;
  isAdv?: boolean;
  /** Of a live room: 1 announced, 2 on air, 3 recorded. */
  videoType?: number;
}

export interface ArticleLiveLink {
  isLive?: boolean;
  liveId?: Id;
  share?: ShareObject;
  articleId?: Id;
}

export interface ArticleDetail {
  title?: string;
  childTitle?: string;
  description?: string;
  isFavorite?: boolean;
  shareIcon?: string;
  source?: string;
  author?: string;
  sourceIcon?: string;
  /** An address here, unlike that of an `Article`. */
  firstImg?: string;
  publishTime?: string;
  mediaId?: Id;
  categoryName?: string;
  /** HTML, of announcements. */
  content?: string;
}

export interface ArticleComment {
  commentId?: Id;
  /** The first comment of its thread. */
  commentParentid?: Id;
  /** The comment that it answers; 0 for one on the article. */
  replyId?: Id;
  articleId?: Id;
  customerId?: Id;
  customerNickName?: string;
  customerImage?: string;
  commetContent?: string;
  commetTime?: string;
  myLike?: boolean;
  likeCount?: number;
  /** Its first entry is the comment answered. */
  replyList?: ArticleComment[];
  historyComenmentCount?: number;
}

/** Someone who publishes articles. */
export interface MediaAccount {
  id?: Id;
  name?: string;
  description?: string;
  articleSum?: number;
  logo?: string;
}

const NO_VIDEO = "-------";

export const isVideo = ({ contentType, extLink }: Article): boolean =>
  codeOf(contentType) === ContentType.video && extLink !== NO_VIDEO;

export const isLink = ({ contentType, extLink }: Article): boolean =>
  (codeOf(contentType) === ContentType.link || codeOf(contentType) === ContentType.otherLink) &&
  Boolean(extLink);

export const isAdvert = ({ isAdv, extLink }: Article): boolean => Boolean(isAdv && extLink);

export const sourceOf = ({ source, author }: Pick<Article, "source" | "author">): string =>
  source || author || "";
