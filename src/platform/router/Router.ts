import type { ComponentType } from "react";
import { clock } from "../clock";
import { beginInteraction } from "../interactions";
import type { Stop } from "../stop";
import { SceneDirectory } from "./SceneDirectory";
import { loadScreen } from "./sceneCode";

/** The parameters of a scene: handed over by reference, functions and shared records included. */
export type SceneRecord = Readonly<Record<string, unknown>>;
// biome-ignore lint/suspicious/noExplicitAny: a screen of any parameters can stand in the table
export type SceneLoader = () => Promise<{ default: ComponentType<any> }>;
export type SceneTable = readonly (readonly [key: string, load: SceneLoader])[];

export interface Scene {
  readonly id: number;
  readonly key: string;
  readonly params: SceneRecord;
  /** Waiting: opens when the scenes that are leaving have left. */
  readonly phase: "waiting" | "entering" | "resting" | "leaving";
}

/** What the hook hears of before it happens; "focus" follows each and names the scene now shown. */
export type RouterAction =
  | { type: "push"; key: string; params: SceneRecord }
  | { type: "back" | "backMany" | "close" }
  | { type: "backTo" | "refresh"; key: string }
  | { type: "focus"; scene: Scene };

type KeyCheck = (key: string) => boolean;

export const TRANSITION_MS = 260;

/** One stack of scenes. */
export class Router {
  private directory = new SceneDirectory();
  /** Scenes that were opened before the table knew their keys, with what each key must then pass. */
  private readonly unchecked = new Map<number, KeyCheck>();
  private hook: (action: RouterAction) => void = () => {};
  private readonly watchers = new Set<() => void>();
  private lastId = 0;
  private all: readonly Scene[] = [];
  transitionMs = TRANSITION_MS;

  /** Declares scenes and shows the first one. `rest` brings the others, once one of them is wanted. */
  start(
    table: SceneTable,
    hook: (action: RouterAction) => void = () => {},
    rest?: () => Promise<SceneTable>,
  ): void {
    this.directory = new SceneDirectory(table, rest);
    this.hook = hook;
    const first = table[0];
    this.change(first ? [this.scene(first[0], {}, "resting")] : []);
  }

  /** Everything drawn, leaving scenes included. */
  get scenes(): readonly Scene[] {
    return this.all;
  }
  /** The open scenes, the shown one last. */
  get stack(): readonly Scene[] {
    return this.all.filter((scene) => scene.phase !== "leaving");
  }
  get shown(): Scene | undefined {
    return this.stack.at(-1);
  }

  has = (key: string): boolean => this.loader(key) !== undefined;
  loader = (key: string): SceneLoader | undefined => this.directory.loader(key);

  /** Brings the rest of the table. What was opened ahead of it and fails its check goes undrawn. */
  async complete(): Promise<void> {
    await this.directory.complete();
    const refused = this.all.filter(({ id, key }) => this.unchecked.get(id)?.(key) === false);
    this.unchecked.clear();
    if (refused.length === 0) return;
    this.hook({ type: "close" });
    this.change(this.all.filter((scene) => !refused.includes(scene)));
    this.reportShown();
  }

  /** Brings a scene's code ahead of its opening, so that it is then drawn at once. */
  async prepare(key: string): Promise<void> {
    if (this.directory.awaits(key)) await this.complete();
    const loader = this.loader(key);
    if (loader) await loadScreen(loader);
  }

  /** Opens a scene. An unknown key does nothing. */
  push(key: string, params: SceneRecord = {}): boolean {
    if (!this.has(key) && !this.directory.awaits(key)) return false;
    return this.open(key, params, this.has);
  }

  /** Opens a scene whose key passes a check. Until the table is there the scene stands empty and waits for it. */
  pushIf(check: KeyCheck, key: string, params: SceneRecord): boolean {
    return this.directory.awaits(key) ? this.open(key, params, check) : check(key) && this.push(key, params);
  }

  /** Goes back one scene; false at the first. */
  pop(): boolean {
    return this.leave("back", this.stack.slice(-1));
  }

  popMany(count: number): boolean {
    return this.leave(count === 1 ? "back" : "backMany", count > 0 ? this.stack.slice(1).slice(-count) : []);
  }

