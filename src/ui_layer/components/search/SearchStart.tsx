/*
 * Shows hot keywords as chips and earlier searches as rows, with a band between them when both
 * exist. It tells hot words that are not known yet from a list known to be empty, and shows the
 * hint to start typing only in the second case. It changes neither list itself: picks and the wish
 * to clear go to the caller, who passes new lists back.
 */
import { icons } from "@assets/icons";
import { EmptyListView } from "@components/states/EmptyListView";
import { f44, f46, fc2, fc3, lightLine, sc9, scale, textNormal } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Scroll } from "@platform/view/Scroll";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { WordChips } from "./WordChips";

interface SearchStartProps {
  /** What others search for; undefined until that is known. */
  hot: readonly string[] | undefined;
  /** What the user searched for, newest first. */
  searched: readonly string[];
  /**
   * Chips and rows both report here, with the word alone, so the caller can't tell which of the
   * two was tapped.
   */
  onPick: (word: string) => void;
  onDelete: () => void;
}

/** What a search screen offers before anything is typed. */
export function SearchStart({ hot = NONE, searched, onPick, onDelete }: SearchStartProps) {
  // With `hot` undefined and no earlier searches the screen stays blank, as the answer may still
  // come. With `hot` as an empty list of the caller's own, the same 0 + 0 words bring up the hint.
  if (hot !== NONE && hot.length + searched.length === 0) {
    return <EmptyListView contextText="输入关键字开始搜索" />;
  }
  return (
    <Scroll>
      {hot.length > 0 && <HotKeywords words={hot} onPick={onPick} />}
      {hot.length > 0 && searched.length > 0 && <Box style={look.band} />}
      {searched.length > 0 && <SearchedWords words={searched} onPick={onPick} onDelete={onDelete} />}
    </Scroll>
  );
}

/**
 * This one array marks hot words as unknown and is compared by identity. A fresh `[]` as the
 * default would never equal it, and the hint would show while the words are still awaited.
 */
const NONE: readonly string[] = [];

interface WordsProps {
  words: readonly string[];
  onPick: (word: string) => void;
}

const HotKeywords = ({ words, onPick }: WordsProps) => (
  <Box style={look.section}>
    <Text style={look.title}>热门搜索</Text>
    <WordChips words={words} onPick={onPick} style={look.chips} />
  </Box>
);

/**
 * The word is the key of its row, so `words` must hold no duplicates. The dividing line sits on
 * top of each row but the first.
 */
const SearchedWords = ({ words, onPick, onDelete }: WordsProps & { onDelete: () => void }) => (
  <Box style={look.section}>
    <Box style={look.head}>
      <Text style={look.title}>历史搜索</Text>
      <Touch label="清空搜索记录" hitSlop={12} onPress={onDelete}>
        <Icon source={icons.bin} size={scale(54)} color={fc3} />
      </Touch>
    </Box>
    {words.map((word, index) => (
      <Touch
        key={word}
        style={[look.row, index > 0 && look.parted]}
        feedback="underlay"
        onPress={() => onPick(word)}
      >
        <Text lines={1} style={look.rowText}>
          {word}
        </Text>
      </Touch>
    ))}
  </Box>
);

/**
 * The sections have no side padding of their own, so title, rows and bin each keep this distance.
 */
const EDGE = scale(50);
const look = styles({
  band: { height: scale(30), background: sc9 },
  section: { padding: `${scale(50)}px 0 ${scale(30)}px` },
  head: { paddingRight: EDGE, ...inRow, justifyContent: "space-between" },
  title: { padding: `0 ${EDGE}px`, fontSize: f46, fontWeight: 600, color: textNormal },
  chips: { paddingTop: scale(40) },
  row: { height: scale(130), margin: `0 ${EDGE}px`, justifyContent: "center" },
  parted: { borderTop: `1px solid ${lightLine}` },
  rowText: { fontSize: f44, color: fc2 },
});
