// What readers say under the articles. Whoever comments is answered a minute later.
import { HOUR, MINUTE, now, timeText } from "../../clock";
import { inTurn } from "../../lists";
import { pictureOf } from "../../pictures";
import { remembered, state, type User } from "../../state";
import { publishedAt, rowOf, storyById } from "./articles";
import type { Story } from "./record";

export interface Commenter {
  id: string;
  name: string;
  picture: string;
}

/**
 * `answers` points upwards, to the comment that this one replies to, and is undefined where a
 * thread begins. `at` may lie ahead of the clock; until then the comment stays hidden.
 */
export interface Comment {
  id: number;
  story: Story;
  by: Commenter;
  text: string;
  at: number;
  answers: Comment | undefined;
  earlierLikes: number;
  likedBy: Set<string>;
}

const REPLY_MS = MINUTE;

const NAMES = ["小鹿开慢点", "阿远在路上", "南风", "一箱油", "橘子汽水", "老周", "七号车位"];
/**
 * The same turn gives the same person. Turn 1001 is place 0, so id 20001 with picture person-2;
 * person-1 is left for the demo user.
 */
const readerAt = (turn: number): Commenter => {
  const place = turn % NAMES.length;
  const picture = pictureOf(`goods/people/person-${place + 2}.svg`);
  return { id: String(20_001 + place), name: NAMES[place] ?? "", picture };
};

const REMARKS = [
  "讲得很实在，已经转到家庭群里了。",
  "正好这几天在琢磨这件事，来得太及时了。",
  "没有一句废话，比我自己查半天清楚。",
  "先收藏，周末再仔细看一遍。",
  "和我自己的体会差不多，新手可以放心参考。",
  "要是早一年看到就好了，能少走不少弯路。",
  "配图好看，希望这个系列一直做下去。",
  "南方和北方的情况不太一样，期待再出一期。",
  "能不能把花费也列个表？想对比一下。",
  "给我爸看了，他难得说了一句有道理。",
  "开了八年车，还是学到了新东西。",
  "关注很久了，每一期都没落下。",
];
/**
 * Question, answer and thanks, each line a reply to the one before it.
 */
const TALK = [
  "有车友亲自试过吗？想听听真实的感受。",
  "我上个月试过，和这里说的基本一样。",
  "谢谢！那我这周末就安排上。",
];
const REPLIES = ["说得在理，我也是这么想的。", "谢谢分享，又学到一点。", "同感！回头有新的体会再来交流。"];

/** The articles under which the demo user has written, with what he was answered. */
const DEMO = new Map([
  [7003, { said: "半岛环线上周刚跑过，日出真的值得早起。", heard: "同感，下次还这么安排。" }],
  [5001, { said: "海岛上的慢充一晚上能充满吗？", heard: "能，八个小时左右就满了。" }],
  [1003, { said: "充到八成就走这一条，亲测省时间。", heard: "没错，最后两成充得最慢。" }],
]);

const kept = remembered(() => ({ byStory: new Map<number, Comment[]>() }));

/**
 * The story's list must already be in `kept.byStory`; otherwise the comment goes into a fresh
 * array that nobody keeps. `commentsOn` puts it there. Ids follow the place in the list, from
 * 7003001 for article 7003, and stay apart between stories as long as each has fewer than a
 * thousand comments.
 */
function write(story: Story, by: Commenter, text: string, at: number, answers?: Comment): Comment {
  const written = kept.byStory.get(story.id) ?? [];
  const comment = {
    id: story.id * 1000 + written.length + 1,
    story,
    by,
    text,
    at,
    answers,
    earlierLikes: 0,
    likedBy: new Set<string>(),
  };
  // Nothing is taken out of the list again, so its length gives an unused id for the next comment.
  written.push(comment);
  return comment;
}

/**
 * None when the id divides by 17, else 2 to 12 remarks. Article 7003 has 7003 % 11 = 7, so 9
 * remarks, then three lines of talk and the demo user's two: 14 comments.
 */
