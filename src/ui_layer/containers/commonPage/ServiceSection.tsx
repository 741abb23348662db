/*
 * Draws one titled block of the service grid: a head with a coloured bar, then the entrances in
 * rows that wrap. Each entrance leads where its advert's jump says. One without a jump is shown
 * but can't be pressed, and one without a picture gets the common service picture.
 */
import type { AdItem } from "@app/services/adverts/adverts";
import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import { commonPagePictures } from "@assets/commonPage";
import { borderColor, f40, f46, lightLine, sc9, scale, textNormal, themeColor } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { centred, inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

interface ServiceSectionProps {
  title: string;
  items: readonly AdItem[];
  /** Stands apart from a section above it. */
  parted: boolean;
}

/**
 * A parted section gets two things, a band of ground above it and a line on top of its head. The
 * entrances are keyed by their index, which is enough as long as a cell keeps no state of its own.
 */
export const ServiceSection = ({ title, items, parted }: ServiceSectionProps) => (
  <Box style={parted && look.parted}>
    <Box style={[look.head, parted && look.lineAbove]}>
      <Box style={look.bar} />
      <Text style={look.title}>{title}</Text>
      <Box style={look.lineBelow} />
    </Box>
    <Box style={look.grid}>
      {items.map(({ imgUrl, text, jump }, index) => (
        <Touch key={index} style={look.cell} disabled={!jump} onPress={() => jumpTo(jump)}>
          <Picture source={imgUrl || commonPagePictures.service} fit="contain" style={look.picture} />
          <Text lines={1} style={look.label}>
            {text}
          </Text>
        </Touch>
      ))}
    </Box>
  </Box>
);

const LINE = `1px solid ${borderColor}`;
/**
 * A cell takes 20% of the width, so five stand in a row and seven entrances make rows of 5 and 2.
 * The insets of the lower line repeat the side padding of the head.
 */
const look = styles({
  parted: { paddingTop: scale(70), background: sc9 },
  head: {
    height: scale(121),
    padding: `0 ${scale(60)}px`,
    ...inRow,
    gap: scale(20),
    background: "#fff",
  },
  lineAbove: { borderTop: LINE },
  lineBelow: {
    position: "absolute",
    left: scale(60),
    right: scale(60),
    bottom: 0,
    borderBottom: `1px solid ${lightLine}`,
  },
  bar: { width: scale(12), height: scale(46), borderRadius: scale(6), background: themeColor },
  title: { fontSize: f46, fontWeight: "bold", color: themeColor },
  grid: { flexDirection: "row", flexWrap: "wrap", background: "#fff" },
  cell: {
    width: "20%",
    height: scale(250),
    padding: "0 2px",
    ...centred,
    gap: scale(20),
  },
  picture: { width: scale(130), height: scale(130) },
  label: { fontSize: f40, color: textNormal },
});
