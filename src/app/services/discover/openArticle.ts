/*
 * Decides what a tap on an article opens, by the list it was tapped in. `openArticle` looks up the
 * list's `Manner`, whose `leadsAway` says whether the article's link counts. If so, `extLink` is
 * parsed and `follow` jumps to a page or enters a live room; if not, the article opens as a video
 * or as a plain page.
 */
import { codeOf, type Id, LogErr, openScene } from "@globals";
import { clock } from "@platform/clock";
import { type JumpRecord, readJumpRecord } from "../jumps/JumpRecord";
import { jumpTo } from "../jumps/PageJumpRegistry";
import { enterLiveRoom } from "../live/enterLiveRoom";
import { FlowStatistics } from "../statistics/FlowStatistics";
import { type Article, type ArticleLiveLink, ContentType, isAdvert, isLink, isVideo } from "./articles";

/** How the lists differ in what a tap opens. */
interface Manner {
  /** Whether the article's link is followed, in place of opening its page. */
  leadsAway: (article: Article) => boolean;
  follow: (link: JumpRecord & ArticleLiveLink, article: Article) => void;
  counted?: true;
  scrollToCommentAera?: true;
}

/**
 * Does nothing for a room that isn't live or has no id; the article's page is not opened instead.
 */
function enter({ isLive, liveId, share, articleId }: ArticleLiveLink): void {
  if (isLive && liveId) enterLiveRoom(liveId, share, articleId);
}

const byContentType: Manner = {
  leadsAway: (article) =>
    isLink(article) || (codeOf(article.contentType) === ContentType.live && !!article.extLink),
  // `leadsAway` has let through only links and live articles, so what isn't a link here is a live
  // room.
  follow: (link, article) => (isLink(article) ? jumpTo(link) : enter(link)),
};

/**
 * `satisfies` checks the entries yet keeps their names, from which `ArticleList` is made.
 */
const manners = {
  column: { ...byContentType, counted: true },
  moreNews: byContentType,
  search: { leadsAway: isAdvert, follow: (link) => jumpTo(link) },
  account: {
    leadsAway: isAdvert,
    // The undefined `articleId` must follow the spread, or the link's own id would win.
    follow: (link) => (link.isLive ? enter({ ...link, articleId: undefined }) : jumpTo(link)),
  },
  commentHistory: {
    leadsAway: isAdvert,
    follow: (link) => (link.isLive ? enter(link) : jumpTo(link)),
    scrollToCommentAera: true,
  },
} satisfies Record<string, Manner>;

export type ArticleList = keyof typeof manners;

export const countTap = (eventId: Id | undefined): void =>
  FlowStatistics.startStatisticsFlowEvent({ eventId, eventSource: 1, queryTime: clock.now() });

/** What a tap on an article opens: its page, its video, a live room or the target of its link. */
export function openArticle(article: Article, list: ArticleList): void {
  const { leadsAway, follow, counted, scrollToCommentAera }: Manner = manners[list];
  const { id: articleId, extLink } = article;
  if (counted) countTap(articleId);
  // Comes before the video check, so in the lists that use `isAdvert` a video advert is followed
  // as a link.
  if (leadsAway(article)) {
    const link = readJumpRecord(extLink);
    if (link) follow(link, article);
    else LogErr("openArticle", "unreadable link", articleId);
  } else if (isVideo(article)) openScene("VideoNewsDetailPage", { articleId, videoUrl: extLink });
  else openScene("NewsDetailPage", { articleId, ...(scrollToCommentAera && { scrollToCommentAera }) });
}