function writeFirstComments(story: Story): void {
  const count = story.id % 17 === 0 ? 0 : 2 + (story.id % 11);
  let at = publishedAt(story);
  // Each call moves the time on by a twentieth of the article's age, 27 minutes for one of 9
  // hours, so the order of the calls is the order of the comments. At most 12 + 3 + 2 = 17 steps
  // are taken, which ends before the service's first day.
  const later = () => (at += (story.hoursOld * HOUR) / 20);
  // Starting at the id lets neighbouring articles begin with different readers.
  for (let turn = story.id; turn < story.id + count; turn++) {
    const comment = write(story, readerAt(turn), inTurn(REMARKS, turn), later());
    comment.earlierLikes = (turn * 13) % 40;
  }
  let last: Comment | undefined;
  // More than three remarks are needed for a talk. `turn % 2` gives 0, 1, 0: the one who asks also
  // says thanks.
  for (const [turn, text] of count > 3 ? TALK.entries() : []) {
    last = write(story, readerAt(story.id + (turn % 2)), text, later(), last);
  }
  const [demoUser] = state.users;
  const demo = DEMO.get(story.id);
  if (!demoUser || !demo) return;
  const by = { id: demoUser.id, name: demoUser.nickname, picture: pictureOf("goods/people/person-1.svg") };
  // Written without `answers`, so it opens a thread of its own, which the next line replies to.
  const own = write(story, by, demo.said, later());
  write(story, readerAt(story.id), demo.heard, later(), own);
}

/** Newest first. */
export function commentsOn(story: Story): Comment[] {
  // Comments are made at the first look. The empty list has to be stored first, because `write`
  // adds to the stored one.
  if (!kept.byStory.has(story.id)) {
    kept.byStory.set(story.id, []);
    writeFirstComments(story);
  }
  // Filtering gives a new array, so the sort leaves the order of writing alone.
  return (kept.byStory.get(story.id) ?? []).filter(({ at }) => at <= now()).sort(newestFirst);
}

/**
 * At equal times the higher id, which was written later, comes first.
 */
const newestFirst = (one: Comment, other: Comment) => other.at - one.at || other.id - one.id;

/**
 * Finds visible comments only. An id that is missing or unknown gives undefined, and the new
 * comment then opens a thread.
 */
export const commentById = (story: Story, id: unknown): Comment | undefined =>
  commentsOn(story).find((comment) => comment.id === Number(id));

/**
 * Looking up `replyId` comes first for another reason too: it makes the story's list exist before
 * anything is written.
 */
export function addComment(story: Story, by: Commenter, text: string, replyId: unknown): void {
  const answers = commentById(story, replyId);
  const comment = write(story, by, text, now(), answers);
  // An invented reader who was addressed answers in person. For a new thread, or a reply to a
  // user, the comment's id picks someone.
  const replier = answers && NAMES.includes(answers.by.name) ? answers.by : readerAt(comment.id);
  // Stored at once with a time one minute ahead; no timer is needed, as `commentsOn` holds it back
  // until then.
  write(story, replier, inTurn(REPLIES, comment.id), now() + REPLY_MS, comment);
}

/**
 * Climbs to the comment that opened the thread. It ends because a comment can answer only one that
 * existed before it.
 */
const threadOf = (comment: Comment): number => (comment.answers ? threadOf(comment.answers) : comment.id);

/** What two commenters have said in one thread, oldest first. */
export const conversationOf = (story: Story, thread: number, people: string[]): Comment[] =>
  commentsOn(story)
    .filter((comment) => threadOf(comment) === thread && people.includes(comment.by.id))
    .reverse();

/**
 * A comment that opens a thread names itself as its parent and has `replyId` 0.
 */
const plainRecordOf = (comment: Comment, reader: string) => ({
  commentId: comment.id,
  commentParentid: threadOf(comment),
  replyId: comment.answers?.id ?? 0,
  articleId: comment.story.id,
  customerId: comment.by.id,
  customerNickName: comment.by.name,
  customerImage: comment.by.picture,
  commetContent: comment.text,
  commetTime: timeText(comment.at),
  myLike: comment.likedBy.has(reader),
  likeCount: comment.earlierLikes + comment.likedBy.size,
});

/** A comment as it is sent to a reader. */
export function commentRecordOf(comment: Comment, reader: string) {
  const { story, by, answers } = comment;
  // Counts what both people said in the thread, not just this pair of comments: for the thanks in
  // the opening talk that is 3, while `replyList` holds only the comment directly answered.
  const talk = answers ? conversationOf(story, threadOf(comment), [by.id, answers.by.id]) : [];
  return {
    ...plainRecordOf(comment, reader),
    replyList: answers ? [plainRecordOf(answers, reader)] : [],
    historyComenmentCount: talk.length,
  };
}

/** What others have answered to a user, newest first, each with its article and its time in milliseconds. */
export const repliesTo = (user: User) =>
  [...new Set([...DEMO.keys(), ...kept.byStory.keys()])]
    .flatMap((id) => storyById(id) ?? [])
    .flatMap(commentsOn)
    .filter(({ by, answers }) => answers?.by.id === user.id && by.id !== user.id)
    .sort(newestFirst)
    .map((reply) => ({ ...commentRecordOf(reply, user.id), headlinesVo: rowOf(reply.story), at: reply.at }));
