/*
 * Puts a small `Screen` subclass through questions, taps, events and closing. A promise that `ask`
 * returns stays open until a test resolves it by its id, so the test sets the order in which
 * answers come. What gets through lands in `heard` or in the drawn text, where it can be compared.
 */
import { draw, settle } from "@test/draw";
import { createRef } from "react";
import { afterEach, expect, it, vi } from "vitest";
import { pressBack } from "./backKey";
import { SceneContext } from "./router/SceneContext";
import { Screen } from "./Screen";
import { STAY_BUSY } from "./Sending";

declare module "./events" {
  interface EventPayloads {
    "test-news": string;
  }
}

const { events } = await import("./events");

class Goods extends Screen<{ ask: (id: string) => Promise<string> }, { shown: string }> {
  override state = { shown: "" };
  heard: string[] = [];
  override componentDidMount() {
    this.listen("test-news", (news) => this.heard.push(news));
    // On real timers this may fire in the middle of a slow test, so the tests there that read
    // `heard` filter "later" out.
    this.later(50, () => this.heard.push("later"));
  }
  show = async (id: string) => {
    const shown = await this.latest("goods", this.props.ask(id));
    this.setState({ shown });
  };
  send = async (id: string) => this.heard.push(await this.answer(this.props.ask(id)));
  submit = this.once((id: string) => this.props.ask(id));
  /**
   * Without arguments each tap is about the same empty list, so one `STAY_BUSY` blocks all that
   * follow.
   */
  handOver = this.once(async () => {
    this.heard.push("handed over");
    return STAY_BUSY;
  });
  override render() {
    return this.state.shown;
  }
}

afterEach(() => vi.useRealTimers());

async function openGoods() {
  const answers = new Map<string, (text: string) => void>();
  const ask = vi.fn((id: string) => new Promise<string>((resolve) => answers.set(id, resolve)));
  const screen = createRef<Goods>();
  const drawn = await draw(<Goods ask={ask} ref={screen} />);
  if (!screen.current) throw new Error("nothing was drawn");
  return { answers, ask, goods: screen.current, drawn };
}

it("drops the answer to a question that is no longer the newest", async () => {
  const { answers, goods, drawn } = await openGoods();
  // Not awaited: the promise for "A" never settles once "B" has been asked, so an `await` here
  // would hang.
  goods.show("A");
  goods.show("B");
  await settle(() => answers.get("B")?.("goods B"));
  await settle(() => answers.get("A")?.("goods A"));
  expect(drawn.text()).toBe("goods B");
});

it("ignores taps for what is under way, takes those for anything else, and the next one after it", async () => {
  const { answers, ask, goods } = await openGoods();
  const asked = () => ask.mock.calls.flat();
  goods.submit("A");
  goods.submit("A");
  goods.submit("B");
  expect(asked()).toEqual(["A", "B"]);
  // The answer ends the "A" that was under way, so the next "A" goes out; "B" has no answer yet
  // and is still ignored.
  await settle(() => answers.get("A")?.("refused"));
  goods.submit("A");
  goods.submit("B");
  expect(asked()).toEqual(["A", "B", "A"]);
});

it("sends nothing again after it has handed over", async () => {
  const { goods } = await openGoods();
  await settle(() => goods.handOver());
  await settle(() => goods.handOver());
  expect(goods.heard.filter((one) => one !== "later")).toEqual(["handed over"]);
});

it("hands over what was sent whatever is asked meanwhile, but not to a closed screen", async () => {
  const { answers, goods, drawn } = await openGoods();
  goods.send("A");
  goods.send("B");
  goods.send("C");
  await settle(() => answers.get("B")?.("sent B"));
  await settle(() => answers.get("A")?.("sent A"));
  await drawn.close();
  // "C" was sent before the close, but `answer` checks when the result arrives, and by then drops
  // it.
  await settle(() => answers.get("C")?.("sent C"));
  expect(goods.heard.filter((news) => news !== "later")).toEqual(["sent B", "sent A"]);
});

it("hears and does nothing more after it has closed", async () => {
  vi.useFakeTimers();
  const { goods, drawn } = await openGoods();
  events.emit("test-news", "while open");
  await drawn.close();
  events.emit("test-news", "after closing");
  // 100 ms is well past the 50 ms of `later`, which unmounting has stopped.
  vi.advanceTimersByTime(100);
  expect(goods.heard).toEqual(["while open"]);
});

it("hears the back key only while its scene is shown", async () => {
  class Guarded extends Screen {
    override componentDidMount() {
      this.onBack(() => true);
    }
    override render = () => null;
  }
  let shown = false;
  // `isShown` reads the variable at each press, so the scene can go from covered to shown without
  // being drawn again.
  const scene = { key: "Goods", close: () => {}, isShown: () => shown, overlay: () => null };
  const drawn = await draw(
    <SceneContext value={scene}>
      <Guarded />
    </SceneContext>,
  );
  const covered = pressBack();
  shown = true;
  const open = pressBack();
  await drawn.close();
  expect([covered, open, pressBack()]).toEqual([false, true, false]);
});
