/*
 * Draws two parts of the older choice page: the car's head, whose picture opens an order's detail,
 * and the city buttons. Neither keeps state: `CityButtons` is told the chosen index and whether it
 * is unfolded, and reports taps through its callbacks.
 */
import { icons } from "@assets/icons";
import { BookedCar } from "@components/booking/order/parts";
import { priceStrOf } from "@components/buyOptions/BuyOptions";
import { CityChips } from "@components/buyOptions/CityChips";
import type { NewCarProduct } from "@components/buyOptions/NewCarProduct";
import type { PickupCity } from "@components/buyOptions/places";
import { PriceText } from "@components/prices/PriceText";
import { ground, ink, openScene, settings, stroke } from "@globals";
import { textsOf } from "@network/read";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { common } from "../looks";

const openOrder = () => openScene("CarOrderDetail", { orderNum: settings.floorPrice.order });

/**
 * Only the first image is used, and the price is handed on as text in wan, not in yuan.
 */
export const ProductHead = ({ name, images, ecPrice }: NewCarProduct) => (
  <Box style={look.head}>
    <BookedCar image={textsOf(images)[0]} name={name} onPicture={openOrder}>
      <Text style={common.text}>
        总价: <PriceText inline wan={priceStrOf(ecPrice)} sign="￥" containerStyle={common.marked} />
      </Text>
    </BookedCar>
  </Box>
);

/**
 * The toggle appears from nine cities on; with eight or fewer there is nothing to hide.
 */
const FOLDED = 8;

interface CityButtonsProps {
  cities: readonly PickupCity[];
  chosen: number;
  unfolded: boolean;
  onChoose: (index: number) => void;
  onToggle: () => void;
}

/**
 * Folding cuts only from the end, so an index means the same city in the short list and in the
 * full one. A chosen city at index 8 or later is not drawn while the list is folded.
 */
export const CityButtons = ({ cities, chosen, unfolded, onChoose, onToggle }: CityButtonsProps) => (
  <>
    <CityChips
      cities={cities.slice(0, unfolded ? undefined : FOLDED)}
      chosen={chosen}
      onChoose={onChoose}
      chipStyle={[common.small, look.city]}
      chosenStyle={look.chosen}
    />
    {cities.length > FOLDED && (
      <Touch style={look.toggle} onPress={onToggle}>
        <Text style={common.small}>{unfolded ? "向上收起" : "显示所有城市"}</Text>
        <Icon source={unfolded ? icons.up : icons.down} size={14} color={ink.second} />
      </Touch>
    )}
  </>
);

const look = styles({
  head: { borderBottom: `1px solid ${stroke.divider}`, background: ground.card },
  city: { padding: "6px 0", borderRadius: 4, textAlign: "center", background: ground.page },
  chosen: { color: ink.onColour, background: ground.orange },
  toggle: { minHeight: 44, ...inRow, justifyContent: "center", gap: 4 },
});
