import { f46, ground, ink, stroke } from "@globals";
import { Screen } from "@platform/Screen";
import type { Stop } from "@platform/stop";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";
import { ArrowLabel } from "./ArrowLabel";

export interface Filter {
  label: string;
  /** Says in grey, before the label, what it chooses. */
  caption?: string;
  /** What a screen reader says of a label that is only an icon. */
  name?: string;
  /** It narrows or orders the list at present. */
  active?: boolean | undefined;
  /** What drops down, mostly an `OptionList`; drawn anew at each opening. Without it the label is a button. */
  panel?: (close: () => void) => ReactNode;
  /** In place of the arrow. */
  icon?: string;
  /** Hears every tap on the label. */
  onPress?: () => void;
}

interface DropDownFiltersProps {
  filters: readonly Filter[];
  /** The place of the filter whose panel is down at the start. */
  firstOpen?: number | undefined;
  /** What is filtered; the open panel drops down over it. */
  children: ReactNode;
}

/** A bar of labels with arrows, and below it the panel of one of them. */
export class DropDownFilters extends Screen<DropDownFiltersProps, { open: number | undefined }> {
  override state: { open: number | undefined } = { open: this.props.firstOpen };
  private stopCatching: Stop | undefined;

  close = (): void => this.show(undefined);

  /** The back key is caught from the opening on, so that it comes here before the screen's own handler. */
  private show(open: number | undefined) {
    this.stopCatching?.();
    if (open !== undefined) this.stopCatching = this.onBack(this.close);
    this.setState({ open });
  }

  private press(index: number, { panel, onPress }: Filter) {
    this.show(panel && index !== this.state.open ? index : undefined);
    onPress?.();
  }

  override render() {
    const { filters, children } = this.props;
    const { open } = this.state;
    const panel = open === undefined ? undefined : filters[open]?.panel;
    return (
      <>
        <Box style={look.bar} role="tablist">
          {filters.map((filter, index) => (
            <Label key={index} {...filter} open={index === open} onPress={() => this.press(index, filter)} />
          ))}
        </Box>
        <Box style={look.body}>
          {panel && (
            <Box style={look.over}>
              <Box key={open} style={look.panel}>
                {panel(this.close)}
              </Box>
              <Touch style={look.shade} feedback="none" label="关闭" onPress={this.close} />
            </Box>
          )}
          <Box style={look.filtered}>{children}</Box>
        </Box>
      </>
    );
  }
}

function Label({ label, caption, name, active, panel, icon, open, onPress }: Filter & { open: boolean }) {
  return (
    <Touch
      style={look.label}
      label={name ?? (label || "筛选")}
      role="tab"
      checked={panel ? open : active}
      onPress={onPress}
    >
      {caption && <Text style={look.caption}>{caption}</Text>}
      <ArrowLabel text={label} open={open} lit={open || active} icon={icon} arrow={Boolean(panel)} />
    </Touch>
  );
}

const look = styles({
  bar: { flexDirection: "row", borderBottom: `1px solid ${stroke.divider}`, background: ground.card },
  label: {
    // Texts of unequal length stand equally far apart.
    flex: "1 1 auto",
    height: 44,
    padding: "0 1px",
    ...inRow,
    justifyContent: "center",
  },
  caption: {
    marginRight: 12,
    paddingRight: 12,
    borderRight: `1px solid ${stroke.outline}`,
    fontSize: f46,
    color: ink.note,
  },
  body: { flex: 1, contain: "paint" },
  filtered: { flex: 1, isolation: "isolate" },
  over: { position: "absolute", inset: 0, zIndex: 1, background: "rgba(0,0,0,.35)", animation: "appear .2s" },
  panel: {
    maxHeight: "80%",
    borderRadius: "0 0 12px 12px",
    overflow: "hidden",
    background: ground.card,
    animation: "sink .2s",
  },
  shade: { flex: 1, cursor: "default" },
});
