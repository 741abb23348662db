/*
 * Each table row is played through a drawn stepper: the steps are tapped or typed, then what the
 * owner heard, what the field holds and which toast stands are compared. The root layer is drawn
 * as well, because the toast is looked up in the same place.
 */
import { RootLayer } from "@platform/overlay/rootLayer";
import { draw, settle, write } from "@test/draw";
import { expect, it, vi } from "vitest";
import { QuantityStepper, type QuantityStepperProps } from "./QuantityStepper";

const LEAST = "施主，不能再减少了！";
const MOST = "施主，最大购买量为99！";
const STOCK = "施主，购买量已超库存！";

async function open(props: QuantityStepperProps) {
  const onChange = vi.fn();
  const { place, tap } = await draw(
    <>
      <QuantityStepper onChange={onChange} editable {...props} />
      <RootLayer />
    </>,
  );
  const field = place.querySelector("input");
  if (!field) throw new Error("no field");
  const type = (text: string) => write(field, text);
  const toast = () => place.querySelector("[role=status]")?.textContent;
  // The two button labels are tapped; any other step, the empty one too, is written to the field.
  const act = (step: string) => (step === "增加" || step === "减少" ? tap(step) : type(step));
  return { act, toast, shown: () => field.value, reported: () => onChange.mock.calls.flat() };
}

// After the name and properties come the steps, the counts reported, the field's last text and the
// toast, if one is due. From 4 with a stock of 5, plus marks the limit and minus lifts it, so the
// second plus gets no toast.
it.each<[string, QuantityStepperProps, string[], number[], string, string?]>([
  ["stops at 1", { count: 2, stock: 5 }, ["减少", "减少"], [1], "1", LEAST],
  ["stops at 99", { count: 98 }, ["增加", "增加"], [99], "99", MOST],
  ["stops at the stock", { count: 4, stock: 5 }, ["增加", "增加"], [5], "5", STOCK],
  ["never passes the stock, unmarked", { count: 5, stock: 5 }, ["增加"], [], "5", STOCK],
  ["leaves the stock's limit again", { count: 4, stock: 5 }, ["增加", "减少", "增加"], [5, 4, 5], "5"],
  ["puts back more than 99", { count: 3 }, ["120"], [], "3", MOST],
  ["puts back more than the stock", { count: 3, stock: 5 }, ["6"], [], "3", STOCK],
  ["ignores what is no number", { count: 3 }, ["x", "-2"], [], "3"],
  ["goes nowhere below a typed 0", { count: 3, stock: 5 }, ["0", "减少"], [0], "0", LEAST],
  ["adds to a count that came as text", JSON.parse('{"count":"2"}'), ["增加"], [3], "3"],
  ["counts an empty field as 0", { count: 3, stock: 5 }, ["", "减少", "增加"], [1], "1", LEAST],
])("%s", async (_, props, steps, reported, shown, toast) => {
  // Timers started by the steps stand still until the run below, which comes after the toast is
  // read.
  vi.useFakeTimers();
  const stepper = await open(props);
  for (const step of steps) await stepper.act(step);
  expect([stepper.reported(), stepper.shown(), stepper.toast()]).toEqual([reported, shown, toast]);
  await settle(() => vi.runAllTimers());
  vi.useRealTimers();
});

it("leaves the count to a screen that answers true", async () => {
  const { text, tap } = await draw(<QuantityStepper onChange={() => true} />);
  await tap("增加");
  expect(text()).toBe("1");
});
