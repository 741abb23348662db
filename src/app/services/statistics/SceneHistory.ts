import type { RouterAction } from "@platform/router/Router";

const MOST_BEFORE_A_PUSH = 10;

/** The keys of the scenes that were opened, oldest first, as the page-view statistics know them. */
export class SceneHistory {
  readonly keys: string[] = [];

  /** Follows the router; answers the key of a scene that is being opened. */
  follow(action: RouterAction): string | undefined {
    if (action.type === "back") this.keys.pop();
    if (action.type !== "push") return undefined;
    if (this.keys.length > MOST_BEFORE_A_PUSH) this.keys.shift();
    this.keys.push(action.key);
    return action.key;
  }

  /** The scene before the newest one. */
  get referer(): string | undefined {
    return this.keys.at(-2);
  }
}
