/*
 * Draws a row of tabs and keeps the selected place in its own state. A tap goes through pick,
 * which updates the state and then tells callback; a parent that holds a ref can call
 * changShowIndex to move the selection silently. Titles are used as React keys, so they must be
 * unique.
 */
import { fc1, globalstyles, scale, themeColor } from "@globals";
import { Box } from "@platform/view/Box";
import { centred, inRow, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { Component, Fragment, type ReactNode } from "react";

interface TitleTypeTabBarProps {
  types: readonly string[];
  /** The tab selected at the start; -1 is the first too. */
  initIndex?: number;
  /** Hears the tab that the user picks, unless it is selected already. */
  callback?: (index: number) => void;
  /**
   * False turns off taps only; changShowIndex still moves the selection.
   */
  touchable?: boolean;
  titleStyle?: Style;
  viewStyle?: Style;
  /** Stands between neighbouring tabs. */
  renderSeperator?: () => ReactNode;
}

/** Tabs in the place of a title. */
export class TitleTypeTabBar extends Component<TitleTypeTabBarProps, { shown: number }> {
  /**
   * Read once, when the component is created, so a later initIndex has no effect. Math.max turns
   * -1 into 0, but there is no upper limit: 5 with three types leaves no tab selected.
   */
  override state = { shown: Math.max(this.props.initIndex ?? 0, 0) };

  /** Selects a tab without telling of it. */
  changShowIndex = (shown: number): void => this.setState({ shown });

  private pick(index: number) {
    // A tap on the selected tab stops here, so callback hears real changes only.
    if (index === this.state.shown) return;
    this.changShowIndex(index);
    this.props.callback?.(index);
  }

  override render() {
    const { types, touchable = true, titleStyle, viewStyle, renderSeperator } = this.props;
    return (
      <Box style={[look.strip, viewStyle]} role="tablist">
        {types.map((title, index) => {
          // Decides the colour, the checked state and the line below the title. That line grows
          // with the title's length: two characters give scale(120), three give scale(180).
          const selected = index === this.state.shown;
          return (
            <Fragment key={title}>
              {index > 0 && renderSeperator?.()}
              <Touch
                role="tab"
                checked={selected}
                disabled={!touchable}
                feedback="none"
                style={look.tab}
                onPress={() => this.pick(index)}
              >
                <Text style={[look.title, titleStyle, selected && look.selected]}>{title}</Text>
                {selected && <Box style={[look.line, { width: scale(60 * title.length) }]} />}
              </Touch>
            </Fragment>
          );
        })}
      </Box>
    );
  }
}

const { f58 } = globalstyles;
const look = styles({
  strip: { width: 120, height: 44, ...inRow },
  tab: { flex: 1, height: "100%", ...centred },
  title: { fontSize: f58, color: fc1 },
  selected: { color: themeColor },
  line: { position: "absolute", bottom: scale(16), height: 2, borderRadius: 1, background: themeColor },
});
