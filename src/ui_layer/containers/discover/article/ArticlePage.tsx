/*
 * Loads an article's detail, pages its comments beneath it, and ties both to the bar, the comment
 * input and the share popup. A subclass draws the top and the article, and sets the loading going
 * by calling getArticleInfo. Requests for comments wait on a promise until the subclass, or a
 * refresh from the input, calls releaseComments. The measured height of the drawn article gives
 * the offset that scrolls to the comments. A withdrawn article, or a failure with no detail to
 * show, takes the place of everything but the title bar.
 */
import {
  ArticleApi,
  type CommentPage,
  onShareSuccessStatis,
  WITHDRAWN,
} from "@app/services/discover/ArticleApi";
import type { ArticleComment, ArticleDetail } from "@app/services/discover/articles";
import { TitleBar } from "@components/bars/TitleBar";
import { ArticleCommentBar } from "@components/discover/comments/ArticleCommentBar";
import { ArticleCommentRow } from "@components/discover/comments/ArticleCommentRow";
import { ArticleRemovedView } from "@components/discover/comments/ArticleRemovedView";
import { CommentInput } from "@components/discover/comments/CommentInput";
import { commentsFoot } from "@components/discover/comments/commentsFoot";
import { LongList } from "@components/discover/lists/LongList";
import { SharePopup, type SharePopupHandle } from "@components/share/SharePopup";
import { NetFailure } from "@components/states/NetFailure";
import { givenId, givenText, ground, type Id, openScene, scale } from "@globals";
import { isDone } from "@network/envelope";
import { dataOf, Refusal, recordOf } from "@network/read";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import type { Frame } from "@platform/view/measure";
import { styles } from "@platform/view/styles";
import { createRef, type ReactNode } from "react";
import { favoriteOf, shareCardOf } from "./articleRecords";

export interface ArticleParams {
  articleId?: Id | undefined;
  title?: string;
  /** The caller knows that the article was withdrawn. */
  isRemoved?: boolean;
}

export interface ArticleState {
  /** Unknown until the first comments have come. */
  commentCount?: number;
}

/** So much of the article's end stays in view above the comments. */
const ABOVE_COMMENTS = scale(190);

/** What the pages of a text and of a video share: the comments below the article, the bar, and sharing. */
export abstract class ArticlePage<P extends ArticleParams, S extends ArticleState> extends Screen<P, S> {
  protected readonly articleId = givenId(this.props.articleId) ?? "";
  protected readonly title = givenText(this.props.title) || "dize";
  protected readonly detail = this.loads(
    () => ArticleApi.detail(this.articleId).then(dataOf).then(recordOf),
    {
      // Looks the hook up when data arrives, so a subclass without onDetail needs no empty method.
      onData: () => this.onDetail?.(),
    },
  );

  private readonly comments = createRef<LongList<ArticleComment, CommentPage>>();
  private readonly input = createRef<CommentInput>();
  private readonly popup = createRef<SharePopupHandle>();
  /**
   * Stays 0, the top of the list, until the header has been measured.
   */
  private commentsOffset = 0;
  /** Lets the first comments be asked for. */
  protected releaseComments = (): void => {};
  /**
   * The executor runs at once, while the fields are being set, and puts the real resolver into
   * releaseComments. That field must therefore be declared above this one: below it, its empty
   * function would overwrite the resolver and the comments would wait forever. Releasing a second
   * time does nothing, as a promise settles once.
   */
  private readonly released = new Promise<void>((release) => {
    this.releaseComments = release;
  });

  /** Stands still above the article. */
  protected abstract renderTop(): ReactNode;
  /** The article itself, down to the title of its comments. */
  protected abstract renderArticle(detail: ArticleDetail | undefined): ReactNode;
  protected onDetail?(): void;
  protected onArticleLayout?(): void;

  /** What the reader has kept and liked is his own, so it is asked for anew with every sign-in. */
  protected getArticleInfo(): void {
    // Reloading the comments here does not get round the wait: the list still asks through
    // getCommentList.
    const askAgain = () => {
      this.detail.load();
      this.comments.current?.reload();
    };
    this.whenIdle(this.detail.load);
    this.listen("HAS_LOGIN_NOTIFY", askAgain);
    this.listen("HAS_LOGOUT_NOTIFY", askAgain);
  }

