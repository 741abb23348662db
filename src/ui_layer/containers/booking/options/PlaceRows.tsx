import { Option } from "@components/buyOptions/Option";
import { RowArrow } from "@components/rows/RowArrow";
import { givenText, globalstyles, ground, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { PickupStore } from "@store/slices/fourShop";

const Arrow = () => <RowArrow size={scale(50)} />;

interface CityRowProps {
  names: readonly (string | undefined)[];
  onPress: () => void;
}

export const CityRow = ({ names, onPress }: CityRowProps) => (
  <Touch style={[look.row, look.cityRow]} feedback="underlay" onPress={onPress}>
    <Text style={look.title}>提车城市</Text>
    <Text lines={1} style={[look.name, look.city]}>
      {names.filter(Boolean).join(" ")}
    </Text>
    <Arrow />
  </Touch>
);

interface StoreRowProps {
  shop: PickupStore | null | undefined;
  /** The seller delivers somewhere. */
  hasAddress: boolean;
  onPress: () => void;
}

export const StoreRow = ({ shop, hasAddress, onPress }: StoreRowProps) => (
  <Touch feedback="none" disabled={!hasAddress} onPress={onPress}>
    <Option title="提车地址">
      <Box style={look.row}>
        {shop ? (
          <Box style={look.store}>
            <Text style={look.name}>{givenText(shop.name)}</Text>
            <Text style={look.street}>{givenText(shop.address?.address)}</Text>
          </Box>
        ) : (
          <Text style={look.hint}>{hasAddress ? "请选择提车地址" : "暂无提车地址"}</Text>
        )}
        <Arrow />
      </Box>
    </Option>
  </Touch>
);

const { f40, f46, f48 } = globalstyles;
const look = styles({
  row: { minHeight: 44, flexDirection: "row", alignItems: "center", gap: space.near },
  cityRow: {
    padding: `${space.edge}px ${scale(60)}px`,
    borderBottom: `1px solid ${stroke.divider}`,
    background: ground.card,
  },
  title: { fontSize: f48, fontWeight: 600, color: ink.main },
  city: { flex: 1, textAlign: "right" },
  store: { flex: 1, paddingBlock: space.near, gap: space.tight },
  name: { fontSize: f46, color: ink.main },
  street: { fontSize: f40, color: ink.note },
  hint: { flex: 1, fontSize: f46, color: ink.note },
});
