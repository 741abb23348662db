/*
 * Builds the message centre from one user's stored messages. The overview request only counts and
 * summarises them, while the list and changeReadState requests go through readKind, the latter
 * only for its effect, since the result is dropped. The headline routes differ: they are made
 * once, when the module loads, one per announcement, and need no sign-in.
 */
import { MessageKind, type MessageKindSummary, type MessageRecord } from "@app/services/message/messages";
import { timeText } from "../clock";
import { repliesTo } from "../data/articles/comments";
import { deleteMessage, type Message, messagesOf, readKind, unreadAmong } from "../data/messages/messages";
import { announcements } from "../data/messages/written";
import { pageAskedFor } from "../paging";
import { ok, type Routes, signedIn } from "../types";

const { transaction, comment, promotion, notice, announcement, support } = MessageKind;
/**
 * The order here is the order of the summaries in the answer. Support is left out because it has
 * no counted messages and is appended as a fixed entry.
 */
const REPORTED = [transaction, comment, promotion, notice, announcement];
const SUPPORT: MessageKindSummary = {
  type: support,
  unreadNum: 0,
  context: "买车、养车有疑问，随时找我",
};

/**
 * Takes the first match as the latest, so the messages must arrive newest first. A kind without
 * messages still gets a summary, with id 0 and no time or text.
 */
function summaryOf(type: MessageKind, all: readonly Message[]): MessageKindSummary {
  const messages = all.filter(({ kind }) => kind === type);
  const [latest] = messages;
  return {
    type,
    id: latest?.id ?? 0,
    unreadNum: unreadAmong(messages),
    createTime: latest ? timeText(latest.at) : undefined,
    context: latest?.context,
  };
}

const recordOf = ({ id, title, context, img, url, params, at }: Message): MessageRecord => ({
  id,
  title,
  context,
  img,
  url,
  params,
  createTime: timeText(at),
});

const MESSAGES = "/customer-main-mapp/message-mapi";
const NEWS = "/common-main-mapp/headlines-mapi";

export const routes: Routes = {
  [`GET ${MESSAGES}/messageCenter`]: signedIn(({ user }) => {
    const all = messagesOf(user);
    return ok([...REPORTED.map((kind) => summaryOf(kind, all)), SUPPORT]);
  }),
  [`GET ${MESSAGES}/messageList`]: signedIn(({ user, query }) =>
    ok(pageAskedFor(readKind(user, Number(query.get("type"))), query, 20).map(recordOf)),
  ),
  [`GET ${MESSAGES}/changeReadState`]: signedIn(({ user, query }) => {
    // The compared value includes the single quotes, so the bare word marks nothing, though the
    // answer is still true.
    if (query.get("typeCode") === "'ARTICLE_COMMENT'") readKind(user, comment);
    return ok(true);
  }),
  [`GET ${MESSAGES}/delMsgs`]: signedIn(({ user, query }) => ok(deleteMessage(user, query.get("id")))),
  [`GET ${NEWS}/findCustomerCommentHistoryMsg`]: signedIn(({ user, query }) =>
    ok({ data: pageAskedFor(repliesTo(user), query, 20) }),
  ),
  ...Object.fromEntries(announcements.map((one) => [`GET ${NEWS}/getHeadlines/${one.id}`, () => ok(one)])),
};
