// Fills the web pages of articles and of videos.

import { dayText } from "../../clock";
import { priceText } from "../../money";
import { pictureOf } from "../../pictures";
import { offersOf } from "../carSales/offers";
import { accountOf, authorOf, countVisit, publishedAt, storiesLike, storyById, visitsOf } from "./articles";
import type { Story } from "./record";

/**
 * Shown in place of an article whose id is unknown.
 */
const FIRST_STORY = 1001;

/**
 * JSON brings its own double quotes, hence the single ones around the attribute. Fields that are
 * undefined drop out, such as `videoUrl` in `next` for an article without a film.
 */
const asking = (message: object) => `data-ask='${JSON.stringify(message)}'`;

const figure = (picture: string) =>
  `<img class="cover" src="${picture}" alt="" ${asking({ actionName: "SaveImageToCamera", webImageUrl: picture })} />`;

/**
 * A writer without an account, such as a dealer, gets id 0 and the general logo.
 */
function author(story: Story): string {
  const account = accountOf(story);
  const about = `${dayText(publishedAt(story))}　阅读 ${visitsOf(story)}`;
  return `<button class="author" ${asking({ actionName: "YJHeadMainPage", id: account?.id ?? 0 })}>
    <img src="${account?.logo ?? pictureOf("scenes/logo.svg")}" alt="" />
    <span>${authorOf(story)}<small>${about}</small></span></button>`;
}

function passages({ text, pictures }: Story): string {
  const drawn = text.map((passage, place) => {
    // Reversed, the paragraph comes first whether or not there is a heading: "a|b" gives b and a,
    // a lone "b" gives b and undefined.
    const [words, heading] = passage.split("|").reverse();
    // The second picture follows the second passage; an article with one passage doesn't show it.
    const picture = place === 1 && pictures[1];
    return `${heading ? `<h2>${heading}</h2>` : ""}<p>${words}</p>${picture ? figure(picture) : ""}`;
  });
  return drawn.join("");
}

/**
 * The story's own film, else the first film among the three articles that are also listed as next
 * reading.
 */
function video(story: Story): string {
  const film = story.videoUrl
    ? story
    : storiesLike(story)
        .slice(0, 3)
        .find(({ videoUrl }) => videoUrl);
  // Only a page can stand in the frame. A film that is a file, as that of 7020, shows nothing
  // here.
  if (!film?.videoUrl?.includes(".html")) return "";
  return `<div class="video"><iframe src="${film.videoUrl}" title="视频"></iframe></div>
    <p class="caption">视频：${film.title}</p>`;
}

/**
 * A story without a series matches no offer, so the button is left out.
 */
function car({ carSerialId }: Story): string {
  const offer = offersOf("fixed").find(({ model }) => model.carSerialId === carSerialId);
  if (!offer) return "";
  return `<button class="car" ${asking({ actionName: "pageJump", jump: { pageId: "6002", carSerialId } })}>
    <img src="${offer.model.imageUrl}" alt="" />
    <span>${offer.model.carSerialName}<b>${priceText(offer.price)}起</b></span><i>看车</i></button>`;
}

const next = (story: Story) =>
  `<button class="next" ${asking({ actionName: "NewsDetailPage", articleId: story.id, videoUrl: story.videoUrl })}>
    <span>${story.title}<small>${story.videoUrl ? "视频 · " : ""}${authorOf(story)}</small></span>
    <img src="${story.pictures[0]}" alt="" /></button>`;

/**
 * Works in one pass, so braces inside inserted text are not filled again, and a name without a
 * part stays as it stands. Since a function supplies the text, a "$" in it has no special meaning.
 */
const fill = (page: string, parts: Record<string, string>) =>
  page.replace(/\{(\w+)\}/g, (whole, name: string) => parts[name] ?? whole);

/** Each showing counts as a visit. */
export function articlePage(page: string, id: unknown): string {
  const story = storyById(id) ?? storyById(FIRST_STORY);
  // A withdrawn article is still found by its id, gets this notice and counts no visit.
  if (!story || story.withdrawn) return fill(page, { title: "该文章已下架", body: "" });
  // Has to come before `author`, so that the number of readings shown includes this one.
  countVisit(story);
  const body = [
    `<p class="lead">${story.lead}</p>`,
    author(story),
    figure(story.pictures[0] ?? ""),
    passages(story),
    video(story),
    car(story),
    `<h3>接着读</h3>${storiesLike(story).slice(0, 3).map(next).join("")}`,
  ];
  return fill(page, { title: story.title, body: body.join("") });
}

/**
 * Fills in just the cover and counts no visit; an unknown id gets a general picture.
 */
export const videoPlayerPage = (page: string, id: unknown): string =>
  fill(page, { cover: storyById(id)?.pictures[0] ?? pictureOf("scenes/article-road-mountain.svg") });
