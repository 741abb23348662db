import { draw, settle, write } from "@test/draw";
import { Component, createRef } from "react";
import { expect, it } from "vitest";
import { TextField, type TextFieldProps } from "./TextField";

class Form extends Component<Partial<TextFieldProps>, { text: string }> {
  override state = { text: "" };
  override render() {
    return (
      <TextField {...this.props} value={this.state.text} onChangeText={(text) => this.setState({ text })} />
    );
  }
}

async function open(props: Partial<TextFieldProps>) {
  const form = createRef<Form>();
  const { place } = await draw(<Form ref={form} {...props} />);
  const input = place.querySelector("input");
  if (!input) throw new Error("no field");
  const type = (text: string) => write(input, text);
  const compose = (name: "start" | "end") =>
    settle(() => input.dispatchEvent(new CompositionEvent(`composition${name}`, { bubbles: true })));
  return { input, type, compose, taken: () => form.current?.state.text };
}

it("takes composed Chinese as one change, cut only when it is finished", async () => {
  const { input, type, compose, taken } = await open({
    maxLength: 2,
    filter: (text) => text.replace(/[a-z]/g, ""),
  });
  await compose("start");
  await type("yun ju che");
  expect([input.value, taken()]).toEqual(["yun ju che", ""]);
  await type("车友车");
  await compose("end");
  expect([input.value, taken()]).toEqual(["车友", "车友"]);
});

it("shows the old text when a filter refuses the change", async () => {
  const { input, type, taken } = await open({ filter: (text) => /^\d*$/.test(text) && text });
  await type("12");
  await type("12a");
  expect([input.value, taken()]).toEqual(["12", "12"]);
});
