/*
 * Shows one large letter in the middle of the screen, steered through a ref by `showLetter` and
 * `hide`. It starts hidden and draws nothing while hidden.
 */
import { deviceWidth, isAndroid, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Component } from "react";

const HOT_SECTIONS = ["热门品牌", "热门城市"];

/** The large letter over a lettered list while a finger moves along its index. */
export class LetterTip extends Component<object, { letter: string; hidden: boolean }> {
  override state = { letter: "", hidden: true };

  showLetter = (section: string): void => {
    const letter = HOT_SECTIONS.includes(section) ? "热" : section;
    // A finger on one key may report it many times, so only a change is drawn. `hide` keeps the
    // letter, hence the check of `hidden`: without it "B", `hide`, "B" would stay blank.
    if (this.state.hidden || letter !== this.state.letter) this.setState({ letter, hidden: false });
  };

  hide = (): void => {
    if (!this.state.hidden) this.setState({ hidden: true });
  };

  override render() {
    if (this.state.hidden) return null;
    return (
      <Box style={look.tip}>
        <Text style={look.letter}>{this.state.letter}</Text>
      </Box>
    );
  }
}
/** @public */
export default LetterTip;

const SIDE = scale(240);
/**
 * Half of this comes off `top`, so with 44 the tip's centre lies 22px above the 50vh line of its
 * container.
 */
const NAVIGATION_BAR = isAndroid ? 44 : 64;
const look = styles({
  tip: {
    position: "absolute",
    left: (deviceWidth - SIDE) / 2,
    top: `calc(50vh - ${(SIDE + NAVIGATION_BAR) / 2}px)`,
    width: SIDE,
    height: SIDE,
    ...centred,
    borderRadius: 5,
    backgroundColor: "rgba(0,0,0,.5)",
    pointerEvents: "none",
  },
  letter: { fontSize: scale(180), lineHeight: SIDE, color: "#fff" },
});