  /**
   * Each page waits here for the release, so the list may ask as soon as it is mounted. Once
   * released, the wait costs nothing noticeable.
   */
  private getCommentList = async (page: number) => {
    await this.released;
    const answer = await this.answer(ArticleApi.comments(this.articleId, page));
    // Page 1 sets the count even when it has no comments, which turns "unknown" into 0. A later
    // page counts only if it brought rows: an empty page 3 with a count of 0 leaves an earlier 25
    // standing. A count that is missing or not a number becomes 0.
    if (isDone(answer) && (page === 1 || answer.data?.list?.length)) {
      this.setState({ commentCount: Number(answer.data?.count) || 0 });
    }
    return answer;
  };

  /**
   * The release comes first, since the reload runs into the same wait. Without it, a comment
   * written before the article stood would not bring up the list.
   */
  private refreshCommentList = () => {
    this.releaseComments();
    this.comments.current?.reload();
  };

  private measureHeader = ({ height }: Frame) => {
    // If ABOVE_COMMENTS came to 70, a header 1000 high would give 930, and one only 50 high would
    // give 0 instead of a negative offset. At 0 the layout hook is not called, as there is nowhere
    // to scroll to.
    this.commentsOffset = Math.max(height - ABOVE_COMMENTS, 0);
    if (this.commentsOffset > 0) this.onArticleLayout?.();
  };

  /**
   * Reads the offset when called, not when handed over, so a delayed call uses the latest
   * measurement.
   */
  protected clickToComment = (): void => this.comments.current?.scrollTo(this.commentsOffset);

  /**
   * May be called before the detail has come: shareCardOf then fills in its defaults.
   */
  protected getShareObj = () => shareCardOf(this.articleId, this.detail.data);
  private tapShareButton = () => this.popup.current?.show(0, false, undefined, this.getShareObj());
  protected onShared = (_done: true, success: boolean): void => {
    if (success) onShareSuccessStatis(this.articleId);
  };

  /**
   * The whole comment becomes the parameters of CommentDetailPage, which reads its ids and replies
   * from them. Passing it to showInputArea sets this call apart from the one in the list's foot,
   * which passes nothing.
   */
  private row = (comment: ArticleComment) => (
    <ArticleCommentRow
      data={comment}
      onPressHistory={() => openScene("CommentDetailPage", comment)}
      onPressComment={() => this.input.current?.showInputArea(comment)}
    />
  );

  /**
   * Withdrawal is tested first, so it wins over a general failure and over any detail still held.
   * Other failures count only without data: a failed reload after sign-in leaves the article on
   * screen. The result is falsy when the page can be drawn as usual.
   */
  private get standIn(): ReactNode {
    const { data, failure, load } = this.detail;
    const isWithdrawn = failure instanceof Refusal && failure.answer.code === WITHDRAWN;
    if (this.props.isRemoved || isWithdrawn) return <ArticleRemovedView />;
    return !data && failure && <NetFailure cause={failure.reason} onReload={load} />;
  }

  override render() {
    const { standIn } = this;
    const detail = this.detail.data;
    if (standIn) {
      return (
        <>
          <TitleBar title={this.title} />
          {standIn}
        </>
      );
    }
    // The list holds the article as its header, so both scroll together, while the top, the bar
    // and the input stay outside it. The bar waits for the detail because favoriteOf needs one. A
    // comment without an id is keyed by its place in the list.
    return (
      <Box style={look.page}>
        {this.renderTop()}
        <LongList<ArticleComment, CommentPage>
          ref={this.comments}
          screens={2}
          noPull
          load={this.getCommentList}
          rows={({ list }) => list}
          rowKey={({ commentId }, place) => commentId ?? `at ${place}`}
          row={this.row}
          watch={[]}
          header={<Box onLayout={this.measureHeader}>{this.renderArticle(detail)}</Box>}
          foot={(paging) => commentsFoot(paging, () => this.input.current?.showInputArea())}
        />
        {detail && (
          <ArticleCommentBar
            commentCount={this.state.commentCount ?? 0}
            collectObj={favoriteOf(this.articleId, detail)}
            isFavorite={Boolean(detail.isFavorite)}
            showCommentArea={() => this.input.current?.showCommentArea()}
            clickToComment={this.clickToComment}
            onShareTap={this.tapShareButton}
          />
        )}
        <CommentInput
          ref={this.input}
          articleId={this.articleId}
          title="写评论"
          clickToComment={this.clickToComment}
          refreshCommentList={this.refreshCommentList}
        />
        <SharePopup ref={this.popup} onShared={this.onShared} />
      </Box>
    );
  }
}

const look = styles({ page: { flex: 1, minHeight: 0, background: ground.card } });
