/*
 * Puts a title over a `MagnetSlider` and translates between its indexes and the owner's choices,
 * keeping no choice itself.
 */
import { f46, ink, space } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { MagnetSlider } from "./MagnetSlider";

interface ChoiceSliderProps<C> {
  title: string;
  choices: readonly C[];
  /**
   * Compared by identity, so it must be an entry of `choices` itself; a copy would leave nothing
   * marked, and the thumb would stay put.
   */
  chosen: C | undefined;
  onChoose: (choice: C) => void;
}

/** A titled slider whose owner holds the choice. */
export function ChoiceSlider<C extends { name?: string }>(props: ChoiceSliderProps<C>) {
  const { title, choices, chosen, onChoose } = props;
  return (
    <Box style={look.block}>
      <Text style={look.title}>{title}</Text>
      <MagnetSlider
        label={title}
        dataArray={choices.map((choice) => ({ name: choice.name, isDefault: choice === chosen }))}
        sliderCallback={(index) => choices[index] && onChoose(choices[index])}
      />
    </Box>
  );
}

const look = styles({
  block: { paddingBottom: space.edge },
  title: { margin: `0 ${space.edge}px -4px`, fontSize: f46, fontWeight: 600, color: ink.main },
});
