import { type LostThing, lostData } from "./askingAgain";
import { clock } from "./clock";
import { showToast } from "./overlay/toast";
import { unchanged } from "./unchanged";

interface Cause {
  /** The failure, or what threw it. */
  cause?: unknown;
  /** Nobody is signed in: it waits until somebody is. */
  needsUser?: boolean;
  /** The service has said that it wants to be left alone for so long. */
  restMs?: number | undefined;
}

/** Why data could not be had. Its message is for the user; empty when he knows already. */
export class LoadFailure extends Error {
  readonly needsUser: boolean;
  readonly restMs: number | undefined;

  constructor(message?: string, { cause, ...known }: Cause = {}) {
    super(message, { cause });
    const { needsUser = false, restMs } = cause instanceof LoadFailure ? cause : known;
    this.needsUser = needsUser;
    this.restMs = restMs;
  }

  /** In place of the data: whoever has closed the sign-in screen must not be left to blame the network. */
  get reason(): string {
    return this.message || (this.needsUser ? "请先登录" : "");
  }
}

/** Whatever a load has thrown, as its failure. */
export function failureOf(error: unknown): LoadFailure {
  if (error instanceof LoadFailure) return error;
  console.warn("A load broke:", error);
  return new LoadFailure("数据异常，请稍后重试", { cause: error });
}

/** Gets the data, or throws. Until then `preview` may show something older in place of nothing. */
export type Reading<T> = (preview: (data: T) => void) => Promise<T>;

/** Only the newest question of an open screen comes to these. */
export interface LoadHooks<T> {
  /** Just before the data is drawn. */
  onData?: (data: T) => void;
  onFailure?: (failure: LoadFailure) => void;
  /** Tells the user of a failed reload, over what is still shown. Left out: a toast after a pull. */
  tell?: (failure: LoadFailure) => void;
}

export const toastFailure = ({ message }: LoadFailure): void => showToast(message);

/** Data that a screen asks for, and how the asking stands. Made by `Screen.loads`, drawn by `Loaded`. */
export class Load<T> {
  /** Undefined until it has come. It stays when a later load fails. */
  data: T | undefined;
  /** Of the last load. */
  failure: LoadFailure | undefined;
  /** Whoever draws its failure, with a button to ask again, says so. */
  isDrawn = false;
  /** The last question has failed, and the user can do nothing about it. */
  private isMissed = false;
  private readonly lost: Required<LostThing>;
  /** The message of the failure that the user knows of: he doesn't hear it again when nobody but this has asked. */
  private told: string | undefined;
  /** It has failed since it was asked for from empty. */
  private hasFailed = false;
  private question: { pulled: boolean } | undefined;
  /** The first question follows the first drawing at once, which needs no other for it. */
  private opens = false;
  private closed = false;

  constructor(
    private readonly read: Reading<T>,
    private readonly hooks: LoadHooks<T>,
    private readonly redraw: () => void,
    /** Waits until the user looks at this. */
    private readonly whenShown: (tell: () => void) => void = (tell) => tell(),
    /** Whether he looks at it now. */
    isSeen: () => boolean = () => true,
  ) {
    this.lost = {
      isDue: () => this.isMissed && !this.isDrawn && clock.now() >= this.lost.restsUntil && isSeen(),
      restsUntil: 0,
      ask: () => this.ask(false, this.told),
    };
  }

  get busy(): boolean {
    return this.question !== undefined || this.opens;
  }

  /** Stands as busy until `load` is called. */
  open(): void {
    this.opens = true;
  }

  /** Neither data nor a failure has come yet: `<Coming />` keeps what stands below in place. */
  get awaited(): boolean {
    return this.data === undefined && !this.hasFailed;
  }

  get refreshing(): boolean {
    return this.question?.pulled === true;
  }

  /** Asks, or asks again under what is shown. Only the newest answer counts. */
  load = (): Promise<void> => this.ask(this.refreshing);

  /** Asks again after a pull down: `refreshing` holds meanwhile, and a failure is told. */
  refresh = (): Promise<void> => this.ask(true);

  /** Asks from empty, for another city, car or user. */
  restart = (): Promise<void> => {
    this.data = undefined;
    this.hasFailed = false;
    return this.ask(false);
  };

  /** Shows a change that the service has taken. An answer on its way may not know of it: it is asked for again. */
  change(changed: (data: T) => T): void {
    const isKnown = this.data !== undefined;
    if (this.data !== undefined) this.data = changed(this.data);
    if (this.busy || !isKnown) this.load();
    else this.redraw();
  }

  /** Drops the data and what is on its way, and stands as failed. */
  drop(why: string | LoadFailure): void {
    this.data = undefined;
    this.question = undefined;
    this.failure = typeof why === "string" ? new LoadFailure(why) : why;
    this.hasFailed = true;
    this.isMissed = false;
    lostData.remove(this.lost);
    this.redraw();
  }

  close(): void {
    this.closed = true;
    lostData.remove(this.lost);
    this.question = undefined;
  }

  private async ask(pulled: boolean, told?: string): Promise<void> {
    if (this.closed) return;
    this.told = told;
    this.question = { pulled };
    const isNewest = unchanged(() => this.question);
    this.failure = undefined;
    this.isMissed = false;
    if (!this.opens) this.redraw();
    this.opens = false;
    try {
      const data = await this.read((older) => {
        if (!isNewest() || this.data !== undefined) return;
        this.data = older;
        this.redraw();
      });
      if (!isNewest()) return;
      this.hooks.onData?.(data);
      if (!isNewest()) return;
      this.data = data;
      lostData.remove(this.lost);
    } catch (error) {
      if (isNewest()) this.fail(failureOf(error), pulled);
    } finally {
      if (isNewest()) {
        this.question = undefined;
        this.redraw();
      }
    }
  }

  private fail(failure: LoadFailure, pulled: boolean): void {
    this.failure = failure;
    this.hasFailed = true;
    const { onFailure, tell = pulled && !onFailure ? toastFailure : undefined } = this.hooks;
    const isKnown = failure.message === "" || failure.needsUser;
    // A screen with something to show may have gone back to that.
    this.isMissed = !isKnown && !(onFailure && this.data !== undefined);
    this.lost.restsUntil = clock.now() + (failure.restMs ?? 0);
    if (this.isMissed) lostData.add(this.lost);
    else lostData.remove(this.lost);
    if (failure.message === this.told) return;
    if (onFailure) this.told = failure.message;
    onFailure?.(failure);
    if (!tell || !failure.message) return;
    this.whenShown(() => {
      if (this.failure !== failure || this.data === undefined) return;
      this.told = failure.message;
      tell(failure);
    });
  }
}
