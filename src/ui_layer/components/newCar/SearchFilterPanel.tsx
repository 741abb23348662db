/*
 * Gathers the conditions of a car search and hands them over when the user confirms. The choices
 * are an array with one place per section, in the order of the sections, and the button groups,
 * the reset and the confirmation all work on it. The slider's prices take another way: they go
 * straight to `callBack` as they change and are not part of the state or of the confirmed text.
 */
import { f36, f46, f50, ground, HelperUtils, ink, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { centred, inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { Component } from "react";
import { FilterButtonGroup } from "./FilterButtonGroup";
import { PriceRangeSlider } from "./PriceRangeSlider";
import type { SliderPrice } from "./priceTrack";
import { BRAND_SECTION, conditionText, type FilterSection } from "./searchConditions";

interface SearchFilterPanelProps {
  /** Read once, as `selectArr` is: create the panel when the conditions are there. */
  searchFiltrateData: readonly FilterSection[];
  /** The chosen place in each section; -1 for none. */
  selectArr?: readonly number[];
  /** Under the search results, or in the car finder, which has its own list of brands. */
  type: "sousuo" | "select";
  /** Shows the price slider. */
  showType?: boolean;
  /** Hears the slider's prices. */
  callBack?: (lowest: SliderPrice, highest: SliderPrice) => void;
  /** Hears every change of the choices, confirmed or not. */
  onChoose?: (choices: readonly number[]) => void;
  /**
   * `lastName` belongs to the last section with a choice. It is "" when nothing is chosen, and
   * undefined when that option has no `name`.
   */
  commitSelectStr: (text: string, lastName: string | undefined) => void;
  didSelectArr?: (choices: readonly number[]) => void;
}

interface State {
  choices: readonly number[];
  /** Each reset brings a new slider. */
  resets: number;
}

const CLICKS = { sousuo: { reset: 111, confirm: 111 }, select: { reset: 120, confirm: 121 } };
/**
 * What `callBack` hears on a reset. The new slider itself shows 0 and "100+", so these two differ
 * from what is on the screen.
 */
export const PRICES_AFTER_RESET = [5, 100] as const;

/** The conditions of a search for new cars: one choice in each section, and a price range. */
export class SearchFilterPanel extends Component<SearchFilterPanelProps, State> {
  /**
   * Must stand above `state`, whose initial value reads it. Later changes of the prop have no
   * effect.
   */
  private readonly sections = this.props.searchFiltrateData;
  override state: State = {
    choices: this.sections.map((_, place) => this.props.selectArr?.[place] ?? -1),
    resets: 0,
  };

  /**
   * Taps and resets both pass through here, so `onChoose` hears of either.
   */
  private setChoices(choices: readonly number[]) {
    this.setState({ choices });
    this.props.onChoose?.(choices);
  }

  /**
   * A new slider doesn't report its prices when it appears, so the reset has to tell `callBack`
   * itself. Nothing is committed until the user confirms.
   */
  private reset = () => {
    HelperUtils.uploadAction(CLICKS[this.props.type].reset);
    this.setChoices(this.sections.map(() => -1));
    this.setState(({ resets }) => ({ resets: resets + 1 }));
    this.props.callBack?.(...PRICES_AFTER_RESET);
  };

  private confirm = () => {
    const { type, commitSelectStr, didSelectArr } = this.props;
    const { choices } = this.state;
    // A choice of -1 finds no option and becomes an empty array, which `flatMap` drops. Choices of
    // [0, -1, 0] leave the options of the first and third sections, and the third is taken: the
    // order is that of the sections, not of the taps.
    const last = this.sections.flatMap(({ data }, place) => data[choices[place] ?? -1] ?? []).at(-1);
    HelperUtils.uploadAction(CLICKS[type].confirm);
    commitSelectStr(conditionText(this.sections, choices), last ? last.name : "");
    didSelectArr?.(choices);
  };

  private section = ({ id, name, data }: FilterSection, place: number) => {
    // The section is hidden but keeps its place in `choices`, so the places of the others still
    // match. A brand given through `selectArr` stays chosen and goes into the confirmation.
    if (id === BRAND_SECTION && this.props.type === "select") return null;
    const { choices } = this.state;
    return (
      <Box key={id}>
        <SectionTitle title={name} />
        <FilterButtonGroup
          type={id}
          dataArr={data}
          chosen={choices[place] ?? -1}
          buttonAction={(choice) =>
            this.setChoices(choices.map((made, at) => (at === place ? choice : made)))
          }
        />
      </Box>
    );
  };

  /**
   * The count of resets is the slider's key, so a reset mounts a new one with its knobs at the
   * ends. The buttons stand outside the scrolling part and stay in view.
   */
  override render() {
    const { showType, callBack } = this.props;
    return (
      <Box style={look.panel}>
        <Scroll style={look.sections} contentStyle={look.content} indicator>
          {showType && (
            <>
              <SectionTitle title="条件筛选" />
              <PriceRangeSlider key={this.state.resets} callBack={callBack} />
              <Text style={look.unit}>(万)</Text>
            </>
          )}
          {this.sections.map(this.section)}
        </Scroll>
        <Box style={look.bar}>
          <Touch style={look.button} onPress={this.reset}>
            <Text style={look.reset}>重置</Text>
          </Touch>
          <Touch style={[look.button, look.red]} onPress={this.confirm}>
            <Text style={look.confirm}>确定</Text>
          </Touch>
        </Box>
      </Box>
    );
  }
}

const SectionTitle = ({ title }: { title: string }) => (
  <Box style={look.heading}>
    <Box style={look.mark} />
    <Text style={look.title}>{title}</Text>
  </Box>
);

/**
 * `minHeight: 0` lets the panel shrink below the height of its content, so that the sections
 * scroll inside it.
 */
const look = styles({
  panel: { flex: "1 1 auto", minHeight: 0, background: ground.card },
  sections: { flex: "1 1 auto" },
  content: { paddingBottom: space.edge },
  heading: { height: 44, padding: `0 ${space.edge}px`, ...inRow, gap: 6 },
  mark: { width: 3, height: 13, borderRadius: 2, background: "#ff7800" },
  title: { fontSize: f46, fontWeight: 600, color: ink.main },
  unit: { alignSelf: "flex-end", marginRight: space.edge, fontSize: f36, color: ink.note },
  bar: { flexDirection: "row", borderTop: `1px solid ${stroke.divider}` },
  button: { flex: 1, height: 48, ...centred },
  red: { background: ground.red },
  reset: { fontSize: f50, color: ink.main },
  confirm: { fontSize: f50, color: ink.onColour },
});
