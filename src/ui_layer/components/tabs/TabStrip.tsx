import { deviceWidth, f46, f50, ground, ink, scale, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { Component, createRef } from "react";

interface TabStripProps {
  titles: readonly string[];
  chosen: number;
  onChoose: (index: number) => void;
  /** The line is as wide as a tab. */
  fullLine?: boolean | undefined;
  /** Rules part the tabs, the line is half as wide as one, and three and a half are in view at most. */
  ruled?: boolean | undefined;
  /** Higher, with larger words: for tabs that part a whole page. */
  large?: boolean;
  /** Hears a tap on the chosen tab. */
  onChooseAgain?: () => void;
}

/** Tabs with a line that slides to the chosen one. They share the width, and scroll where there are many. */
export class TabStrip extends Component<TabStripProps, { held: number | undefined }> {
  override state: { held: number | undefined } = { held: undefined };
  private readonly strip = createRef<Scroll>();

  /** Holds the line between two tabs, or lets it go. */
  holdLine = (held: number | undefined): void => this.setState({ held });

  override componentDidMount() {
    if (this.props.chosen > 0) this.centre(false);
  }

  override componentDidUpdate({ chosen }: TabStripProps) {
    if (chosen !== this.props.chosen) this.centre(true);
  }

  private centre(animated: boolean) {
    const strip = this.strip.current;
    if (!strip) return;
    const { titles, chosen } = this.props;
    const { length, contentLength } = strip.place;
    if (contentLength <= length) return;
    strip.scrollTo(((chosen + 0.5) * contentLength) / titles.length - length / 2, animated);
  }

  override render() {
    const { titles, chosen, onChoose, fullLine, ruled, large, onChooseAgain } = this.props;
    const { held } = this.state;
    const place = { width: `${100 / titles.length}%`, transform: `translateX(${100 * (held ?? chosen)}%)` };
    return (
      <Box style={look.bar} role="tablist">
        <Scroll ref={this.strip} horizontal contentStyle={look.tabs}>
          {titles.map((title, index) => (
            <Touch
              key={title}
              style={[look.tab, ruled && look.ruled, large && look.large]}
              role="tab"
              feedback="none"
              checked={index === chosen}
              onPress={() => (index === chosen ? onChooseAgain?.() : onChoose(index))}
            >
              <Text style={[look.title, large && look.largeTitle, index === chosen && look.chosen]}>
                {title}
              </Text>
            </Touch>
          ))}
          {titles[chosen] !== undefined && (
            <Box style={[look.slider, held === undefined && look.sliding, place]}>
              <Box style={[look.line, fullLine && look.full, ruled && look.half]} />
            </Box>
          )}
        </Scroll>
      </Box>
    );
  }
}

const look = styles({
  bar: { borderBottom: `1px solid ${stroke.divider}`, background: ground.card },
  tabs: { display: "grid", gridAutoFlow: "column", gridAutoColumns: "1fr" },
  tab: { height: 44, padding: "0 10px", ...centred },
  title: { fontSize: f46, color: ink.main, whiteSpace: "nowrap" },
  large: { height: Math.max(44, scale(170)) },
  largeTitle: { fontSize: f50 },
  chosen: { color: ink.red },
  slider: { position: "absolute", left: 0, bottom: 0, alignItems: "center" },
  sliding: { transition: "transform .25s" },
  line: { width: 28, height: 2, borderRadius: 1, background: ground.red },
  ruled: { minWidth: deviceWidth / 3.5, borderRight: `1px solid ${stroke.divider}` },
  half: { width: "50%" },
  full: { width: "100%" },
});
