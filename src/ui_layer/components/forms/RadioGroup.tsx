/*
 * Draws one radio box for each choice and checks the one whose value is identical to the owner's.
 * Labels serve as keys, so no two choices may share one.
 */
import { scale } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { RadioCheckBox } from "./RadioCheckBox";

interface RadioGroupProps<T> {
  choices: readonly { value: T; label: string }[];
  value: T | undefined;
  onChange: (value: T) => void;
}

/** One of a few, side by side. Its owner holds the choice. */
export function RadioGroup<T>({ choices, value, onChange }: RadioGroupProps<T>) {
  // Answering true stops the tapped box from checking itself; it changes once the owner hands over
  // the new `value`.
  const choose = (chosen: T) => {
    onChange(chosen);
    return true;
  };
  return (
    <Box style={look.group}>
      {choices.map((choice) => (
        <RadioCheckBox
          key={choice.label}
          label={choice.label}
          checked={choice.value === value}
          onChange={() => choose(choice.value)}
        />
      ))}
    </Box>
  );
}

const look = styles({
  group: { flexShrink: 1, flexDirection: "row", flexWrap: "wrap", columnGap: scale(70) },
});
