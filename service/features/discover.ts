/*
 * Runs the discovery pages: columns of articles and videos, their authors, search, likes, visits
 * and comments. Routes about one article go through withStory, which finds it and turns away
 * withdrawn ones before the answer is made. Likes take a reader, who may be a guest known by his
 * device, while writing a comment needs a signed-in user. The articles and their counts are kept
 * by the book module, and the comments by theirs; lists are cut into pages by paged or
 * pageAskedFor.
 */
import { FavoriteItemType } from "@app/services/user/favorites";
import * as book from "../data/articles/articles";
import {
  addComment,
  commentById,
  commentRecordOf,
  commentsOn,
  conversationOf,
} from "../data/articles/comments";
import { accounts, type Column, type Story } from "../data/articles/record";
import { offersOf, savingOf } from "../data/carSales/offers";
import { favoritesOf } from "../data/users/favorites";
import { pictureOfUser } from "../data/users/profiles";
import { posterOf } from "../drawing/posters";
import { pageAskedFor } from "../paging";
import { pictureOf, serviceIcon } from "../pictures";
import type { User } from "../state";
import { type AdPositions, type Call, type Envelope, ok, type Routes, refuse, signedIn } from "../types";
import { webAddress } from "../webAddresses";

/**
 * Handed straight to map in several places, which also passes the index, so a second parameter
 * would be filled by it.
 */
const { rowOf } = book;

/**
 * The order here gives the categories their index and id, so moving a row renumbers them. The
 * first column names no Column, and storiesIn is then asked with undefined.
 */
const COLUMNS: [code: string, name: string, column?: Column][] = [
  ["DIS-YJSC", "推荐"],
  ["DIS-XC", "新车", "cars"],
  ["DIS-SP", "视频", "videos"],
  ["DIS-YC", "用车", "care"],
  ["DIS-ZJ", "自驾", "trips"],
  ["DIS-XNY", "新能源", "electric"],
];
/**
 * Shown in this order; an id without a story is dropped.
 */
const SLIDES = [7003, 7020, 7017, 7005, 7008];
/**
 * The refusal text in newAddComment states this number too, so change both together.
 */
const LONGEST_COMMENT = 500;
/** The car of videos that are about none in particular. */
const USUAL_SERIES = 394;

export const adverts: AdPositions = {
  "MA-SCJ-01": {
    name: "发现页通栏",
    subTemplates: [
      {
        imgUrl: pictureOf("scenes/strip-maintenance.svg"),
        name: "小保养268元含工时",
        jump: { pageId: "1500" },
        subCode: "MA-SCJ-01-1",
      },
    ],
  },
  "MA-SCV-01": {
    name: "视频页广告",
    subTemplates: [
      {
        imgUrl: posterOf({
          size: [1142, 380],
          picture: "cars/blue/suv",
          tone: "sky",
          title: "新车一口价",
          note: "到店直接提车",
        }),
        name: "新车一口价",
        jump: { pageId: "0801", index: 1 },
      },
    ],
  },
  "MA-FDR-02": {
    name: "问答入口",
    items: [
      {
        imgUrl: serviceIcon("message-question", "red"),
        jump: { actionName: "CommonWebView", sourceUrl: webAddress("/discovery/7011"), barTitle: "车主问答" },
      },
    ],
  },
  "MA-ZOD-TAB": { name: "viz栏目", subTemplates: [{ imgUrl: "", jump: { show: true } }] },
};

/** Guests may like too: they are told apart by their device. */
const readerOf = ({ user, headers }: Call): string => user?.id ?? `device ${headers.devid}`;

/**
 * A withdrawn article and an unknown one get the same refusal.
 */
function withStory(id: unknown, answer: (story: Story) => Envelope): Envelope {
  const story = book.storyById(id);
  return story && !story.withdrawn ? answer(story) : refuse("CLMAN3001", "该文章已下架");
}
/**
 * Makes a handler from an answer about one article, taking the article's id from the path and
 * passing the call on for the reader or the query.
 */
const ofStory = (answer: (story: Story, call: Call) => Envelope) => (call: Call) =>
  withStory(call.params.id, (story) => answer(story, call));

/**
 * The type is compared as well as the id, since favourites of other types may carry the same
 * number. For a guest it is false.
 */
const isKeptBy = (user: User | undefined, { id }: Story) =>
  user !== undefined &&
  favoritesOf(user).some(
    ({ itemType, itemId }) => Number(itemType) === FavoriteItemType.article && Number(itemId) === id,
  );

