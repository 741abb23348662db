/*
 * Draws cities as a grid of radio chips and leaves the choice to the owner, who passes the chosen
 * index in and hears each tap, also one on the chosen chip.
 */
import { Box } from "@platform/view/Box";
import { type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { PickupCity } from "./places";

interface CityChipsProps {
  cities: readonly PickupCity[];
  /**
   * A place in `cities`, not a city id; an index outside the list checks no chip.
   */
  chosen: number;
  onChoose: (index: number) => void;
  chipStyle: Style;
  chosenStyle: Style;
}

/** Cities to pick one from, four in a row. */
export const CityChips = ({ cities, chosen, onChoose, chipStyle, chosenStyle }: CityChipsProps) => (
  <Box style={look.grid}>
    {cities.map(({ id, name }, index) => (
      <Touch
        key={id}
        role="radio"
        checked={index === chosen}
        style={look.cell}
        onPress={() => onChoose(index)}
      >
        <Text lines={1} style={[chipStyle, index === chosen && chosenStyle]}>
          {name}
        </Text>
      </Touch>
    ))}
  </Box>
);

/**
 * The negative margin offsets the cells' side padding, so the outer chips line up with the edges
 * around the grid.
 */
const look = styles({
  grid: { margin: "0 -4px", flexDirection: "row", flexWrap: "wrap" },
  cell: { width: "25%", minHeight: 44, padding: "0 4px", justifyContent: "center" },
});
