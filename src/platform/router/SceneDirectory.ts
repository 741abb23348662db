import type { SceneLoader, SceneTable } from "./Router";

/** The scenes by key: the first ones at once, the rest when they are asked for. */
export class SceneDirectory {
  private readonly loaders = new Map<string, SceneLoader>();
  private rest: (() => Promise<SceneTable>) | undefined;

  constructor(first: SceneTable = [], rest?: () => Promise<SceneTable>) {
    this.add(first);
    this.rest = rest;
  }

  loader(key: string): SceneLoader | undefined {
    return this.loaders.get(key);
  }

  /** Whether only the rest can tell what this key stands for. */
  awaits(key: string): boolean {
    return this.rest !== undefined && !this.loaders.has(key);
  }

  /** After a failure it may be called again. */
  async complete(): Promise<void> {
    if (!this.rest) return;
    this.add(await this.rest());
    this.rest = undefined;
  }

  /** A key that comes twice keeps its first screen. */
  private add(table: SceneTable): void {
    for (const [key, load] of table) if (!this.loaders.has(key)) this.loaders.set(key, load);
  }
}
