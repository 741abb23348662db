/*
 * Shows an article as a web page that grows to its full height, and lets that page drive the rest
 * of the screen. Once the detail has come the web view is mounted, and its reported height
 * releases the comments; their count in turn brings up the section title. The web page can also
 * start a video in place of the title bar or offer a picture for saving. A reload message closes
 * the screen and opens the next article under the other scene key.
 */
import type { ArticleDetail } from "@app/services/discover/articles";
import { FileUtils } from "@app/services/FileUtils";
import { TitleBar } from "@components/bars/TitleBar";
import { BottomChoiceSheet } from "@components/dialogs/BottomChoiceSheet";
import { Gap, SectionTitle } from "@components/discover/SectionTitle";
import { OnlineVideoPlayer } from "@components/discover/video/OnlineVideoPlayer";
import { LoadingPage } from "@components/states/LoadingPage";
import { CommonWebView } from "@components/web/CommonWebView";
import { givenId, givenText, type Id, openScene, scale } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { clock } from "@platform/clock";
import { isPageAddress } from "@platform/links";
import { showToast } from "@platform/overlay/toast";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { createRef } from "react";
import { ArticlePage, type ArticleParams, type ArticleState } from "./ArticlePage";

export interface NewsDetailParams extends ArticleParams {
  /** Handed to the article's web page. */
  needMoreInfo?: boolean;
  /** Scrolls to the comments once the article stands. */
  scrollToCommentAera?: boolean;
}

interface State extends ArticleState {
  /** Of the video that plays in place of the title bar. */
  videoUrl?: string | undefined;
}

/**
 * Time between a measured layout and the scroll to the comments.
 */
const SCROLL_DELAY_MS = 1000;

/** An article's web page above its comments. */
export default class NewsDetailPage extends ArticlePage<NewsDetailParams, State> {
  override state: State = {};
  /** The next article opens under the other key than the one that has just closed. */
  protected readonly nextScene: "NewsDetailPage" | "NewsDetailPage2" = "NewsDetailPage2";
  private readonly sheet = createRef<BottomChoiceSheet>();
  /**
   * Address of the picture last offered, kept from the opening of the sheet until the choice is
   * made.
   */
  private picture = "";

  override componentDidMount() {
    this.getArticleInfo();
    // Articles that lie below this one hear it too.
    this.listen("newsDetailReload", ({ articleId, videoUrl }) => {
      // Without this test, each article page in the stack would close itself and open the next
      // one.
      if (this.context?.isShown()) this.onMoreNewsItemClick(givenId(articleId), givenText(videoUrl));
    });
  }

  /**
   * From NewsDetailPage the next article opens as NewsDetailPage2, and from there as
   * NewsDetailPage again. A video address leads to the video page instead. The current title is
   * carried over in both cases.
   */
  private onMoreNewsItemClick(articleId: Id | undefined, videoUrl: string | undefined): void {
    const { title, nextScene } = this;
    this.closeScene();
    // The opening waits for a later turn, after the call that closes this screen has returned.
    // Title and key were read beforehand, so the callback does not depend on the closed screen.
    clock.after(0, () => {
      if (videoUrl) openScene("VideoNewsDetailPage", { articleId, videoUrl, title });
      else openScene(nextScene, { title, articleId });
    });
  }

  /**
   * Runs for each measured layout with a positive offset. The scroll itself looks up the offset
   * after the delay, so growth in the meantime is taken into account.
   */
  protected override onArticleLayout(): void {
    if (this.props.scrollToCommentAera) this.later(SCROLL_DELAY_MS, this.clickToComment);
  }

  /**
   * The picture is stored before the sheet opens, because the sheet's callback takes it from the
   * field and not from an argument.
   */
  private offerToSave = (picture: string) => {
    this.picture = picture;
    this.sheet.current?.show(["保存图片"]);
  };

  private touchAlertForSaveImage = () =>
    FileUtils.saveImageToCameraRoll(this.picture).then(
      () => showToast("保存图片成功"),
      () => showToast("保存图片失败，请重试"),
    );

  protected renderTop() {
    const { videoUrl } = this.state;
    // Anything that is not a page address, undefined included, leaves the title bar in place. For
    // a video, its address serves as the key, so a different video gets a fresh player. Closing
    // the player clears the address and brings the bar back.
    if (!isPageAddress(videoUrl)) return <TitleBar title={this.title} />;
    const close = () => this.setState({ videoUrl: undefined });
    return <OnlineVideoPlayer key={videoUrl} videoUrl={videoUrl} onVideoClose={close} />;
  }

  protected renderArticle(detail: ArticleDetail | undefined) {
    // While this shows there is no web view to report a height, so the comments wait as well.
    if (!detail) return <LoadingPage containerStyle={look.waiting} />;
    const { articleId: id } = this;
    return (
      <Box>
        <CommonWebView
          sourceUrl={addressOf(ApiEndpoints.NEWS_H5, id)}
          params={{ id, needMoreInfo: this.props.needMoreInfo ?? false }}
          autoHeight
          needTitle={false}
          onHeightSet={this.releaseComments}
          onVideoPlay={(videoUrl) => this.setState({ videoUrl })}
          onSaveImageToCemare={this.offerToSave}
        />
        {this.state.commentCount !== undefined && (
          <>
            <Gap />
            <SectionTitle title="热门评论" />
          </>
        )}
        <BottomChoiceSheet ref={this.sheet} touchMapApp={this.touchAlertForSaveImage} />
      </Box>
    );
  }
}

/**
 * The fixed height, with flex switched off, keeps the waiting view tall inside the scrolling
 * header.
 */
const look = styles({ waiting: { flex: "none", height: scale(1800) } });
