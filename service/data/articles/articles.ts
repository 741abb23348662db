// The book of articles: what stands in which column, who wrote it, how often it was read and liked.
import { HOUR, MINUTE, now, timeText } from "../../clock";
import { inTurn } from "../../lists";
import { remembered } from "../../state";
import { dealerNewsById, ofCars } from "./ofCars";
import { accounts, type Column, type Story } from "./record";
import { leadingAway, written } from "./written";

export { newsOfDealer } from "./ofCars";

/**
 * Sent as `extLink` when an article has no jump, no film and no live room.
 */
const NO_VIDEO = "-------";

/**
 * The spread makes a new array, so sorting leaves the three sources as they were. Articles of
 * equal age keep the order in which the sources are named here.
 */
const all = [...written, ...leadingAway, ...ofCars].sort((one, other) => one.hoursOld - other.hoursOld);
/** Newest first. */
const published = all.filter(({ withdrawn }) => !withdrawn);
/**
 * False for adverts and live rooms, whose text is an empty list.
 */
const hasText = ({ text }: Story) => text.length > 0;

/**
 * Ages count back from `firstDay`, not from the present moment, so an article's date stays put
 * while the clock runs on.
 */
const kept = remembered(() => ({
  firstDay: now(),
  visits: new Map<number, number>(),
  /** Who has liked an article: users by their id, guests by their device. */
  likes: new Map<number, Set<string>>(),
}));

/** Also one that was withdrawn. */
export const storyById = (id: unknown): Story | undefined =>
  all.find((story) => story.id === Number(id)) ?? dealerNewsById(Number(id));

/**
 * The minutes spread the times within the hour: 7001 is 2 hours old and 7001 % 53 is 5, so it
 * appeared 2 h 5 min before the first day. They stay below 53, so they can't reverse two articles
 * whose ages differ by a whole hour.
 */
export const publishedAt = ({ hoursOld, id }: Story): number =>
  kept.firstDay - hoursOld * HOUR - (id % 53) * MINUTE;

/**
 * Undefined when `by` is a name, as in dealers' news; `authorOf` then shows that name itself.
 */
export const accountOf = ({ by }: Story) => accounts.find(({ id }) => id === by);
export const authorOf = (story: Story): string => accountOf(story)?.name ?? String(story.by);

/**
 * A made-up past from 860 to 23,859, always the same for the same id. For 1001, 7,926,919 % 23,000
 * is 14,919, which gives 15,779.
 */
const earlierVisits = ({ id }: Story) => 860 + ((id * 7919) % 23_000);
export const visitsOf = (story: Story): number => earlierVisits(story) + (kept.visits.get(story.id) ?? 0);
export const countVisit = ({ id }: Story): void => void kept.visits.set(id, (kept.visits.get(id) ?? 0) + 1);

/**
 * One like for each 90 earlier visits, so 175 for article 1001, plus the readers who really liked
 * it. Newly counted visits add no likes.
 */
export const likesOf = (story: Story): number =>
  Math.floor(earlierVisits(story) / 90) + (kept.likes.get(story.id)?.size ?? 0);
export const isLikedBy = ({ id }: Story, reader: string): boolean => kept.likes.get(id)?.has(reader) ?? false;
/**
 * A missing set becomes an empty one, and a set holds a reader once, so liking twice changes
 * nothing.
 */
export const like = ({ id }: Story, reader: string): void =>
  void kept.likes.set(id, new Set(kept.likes.get(id)).add(reader));

/** Without a column: what is recommended, which is everything. */
export const storiesIn = (column?: Column): Story[] =>
  published.filter(({ columns }) => !column || columns.includes(column));

/**
 * An id that is no number becomes NaN, which equals nothing, so the list is empty.
 */
export const storiesBy = (accountId: unknown): Story[] =>
  published.filter(({ by }) => by === Number(accountId));

export const storiesOfSeries = (carSerialId: unknown): Story[] =>
  published.filter((story) => story.carSerialId === Number(carSerialId));

/** Those that hold every word, the ones with the first word in their title first. */
export function storiesWith(words: string[]): Story[] {
  // Every text includes the empty string, so with no words at all the title test holds for each
  // article and the order stays as it was.
  const holds = (text: string, word = "") => text.toLowerCase().includes(word.toLowerCase());
  const inTitle = ({ title }: Story) => Number(holds(title, words[0]));
  // Sorting is stable: within the title matches, and within the rest, newest first is kept.
  return published
    .filter((story) => {
      // The line breaks keep a word from matching across the end of one part and the start of the
      // next.
      const whole = [story.title, story.lead, authorOf(story), ...story.tags, ...story.text].join("\n");
      return !story.live && words.every((word) => holds(whole, word));
    })
    .sort((one, other) => inTitle(other) - inTitle(one));
}

/** What to read next: about the same car, else about the same things. */
export function storiesLike(story: Story): Story[] {
  // Two points for the same series, one for each shared tag. Two articles without a series count
  // as the same too: 7001 and 5002 share two tags and so reach 4.
  const nearness = ({ carSerialId, tags }: Story) =>
    (carSerialId === story.carSerialId ? 2 : 0) + tags.filter((tag) => story.tags.includes(tag)).length;
  return published
    .filter((other) => other.id !== story.id && hasText(other))
    .sort((one, other) => nearness(other) - nearness(one));
}

/**
 * The order decides: a jump wins over a film, and a live room is reached only without either.
 * Jumps and rooms travel as JSON text inside `extLink`.
 */
function linkOf({ id, title, videoUrl, jump, live }: Story) {
  if (jump) return { contentType: 2, extLink: JSON.stringify(jump), isAdv: true };
  if (videoUrl) return { contentType: 1, extLink: videoUrl, isAdv: false };
  if (!live) return { contentType: 0, extLink: NO_VIDEO, isAdv: false };
  const link = { isLive: true, liveId: `room-${id}`, share: { title }, articleId: id };
  return { contentType: 3, extLink: JSON.stringify(link), isAdv: true, videoType: live };
}

const LAYOUTS = [1, 2, 1, 1, 3, 1, 4];

/**
 * Layouts other than 4 are given only to articles with at least three pictures. Films get 1 when
 * their id divides by 3, as 7020 does, otherwise 4.
 */
function presentationOf({ id, pictures, videoUrl }: Story): number {
  if (pictures.length < 3) return 4;
  return videoUrl ? (id % 3 === 0 ? 1 : 4) : inTurn(LAYOUTS, id);
}

/** An article as all lists send it. */
export function rowOf(story: Story) {
  const [img1, img2, img3] = story.pictures;
  return {
    id: story.id,
    title: story.title,
    childTitle: story.lead,
    ...linkOf(story),
    presentation: presentationOf(story),
    firstImg: { img1, img2, img3 },
    source: authorOf(story),
    author: authorOf(story),
    visits: visitsOf(story),
    publishTime: timeText(publishedAt(story)),
  };
}
