/*
 * Two pressable rows for where a car is picked up: one shows the names of a place, the other the
 * store. Neither keeps state; both draw what they are given and answer a press with the handlers
 * passed in. The store row also follows the loading of the places, so its one touch area serves
 * for choosing a store, for trying again after a failure, and for nothing where no place exists.
 */
import { Option } from "@components/buyOptions/Option";
import type { PickupProvince } from "@components/buyOptions/places";
import { RowArrow } from "@components/rows/RowArrow";
import { f40, f46, f48, givenText, ground, ink, scale, space, stroke } from "@globals";
import type { Load } from "@platform/Load";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { PickupStore } from "@store/slices/fourShop";

const Arrow = () => <RowArrow size={scale(50)} />;

interface CityRowProps {
  /**
   * Missing and empty names are dropped before the join, so "湖南省" with an undefined city shows
   * without a trailing space.
   */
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
  /** Where the seller delivers. */
  places: Load<PickupProvince[]>;
  onPress: () => void;
}

export function StoreRow({ shop, places: { data, failure, load }, onPress }: StoreRowProps) {
  // While there is no data the comparison is false, so the row stays pressable, which the retry
  // after a failure needs. A loaded list of length 0 is what disables it.
  const isNowhere = data?.length === 0;
  const hint = isNowhere ? "暂无提车地址" : "请选择提车地址";
  return (
    <Touch feedback="none" disabled={isNowhere} onPress={failure ? load : onPress}>
      <Option title="提车地址">
        <Box style={look.row}>
          {shop ? (
            <Box style={look.store}>
              <Text style={look.name}>{givenText(shop.name)}</Text>
              <Text style={look.street}>{givenText(shop.address?.address)}</Text>
            </Box>
          ) : (
            <Text style={look.hint}>{failure ? "加载失败，点击重试" : hint}</Text>
          )}
          <Arrow />
        </Box>
      </Option>
    </Touch>
  );
}

const look = styles({
  row: { minHeight: 44, ...inRow, gap: space.near },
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
