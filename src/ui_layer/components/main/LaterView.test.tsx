/*
 * Takes a LaterView through a load that fails and a second one that succeeds, using a page that
 * counts the tabInitClick events it hears. Each load hangs on a promise whose resolver is kept in
 * `arrive`, so the test decides when it ends and can look at the view in between.
 */
import { events } from "@platform/events";
import { Screen } from "@platform/Screen";
import { draw, settle } from "@test/draw";
import { expect, it } from "vitest";
import { LaterView } from "./LaterView";

class Page extends Screen<object, { chosen: number }> {
  override state = { chosen: 0 };
  override componentDidMount() {
    this.listen("tabInitClick", () => this.setState(({ chosen }) => ({ chosen: chosen + 1 })));
  }
  override render() {
    return `chosen ${this.state.chosen}`;
  }
}

it("tells a page that its tab was chosen while its code was on the way, and loads again after a failure", async () => {
  let arrive = () => {};
  let lost = true;
  const load = async () => {
    await new Promise<void>((done) => {
      arrive = done;
    });
    if (lost) throw new Error("offline");
    return { default: Page };
  };
  const view = await draw(<LaterView tab={1} load={load} />);
  await settle(() => events.emit("tabInitClick", 2));
  // The 2 before this is another tab's and is ignored; this one matches `tab` and starts the load.
  await settle(() => events.emit("tabInitClick", 1));
  await settle(() => arrive());
  lost = false;
  await view.tap("重新加载");
  expect(view.text(), "while it loads again").toBe("");
  await settle(() => arrive());
  // The page was not mounted for the first event: the 1 comes from LaterView emitting it again
  // once the page stands.
  expect(view.text()).toBe("chosen 1");
  await settle(() => events.emit("tabInitClick", 1));
  expect(view.text()).toBe("chosen 2");
});
