/*
 * Holds the small views and text styles that the message scenes have in common, so that lists,
 * samples and search look alike.
 */
import { messagePictures } from "@assets/message";
import { RowArrow } from "@components/rows/RowArrow";
import { EmptyListView } from "@components/states/EmptyListView";
import { ink, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { centred, inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

export const NoMessages = () => <EmptyListView contextText="暂无消息" picture={messagePictures.empty} />;

/** Stands above a message's card. */
export const TimeBand = ({ time }: { time: string }) => (
  <Box style={look.band}>
    <Text style={type.note}>{time}</Text>
  </Box>
);

/**
 * Fixes one size for the arrow at the end of a row.
 */
export const Arrow = () => <RowArrow size={scale(52)} />;

/**
 * Exported as a value named `type`: in `import { layout, type }` it is this object, not the
 * keyword.
 */
export const type = styles({
  title: { fontSize: scale(48), fontWeight: 600, color: ink.main },
  text: { fontSize: scale(42), color: ink.second },
  note: { fontSize: scale(38), color: ink.note },
});

/**
 * `wide` and `words` take the width that their neighbours in a `line` leave; `words` also spaces
 * what is stacked inside it.
 */
export const layout = styles({
  line: { ...inRow, gap: scale(36) },
  wide: { flex: 1 },
  words: { flex: 1, gap: scale(16) },
});

/**
 * The minimum height keeps the gap above a card even when the time is empty, as it is for an
 * unreadable one.
 */
const look = styles({ band: { minHeight: scale(150), ...centred } });
