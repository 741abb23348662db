/*
 * Sets words out as rounded chips that wrap over several lines, and reports the tapped word to the
 * caller.
 */
import { f44, fc2, sc9, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

/**
 * Each word is also the key of its chip, so duplicates must be removed before they get here.
 */
interface WordChipsProps {
  words: readonly string[];
  onPick: (word: string) => void;
  style?: Style;
}

/** Words to search for at a tap. */
export const WordChips = ({ words, onPick, style }: WordChipsProps) => (
  <Box style={[look.chips, style]}>
    {words.map((word) => (
      <Touch key={word} style={look.chip} onPress={() => onPick(word)}>
        <Text lines={1} style={look.word}>
          {word}
        </Text>
      </Touch>
    ))}
  </Box>
);

/**
 * The radius is half the height of 32. A long word makes its chip no wider than the row, and its
 * text keeps to one line.
 */
const look = styles({
  chips: { padding: `0 ${scale(50)}px`, flexDirection: "row", flexWrap: "wrap", gap: "12px 10px" },
  chip: {
    maxWidth: "100%",
    height: 32,
    padding: `0 ${scale(40)}px`,
    justifyContent: "center",
    borderRadius: 16,
    background: sc9,
  },
  word: { fontSize: f44, color: fc2 },
});
