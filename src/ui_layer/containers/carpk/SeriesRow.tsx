/*
 * Draws a car series as a row with its picture, name and price range, and opens the series' page
 * on a tap. `openSeries` stands apart from the row so that other views can lead to the same page.
 */
import { widgetPictures } from "@assets/widgets";
import type { CarSerial } from "@components/myCar/carPicker";
import { Thumbnail } from "@components/pictures/Thumbnail";
import { f44, f50, givenText, type Id, ink, openScene, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

export const openSeries = (carSerialId: Id | undefined) => openScene("CarSeriesMain", { carSerialId });

/** "10.58-15.98万" */
function priceRangeOf({ minOfficialPrice, maxOfficialPrice }: CarSerial): string | undefined {
  // "10.58万" and "15.98万" each lose their 万, are joined by a hyphen and get a single 万 at the end.
  // If either price is missing there is no range at all, and the row reads 暂无报价.
  const ends = [minOfficialPrice, maxOfficialPrice].map(givenText);
  return ends.every(Boolean) ? `${ends.map((end) => end?.replace("万", "")).join("-")}万` : undefined;
}

/** A series with its guide prices. It leads to its page. */
export function SeriesRow({ series, picture }: { series: CarSerial; picture: string | undefined }) {
  const prices = priceRangeOf(series);
  return (
    <Touch style={look.row} feedback="underlay" onPress={() => openSeries(series.id)}>
      <Thumbnail source={picture || widgetPictures.noPicture} fit="contain" style={look.picture} />
      <Box style={look.words}>
        <Text lines={2} style={look.name}>
          {series.name}
        </Text>
        <Text style={prices ? look.price : look.none}>{prices ?? "暂无报价"}</Text>
      </Box>
    </Touch>
  );
}

/**
 * The row's style uses this same value, so whoever lays out a list by it gets the height that is
 * really drawn.
 */
export const SERIES_ROW_HEIGHT = scale(360);
const look = styles({
  row: {
    height: SERIES_ROW_HEIGHT,
    margin: `0 ${space.edge}px`,
    ...inRow,
    gap: space.edge,
    borderBottom: `1px solid ${stroke.divider}`,
  },
  picture: { width: scale(380), height: scale(270) },
  words: { flex: 1, gap: space.near },
  name: { fontSize: f50, color: ink.main },
  price: { fontSize: f44, fontWeight: 600, color: ink.red },
  none: { fontSize: f44, color: ink.note },
});
