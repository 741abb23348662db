/*
 * Shows earlier search words as chips under a title with a button that clears them. It holds no
 * state: a tapped word goes to `onPick` and a clearing tap to `onClear`, and the display changes
 * when the caller hands in other words.
 */
import { icons } from "@assets/icons";
import { WordChips } from "@components/search/WordChips";
import { f46, fc3, sc9, scale, textNormal } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Scroll } from "@platform/view/Scroll";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

interface BrandHistoryProps {
  words: readonly string[];
  onPick: (word: string) => void;
  onClear: () => void;
}

/** Brands that were searched for before, newest first. */
export function BrandHistory({ words, onPick, onClear }: BrandHistoryProps) {
  // With no words the title and its clear button go too, not just the chips.
  if (words.length === 0) return null;
  return (
    <Scroll>
      <Box style={look.band} />
      <Box style={look.title}>
        <Icon source={icons.clock} size={scale(50)} color={fc3} />
        <Text style={look.titleText}>历史搜索:</Text>
        <Touch label="清空历史搜索" hitSlop={12} onPress={onClear}>
          <Icon source={icons.bin} size={scale(54)} color={fc3} />
        </Touch>
      </Box>
      <WordChips words={words} onPick={onPick} />
    </Scroll>
  );
}

const EDGE = scale(50);
/**
 * The title's text takes the free width, which pushes the clear button to the far end.
 */
const look = styles({
  band: { height: scale(30), background: sc9 },
  title: { height: scale(150), padding: `0 ${EDGE}px`, ...inRow, gap: scale(16) },
  titleText: { flex: 1, fontSize: f46, color: textNormal },
});
