/*
 * Gathers the message screens' calls to the service, from the summaries of the centre to the text
 * of one announcement. Reading has a side effect here: a first page of messages and the marking of
 * replies both emit `messagesRead`, so listeners elsewhere in the app can react without knowing
 * which call was made.
 */
import type { RowsPage } from "@app/services/discover/ArticleApi";
import type { ArticleDetail } from "@app/services/discover/articles";
import type {
  CommentHistoryItem,
  MessageKind,
  MessageKindSummary,
  MessageRecord,
} from "@app/services/message/messages";
import { forThisUser } from "@app/services/user/forThisUser";
import type { Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { isSuccess } from "@network/envelope";
import { getList } from "@network/getList";
import { getRecord } from "@network/getRecord";
import { HttpClient } from "@network/HttpClient";
import type { SentList } from "@network/read";
import { events } from "@platform/events";

const REPLIES_PAGE_SIZE = 10;

/**
 * `markRepliesRead` emits this once its call resolves, whatever the answer says; a rejected call
 * emits nothing.
 */
const tellRead = () => events.emit("messagesRead", {});

export const MessageApi = {
  summaries: () => getList<MessageKindSummary>(ApiEndpoints.GET_MESSAGE),

  /** Asking for a kind's messages reads them. */
  async page(type: MessageKind, pageNumber: number, pageSize: number) {
    const address = addressOf(ApiEndpoints.GET_MESSAGE_LIST, { type, pageNumber, pageSize });
    const answer = await HttpClient.get<SentList<MessageRecord>>(address);
    // Pages from 2 on stay silent, as does an answer without success, so one visit to a list tells
    // once per load of its first page.
    if (pageNumber === 1 && isSuccess(answer)) tellRead();
    // The answer goes back whole, a refused one too, so the caller can tell a failure from an
    // empty page.
    return answer;
  },

  /** Its data tells whether it is gone. */
  remove: (id: Id) => forThisUser(() => HttpClient.getOnce<unknown>(addressOf(ApiEndpoints.DEL_MESSAGE, id))),

  replies: (pageNo: number, commentId: Id) =>
    HttpClient.get<RowsPage<CommentHistoryItem> | undefined>(ApiEndpoints.FIND_CUSTOMER_COMMENT_HISTORY, {
      pageNo,
      pageSize: REPLIES_PAGE_SIZE,
      commentId,
    }),

  // The quotes belong to the value.
  markRepliesRead: () =>
    HttpClient.getOnce(ApiEndpoints.CHANGE_READ_STATE, { typeCode: "'ARTICLE_COMMENT'" }).then(tellRead),

  announcement: (id: Id) => getRecord<ArticleDetail>(addressOf(ApiEndpoints.NEWS_DETAIL, id)),
};
