import { bringAhead } from "@platform/ahead";
import { savesData } from "@platform/connection";
import { router, type SceneLoader, type SceneRecord } from "@platform/router/Router";
import type { Stop } from "@platform/stop";
import { isProd } from "./RunEnvironment";

/**
 * The parameters of every scene by its key. Each feature's `scenes.ts` adds its own, by declaration
 * merging, so that opening a scene with a wrong key or record is a type error everywhere.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface SceneParams {}
export type SceneKey = keyof SceneParams;

/** The parameters of the screens in a list of scenes, read off the screens themselves. */
export type ParamsOf<Scenes> = {
  [K in keyof Scenes]: Scenes[K] extends () => Promise<{ default: infer Screen }> ? PropsOf<Screen> : never;
};
type PropsOf<Screen> = Screen extends new (
  props: infer P,
) => unknown
  ? P
  : Screen extends (props: infer P) => unknown
    ? P
    : never;

/** What the caller of any scene may add: runs when the user goes back one step from it. */
interface SceneExtras {
  onRouterBackAction?: () => void;
}

type ParamsArgument<P> = object extends P ? [params?: P & SceneExtras] : [params: P & SceneExtras];

/** Opens a scene over the shown one. */
export function openScene<K extends SceneKey>(key: K, ...[params]: ParamsArgument<SceneParams[K]>): boolean {
  return router.push(key, { ...params });
}

/** Brings the code of scenes that the user is likely to open next. A failure shows when the scene is opened. */
export const prepareScenes = (...keys: SceneKey[]): Stop =>
  savesData()
    ? () => {}
    : bringAhead(() => router.complete(), ...keys.map((key) => () => router.prepare(key)));

/** Goes back one scene; false at the first. */
export const back = (): boolean => router.pop();
/** Goes back so many scenes. */
export const backMany = (count: number): boolean => router.popMany(count);
/** Goes back to the nearest open scene of this key; false when there is none. */
export const backTo = (key: SceneKey): boolean => router.popTo(key);
/** Gives an open scene new parameters over its old ones. */
export const refreshScene = <K extends SceneKey>(key: K, params: Partial<SceneParams[K]>): boolean =>
  router.refresh({ ...params }, key);

/** A mark that a list of scenes sets on some of them. */
function sceneMark() {
  const marked = new WeakSet<SceneLoader>();
  return {
    set<L extends SceneLoader>(load: L): L {
      marked.add(load);
      return load;
    },
    isOn(key: string): boolean {
      const load = router.loader(key);
      return load !== undefined && marked.has(load);
    },
  };
}
const innerScenes = sceneMark();
const linkedScenes = sceneMark();
const scenesOfUser = sceneMark();

/** Marks a scene that only the app's own code opens: no advert, web page or link can. */
export const inner = innerScenes.set;

/**
 * Marks a scene that links and push messages may open too. Anybody can write one, so the scene must be
 * whole with ids and words alone. One that tells a result, or goes on with a record, is left unmarked.
 */
export const linked = linkedScenes.set;

/** Marks a scene that holds a user's things, such as a form that he fills in or an order to be paid. */
export const ofUser = scenesOfUser.set;

/** Marks a tool of developers: only test runs open it from outside. */
export const developerTool = <L extends SceneLoader>(load: L): L => (isProd ? inner(load) : linked(load));

/** Whether an advert of our service, or a trusted web page, may open the scene of this name. */
export const isOpenToOutside = (key: string): boolean => router.has(key) && !innerScenes.isOn(key);
export const isOpenToLinks = linkedScenes.isOn;

/**
 * Closes the scenes that hold a user's things, with all that was opened from them: for when another user
 * has signed in. The sign-in, which may stand above them, closes itself.
 */
export function closeScenesOfUser(): void {
  const { stack } = router;
  const first = stack.findIndex(({ key }) => scenesOfUser.isOn(key));
  if (first < 0) return;
  const signIn = stack.findIndex(({ key }, place) => place > first && key === "UserLogin");
  for (const { id } of stack.slice(first, signIn < 0 ? undefined : signIn)) router.close(id);
}

/** Opens a scene that our service names, with whatever record came along; the scene checks its own fields. */
export const openFromOutside = (key: string, record: SceneRecord): boolean =>
  router.pushIf(isOpenToOutside, key, record);

/** Opens a scene that a link or a push message names. What opens so, without a tap, changes nothing of the user's. */
export const openFromLink = (key: string, record: SceneRecord): boolean =>
  router.pushIf(isOpenToLinks, key, { ...record, byLink: true });
