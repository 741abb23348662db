/*
 * Pages through the replies to the user's comments and lets the user answer them. `PagedList` asks
 * `fetchData` for each page and draws the rows; the answer button of a row opens the one shared
 * reply box through a ref. Opening the screen also marks the replies read, apart from the loading
 * of the pages. `foot` turns the paging state into what stands below the rows.
 */
import type { RowsPage } from "@app/services/discover/ArticleApi";
import type { CommentHistoryItem, MessageKindSummary } from "@app/services/message/messages";
import { messagePictures } from "@assets/message";
import { TitledPage } from "@components/bars/TitledPage";
import { FootLine, RETRY } from "@components/discover/lists/feet";
import type { PagingState } from "@components/lists/PagedFoot";
import { PagedList } from "@components/lists/PagedList";
import { EmptyListView } from "@components/states/EmptyListView";
import { LoadingPage } from "@components/states/LoadingPage";
import { givenId, givenText } from "@globals";
import { Screen } from "@platform/Screen";
import { createRef } from "react";
import { MessageApi } from "../MessageApi";
import { CommentReplyBox } from "./CommentReplyBox";
import { ReplyRow } from "./ReplyRow";

interface Params {
  rowData?: MessageKindSummary;
  title?: string;
}

/** What others have answered to the user's comments on articles. */
export default class CommentListInfo extends Screen<Params> {
  /**
   * One box serves all rows, and gets the reply in question at each press.
   */
  private readonly replyBox = createRef<CommentReplyBox>();

  override componentDidMount() {
    this.forUser(MessageApi.markRepliesRead);
  }

  /**
   * Without an id in the summary, the service is asked for comment 0.
   */
  private fetchData = (page: number) => MessageApi.replies(page, givenId(this.props.rowData?.id) ?? 0);

  override render() {
    return (
      <TitledPage title={givenText(this.props.title) ?? "文章评论"}>
        <PagedList<CommentHistoryItem, RowsPage<CommentHistoryItem>>
          ofUser
          load={this.fetchData}
          rows={(page) => page.data}
          rowKey={({ commentId }, place) => givenText(commentId) ?? `row ${place}`}
          row={(reply) => (
            <ReplyRow reply={reply} onAnswer={() => this.replyBox.current?.showInputArea(reply)} />
          )}
          foot={foot}
        />
        <CommentReplyBox ref={this.replyBox} />
      </TitledPage>
    );
  }
}

/**
 * The order of the tests matters. Failure comes first, so a first page that fails offers a retry
 * and not the loading page. `bare` comes before `ended`, so an empty list shows its own picture
 * and not the line that closes a full one.
 */
function foot({ answered, bare, busy, failed, ended, more }: PagingState) {
  if (failed) return <FootLine text={RETRY} onPress={more} />;
  if (!answered) return <LoadingPage />;
  if (bare) return <EmptyListView contextText="暂时没有评论.." picture={messagePictures.empty} />;
  if (ended) return <FootLine text="没有更多评论了" />;
  return <FootLine text={busy ? "正在加载" : "加载更多"} onPress={more} />;
}