  /** Goes back to the nearest open scene of this key; false when there is none. */
  popTo(key: string): boolean {
    const { stack } = this;
    const place = stack.findLastIndex((scene) => scene.key === key);
    if (place < 0) return false;
    this.hook({ type: "backTo", key });
    this.remove(stack.slice(place + 1));
    this.reportShown();
    return true;
  }

  /** Closes one scene wherever it stands. */
  close(id: number): boolean {
    const scene = this.stack.find((open) => open.id === id);
    if (!scene) return false;
    return this.leave(scene === this.shown ? "back" : "close", [scene]);
  }

  /** Gives the nearest open scene of a key (or the shown scene) new parameters over its old ones. */
  refresh(params: SceneRecord, key = this.shown?.key): boolean {
    const scene = this.stack.findLast((open) => open.key === key);
    if (!scene) return false;
    this.hook({ type: "refresh", key: scene.key });
    this.change(
      this.all.map((open) =>
        open.id === scene.id ? { ...open, params: { ...open.params, ...params } } : open,
      ),
    );
    this.reportShown();
    return true;
  }

  watch = (watcher: () => void): Stop => {
    this.watchers.add(watcher);
    return () => this.watchers.delete(watcher);
  };

  private open(key: string, params: SceneRecord, check: KeyCheck): true {
    this.hook({ type: "push", key, params });
    const waits = this.all.some((scene) => scene.phase === "leaving" || scene.phase === "waiting");
    const scene = this.scene(key, params, waits ? "waiting" : "entering");
    if (!this.has(key)) this.unchecked.set(scene.id, check);
    this.change([...this.all, scene]);
    if (!waits) this.settle(scene.id, "entering");
    this.reportShown();
    return true;
  }

  private leave(type: "back" | "backMany" | "close", scenes: readonly Scene[]): boolean {
    if (scenes.length === 0 || scenes.length >= this.stack.length) return false;
    this.hook({ type });
    // The hook may have closed them itself.
    this.remove(this.stack.filter((open) => scenes.some(({ id }) => id === open.id)));
    this.reportShown();
    return true;
  }

  /** Only the scene on top is seen leaving; the others go at once. */
  private remove(scenes: readonly Scene[]): void {
    const top = scenes.findLast((scene) => scene.phase !== "waiting");
    const seen = top && top === this.all.findLast((scene) => scene.phase !== "waiting") ? top.id : undefined;
    const gone = new Set(scenes.map((scene) => scene.id));
    this.change(
      this.all.flatMap((scene) => {
        if (!gone.has(scene.id)) return [scene];
        return scene.id === seen ? [{ ...scene, phase: "leaving" as const }] : [];
      }),
    );
    if (seen !== undefined) this.settle(seen, "leaving");
  }

  /** When a transition has run: a leaving scene goes, an entering one rests, a waiting one enters. */
  private settle(id: number, phase: "entering" | "leaving"): void {
    const end = beginInteraction();
    clock.after(this.transitionMs, () => {
      this.change(
        this.all.flatMap((scene) => {
          if (scene.id !== id || scene.phase !== phase) return [scene];
          return phase === "leaving" ? [] : [{ ...scene, phase: "resting" as const }];
        }),
      );
      this.admit();
      end();
    });
  }

  private admit(): void {
    if (this.all.some((scene) => scene.phase === "leaving")) return;
    const waiting = this.all.filter((scene) => scene.phase === "waiting");
    if (waiting.length === 0) return;
    this.change(
      this.all.map((scene) => (scene.phase === "waiting" ? { ...scene, phase: "entering" } : scene)),
    );
    for (const scene of waiting) this.settle(scene.id, "entering");
  }

  private scene(key: string, params: SceneRecord, phase: Scene["phase"]): Scene {
    this.lastId += 1;
    return { id: this.lastId, key, params, phase };
  }

  private reportShown(): void {
    if (this.shown) this.hook({ type: "focus", scene: this.shown });
  }

  private change(scenes: readonly Scene[]): void {
    this.all = scenes;
    for (const watcher of [...this.watchers]) watcher();
  }
}

/** The app's one stack. */
export const router = new Router();
