/*
 * Lets a parent open the article comment input, through a ref, on a row of the comment history.
 */
import type { CommentHistoryItem } from "@app/services/message/messages";
import { CommentInput, type CommentInputProps } from "@components/discover/comments/CommentInput";
import { Component, createRef } from "react";

/** The comment input, for answering a row of the comment history. */
export class CommentReplyBox extends Component<Pick<CommentInputProps, "clickToComment">> {
  private readonly input = createRef<CommentInput>();

  /**
   * Adds the article's id from `headlinesVo` to the row's own fields; without an article it is
   * undefined.
   */
  showInputArea = (row: CommentHistoryItem): void =>
    this.input.current?.showInputArea({ ...row, articleId: row.headlinesVo?.id });

  override render() {
    return <CommentInput ref={this.input} {...this.props} />;
  }
}
