import { GoodsPicture } from "@components/goods/GoodsPicture";
import { RowArrow } from "@components/rows/RowArrow";
import { f48, ground, ink, scale, space } from "@globals";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

interface ModelCardProps {
  /** The placeholder stands in for a missing one. */
  picture: string | undefined;
  name: string | undefined;
  onPress: () => void;
}

/** The model that a buyer asks about. It leads to where another one is picked. */
export const ModelCard = ({ picture, name, onPress }: ModelCardProps) => (
  <Touch style={look.card} feedback="underlay" label={name ? undefined : "选择车型"} onPress={onPress}>
    <GoodsPicture uri={picture} style={look.picture} />
    <Text lines={2} style={look.name}>
      {name}
    </Text>
    <RowArrow />
  </Touch>
);

const look = styles({
  card: { padding: `${space.block}px ${space.edge}px`, ...inRow, gap: scale(36), background: ground.card },
  picture: { width: scale(300), height: scale(270), borderRadius: 4 },
  name: { flex: 1, fontSize: f48, fontWeight: 600, color: ink.main },
});
