/*
 * Turns each question about articles, their authors and their comments into one request. Calls
 * made through `getForAll` carry no token, while those through `get` or directly through
 * `HttpClient` leave that matter to the client. No answer is examined here, so a caller has to
 * deal with refusals and with `data` that is undefined. Page numbers come from the caller too, as
 * nothing is remembered between calls.
 */
import { Cnf, type Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { HttpClient } from "@network/HttpClient";
import { plainRequest } from "@network/plainRequest";
import type { SentList } from "@network/read";
import { os } from "@platform/device";
import { OLD_CHANNEL } from "../web/pageAddress";
import type { Article, ArticleComment, ArticleDetail, MediaAccount } from "./articles";

export interface ArticleColumn {
  id: Id;
  code: string;
  name: string;
}

/** How most lists send a page. */
export interface RowsPage<T> {
  data?: SentList<T>;
}

export interface CommentPage {
  count?: number;
  list?: SentList<ArticleComment>;
}

export interface ArticleCounts {
  likeCount?: number;
  visits?: number;
}

export interface HiddenReason {
  hiddenId: number;
  hiddenDesc: string;
}

/** The car that an article is about. Prices are in ten thousand yuan. */
export interface NewsCarModelInfo {
  spuId?: Id;
  brandId?: Id;
  brandName?: string;
  carSerialId?: Id;
  carSerialName?: string;
  carModelId?: Id;
  carModelName?: string;
  imageUrl?: string;
  carAvePrice?: number;
  savePrice?: number;
}

/**
 * `replyId` is required even for a comment on the article itself, which is marked by 0 rather than
 * by leaving the field out.
 */
interface NewComment {
  articleId: Id | undefined;
  comment: string;
  replyId: Id;
  commentParentid: Id;
}

/**
 * `storedList` writes this number beside the rows that it keeps on the device, so a change here
 * alters those records as well as the requests.
 */
export const LIST_PAGE_SIZE = 20;
const COMMENT_PAGE_SIZE = 10;
const SEARCH_PAGE_SIZE = 15;

/** The refusal of an article that was withdrawn. */
export const WITHDRAWN = "CLMAN3001";

const get = <T>(address: string, query?: object) => HttpClient.get<T | undefined>(address, query);
/** What is the same for all readers is asked for without a token. */
const getForAll = <T>(url: string, body?: object) =>
  plainRequest<T | undefined>({ url, method: "get", body, isReading: true });
const listPage = (pageNo: number) => ({ pageNo, pageSize: LIST_PAGE_SIZE });
/**
 * Slides and rows of a column come from one endpoint and differ by the suffix of `list`: the code
 * `a` gives `a-01` for slides and `a-02` for rows.
 */
const ofColumn = (list: string, pageNo: number) =>
  getForAll<RowsPage<Article>>(addressOf(ApiEndpoints.DISCOVER_CLUMN_LIST, list, "adv"), listPage(pageNo));

/** The requests about articles, their authors and their comments. */
export const ArticleApi = {
  columns: () => getForAll<SentList<ArticleColumn>>(ApiEndpoints.DISCOVER_CATALOGUE),
  // Asks for page 1 alone, with the page size of 20, so there is no way to page further through
  // the slides.
  slides: (code: string) => ofColumn(`${code}-01`, 1),
  column: (code: string, pageNo: number) => ofColumn(`${code}-02`, pageNo),
  // The paging goes into the address together with the searched name, not into a separate query as
  // in the other paged lists.
  search: (searchName: string, pageNo: number) =>
    get<RowsPage<Article>>(
      addressOf(ApiEndpoints.QUERY_ARTICLE_LIST, { searchName, pageNo, pageSize: SEARCH_PAGE_SIZE }),
    ),
  hide: (articleId: Id, hiddenReasons: readonly HiddenReason[]) =>
    HttpClient.post(ApiEndpoints.DISCOVER_HIDE_ARTICLE, { articleId, hiddenReasons }),

  accounts: (pageNo: number) =>
    getForAll<RowsPage<MediaAccount>>(ApiEndpoints.DISCOVER_ZOD_FIND_INFO, listPage(pageNo)),
  // Uses the endpoint of `accounts`, with `mediaId` in place of a page. The answer is still typed
  // as a page of rows, so the account has to be taken out of its `data`.
  account: (mediaId: Id) => get<RowsPage<MediaAccount>>(ApiEndpoints.DISCOVER_ZOD_FIND_INFO, { mediaId }),
  recommendedAccounts: () => get<RowsPage<MediaAccount>>(ApiEndpoints.DISCOVER_ZOD_RECOMMEND),
  ofAccount: (mediaId: Id, pageNo: number) =>
    getForAll<RowsPage<Article>>(ApiEndpoints.DISCOVER_ZOD_LIST_ARTICLES, { ...listPage(pageNo), mediaId }),

  detail: (id: Id) =>
    get<ArticleDetail>(addressOf(ApiEndpoints.NEWS_DETAIL, id, { device: "RN", channelId: OLD_CHANNEL })),
  car: (id: Id) => get<NewsCarModelInfo>(addressOf(ApiEndpoints.NEWS_DETAIL_CAR_MODEL, id)),
  moreNews: (id: Id) => get<SentList<Article>>(addressOf(ApiEndpoints.NEWS_MORE_INFO, id)),
  counts: (id: Id) => get<ArticleCounts>(addressOf(ApiEndpoints.NEWS_COUNTS_COMMENT_LIKE_VISITS, id)),
  countVisit: (id: Id) => HttpClient.getOnce(addressOf(ApiEndpoints.NEWS_COUNTS_UPDATE, id)),
  likeState: (id: Id) => get<{ myLike?: boolean }>(addressOf(ApiEndpoints.NEWS_LIKE_STATUS, id)),
  // Answers with counts, as `counts` does, but they may be undefined, so a caller needs a number
  // to fall back on.
  like: (id: Id) => HttpClient.get<ArticleCounts | undefined>(addressOf(ApiEndpoints.NEWS_LIKE, id)),

  comments: (id: Id, pageNo: number) =>
    get<CommentPage>(addressOf(ApiEndpoints.NEWS_COMMENT_LIST, id), { pageNo, pageSize: COMMENT_PAGE_SIZE }),
  conversation: (id: Id, between: { customerIds: Id[]; commentParentid: Id | undefined }, pageNo: number) =>
    get<RowsPage<ArticleComment>>(addressOf(ApiEndpoints.NEWS_COMMENT_HISITORY, id), {
      ...between,
      pageNo,
      pageSize: COMMENT_PAGE_SIZE,
    }),
  comment: (comment: NewComment) => HttpClient.post(ApiEndpoints.NEWS_SUBMIT_COMMENT, comment),
  // Both ids are optional on an `ArticleComment`. A missing one reaches `addressOf` as an empty
  // string, and the request is sent all the same.
  likeComment: ({ articleId = "", commentId = "" }: ArticleComment) =>
    HttpClient.get<ArticleCounts | undefined>(
      addressOf(ApiEndpoints.NEWS_COMMENT_LIKE, articleId, commentId),
    ),
};

/**
 * Put together once, when the module loads, so a later change of `Cnf.API_DOMAIN` would not reach
 * it.
 */
const SHARE_LOG = `${Cnf.API_DOMAIN}/common-main-mapp/headlines-mapi/insertArticleShareLogModel`;

/** Tells the service that an article was shared. */
export const onShareSuccessStatis = (articleId: Id): void =>
  void plainRequest({ url: SHARE_LOG, method: "get", body: { articleId, channel: os } });
