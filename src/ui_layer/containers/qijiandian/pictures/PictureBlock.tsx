/*
 * Draws one category as a heading and a grid of three thumbnails a row, and tells the gallery how
 * tall such a block is before it is drawn. Thumbnails whose row starts at or beyond the given
 * reach show a placeholder, so their pictures are not fetched yet. The calculation and the styles
 * share the same constants.
 */
import { widgetPictures } from "@assets/widgets";
import { Thumbnail } from "@components/pictures/Thumbnail";
import { f44, f50, ground, ink, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

// Design pixels.
const ABOVE = 40;
const HEAD = 215;
/**
 * A picture of 270 and the space below it. Place 7 lies in the third row, which starts at 215 + 2
 * * 304 = 823.
 */
const ROW = 304;
const FOOT = 6;

/**
 * Seven pictures fill three rows: 40 + 215 + 912 + 6 = 1173. An empty category still takes 261 for
 * its heading and margins.
 */
const heightWith = (head: number) => (count: number) => ABOVE + head + ROW * Math.ceil(count / 3) + FOOT;
export const blockHeight = heightWith(HEAD);
/** Jumps count a lower head, and so stop a little before their block. */
export const jumpHeight = heightWith(160);

interface PictureBlockProps {
  title: string;
  pictures: readonly string[];
  /** How far below the block's top pictures are fetched. */
  reach: number;
  /**
   * Counts from zero within this category only; the gallery adds the groups before it.
   */
  onPress: (place: number) => void;
}

/** The thumbnails of one category. */
export const PictureBlock = ({ title, pictures, reach, onPress }: PictureBlockProps) => (
  <Box style={look.block}>
    <Text style={look.title}>
      {title}
      <Text style={look.count}>{`   (${pictures.length}张图)`}</Text>
    </Text>
    <Box style={look.grid}>
      {pictures.map((uri, place) => (
        <Touch key={place} label={`${title}${place + 1}`} onPress={() => onPress(place)}>
          <Thumbnail
            source={scale(HEAD + ROW * Math.floor(place / 3)) < reach ? { uri } : widgetPictures.noPicture}
            imgType="i160"
            style={look.picture}
          />
        </Touch>
      ))}
    </Box>
  </Box>
);

const look = styles({
  block: { marginTop: scale(ABOVE), padding: `0 ${scale(50)}px ${scale(FOOT)}px`, background: ground.card },
  title: { height: scale(HEAD), fontSize: f50, fontWeight: "bold", lineHeight: scale(HEAD), color: ink.main },
  count: { fontSize: f44, fontWeight: "normal", whiteSpace: "pre", color: ink.note },
  grid: {
    display: "grid",
    gridTemplateColumns: `repeat(3, ${scale(358)}px)`,
    gridAutoRows: scale(ROW),
    justifyContent: "space-between",
  },
  picture: { width: scale(358), height: scale(270), borderRadius: 4, background: ground.page },
});
