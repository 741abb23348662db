/*
 * Draws the plain pieces around the comparison list: the button that adds a car, the notice for an
 * empty list and the button that starts comparing. They keep no state; the owner passes the
 * handlers and says whether enough cars are ticked.
 */
import { carpkIcons } from "@assets/carpk";
import { EmptyListView } from "@components/states/EmptyListView";
import { f46, f50, ground, ink, phoneBars, scale, settings, space } from "@globals";
import { Icon } from "@platform/view/Icon";
import { centred, inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

export const AddCarButton = ({ onPress }: { onPress: () => void }) => (
  <Touch style={look.add} onPress={onPress}>
    <Icon source={carpkIcons.add} size={18} color={ink.red} />
    <Text style={look.addText}>添加对比车型</Text>
  </Touch>
);

export const NoCars = () => (
  <EmptyListView
    picture={`${settings.pictureHost}/m_station/car_comparison/pk-nothing.png`}
    contextText="车型库空空的！试试添加车型对比吧"
  />
);

/** It answers while it is grey too, and says what is missing. */
export const CompareButton = ({ ready, onPress }: { ready: boolean; onPress: () => void }) => (
  <Touch style={[look.compare, ready && look.ready]} onPress={onPress}>
    <Text style={[look.compareText, ready && look.readyText]}>开始对比</Text>
  </Touch>
);

/**
 * The compare button is at least 45px high, even where scale(160) comes out smaller. The bar at
 * the phone's bottom is added to the height and again as padding, so the text stays centred above
 * it while the colour reaches the edge.
 */
const look = styles({
  add: {
    height: 44,
    margin: `${space.edge}px ${space.edge}px ${space.near}px`,
    ...inRow,
    justifyContent: "center",
    gap: space.tight,
    border: `1px dashed ${ground.red}`,
    borderRadius: 8,
    background: ground.redTint,
  },
  addText: { fontSize: f46, color: ink.red },
  compare: {
    height: `calc(${Math.max(scale(160), 45)}px + ${phoneBars.bottom})`,
    paddingBottom: phoneBars.bottom,
    ...centred,
    background: "#ccc",
  },
  ready: { background: "#f32e37" },
  compareText: { fontSize: f50, fontWeight: 600, color: ink.main },
  readyText: { color: ink.onColour },
});