/**
 * The fields after the row are spread over it and win. A video is described by its whole text, an
 * article by its lead. Without an account the service's logo and a mediaId of 0 are used.
 */
const detailOf = (story: Story, { user }: Call) => ({
  ...rowOf(story),
  description: story.videoUrl ? story.text.join("") : story.lead,
  firstImg: story.pictures[0],
  shareIcon: story.pictures[0],
  sourceIcon: book.accountOf(story)?.logo ?? pictureOf("scenes/logo.svg"),
  mediaId: book.accountOf(story)?.id ?? 0,
  isFavorite: isKeptBy(user, story),
});

/**
 * Finds a car to show beside a story: the first floor offer of its series, or of USUAL_SERIES when
 * it names none. Prices are given in units of ten thousand, so 128000 becomes 12.8. With no such
 * offer the answer is null, not a refusal.
 */
function carOf({ carSerialId = USUAL_SERIES }: Story) {
  const offer = offersOf("floor").find(({ model }) => model.carSerialId === carSerialId);
  if (!offer) return null;
  const { brandId, brandName, carSerialName, id: carModelId, name: carModelName, imageUrl } = offer.model;
  return {
    spuId: offer.id,
    brandId,
    brandName,
    carSerialId,
    carSerialName,
    carModelId,
    carModelName,
    imageUrl,
    carAvePrice: offer.price / 10_000,
    savePrice: savingOf(offer) / 10_000,
  };
}

function search(query: URLSearchParams) {
  // A series id takes precedence, and any search words are then ignored.
  if (query.has("carSerialId")) return book.storiesOfSeries(query.get("carSerialId")).map(rowOf);
  const words = (query.get("searchName") ?? "").split(/\s+/).filter(Boolean);
  // Must come before the pattern is built: an empty pattern matches at every position and would
  // scatter empty marks through the titles.
  if (words.length === 0) return [];
  // The words are a user's text, so signs with a meaning in patterns are escaped; "C++" would
  // otherwise not compile. All occurrences are marked whatever their case, and the title keeps its
  // own spelling.
  const found = new RegExp(words.map((word) => word.replace(/[\\^$.*+?()[\]{}|]/g, "\\$&")).join("|"), "gi");
  return book
    .storiesWith(words)
    .map((story) => ({ ...rowOf(story), title: story.title.replace(found, "<em>$&</em>") }));
}

/**
 * The article counts are taken on each call, so they follow the articles as they stand.
 */
const allAccounts = () => accounts.map((one) => ({ ...one, articleSum: book.storiesBy(one.id).length }));
/**
 * The count is of all rows, not of the page, so the app can tell whether more follow.
 */
const paged = (rows: readonly object[], query: URLSearchParams) =>
  ok({ data: pageAskedFor(rows, query, 20), count: rows.length });

const NEWS = "/common-main-mapp/headlines-mapi";

