/*
 * Puts a one-filter drop-down over the list handed in as children, so that the buyer can narrow it
 * to one car series. The chosen place comes down from the caller as a number. The panel copies it
 * when it opens, marks the tapped cell in its own state, and a moment later closes and reports the
 * new place upwards. Nothing is filtered here: the caller has to act on the reported number.
 */
import { dealerIcons } from "@assets/dealer";
import { DropDownFilters, type Filter } from "@components/filters/DropDownFilters";
import { Thumbnail } from "@components/pictures/Thumbnail";
import { f40, givenText, ink, scale } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Scroll } from "@platform/view/Scroll";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";
import type { AgencyCarSerialItem } from "../records";

/**
 * Serves both as the filter's label and as the name of the first cell.
 */
const ALL_SERIES = "全部车系";
const HIGHLIGHT = "#ff7800";
/** The tapped cell is seen marked before the panel closes. */
const MARKED_MS = 100;

interface SeriesChoice {
  /** Undefined until they have come. */
  series: readonly AgencyCarSerialItem[] | undefined;
  /** 0 for all series, else the place of one, from 1. */
  chosen: number;
  onItemPress: (position: number) => void;
}

/** Narrows the list in it to one series. */
export function AgencyCarListContainerHeader({
  children,
  ...choice
}: SeriesChoice & { children: ReactNode }) {
  // The label stays the same when a series is chosen; only the active flag tells the two cases
  // apart.
  const filter: Filter = {
    caption: "车系",
    label: ALL_SERIES,
    active: choice.chosen > 0,
    panel: (close) => <AgencyCarListHeaderCarSeriesList {...choice} close={close} />,
  };
  return <DropDownFilters filters={[filter]}>{children}</DropDownFilters>;
}

class AgencyCarListHeaderCarSeriesList extends Screen<
  SeriesChoice & { close: () => void },
  { marked: number }
> {
  /**
   * Taken once, when the panel is created. A later change of the chosen prop doesn't move the
   * mark.
   */
  override state = { marked: this.props.chosen };

  private press(position: number) {
    this.setState({ marked: position });
    // The mark is read when the delay ends, not when it starts: a second tap within it decides
    // what is reported.
    this.later(MARKED_MS, () => {
      this.props.close();
      this.props.onItemPress(this.state.marked);
    });
  }

  override render() {
    const { series } = this.props;
    // The entry for all series takes place 0 and pushes the others up by one, so place 3 means
    // series[2]. Until the series have come the panel is empty, without even that entry.
    const entries: AgencyCarSerialItem[] = series ? [{ id: 0, name: ALL_SERIES }, ...series] : [];
    return (
      <Scroll style={look.panel} contentStyle={look.grid}>
        {entries.map((entry, position) => (
          <Cell
            key={entry.id}
            {...entry}
            marked={position === this.state.marked}
            onPress={() => this.press(position)}
          />
        ))}
      </Scroll>
    );
  }
}

/**
 * An entry without a picture, as the one for all series is, gets the icon, which takes the
 * highlight too.
 */
const Cell = ({
  name,
  image,
  marked,
  onPress,
}: AgencyCarSerialItem & { marked: boolean; onPress: () => void }) => (
  <Touch style={look.cell} role="radio" checked={marked} onPress={onPress}>
    {image ? (
      <Thumbnail source={{ uri: givenText(image) }} fit="contain" style={look.picture} />
    ) : (
      <Box style={look.picture}>
        <Icon source={dealerIcons.all} size={scale(120)} color={marked ? HIGHLIGHT : ink.note} />
      </Box>
    )}
    <Text lines={1} style={[look.name, marked && look.marked]}>
      {givenText(name)}
    </Text>
  </Touch>
);

const look = styles({
  panel: { flex: "0 1 auto" },
  grid: { flexDirection: "row", flexWrap: "wrap" },
  cell: { width: "33.33%", minHeight: scale(400), ...centred },
  picture: { width: scale(300), height: scale(220), ...centred },
  name: { fontSize: f40, color: ink.second },
  marked: { color: HIGHLIGHT },
});
