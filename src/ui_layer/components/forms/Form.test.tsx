/*
 * Tests the form's rules on a bare `Form` first, then the same rules through drawn views, and the
 * radio box and region picker on their own. Sendings are held open by promises whose ends the
 * tests keep in a variable, so that a second tap surely falls into the time of the first. `settle`
 * stands between a change from outside and the next look at the view.
 */
import { TotalBar } from "@components/bars/TotalBar";
import { STAY_BUSY } from "@platform/Sending";
import { draw, settle } from "@test/draw";
import { Component, createRef } from "react";
import { expect, it, vi } from "vitest";
import { type Check, filled, isMobile } from "./checks";
import { Form } from "./Form";
import { FormView } from "./FormView";
import { RadioCheckBox } from "./RadioCheckBox";
import { type Region, RegionPicker } from "./RegionPicker";

const start = { name: "", mobile: "", company: false, licence: "" };
/**
 * The order matters: the cases below expect the earliest failing check to be the one that is told.
 */
const checks: Check<typeof start>[] = [
  { field: "name", test: filled, message: "姓名" },
  { field: "mobile", test: isMobile, message: "手机" },
  { field: "licence", when: ({ company }) => company, test: filled, message: "执照" },
];
/**
 * Enough of a host for a `Form` that no screen draws; it is called after each change.
 */
const host = { forceUpdate() {} };

// With nothing entered both name and mobile fail, but only the name is told. The last case has no
// licence either, yet passes, because that check applies only to a company.
it.each<[Partial<typeof start>, string[]]>([
  [{}, ["姓名"]],
  [{ name: "李", mobile: "138", company: true }, ["手机"]],
  [{ name: "李", mobile: "13800000000", company: true }, ["执照"]],
  [{ name: "李", mobile: "13800000000" }, []],
])("tells the first failure of %j, and sends only without one", async (entries, failures) => {
  const told: string[] = [];
  const send = vi.fn();
  await new Form(host, { start: { ...start, ...entries }, checks, tell: (text) => told.push(text) }).submit(
    send,
  );
  expect(told).toEqual(failures);
  // A case has one failure or none, so this expects 0 or 1 sendings.
  expect(send).toHaveBeenCalledTimes(1 - failures.length);
});

it("takes a late answer only where the user hasn't been", () => {
  const form = new Form(host, { start });
  form.set("name", "李");
  // Back at its starting value, the name still counts as touched, so the answer's name is dropped
  // below. The null licence is skipped as well.
  form.set("name", "");
  form.fill({ name: "王", mobile: "13800000000", licence: null });
  expect(form.values).toEqual({ ...start, mobile: "13800000000" });
  // The only touched field equals its untouched value, and filling in the mobile moved that
  // field's untouched value along.
  expect(form.changed).toBe(false);
  // Emptying the mobile is a change now, since it is compared with the filled-in number and not
  // with the empty start.
  form.setAll({ mobile: "" });
  expect(form.changed).toBe(true);
});

class Page extends Component<{ send: () => unknown }> {
  /**
   * The page is the form's host, so typing and the busy state draw it anew.
   */
  form = new Form(this, { start });
  override render() {
    const rows = [{ field: "name", label: "姓名", hint: "" }] as const;
    return <FormView form={this.form} rows={rows} submitText="保存" onSubmit={this.props.send} />;
  }
}

it("sends what was typed once at a time, and again after a sending that broke", async () => {
  // Replaced by the reject function of the latest sending once `send` is called.
  let fail = (_: Error) => {};
  const send = vi.fn(() => new Promise((_, reject) => (fail = reject)));
  const page = createRef<Page>();
  const view = await draw(<Page ref={page} send={send} />);
  await view.type("李");
  const first = page.current?.form.submit(send);
  // Can be awaited while the first sending is still open, because a refused call ends at once. The
  // tap after it meets the same guard through the button.
  await page.current?.form.submit(send);
  await view.tap("保存");
  expect(send.mock.calls).toEqual([[{ ...start, name: "李" }]]);
  fail(new Error("lost"));
  // The failure reaches whoever called `submit`, and the form is free again afterwards.
  await expect(first).rejects.toThrow("lost");
  await settle();
  await view.tap("保存");
  expect(send).toHaveBeenCalledTimes(2);
});

it("keeps the bar busy through a redraw, frees it after a refusal, and never after the hand-over", async () => {
  let end = (_?: unknown) => {};
  const order = vi.fn(() => new Promise((resolve) => (end = resolve)));
  const bar = (total: number) => <TotalBar label="应付：" total={total} text="提交订单" onPress={order} />;
  const view = await draw(bar(5));
  await view.tap("提交订单");
  await view.redraw(bar(6));
  await view.tap("提交订单");
  expect(order).toHaveBeenCalledTimes(1);
  // The first round ends the first order, and the tap starts a second. The next round ends that
  // one with `STAY_BUSY`, and the tap does nothing, so the count is 2 both times.
  for (const outcome of [undefined, STAY_BUSY]) {
    await settle(() => end(outcome));
    await view.tap("提交订单");
    expect(order).toHaveBeenCalledTimes(2);
  }
});

// An answer of true leaves the box unchecked, so the second tap asks again. Once checked, the box
// no longer calls its owner.
it.each([
  ["takes the tap", undefined, "true", 1],
  ["declines it", true, "false", 2],
])("checks a radio box, and never unchecks it, when its owner %s", async (_, answer, checked, calls) => {
  const onChange = vi.fn(() => answer);
  const view = await draw(<RadioCheckBox label="设为默认" onChange={onChange} />);
  await view.tap("设为默认");
  await view.tap("设为默认");
  expect(view.place.querySelector("[role=radio]")?.getAttribute("aria-checked")).toBe(checked);
  expect(onChange).toHaveBeenCalledTimes(calls);
});

const sellers = [
  { id: 1, name: "广东省", children: [{ id: 2, name: "广州市" }] },
  { id: 3, name: "海南省" },
];

// Names that aren't found, or aren't given, fall back to the first entry of their level. A
// province without children ends the path early, even with two levels asked for.
it.each<[Region[] | undefined, string[], string]>([
  [undefined, ["北京", "北京市", "朝阳区"], "北京 北京市 朝阳区"],
  [undefined, ["重庆", "重庆市", "奉节县"], "重庆 重庆市 奉节县"],
  [undefined, ["广东省", "没有市"], "广东省 广州市 荔湾区"],
  [sellers, [], "广东省 广州市"],
  [sellers, ["海南省"], "海南省"],
])("picks a region (%#)", async (regions, names, chosen) => {
  const picker = createRef<RegionPicker>();
  let picked = "";
  const done = (path: Region[]) => (picked = path.map(({ name }) => name).join(" "));
  const view = await draw(
    <RegionPicker ref={picker} {...(regions && { regions, levels: 2 })} onDone={done} />,
  );
  await settle(() => picker.current?.open(names));
  await view.tap("确定");
  expect(picked).toBe(chosen);
});
