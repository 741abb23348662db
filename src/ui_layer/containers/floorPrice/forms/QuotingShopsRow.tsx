/*
 * Draws one pressable row that tells how many 4S dealers quote for the car and opens the
 * `ShoppeList` scene. The count is looked up by product, while city and brand only go along to the
 * list.
 */
import { carIcons } from "@assets/buyItNow";
import { icons } from "@assets/icons";
import { type Id, ink, openScene, space, stroke } from "@globals";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { common } from "../looks";
import { useQuotingShops } from "../quotingShops";

/**
 * `Record` keeps the three keys required although their values may be `undefined`: a caller who
 * has no id yet must say so and can't forget one unnoticed.
 */
interface QuotingShopsRowProps extends Record<"cityId" | "productId" | "brandId", Id | undefined> {
  city: string | undefined;
}

/** How many dealers will be asked, and the way to their list. */
export function QuotingShopsRow({ city, cityId, productId, brandId }: QuotingShopsRowProps) {
  const count = useQuotingShops(productId);
  return (
    <Touch
      style={look.row}
      feedback="underlay"
      onPress={() => openScene("ShoppeList", { cityId, productId, isFloor: true, brandId })}
    >
      <Icon source={carIcons.dealer} size={18} color={ink.red} />
      <Text style={[common.small, look.words]}>
        {city}共有<Text style={common.marked}>{count}</Text>家4S店为您报价
      </Text>
      <Text style={[common.small, look.link]}>查看4S列表</Text>
      <Icon source={icons.next} size={14} color={ink.link} />
    </Touch>
  );
}

const look = styles({
  row: { minHeight: 48, padding: `0 ${space.edge}px`, ...inRow, borderTop: `1px solid ${stroke.divider}` },
  words: { flex: 1, margin: `0 ${space.near}px` },
  link: { color: ink.link },
});