export const routes: Routes = {
  [`GET ${NEWS}/headlines/discover/categories`]: () =>
    ok(
      COLUMNS.map(([code, name], index) => ({ id: 31 + index, code, name, index, parentId: 30, status: 1 })),
    ),
  [`GET ${NEWS}/headlines/list/:list/adv`]: ({ params: { list = "" }, query }) => {
    // The hyphen belongs to the match, so a code must be whole: "DIS-XC-01" finds 新车.
    const column = COLUMNS.find(([code]) => list.startsWith(`${code}-`));
    // An unknown list gives an empty page, not a refusal.
    if (!column) return paged([], query);
    // A list ending in "-01" gets these slides, the same ones for each column; other endings get
    // the column's stories.
    const slides = SLIDES.flatMap((id) => book.storyById(id) ?? []);
    return paged((list.endsWith("-01") ? slides : book.storiesIn(column[2])).map(rowOf), query);
  },
  // The app leaves hidden articles out by itself; the reasons are for the editors.
  [`POST ${NEWS}/hidden`]: ({ body }) => withStory(body.articleId, () => ok(true)),

  // Accounts without articles are not recommended, though the full listing below keeps them.
  [`GET ${NEWS}/getRecommendedYJMediaAccounts`]: () =>
    ok({ data: allAccounts().filter(({ articleSum }) => articleSum > 0) }),
  // With a mediaId the list narrows to that one account.
  [`GET ${NEWS}/listYJMediaAccounts`]: ({ query }) =>
    paged(
      allAccounts().filter(({ id }) => !query.has("mediaId") || id === Number(query.get("mediaId"))),
      query,
    ),
  [`GET ${NEWS}/findYJMediaArticles`]: ({ query }) =>
    paged(book.storiesBy(query.get("mediaId")).map(rowOf), query),
  [`GET ${NEWS}/queryArticleListByName`]: ({ query }) => paged(search(query), query),
  // Takes ids separated by commas and answers one entry for each; an unknown id has 0 visits. An
  // empty list gives null from match, hence the fallback.
  [`GET ${NEWS}/getMoreNewestVisits`]: ({ query }) =>
    ok(
      (query.get("ids")?.match(/[^,]+/g) ?? []).map((id) => {
        const story = book.storyById(id);
        return { id: Number(id), visits: story ? book.visitsOf(story) : 0 };
      }),
    ),

  [`GET ${NEWS}/getHeadlines/:id`]: ofStory((story, call) => ok(detailOf(story, call))),
  [`GET ${NEWS}/getCarModelMessage/:id`]: ofStory((story) => ok(carOf(story))),
  [`GET ${NEWS}/headlines/more/:id`]: ofStory((story) =>
    ok(
      book
        .storiesLike(story)
        .filter(({ videoUrl }) => videoUrl)
        .slice(0, 3)
        .map(rowOf),
    ),
  ),
  [`GET ${NEWS}/updateVisitsToMweb/:id`]: ofStory((story) => {
    book.countVisit(story);
    return ok(true);
  }),
  [`GET ${NEWS}/getCommentLikeVisits/:id`]: ofStory((story) =>
    ok({ likeCount: book.likesOf(story), visits: book.visitsOf(story) }),
  ),
  [`GET ${NEWS}/isMyLike/:id`]: ofStory((story, call) =>
    ok({ myLike: book.isLikedBy(story, readerOf(call)) }),
  ),
  [`GET ${NEWS}/ilike/:id`]: ofStory((story, call) => {
    // The like goes in before the count is read, so the answer includes it.
    book.like(story, readerOf(call));
    return ok({ likeCount: book.likesOf(story) });
  }),
  // Just confirms that the article can be read; no share is stored here.
  [`GET ${NEWS}/insertArticleShareLogModel`]: ({ query }) =>
    withStory(query.get("articleId"), () => ok(true)),

  [`GET ${NEWS}/commentPage/:id`]: ofStory((story, call) => {
    // Kept whole so that count tells the total, while the list holds one page.
    const comments = commentsOn(story);
    const list = pageAskedFor(comments, call.query, 20).map((comment) =>
      commentRecordOf(comment, readerOf(call)),
    );
    return ok({ count: comments.length, list });
  }),
  [`GET ${NEWS}/findChatContentByCustomerIds/:id`]: ofStory((story, call) => {
    const { query } = call;
    // customerIds may be repeated in the query, so getAll is needed to get them all.
    const talk = conversationOf(story, Number(query.get("commentParentid")), query.getAll("customerIds"));
    return paged(
      talk.map((comment) => commentRecordOf(comment, readerOf(call))),
      query,
    );
  }),
  [`GET ${NEWS}/ilike/articlecommit/:id/:commentId`]: ofStory((story, call) => {
    // The comment is looked up within its story, so an id is not enough by itself.
    const comment = commentById(story, call.params.commentId);
    if (!comment) return refuse("CLMAN3002", "评论不存在");
    comment.likedBy.add(readerOf(call));
    // The record is made after the like is added, so that its count is up to date.
    return ok({ likeCount: commentRecordOf(comment, readerOf(call)).likeCount });
  }),
  [`POST ${NEWS}/newAddComment`]: signedIn(({ user, body }) =>
    withStory(body.articleId, (story) => {
      // A missing comment becomes an empty text, and spaces alone count as empty.
      const text = String(body.comment ?? "").trim();
      // Spreading counts whole characters, so an emoji that takes two units in length counts once.
      if (!text || [...text].length > LONGEST_COMMENT) return refuse("CLMAN3003", "评论应为1到500个字");
      // The author is taken from the signed-in user, not from the body. The name is fixed to the
      // nickname of the moment of writing.
      addComment(
        story,
        { id: user.id, name: user.nickname, picture: pictureOfUser(user) },
        text,
        body.replyId,
      );
      return ok(true);
    }),
  ),
};
