import { Component } from "react";
import { type BackHandler, catchBack } from "./backKey";
import { clock } from "./clock";
import { type EventName, type EventPayloads, events } from "./events";
import { afterInteractions } from "./interactions";
import { SceneContext } from "./router/SceneContext";
import type { Stop } from "./stop";

/**
 * The base of every screen and of every widget that waits for something. What it began ends when
 * it closes, and no answer reaches a closed view.
 */
export abstract class Screen<Params = object, State = object> extends Component<Params, State> {
  static override contextType = SceneContext;
  declare context: React.ContextType<typeof SceneContext>;

  private readonly stops = new Set<Stop>();
  private readonly questions = new Map<string, number>();
  private closed = false;

  /** Hears an event until the screen closes. */
  protected listen<N extends EventName>(name: N, listener: (payload: EventPayloads[N]) => void): Stop {
    return this.until(events.on(name, listener));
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

  /** Runs when transitions and touches have ended, unless the screen has closed. */
  protected whenIdle(run: () => void): Stop {
    return this.until(afterInteractions(run));
  }

  /** Hears the back key while this scene is the shown one. A handler that answers false lets it pass on. */
  protected onBack(handler: BackHandler): Stop {
    return this.until(catchBack(() => this.context?.isShown() !== false && handler()));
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

  /**
   * The answer to the newest question of this name. An answer that comes after a newer question,
   * or after the screen has closed, never arrives: what follows the `await` does not run.
   */
  protected latest<T>(question: string, answer: Promise<T>): Promise<T> {
    const asked = (this.questions.get(question) ?? 0) + 1;
    this.questions.set(question, asked);
    const wanted = () => !this.closed && this.questions.get(question) === asked;
    return new Promise((resolve, reject) => {
      answer.then(
        (value) => wanted() && resolve(value),
        (error) => wanted() && reject(error),
      );
    });
  }

  /** A handler that ignores taps while its request is under way. */
  protected once<A extends unknown[]>(handler: (...args: A) => Promise<unknown>): (...args: A) => void {
    let busy = false;
    return async (...args) => {
      if (busy) return;
      busy = true;
      try {
        await handler(...args);
      } finally {
        busy = false;
      }
    };
  }

  /** Closes the scene that this view stands in. */
  protected closeScene = (): void => this.context?.close();

  /** Subclasses that need this step call it too. */
  override componentWillUnmount(): void {
    this.closed = true;
    for (const stop of [...this.stops]) stop();
  }
}
