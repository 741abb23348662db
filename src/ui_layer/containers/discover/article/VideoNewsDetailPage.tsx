/*
 * Plays a video from the address in its parameters, above a scrolling page of details, advert, car
 * models, further articles and comments. The detail and the visit counts load separately, and the
 * page is drawn before either has come. The arrival of the detail releases the comments, since
 * there is no web page here whose height could do it.
 */
import { ArticleApi } from "@app/services/discover/ArticleApi";
import type { ArticleDetail } from "@app/services/discover/articles";
import { openArticle } from "@app/services/discover/openArticle";
import { TitleBar } from "@components/bars/TitleBar";
import { AdBar } from "@components/discover/AdBar";
import { SectionTitle } from "@components/discover/SectionTitle";
import { NewsCarModelCard } from "@components/discover/video/NewsCarModelCard";
import { NewsLikeShareBar } from "@components/discover/video/NewsLikeShareBar";
import { NewsMoreInfoList } from "@components/discover/video/NewsMoreInfoList";
import { OnlineVideoPlayer } from "@components/discover/video/OnlineVideoPlayer";
import { Coming } from "@components/states/Coming";
import { scale, space } from "@globals";
import { dataOf } from "@network/read";
import { isPageAddress } from "@platform/links";
import { styles } from "@platform/view/styles";
import { ArticlePage, type ArticleParams, type ArticleState } from "./ArticlePage";
import { VideoHead } from "./VideoHead";

export interface VideoNewsDetailParams extends ArticleParams {
  videoUrl?: string | undefined;
}

/** A video, with all about it and its comments scrolling below. */
export default class VideoNewsDetailPage extends ArticlePage<VideoNewsDetailParams, ArticleState> {
  override state: ArticleState = {};
  /**
   * Loaded once after mounting; the sign-in listeners reload the detail and the comments, not
   * these.
   */
  private readonly counts = this.loads(() => ArticleApi.counts(this.articleId).then(dataOf));

  override componentDidMount() {
    // The removed view is drawn from the parameter alone, so no request or listener is needed.
    if (this.props.isRemoved) return;
    this.getArticleInfo();
    this.whenIdle(this.counts.load);
  }

  /**
   * Later reloads call this again, which is harmless because the promise is already settled.
   */
  protected override onDetail(): void {
    this.releaseComments();
  }

  protected renderTop() {
    const { videoUrl } = this.props;
    // Without a playable address the title bar takes the top, and the rest of the page stays as it
    // is.
    return isPageAddress(videoUrl) ? (
      <OnlineVideoPlayer videoUrl={videoUrl} />
    ) : (
      <TitleBar title={this.title} />
    );
  }

  /**
   * The empty default lets the head and the cards be drawn at once. It also hides whether a detail
   * has come, which is why the waiting sign below asks this.detail.data.
   */
  protected renderArticle(detail: ArticleDetail = {}) {
    const { articleId } = this;
    const counts = this.counts.data;
    // Visits read "--" until the counts have come; after that a missing number reads 0.
    return (
      <>
        {!this.detail.data && <Coming />}
        <VideoHead detail={detail} visits={counts ? (counts.visits ?? 0) : "--"} />
        <AdBar adCode="MA-SCV-01" style={look.advert} showCloseButton={false} advIconLocation={look.tag} />
        <NewsLikeShareBar articleId={articleId} shareObj={this.getShareObj()} onShared={this.onShared} />
        <NewsCarModelCard articleId={articleId} />
        <NewsMoreInfoList articleId={articleId} onItemClick={(article) => openArticle(article, "moreNews")} />
        <SectionTitle title="热门评论" />
      </>
    );
  }
}

const look = styles({
  advert: { height: scale(380), margin: `${space.edge}px ${space.edge}px 0` },
  tag: { right: space.near, bottom: space.near },
});
