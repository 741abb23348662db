/*
 * Lets the user slide in whole steps over named choices and reports each step by its index. The
 * state holds two places: the one last marked by the caller and the one where the thumb stands. A
 * drag changes only the second, so it survives redraws until the caller marks another entry.
 */
import { f40, givenList, givenText, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Slider } from "@platform/view/Slider";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Component } from "react";

interface MagnetSliderProps {
  /** The thumb stands on the last one that is marked. */
  dataArray?: readonly { name?: string | undefined; isDefault?: boolean | undefined }[];
  /** Hears every step. */
  sliderCallback?: (index: number) => void;
  label?: string;
}

interface State {
  /** Where the caller has put the thumb. */
  currentValue: number;
  /** Where it stands now. */
  position: number;
}

/** A slider that moves in whole steps over a few named choices. */
export class MagnetSlider extends Component<MagnetSliderProps, State> {
  override state = { currentValue: 0, position: 0 };

  /**
   * React runs this before each render, also after a drag. With mark 2 and the thumb dragged to 0,
   * an unchanged mark returns null and the thumb stays at 0; a new mark moves both places. A list
   * without a mark changes nothing.
   */
  static getDerivedStateFromProps({ dataArray }: MagnetSliderProps, { currentValue }: State) {
    const marked = givenList(dataArray).findLastIndex(({ isDefault }) => isDefault);
    return marked < 0 || marked === currentValue ? null : { currentValue: marked, position: marked };
  }

  /** Forgets where the user has dragged to. */
  forceUpdateSlideView = (): void => this.setState(({ currentValue }) => ({ position: currentValue }));

  private move = (position: number) => {
    this.setState({ position });
    this.props.sliderCallback?.(position);
  };

  override render() {
    // Four names give the steps 0 to 3; an empty list leaves 0 as the only one.
    const names = givenList(this.props.dataArray).map(({ name }) => givenText(name));
    const { position } = this.state;
    return (
      <Box style={look.slider}>
        <Slider
          value={position}
          most={Math.max(0, names.length - 1)}
          passed="#f98700"
          ahead="#eaeaea"
          label={this.props.label}
          valueText={names[position]}
          onChange={this.move}
        />
        <Box style={look.names}>
          {names.map((name, place) => (
            <Text key={name} style={[look.name, place === position && look.reached]}>
              {name}
            </Text>
          ))}
        </Box>
      </Box>
    );
  }
}

/**
 * `pointerEvents` is off for the names, so they don't catch touches where the negative margin
 * moves them under the slider.
 */
const look = styles({
  slider: { marginInline: space.edge },
  names: {
    margin: "-6px -6px 0",
    flexDirection: "row",
    justifyContent: "space-between",
    pointerEvents: "none",
  },
  name: { minWidth: scale(125), fontSize: f40, color: ink.note, textAlign: "center" },
  reached: { fontWeight: 600, color: ink.orange },
});
