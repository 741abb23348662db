/*
 * Lays out a pressable row: a picture at the left, and beside it a title of at most two lines over
 * a line of notes. It keeps no state and knows nothing of articles; the caller picks the texts,
 * the marks and what a press does.
 */
import { ArticlePicture, PlayMark } from "@components/discover/pictures";
import { f36, f48, ground, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";

interface NewsRowProps {
  title: string | undefined;
  /**
   * When nothing usable is given, `ArticlePicture` falls back on a placeholder, so the row keeps
   * its shape.
   */
  picture: string | undefined;
  playMark?: boolean;
  /** Below the title, at the left and at the right. */
  notes: readonly [ReactNode, ReactNode];
  /** Before the first note. */
  icon?: string;
  onPress: () => void;
}

/** An article about a car or by a dealer: its picture, its title, and a line of notes. */
export const NewsRow = ({ title, picture, playMark, notes, icon, onPress }: NewsRowProps) => (
  <Touch style={look.area} feedback="underlay" onPress={onPress}>
    <Box style={look.row}>
      <ArticlePicture uri={picture} style={look.picture}>
        {playMark && <PlayMark />}
      </ArticlePicture>
      <Box style={look.words}>
        <Text lines={2} style={look.title}>
          {title}
        </Text>
        <Box style={look.notes}>
          {icon && <Icon source={icon} size={14} color={ink.note} />}
          <Text lines={1} style={[look.note, look.first]}>
            {notes[0]}
          </Text>
          <Text style={look.note}>{notes[1]}</Text>
        </Box>
      </Box>
    </Box>
  </Touch>
);

/**
 * The first note takes the spare width and is cut to one line, which keeps the second at the right
 * edge. The least height of `scale(380)` matches the picture's 320 plus 30 of padding above and
 * below, so a change to one calls for a look at the others.
 */
const look = styles({
  area: { padding: `0 ${scale(50)}px`, background: ground.card },
  row: {
    minHeight: scale(380),
    padding: `${scale(30)}px 0`,
    flexDirection: "row",
    gap: scale(40),
    borderBottom: `1px solid ${stroke.divider}`,
  },
  picture: { width: scale(370), height: scale(320), borderRadius: 4 },
  words: { flex: 1, padding: `${space.tight}px 0`, justifyContent: "space-between" },
  title: { fontSize: f48, color: ink.main },
  notes: { ...inRow, gap: 4 },
  note: { fontSize: f36, whiteSpace: "nowrap", color: ink.note },
  first: { flex: 1 },
});
