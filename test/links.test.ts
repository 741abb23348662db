/*
 * Checks what links can open from two sides. The service's content is searched at any depth for
 * jumps, and each one found must lead to a page or an action that is open to it. Then scenes that
 * must stay shut are asked for by a link and by a push message, and the router's stack shows
 * whether one got through. The router is shared, so it is started anew before each test.
 */
import { isOpenToLinks, isOpenToOutside } from "@app/globals/navigation";
import { messagePushMarkReadStatus } from "@app/root/messagePushMarkReadStatus";
import { RouterScenes } from "@app/root/RouterScenes";
import { actions, pages } from "@app/services/jumps/jumpTargets";
import { handleDeepLink } from "@app/services/links/DeepLinkHandler";
import { isRecord, setUser } from "@globals";
import { router } from "@platform/router/Router";
import { carLife } from "@service/content/carLife";
import { home } from "@service/content/home";
import { newCar } from "@service/content/newCar";
import { roadTripSale, venue } from "@service/content/venue";
import * as articles from "@service/data/articles/written";
import * as messages from "@service/data/messages/written";
import { cities } from "@service/data/places/cities";
import type { Feature } from "@service/types";
import { beforeEach, expect, it } from "vitest";
import { answer, routes } from "../service";

type Jump = Readonly<Record<string, unknown>>;

/**
 * Walks lists and records down to the first record with a page id or an action name and takes that
 * one whole, without looking inside it: [{ list: [{ pageId: "7" }] }] gives [{ pageId: "7" }]. An
 * empty id doesn't count, so the search goes on into such a record.
 */
function jumpsIn(value: unknown): Jump[] {
  if (Array.isArray(value)) return value.flatMap(jumpsIn);
  if (!isRecord(value)) return [];
  return value.pageId || value.actionName ? [value] : Object.values(value).flatMap(jumpsIn);
}

/** Push messages carry page ids too. */
function leadsSomewhere({ pageId, actionName }: Jump): boolean {
  const name = String(actionName);
  // A page id goes before an action name. An unknown id leads nowhere, but an unknown action name
  // is taken as the name of a scene.
  const target = pageId ? pages[String(pageId)] : (actions[name] ?? name);
  // A target that is no text counts as soon as it exists; a text must also pass the gate for its
  // kind, one for page ids and another for action names.
  if (typeof target !== "string") return target !== undefined;
  return pageId ? isOpenToLinks(target) : isOpenToOutside(target);
}

/**
 * Loads the features at once, so their adverts can be read without waiting; the tests beside them
 * are left out.
 */
const features = import.meta.glob<Feature>(["../service/features/*.ts", "!**/*.test.ts"], { eager: true });
const floors = [home, newCar, carLife, roadTripSale, venue];

function channels() {
  const query = new URLSearchParams({ cityName: "广州市" });
  const paths = routes.filter(({ method }) => method === "GET").map(({ parts }) => parts.join("/"));
  // Keeps the paths that can be asked for as they stand: "/life-list" stays, "/life-list/:id"
  // goes, as there is no id to put in.
  const plain = paths.filter((path) => /^\/(common|life|ncar)-[^:]*$/.test(path));
  return Promise.all(plain.map((path) => answer({ method: "GET", path, query, headers: {}, body: {} })));
}

/**
 * A scene that was merely added to the table: being there must not be enough for a link to open
 * it.
 */
const newScene = ["NewScene", async () => ({ default: () => null })] as const;
const table = [...RouterScenes, newScene];
beforeEach(() => router.start(table));

it.each<[string, () => unknown]>([
  ["the table of page ids", () => Object.keys(pages).map((pageId) => ({ pageId }))],
  ["every city's floors", () => cities.map((city) => floors.map((page) => page(city)))],
  ["the adverts", () => Object.values(features).map(({ adverts }) => adverts)],
  ["messages and articles", () => [{ ...messages }, { ...articles }]],
  ["the channels", channels],
])("each link in %s names something that it may open", async (_name, source) => {
  const jumps = jumpsIn(await source());
  // Without this, a source in which no jump is found would pass the next check for lack of
  // anything to fail.
  expect(jumps).not.toEqual([]);
  expect(jumps.filter((jump) => !leadsSomewhere(jump))).toEqual([]);
});

it.each<[string, object]>([
  ["PayResult", { order: { targetId: "260100000001", type: "7" } }],
  ["ConfirmPay", { order: { targetId: "260100000001", type: "7", fee: 0 } }],
  ["CarInfo", { carInfo: { id: 1, plateNumP: "" } }],
  ["SelectTime", { sever: 1, data: { cartTmerchantList: [] } }],
  ["SelectTime", { pageId: "4005" }],
  ["NewScene", {}],
])("neither a link nor a push message opens %s", async (actionName, fields) => {
  // A link carries text alone, so a record is written as JSON and then escaped, while a plain
  // value is just escaped: sever: 1 becomes "sever=1". The push message below gets the same fields
  // as they are.
  const query = Object.entries({ actionName, ...fields }).map(
    ([name, value]) => `${name}=${encodeURIComponent(isRecord(value) ? JSON.stringify(value) : value)}`,
  );
  // With a user set, a missing sign-in can't be what keeps the scene shut.
  setUser({ token: "T" });
  const follow = async () => {
    handleDeepLink(`yjcf://url?${query.join("&")}`);
    messagePushMarkReadStatus({ actionName, ...fields });
    // Gives whatever was put off to the next frame the time to happen.
    await new Promise(requestAnimationFrame);
  };
  await follow();
  // A link may come before the table of scenes.
  router.start(table.slice(0, 1), undefined, async () => table);
  // Now the router knows its first scene only, and the jump comes before the others are loaded.
  await follow();
  // The table has to be whole before the stack is read, or a jump that waits for its scene would
  // go unnoticed.
  await router.complete();
  expect(router.stack.map(({ key }) => key)).toEqual(["MainScreen"]);
});
