import { carIcons } from "@assets/myCar";
import { globalstyles } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

interface BrandHistoryProps {
  words: readonly string[];
  onPick: (word: string) => void;
  onClear: () => void;
}

/** Brands that were searched for before, newest first. */
export function BrandHistory({ words, onPick, onClear }: BrandHistoryProps) {
  if (words.length === 0) return null;
  return (
    <Scroll>
      <Box style={look.band} />
      <Box style={look.title}>
        <Icon source={carIcons.clock} size={exchange(50)} color={fc3} />
        <Text style={look.titleText}>历史搜索:</Text>
        <Touch label="清空历史搜索" hitSlop={12} onPress={onClear}>
          <Icon source={carIcons.bin} size={exchange(54)} color={fc3} />
        </Touch>
      </Box>
      <Box style={look.chips}>
        {words.map((word) => (
          <Touch key={word} style={look.chip} onPress={() => onPick(word)}>
            <Text lines={1} style={look.word}>
              {word}
            </Text>
          </Touch>
        ))}
      </Box>
    </Scroll>
  );
}

const { exchange, f44, f46, fc2, fc3, sc9, textNormal } = globalstyles;
const EDGE = exchange(50);
const look = styles({
  band: { height: exchange(30), background: sc9 },
  title: {
    height: exchange(150),
    padding: `0 ${EDGE}px`,
    flexDirection: "row",
    alignItems: "center",
    gap: exchange(16),
  },
  titleText: { flex: 1, fontSize: f46, color: textNormal },
  chips: { padding: `0 ${EDGE}px`, flexDirection: "row", flexWrap: "wrap", gap: exchange(30) },
  chip: {
    maxWidth: "100%",
    height: exchange(96),
    padding: `0 ${exchange(40)}px`,
    justifyContent: "center",
    borderRadius: exchange(48),
    background: sc9,
  },
  word: { fontSize: f44, color: fc2 },
});
