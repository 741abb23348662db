/*
 * Draws what stands above the slots: the store, whose address opens the map, and a scrolling row
 * of seven day tabs. Neither part keeps state. A tapped tab is only reported through `onChoose`,
 * and it looks chosen once the parent passes that day back as `chosen`. The parent also sets the
 * first day, so the same tabs serve bookings that start today and cards that start tomorrow.
 */
import { type Day, today } from "@app/services/times";
import { checkoutIcons } from "@assets/checkout";
import { dateLabelOf, daysFrom, getWeekDay } from "@components/maintenance/days";
import { type StoreCart, storeOf } from "@components/maintenance/storeCart";
import { deviceWidth, f40, f46, f48, givenText, ground, ink, openScene, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Picture } from "@platform/view/Picture";
import { Scroll } from "@platform/view/Scroll";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

export function ShopInfo({ cart, picture }: { cart: StoreCart; picture: string | undefined }) {
  const { merchantName, merchantAddress } = storeOf(cart);
  // Missing texts become "", so the check below and the map scene deal with strings only.
  const [shopName = "", address = ""] = [merchantName, merchantAddress].map(givenText);
  const startBaiduNavi = () => openScene("BaiduMapNavigator", { shopName, address });
  // One of the two is enough to show the block; with a name but no address the touch falls back to
  // a general label.
  if (!shopName && !address) return null;
  return (
    <Box style={look.shop}>
      {picture && <Picture source={picture} style={look.picture} />}
      <Box style={look.words}>
        <Text lines={2} style={look.name}>
          {shopName}
        </Text>
        <Touch style={look.place} label={address || "地图"} onPress={startBaiduNavi}>
          <Icon source={checkoutIcons.place} size={scale(46)} color={ink.note} />
          <Text lines={2} style={look.address}>
            {address}
          </Text>
        </Touch>
      </Box>
    </Box>
  );
}

interface DayTabsProps {
  first: Day;
  chosen: Day;
  onChoose: (day: Day) => void;
}

/**
 * Looked up by the distance from today, not by the tab's position. A card's first tab has distance
 * 1 and reads "明天"; from 2 on the lookup gives undefined and the weekday takes over.
 */
const NEAR_DAYS = ["今天", "明天"];
/**
 * Counted from the first tab: starting today they reach six days ahead, starting tomorrow seven.
 */
const DAYS = 7;

export const DayTabs = ({ first, chosen, onChoose }: DayTabsProps) => (
  <Scroll horizontal style={look.tabs}>
    <Box role="tablist" style={look.tabRow}>
      {daysFrom(first, DAYS).map((day) => (
        <Touch
          key={day}
          role="tab"
          checked={day === chosen}
          style={[look.tab, day === chosen && look.chosenTab]}
          onPress={() => onChoose(day)}
        >
          <Text style={look.dayName}>{NEAR_DAYS[day - today()] ?? getWeekDay(day)}</Text>
          <Text style={look.date}>{dateLabelOf(day)}</Text>
        </Touch>
      ))}
    </Box>
  </Scroll>
);

/**
 * A tab takes a fifth of the width, so five are in sight and the other two are reached by
 * scrolling. `dayName` and `date` inherit their colour, which lets `chosenTab` recolour both at
 * once.
 */
const look = styles({
  shop: {
    marginBottom: space.block,
    padding: space.edge,
    ...inRow,
    gap: scale(36),
    background: ground.card,
  },
  picture: { width: scale(220), height: scale(220), borderRadius: 6 },
  words: { flex: 1, gap: space.near },
  name: { fontSize: f48, fontWeight: 600, color: ink.main },
  place: { ...inRow, gap: space.tight },
  address: { flex: 1, fontSize: f40, color: ink.note },
  tabs: { flex: "none", background: ground.card },
  tabRow: { flexDirection: "row" },
  tab: { width: deviceWidth / 5, padding: "9px 0", alignItems: "center", gap: 2, color: ink.main },
  chosenTab: { background: ground.red, color: ink.onColour },
  dayName: { fontSize: f46, fontWeight: 600, color: "inherit" },
  date: { fontSize: f40, color: "inherit" },
});
