/*
 * Tests `Loaded` together with a load declared by `Screen.loads`, on a small screen whose
 * questions are answered by hand. `open` draws it and gives back `answer`, which settles the
 * question at a given place, counted from 0 in the order of asking. So a test can leave one
 * question open, ask another, and see which answer reaches the page.
 */
import { type ApiEnvelope, signInAnswer } from "@network/envelope";
import { dataOf, listOf } from "@network/read";
import { SessionStore } from "@network/SessionStore";
import { lookAgain } from "@platform/askingAgain";
import { RootLayer } from "@platform/overlay/rootLayer";
import { Screen } from "@platform/Screen";
import { draw, settle } from "@test/draw";
import { signInDemoUser } from "@test/signIn";
import { allowQuickTaps } from "@test/taps";
import { createRef } from "react";
import { beforeEach, expect, it, vi } from "vitest";
import { Loaded } from "./Loaded";

type Answer = ApiEnvelope<{ name: string }[]>;

class Garage extends Screen<{ ask: () => Promise<Answer>; tell: (() => void) | undefined }> {
  readonly cars = this.loads(() => this.props.ask().then(dataOf).then(listOf), { tell: this.props.tell });
  override componentDidMount() {
    this.forUser(this.cars);
  }
  override render() {
    // `trim` throws on a name that isn't a string, so a wrong field fails during drawing and not
    // in the load.
    return <Loaded from={this.cars}>{(cars) => cars.map(({ name }) => name.trim()).join()}</Loaded>;
  }
}

const sent = (json: string): Answer => ({ code: "0000", data: JSON.parse(json) });
/**
 * Only the middle entry is a record; the tests expect the null and the 7 to be dropped before
 * drawing.
 */
const car = (name: string) => sent(`[null, {"name":"${name}"}, 7]`);
const busy = { code: "5001", msg: "服务繁忙" };

/** A screen whose questions wait until the test answers them, by their place. */
async function open(tell?: () => void) {
  const answers: ((answer: Answer) => void)[] = [];
  const garage = createRef<Garage>();
  const view = await draw(
    <>
      <Garage ref={garage} tell={tell} ask={() => new Promise((answer) => answers.push(answer))} />
      <RootLayer />
    </>,
  );
  const { cars } = garage.current ?? expect.fail();
  // A place that was not asked yet is passed over, so a missing question shows up in the
  // expectation that follows.
  return { ...view, cars, answer: (place: number, answer: Answer) => settle(() => answers[place]?.(answer)) };
}

beforeEach(() => {
  // The reload button sits in `NetFailure`, where `HelperUtils.checkQuick` can refuse a tap.
  allowQuickTaps();
  vi.spyOn(console, "warn").mockReturnValue();
});

// A refusal is told in its own words, while the `errmsg` beside code -1 gives way to a general
// one.
it.each([
  ["a refusal", busy, "服务繁忙"],
  ["no answer", { code: -1, errmsg: "offline" }, "网络异常"],
  ["a guest's question", signInAnswer(), "请先登录"],
  ["a record in place of a list", sent("{}"), "数据异常"],
  ["a field that can't be drawn", sent('[{"name":1}]'), "数据异常"],
])("tells the cause of %s, and loads again", async (_, first, cause) => {
  const { answer, text, tap } = await open();
  await answer(0, first);
  expect(text()).toContain(cause);
  await tap("重新加载");
  await answer(1, car("X5"));
  expect(text()).toBe("X5");
});

it("shows only the newest answer, and nothing of the last user", async () => {
  signInDemoUser();
  const { answer, text, cars } = await open();
  await answer(0, car("his"));
  // Question 1 is asked for the old user and left open; the new sign-in then asks question 2.
  await settle(() => void cars.load());
  await settle(signInDemoUser);
  await answer(1, car("his too"));
  expect(text()).toBe("");
  await answer(2, car("hers"));
  expect(text()).toBe("hers");
  await settle(SessionStore.clearLoginInfo);
  expect(text()).toMatch(/^(?!.*hers).*请先登录/);
});

it("stays on show for a guest who signs in", async () => {
  const { answer, text } = await open();
  await answer(0, car("X5"));
  // Unlike at the change of user above, the guest's data stays until question 1, asked at the
  // sign-in, is answered.
  await settle(signInDemoUser);
  expect(text()).toBe("X5");
  await answer(1, car("his X5"));
  expect(text()).toBe("his X5");
});

it("lets no older answer undo a change", async () => {
  const { answer, text, cars } = await open();
  await answer(0, car("old"));
  await settle(() => void cars.load());
  // The change comes while question 1 is open, so the answer to it counts as older and is dropped.
  await settle(() => cars.change(() => [{ name: "renamed" }]));
  await answer(1, car("old"));
  expect(text()).toBe("renamed");
});

it("keeps what is shown when a reload fails, and says so to one who pulled", async () => {
  const { answer, text, cars } = await open();
  await answer(0, car("X5"));
  await settle(() => void cars.load());
  await answer(1, busy);
  expect(text()).toBe("X5");
  // Only `refresh` tells of its failure beside the kept data; the plain `load` above failed
  // without a word.
  await settle(() => void cars.refresh());
  expect(cars.refreshing).toBe(true);
  await answer(2, busy);
  expect([text(), cars.refreshing]).toEqual(["X5服务繁忙", false]);
});

it("asks again for a failed reload whenever the user looks again, and tells of it once", async () => {
  const tell = vi.fn();
  const { answer, text, cars } = await open(tell);
  await answer(0, car("X5"));
  await settle(() => void cars.load());
  // Places run from 1 to 3, as 0 is answered already. Each `lookAgain` after a refusal must ask
  // the next question, or X6 at place 3 would reach nobody. Two refusals make one call of `tell`.
  for (const [place, sent] of [busy, busy, car("X6")].entries()) {
    await answer(place + 1, sent);
    await settle(() => lookAgain(true));
  }
  expect([text(), tell.mock.calls.length]).toEqual(["X6", 1]);
});
