/*
 * Shows the car's picture, name and price line, with a tip for a buyer admitted to the flash sale.
 * It works from `carInfo` alone, whose `buytype` picks the label and helps decide on the tip. A
 * price for which `givenId` returns something falsy is handed to `PriceText` as undefined.
 */
import { GoodsPicture } from "@components/goods/GoodsPicture";
import { PriceText } from "@components/prices/PriceText";
import { f40, f48, givenId, givenText, ground, HelperUtils, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { BuyOptionsCarInfo } from "./BuyOptions";
import { buyTypeFixPrice, buyTypeSkillPrice } from "./BuyType";

interface AssemSelectCityHeaderProps {
  carInfo: BuyOptionsCarInfo;
  qualification?: boolean | undefined;
}

/**
 * Guide price and fixed price are told apart for type 1 alone; for any other code `isEcPrice` has
 * no effect.
 */
function labelOf({ buytype, isEcPrice }: BuyOptionsCarInfo): string {
  if (buytype !== buyTypeFixPrice) return "价格";
  return isEcPrice ? "指导价：" : "一口价：";
}

/** The car and its price, above its options. */
export function AssemSelectCityHeader({ carInfo, qualification }: AssemSelectCityHeaderProps) {
  // Compares the code itself and not its road: type 9 is a flash sale to `roadOf` too, but gets no
  // tip here. All three conditions must hold, and the login is looked up last.
  const qualified = carInfo.buytype === buyTypeSkillPrice && Boolean(qualification) && HelperUtils.isLogin();
  return (
    <Box style={look.header}>
      <GoodsPicture uri={givenText(carInfo.imageUrl)} style={look.picture} />
      <Box style={look.words}>
        <Text lines={2} style={look.name}>
          {givenText(carInfo.name)}
        </Text>
        <Box style={look.priceLine}>
          <Text style={look.label}>{labelOf(carInfo)}</Text>
          <PriceText wan={givenId(carInfo.priceStr) || undefined} asGiven sign="￥" p={64} w="b" />
        </Box>
        {qualified && <Text style={look.tip}>您已获得抢购资格，请尽快完成订单</Text>}
      </Box>
    </Box>
  );
}

const look = styles({
  header: {
    padding: space.edge,
    ...inRow,
    gap: scale(40),
    borderBottom: `1px solid ${stroke.divider}`,
    background: ground.card,
  },
  picture: { width: scale(400), height: scale(280) },
  words: { flex: 1, gap: space.near },
  name: { fontSize: f48, fontWeight: 600, color: ink.main },
  priceLine: { flexDirection: "row", alignItems: "baseline", gap: space.tight },
  label: { fontSize: f40, color: ink.second },
  tip: { fontSize: f40, color: ink.red },
});
