import { Component } from "react";
import { onLook } from "./askingAgain";
import { type BackHandler, catchBack } from "./backKey";
import { clock } from "./clock";
import { type EventName, type EventPayloads, events } from "./events";
import { afterInteractions } from "./interactions";
import { Load, type LoadHooks, type Reading } from "./Load";
import { onReturn } from "./router/onReturn";
import { router } from "./router/Router";
import { isSeen, SceneContext } from "./router/SceneContext";
import { Sending } from "./Sending";
import { type Stop, stopAll } from "./stop";
import { unchanged } from "./unchanged";

declare module "./events" {
  interface EventPayloads {
    /**
     * Raised by whoever keeps the sign-in. `formerLeft`: what is open may be of a former user, who is gone.
     * `elsewhere`: it happened in another page of the app, which has seen to what the device holds.
     */
    userChanged: { signedIn: boolean; formerLeft?: boolean; elsewhere?: true };
  }
}

/** What a `Load` answers to the user's coming and going. */
interface UserLoad {
  load: () => unknown;
  restart: () => unknown;
  drop: (why: string) => void;
}

interface Opening {
  /** Another user gets data of his own: see `forUser`. */
  ofUser?: boolean;
  /** It waits until transitions and touches have ended. */
  whenIdle?: boolean;
}

/**
 * The base of every screen and of every widget that waits for something. What it began ends when
 * it closes, and no answer reaches a closed view.
 */
export abstract class Screen<Params = object, State = object> extends Component<Params, State> {
  static override contextType = SceneContext;
  declare context: React.ContextType<typeof SceneContext>;

  private readonly stops = new Set<Stop>();
  private readonly questions = new Map<string, symbol>();
  private lastStep: symbol | undefined;
  private closed = false;

  /** Hears an event until the screen closes. */
  protected listen<N extends EventName>(name: N, listener: (payload: EventPayloads[N]) => void): Stop {
    return this.until(events.on(name, (payload) => this.context?.isLeaving?.() || listener(payload)));
  }

  /** Runs once, so many milliseconds later, unless the screen has closed. */
  protected later(ms: number, run: () => void): Stop {
    const stop = this.until(
      clock.after(ms, () => {
        this.stops.delete(stop);
        run();
      }),
    );
    return stop;
  }

  /** Runs again and again until the screen closes or the returned stop is called. */
  protected every(ms: number, run: () => void): Stop {
    return this.until(clock.every(ms, run));
  }

  /** Whether the user has this scene before him. */
  protected get isSeen(): boolean {
    return isSeen(this.context);
  }

  /** Runs again and again while the user looks at this scene, and at once when he is back after a longer time. */
  protected whileShown(ms: number, run: () => void): Stop {
    let last = clock.now();
    const look = () => {
      if (!this.isSeen) return;
      last = clock.now();
      run();
    };
    const comeBack = () => clock.now() - last > ms && look();
    return this.until(stopAll(clock.every(ms, look), onLook(comeBack)));
  }

  /** Draws anew every minute, and when the user is back: for what names days or hours. */
  protected followClock(): void {
    this.whileShown(60_000, () => this.forceUpdate());
  }

  /** Runs when transitions and touches have ended, unless the screen has closed. */
  protected whenIdle(run: () => void): Stop {
    return this.until(afterInteractions(run));
  }

  /** Runs once what has just been drawn can be seen, unless the screen has closed. */
  protected afterFrame(run: () => void): void {
    this.until(clock.frame(() => this.later(0, run)));
  }

  /** Hears the back key while this scene is the shown one. A handler that answers false lets it pass on. */
  protected onBack(handler: BackHandler): Stop {
    return this.until(catchBack(() => this.context?.isShown() !== false && handler()));
  }

  /** Tells the user of something: now, or when he comes back to this scene, but never over another one. */
  protected whenShown(tell: () => void): void {
    if (this.isLeft) return;
    let stop: Stop | undefined;
    const tryToTell = () => {
      if (this.context?.isShown() === false) return;
      stop?.();
      tell();
    };
    stop = this.until(router.watch(tryToTell));
    tryToTell();
  }

  /** Runs whenever the user is back from the scenes above this one. */
  protected onReturn(run: () => void): Stop {
    return this.until(onReturn(() => this.context, run));
  }

  /** Ends something else, such as a subscription, together with the screen. */
  protected until(stop: Stop): Stop {
    const end = () => {
      this.stops.delete(end);
      stop();
    };
    this.stops.add(end);
    return end;
  }

