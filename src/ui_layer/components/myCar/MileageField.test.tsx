/*
 * Drives a mounted `MileageField` as a host would. A tap starts the editing, `type` and `close`
 * pass on the keypad's text and closing through the ref, and `hand` draws the field again with
 * another reading. The cases cover what the callback receives, which messages appear, and when the
 * host's reading may replace the user's entry.
 */
import { showToast } from "@platform/overlay/toast";
import { draw, settle } from "@test/draw";
import { createRef } from "react";
import { expect, it, vi } from "vitest";
import { MileageField } from "./MileageField";

vi.mock("@platform/overlay/toast", () => ({ showToast: vi.fn() }));

async function open(mileage: number | string | undefined, callback = vi.fn(), quiet = false) {
  // The mock is shared by the whole module, so it is emptied here to let `told` list the messages
  // of this field alone.
  vi.mocked(showToast).mockClear();
  const field = createRef<MileageField>();
  const showKeyboard = vi.fn();
  const view = (reading: typeof mileage) => (
    <MileageField
      ref={field}
      mileage={reading}
      showKeyboard={showKeyboard}
      callback={callback}
      quiet={quiet}
    />
  );
  const screen = await draw(view(mileage));
  return {
    ...screen,
    showKeyboard,
    callback,
    hand: (reading: typeof mileage) => screen.redraw(view(reading)),
    // All texts go in within one callback, as fast keys would, with no wait for a redraw between
    // them.
    type: (...texts: string[]) => settle(() => texts.map((text) => field.current?.setText(text))),
    close: () => settle(() => void field.current?.closeEdit()),
    told: () => vi.mocked(showToast).mock.calls.flat(),
  };
}

// Each case gives its name, the host's mileage, the typed texts, the text at the start, the text
// after closing, the messages and the value handed over. A typed entry arrives as a string
// ("305"), while an untouched reading keeps its type (860).
it.each<[string, number | string | undefined, string[], string, string, string[], unknown]>([
  ["an entry", 0, ["3", "30", "305"], "", "305km", [], "305"],
  ["an untouched reading", 860, [], "860", "860km", [], 860],
  ["a deleted reading", 860, ["8", ""], "860", "编辑", ["请输入里程"], ""],
  ["no entry", "0", [], "", "编辑", ["请输入里程"], 0],
  ["a long reading", "1234567", [], "1234567", "1234567km", ["里程数最大为6位正整数"], "1234567"],
])("hands %s back", async (_, mileage, texts, start, shown, told, handed) => {
  const field = await open(mileage);
  await field.tap(start ? `${start}km` : "编辑");
  expect([field.text(), field.showKeyboard.mock.calls]).toEqual([`${start}|`, [[start]]]);
  await field.type(...texts);
  await field.close();
  // The second closing finds no editing under way, so the callback still has a single call.
  await field.close();
  expect([field.text(), field.told(), field.callback.mock.calls]).toEqual([shown, told, [[handed]]]);
});

it("keeps quiet about an empty entry where the host wants that", async () => {
  const field = await open(undefined, vi.fn(), true);
  await field.tap("编辑");
  await field.close();
  expect([field.text(), field.told(), field.callback.mock.calls]).toEqual(["编辑", [], []]);
});

it("goes on with the editing unless the host has another reading", async () => {
  const field = await open(860);
  await field.tap("860km");
  await field.type("9");
  // The number 860 and the string "860" count as the same reading, so the entry survives.
  await field.hand("860");
  expect(field.text()).toBe("9|");
  // 900 differs from the 860 that the editing began with, so it replaces the entry, and the
  // closing after it hands nothing over.
  await field.hand(900);
  await field.close();
  expect([field.text(), field.callback.mock.calls]).toEqual(["900km", []]);
  // A slow save is answered after the user has begun the next change.
  await field.tap("900km");
  await field.type("950");
  await field.close();
  await field.tap("950km");
  await field.type("951");
  // The second editing began with 950, so the late answer brings nothing new and 951 stays.
  await field.hand(950);
  expect(field.text()).toBe("951|");
});

it("shows the host's reading again when an entry could not be saved", async () => {
  let end = () => {};
  const saving = new Promise<void>((done) => {
    end = done;
  });
  const field = await open(860, vi.fn().mockReturnValue(saving));
  await field.tap("860km");
  await field.type("900");
  await field.close();
  // The host's reading was 860 all along, so this redraw changes nothing. Only the end of the
  // promise compares it with the held 900 and puts it back.
  await field.hand(860);
  expect(field.text()).toBe("900km");
  await settle(end);
  expect(field.text()).toBe("860km");
});
