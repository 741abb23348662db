/*
 * Draws car series as a scrolling grid of radio choices and reports the one that is tapped. The
 * panel keeps no state: the parent passes the chosen series in and must pass a new one after
 * `onPick` for the mark to move. One ready-made entry stands for no narrowing and gets an icon in
 * place of a picture.
 */
import { catalogueIcons } from "@assets/qijiandian";
import { GoodsPicture } from "@components/goods/GoodsPicture";
import { f40, type Id, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Scroll } from "@platform/view/Scroll";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

export interface CarSerialLabel {
  id?: Id;
  name?: string;
  image?: string;
}

/**
 * The panel recognises this entry by reference, so this very object has to be in `labels`; a copy
 * with id 0 would be drawn as a goods picture with an empty address.
 */
export const ALL_SERIES: CarSerialLabel = { id: 0, name: "全部", image: "" };

interface CarSerialPanelProps {
  labels: readonly CarSerialLabel[];
  chosen: CarSerialLabel;
  onPick: (series: CarSerialLabel) => void;
}

/** A brand's series to choose from, three in a row. */
export function CarSerialPanel({ labels, chosen, onPick }: CarSerialPanelProps) {
  const cell = (series: CarSerialLabel) => {
    // Compared by id, so a series that was fetched anew still matches. The comparison is strict: 3
    // and "3" differ.
    const isChosen = series.id === chosen.id;
    const color = isChosen ? ink.orange : ink.second;
    return (
      <Touch key={series.id} style={look.cell} role="radio" checked={isChosen} onPress={() => onPick(series)}>
        {series === ALL_SERIES ? (
          <Box style={look.picture}>
            <Icon source={catalogueIcons.allSeries} size={scale(120)} color={color} />
          </Box>
        ) : (
          <GoodsPicture uri={series.image} style={look.picture} />
        )}
        <Text lines={1} style={[look.name, { color }]}>
          {series.name}
        </Text>
      </Touch>
    );
  };
  return (
    <Scroll style={look.panel} contentStyle={look.grid}>
      {labels.map(cell)}
    </Scroll>
  );
}

/**
 * Three rows of three cells fit the panel's greatest height, so a tenth series makes it scroll.
 */
const CELL = scale(390);
const look = styles({
  panel: { flex: "0 1 auto", maxHeight: 3 * CELL },
  grid: { flexDirection: "row", flexWrap: "wrap" },
  cell: { width: "33.33%", height: CELL, ...centred, gap: space.tight },
  picture: { width: scale(330), height: scale(220), ...centred },
  name: { fontSize: f40 },
});