  /** Declares data that the screen shows, and asks for it as soon as that stands. */
  protected opensWith<T>(
    read: Reading<T>,
    { ofUser, whenIdle, ...hooks }: Opening & LoadHooks<T> = {},
  ): Load<T> {
    const load = this.loads(read, hooks);
    const begin = () => (ofUser ? this.forUser(load) : load.load());
    if (whenIdle) this.whenIdle(begin);
    else {
      load.open();
      // The fields that `read` uses may come after this one.
      queueMicrotask(() => this.closed || begin());
    }
    return load;
  }

  /** Declares data that is asked for later, by its `load`. */
  protected loads<T>(read: Reading<T>, hooks: LoadHooks<T> = {}): Load<T> {
    const load = new Load(
      read,
      hooks,
      () => this.forceUpdate(),
      (tell) => this.whenShown(tell),
      () => this.isSeen,
    );
    this.until(() => load.close());
    this.awaitUser(() => load.failure?.needsUser === true, load.load);
    return load;
  }

  /** What was refused for want of a user is asked for again once there is one, unless its screen does so itself. */
  protected awaitUser(isRefused: () => boolean, ask: () => unknown): void {
    this.listen("userChanged", async ({ signedIn }) => {
      await null;
      if (signedIn && isRefused()) ask();
    });
  }

  /**
   * Loads now, and again whenever somebody signs in: from empty if it is another user, else under what he has
   * chosen so far. A sign-out drops the data. A plain function is run at the same moments, and told which it is.
   */
  protected forUser(load: UserLoad | ((isSameUser: boolean) => void)): void {
    const begin = (isSameUser: boolean) => {
      if (typeof load === "function") load(isSameUser);
      else if (isSameUser) load.load();
      else load.restart();
    };
    this.listen("userChanged", ({ signedIn, formerLeft }) => {
      if (signedIn) begin(!formerLeft);
      else if (typeof load !== "function") load.drop("请先登录");
    });
    begin(false);
  }

  /**
   * For reading: the answer to the newest question of this name. An answer that comes after a newer
   * question, or after the user has left the screen, never arrives: what follows the `await` does not run.
   * So never inside `once`, which would wait for ever.
   */
  protected latest<T>(question: string, answer: Promise<T>): Promise<T> {
    this.questions.set(question, Symbol());
    const isNewest = unchanged(() => this.questions.get(question));
    return onlyIf(() => !this.isLeft && isNewest(), answer);
  }

  /** Closed, or sliding out. */
  private get isLeft(): boolean {
    return this.closed || this.context?.isLeaving?.() === true;
  }

  /** For sending: the answer, whatever was asked since, unless the user has left the screen. */
  answer<T>(answer: Promise<T>): Promise<T> {
    return onlyIf(() => !this.isLeft, answer);
  }

  /** For what an order leads on to, such as the cashier: the answer, once the user looks at this page. */
  protected async answerHere<T>(answer: Promise<T>): Promise<T> {
    const arrived = await this.answer(answer);
    return new Promise((go) => this.whenShown(() => go(arrived)));
  }

  /**
   * For what leads on to another page: the answer, or nothing when the user has set out on another way since, or looks
   * at another page.
   */
  protected async unlessReplaced<T>(answer: Promise<T>): Promise<T | undefined> {
    this.lastStep = Symbol();
    const isSameWay = unchanged(() => this.lastStep);
    const arrived = await this.answer(answer);
    return isSameWay() && this.context?.isShown() !== false ? arrived : undefined;
  }

  /**
   * A handler that ignores taps while its request is under way, and for good after `STAY_BUSY`. A tap with
   * other arguments is about another thing, and counts.
   */
  protected once<A extends unknown[]>(handler: (...args: A) => Promise<unknown>): (...args: A) => void {
    return this.onceFor((...args) => args, handler);
  }

  /**
   * A handler like that of `once`, where `about` says what a tap is about; all are about one thing if it is empty.
   */
  protected onceFor<A extends unknown[]>(
    about: readonly [] | ((...args: NoInfer<A>) => readonly unknown[]),
    handler: (...args: A) => Promise<unknown>,
  ): (...args: A) => void {
    const sending = new Sending();
    const thingsOf = typeof about === "function" ? about : () => about;
    return (...args) => sending.run(() => handler(...args), thingsOf(...args));
  }

  /** Closes the scene that this view stands in. */
  protected closeScene = (): void => this.context?.close();

  /** Subclasses that need this step call it too. */
  override componentWillUnmount(): void {
    this.closed = true;
    for (const stop of [...this.stops]) stop();
  }
}

const onlyIf = <T>(wanted: () => boolean, answer: Promise<T>): Promise<T> =>
  new Promise((resolve, reject) => {
    answer.then(
      (value) => wanted() && resolve(value),
      (error) => wanted() && reject(error),
    );
  });
