/*
 * Drives the text field through its DOM node, mostly inside a small form that owns the text as a
 * screen would. `open` draws that form and returns functions that either act on it or read back
 * what it was told. Composition has an order to keep: start, input, end. The field decides by it
 * whether what it shows may be rewritten yet.
 */
import { draw, settle, write } from "@test/draw";
import { Component, createRef } from "react";
import { expect, it } from "vitest";
import { beginInteraction, flushInteractions } from "../interactions";
import { TextField, type TextFieldProps } from "./TextField";
import { Touch } from "./Touch";

class Form extends Component<Partial<TextFieldProps>, { text: string }> {
  override state = { text: "" };
  readonly searched: string[] = [];
  readonly sent: string[] = [];
  private change = (text: string, isPinyin: boolean) => {
    this.setState({ text });
    if (!isPinyin) this.searched.push(text);
  };
  override render() {
    const { text } = this.state;
    return (
      <>
        <TextField {...this.props} value={text} onChangeText={this.change} />
        <Touch label="发送" onPress={() => this.sent.push(text)} />
      </>
    );
  }
}

async function open(props: Partial<TextFieldProps>) {
  const form = createRef<Form>();
  const { place, tap } = await draw(<Form ref={form} {...props} />);
  const input = place.querySelector("input");
  if (!input) throw new Error("no field");
  const send = (event: Event) => settle(() => input.dispatchEvent(event));
  return {
    input,
    tap,
    sent: () => form.current?.sent,
    type: (text: string) => write(input, text),
    /** What an input method does with each key. */
    async compose(data: string, before = "") {
      // The start has to come first: the field looks at the event's `data` for Pinyin only while
      // it is composing.
      await send(new CompositionEvent("compositionstart", { bubbles: true }));
      input.value = before + data;
      await send(new InputEvent("input", { bubbles: true, data }));
    },
    async pick(text: string) {
      // No input event follows, so the field must read the finished text from the element when the
      // composition ends.
      input.value = text;
      await send(new CompositionEvent("compositionend", { bubbles: true }));
    },
    press: (keyCode: number) =>
      send(new KeyboardEvent("keydown", { key: "Enter", keyCode, bubbles: true, cancelable: true })),
    taken: () => form.current?.state.text,
    searched: () => form.current?.searched,
    // Changes the text from the form's side: the field hears of it through `value`, not through an
    // event.
    put: (text: string) => settle(() => form.current?.setState({ text })),
  };
}

it.each([
  ["takes the focus when its scene has opened", "", "late"],
  ["leaves it to the field that the user types in by then", "typed", "typed"],
])("%s", async (_, entered, focused) => {
  // Until `rest` is called `autoFocus` waits, which leaves time to put the focus elsewhere first.
  const rest = beginInteraction();
  const { place } = await draw(
    <>
      <TextField label="typed" />
      <TextField label="late" autoFocus />
    </>,
  );
  place.querySelector<HTMLElement>(`[aria-label="${entered}"]`)?.focus();
  rest();
  flushInteractions();
  expect(document.activeElement?.getAttribute("aria-label")).toBe(focused);
});

