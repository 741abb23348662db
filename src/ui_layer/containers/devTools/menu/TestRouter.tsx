/*
 * Draws the developers' menu from two lists of entries: `ENTRIES` scroll, and `PINNED_ENTRIES`
 * stay below them. A tap goes through `choose`, which either runs the entry's action or pushes its
 * scene. Actions reach the screen only through `menu`, which can close it or show the keyboard.
 */
import { NumericKeyboard } from "@components/forms/NumericKeyboard";
import { ink, space, stroke } from "@globals";
import { hairline } from "@platform/device";
import { router } from "@platform/router/Router";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { TextField } from "@platform/view/TextField";
import { Touch } from "@platform/view/Touch";
import { createRef } from "react";
import { common } from "../looks";
import { ENTRIES, type Entry, type Menu, PINNED_ENTRIES } from "./entries";

/** The developers' way to nearly every screen. */
export default class TestRouter extends Screen {
  private readonly keyboard = createRef<NumericKeyboard>();
  private readonly menu: Menu = {
    close: this.closeScene,
    // The ref is read at the time of the tap, since it is still empty when this object is built.
    showKeyboard: () => this.keyboard.current?.show(""),
  };

  /**
   * Sample parameters are made here, on each tap, and an entry without them pushes its scene with
   * `undefined`.
   */
  private choose(entry: Entry): void {
    if ("run" in entry) entry.run(this.menu);
    // Not by `openScene`, which rightly refuses records that are incomplete on purpose.
    else router.push(entry.scene, entry.params?.());
  }

  /**
   * An arrow function, because it is handed to `map` unbound and needs `this`. The label is also
   * the React key, so it must be unique within its list.
   */
  private renderEntry = (entry: Entry) => (
    <Touch key={entry.label} style={look.entry} onPress={() => this.choose(entry)}>
      <Text style={look.label}>{entry.label}</Text>
    </Touch>
  );

  override render() {
    return (
      <Box style={[common.page, look.page]}>
        <Scroll>
          <Box style={look.grid}>{ENTRIES.map(this.renderEntry)}</Box>
        </Scroll>
        <Box style={[look.grid, look.foot]}>{PINNED_ENTRIES.map(this.renderEntry)}</Box>
        <TextField placeholder="直播间id" style={[common.field, look.field]} />
        <NumericKeyboard ref={this.keyboard} />
      </Box>
    );
  }
}

const look = styles({
  page: { paddingTop: 20 },
  grid: { flexDirection: "row", flexWrap: "wrap", rowGap: 10, padding: "10px 0" },
  entry: { width: 90, minHeight: 30, paddingLeft: 20, justifyContent: "center" },
  label: { fontSize: 12, color: ink.link },
  foot: { borderTop: `${hairline}px solid ${stroke.divider}` },
  field: { margin: `0 20px ${space.block}px` },
});
