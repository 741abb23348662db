// Each user's messages. The news of the other books is taken in whenever they are looked at.
import { MessageKind } from "@app/services/message/messages";
import { HOUR, midnightBefore, now } from "../../clock";
import { ofEachUser, type User } from "../../state";
import { type News, newsFor } from "./news";
import { announcements, campaigns, notices, type Written } from "./written";

export interface Message extends News {
  read: boolean;
  /** Kept, so that its news is not taken in again. */
  deleted?: true;
}

interface Inbox {
  byKey: Map<string, Message>;
  /** What is older counts as read. */
  lastVisit: number;
}

const FIRST_ID = 880_001;

function takeIn(inbox: Inbox, news: readonly News[]): Inbox {
  const { byKey, lastVisit } = inbox;
  for (const one of news) {
    if (!byKey.has(one.key))
      byKey.set(one.key, { id: FIRST_ID + byKey.size, ...one, read: one.at < lastVisit });
  }
  return inbox;
}

/** What is older than a day went out in office hours, whenever the service was started. */
function sentAt(hoursOld: number): number {
  const at = now() - hoursOld * HOUR;
  return hoursOld < 24 ? at : midnightBefore(at) + (9 + (hoursOld % 9) + (hoursOld % 2) / 2) * HOUR;
}

const sent =
  (kind: MessageKind) =>
  ({ hoursOld, jump, ...words }: Written): News => ({
    ...words,
    key: `${kind} ${words.title}`,
    kind,
    at: sentAt(hoursOld),
    url: jump ? JSON.stringify(jump) : "",
  });

function inboxWith(news: readonly News[]): Inbox {
  const announced = announcements.map(({ id, hoursOld, title, childTitle }) => ({
    ...sent(MessageKind.announcement)({ hoursOld, title, context: childTitle }),
    id,
  }));
  return takeIn({ byKey: new Map(), lastVisit: now() - 3.5 * HOUR }, [...announced, ...news]);
}

const inboxes = ofEachUser<Inbox>(
  () => inboxWith([...campaigns.map(sent(MessageKind.promotion)), ...notices.map(sent(MessageKind.notice))]),
  () => inboxWith([]),
);

/** Newest first. */
export const messagesOf = (user: User): Message[] =>
  [...takeIn(inboxes.get(user), newsFor(user)).byKey.values()]
    .filter(({ deleted }) => !deleted)
    .sort((one, other) => other.at - one.at);

export const unreadAmong = (messages: readonly Message[]): number =>
  messages.filter(({ read }) => !read).length;

/** The messages of a kind, which are read from now on. */
export function readKind(user: User, kind: number): Message[] {
  const messages = messagesOf(user).filter((message) => message.kind === kind);
  for (const message of messages) message.read = true;
  return messages;
}

const DELETABLE: readonly MessageKind[] = [MessageKind.promotion, MessageKind.notice];

/** Whether the user had such a message. */
export function deleteMessage(user: User, id: unknown): boolean {
  const message = messagesOf(user).find((one) => one.id === Number(id) && DELETABLE.includes(one.kind));
  if (message) message.deleted = true;
  return message !== undefined;
}