it("takes what is being written, and neither filters nor cuts it in the field before it is finished", async () => {
  const { input, compose, pick, taken } = await open({
    maxLength: 4,
    filter: (text) => text.replace(/'/g, ""),
  });
  // The filter makes "cheyou" of it and the limit of 4 "chey". The form holds that, while the
  // field still shows all seven characters.
  await compose("che'you");
  expect([input.value, taken()]).toEqual(["che'you", "chey"]);
  await pick("车友车友车");
  expect([input.value, taken()]).toEqual(["车友车友", "车友车友"]);
});

it.each([
  ["decimal", "１２．５", "12.5"],
  ["text", "１２号", "１２号"],
] as const)("takes full width from the keyboard for %s: %s as %s", async (keyboard, typed, held) => {
  const { input, type, taken } = await open({ keyboard });
  await type(typed);
  expect([input.value, taken()]).toEqual([held, held]);
});

it("drops what is being written when its screen puts another text there", async () => {
  const { input, compose, put } = await open({});
  await compose("SUV");
  await put("");
  expect(input.value).toBe("");
});

it("sends by a tap what the input method leaves behind", async () => {
  const { input, compose, pick, tap, sent } = await open({});
  await settle(() => input.focus());
  await compose("li'li");
  // The button sends the text of the form's last drawing, so the form has to be drawn again with
  // "lili" between the blur and the tap's answer. `flushSync` in the field sees to that.
  input.addEventListener("blur", () => void pick("lili"));
  await tap("发送");
  expect(sent()).toEqual(["lili"]);
});

it("has Latin words searched at once, and Pinyin when it has become a word", async () => {
  const { compose, pick, searched } = await open({});
  // "x", "zhuang" and "xin'che" could be Pinyin and are held back. Capitals, three consonants in a
  // row or a second syllable without a mark rule it out for the others.
  for (const word of ["SUV", "bmw", "audi", "x", "zhuang", "xin'che"]) await compose(word);
  await pick("新车");
  await compose("kia");
  // The text stays "kia", yet it is reported again, because the last report called it Pinyin.
  await pick("kia");
  expect(searched()).toEqual(["SUV", "bmw", "audi", "新车", "kia"]);
});

it.each([
  ["a key that submits", 13, ["kia"]],
  ["one that only finishes the word", 229, []],
])("hears %s while a word is being written", async (_, keyCode, submitted) => {
  const heard: string[] = [];
  const { compose, press } = await open({ onSubmit: (text) => heard.push(text) });
  await compose("kia");
  await press(keyCode);
  expect(heard).toEqual(submitted);
});

it.each([
  ["the tap that enters it", "tap", [0, 4]],
  ["no second tap", "tap tap", [2, 2]],
  ["no tap after a long press", "touch focus tap", [2, 2]],
  ["no tap after the keyboard", "focus tap", [2, 2]],
  ["the keyboard", "focus", [0, 4]],
])("marks its text for %s, though Safari sets the caret after a click", async (_, acts, marked) => {
  const { input, type } = await open({ selectOnFocus: true });
  await type("3021");
  const hand = {
    touch: () => input.dispatchEvent(new Event("pointerdown", { bubbles: true })),
    focus: () => input.focus(),
    tap: () => {
      // This must come before the focus: at pointerdown the field notes whether it is being
      // entered or had the focus already.
      hand.touch();
      hand.focus();
      input.click();
      // Undoes the marking done on focus, so after a tap only the marking that the click has
      // delayed can give [0, 4].
      input.setSelectionRange(2, 2);
    },
  };
  for (const act of acts.split(" ")) {
    await settle(hand[act as keyof typeof hand]);
    await new Promise((done) => setTimeout(done));
  }
  expect([input.selectionStart, input.selectionEnd]).toEqual(marked);
});

const digits = (text: string) => /^[\d ]*$/.test(text) && text.replace(/ /g, "");

it.each([
  ["a letter that is refused", "12", "1a|2", "1|2"],
  ["blanks that go", "", "138 0|", "1380|"],
  ["one digit too many", "12345", "129|345", "12|345"],
  ["a piece that is too long", "123", "1789|23", "178|23"],
])("keeps the caret after %s", async (_, before, typed, left) => {
  // "129|345" has six digits for a limit of 5: the "345" behind the caret stays, the 9 before it
  // goes, and the caret is put three from the end.
  const { input, type } = await open({ maxLength: 5, filter: digits });
  await type(before);
  await settle(() => input.focus());
  const caret = typed.indexOf("|");
  input.value = typed.replace("|", "");
  input.setSelectionRange(caret, caret);
  await settle(() => input.dispatchEvent(new Event("input", { bubbles: true })));
  const { value, selectionEnd } = input;
  expect(`${value.slice(0, selectionEnd ?? 0)}|${value.slice(selectionEnd ?? 0)}`).toBe(left);
});

it("keeps what it was given beyond its limit, and takes no more of it", async () => {
  const { input, type, put, taken } = await open({ maxLength: 5 });
  await put("1234567");
  expect(input.value).toBe("1234567");
  // The seven characters already held raise the limit from 5 to 7, so only the eighth is cut.
  // Deleting one is accepted, though 6 is still above 5.
  await type("12345678");
  expect(taken()).toBe("1234567");
  await type("123456");
  expect(taken()).toBe("123456");
});
