/*
 * Draws the pieces from which a sale's options are put together: the car with its price and stock,
 * a grid of pickup cities, a list of pickup stores and a plain note. None of them holds state. The
 * caller passes in what is chosen and whether a list is unfolded, and a press goes back to it as a
 * place in the full list. So nothing changes on the screen until the caller has stored the new
 * value and drawn again.
 */
import { icons } from "@assets/icons";
import { seckillPictures } from "@assets/seckill";
import { priceStrOf } from "@components/buyOptions/BuyOptions";
import type { PickupCity } from "@components/buyOptions/places";
import { CheckBox } from "@components/forms/CheckBox";
import { PriceText } from "@components/prices/PriceText";
import { countsOf, type FlashSale } from "@components/seckill/flashSale";
import { f40, f44, f48, ground, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Picture } from "@platform/view/Picture";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { PickupStore } from "@store/slices/fourShop";

/**
 * How many entries a folded list shows. Eight cities fill two rows of the four-column grid. The
 * toggle appears only above these numbers: 8 cities have none, 9 have one.
 */
const FOLDED = { cities: 8, stores: 4 };

/**
 * Only a missing first image falls back to the logo. A price that comes out as an empty string is
 * passed on as undefined.
 */
export const OfferHead = ({ sale: { sku, goodImages } }: { sale: FlashSale }) => (
  <Box style={[look.line, look.head]}>
    <Picture source={goodImages[0] ?? seckillPictures.logo} fit="contain" style={look.picture} />
    <Box style={look.words}>
      <Text style={look.name}>{sku.name}</Text>
      <Box style={look.line}>
        <Text style={look.text}>总价: </Text>
        <PriceText wan={priceStrOf(sku.seckillPrice) || undefined} asGiven sign="￥" p={64} w="b" />
      </Box>
      <Text style={look.note}>{`库存:${countsOf(sku).offered}辆`}</Text>
    </Box>
  </Box>
);

interface ChoiceProps<T> {
  all: readonly T[];
  /**
   * An index into `all`, not an id, so it must be worked out again when the list changes. A number
   * outside the list marks nothing.
   */
  chosen: number;
  unfolded: boolean;
  onChoose: (place: number) => void;
  onToggle: () => void;
}

const Toggle = ({ unfolded, onToggle, text }: { unfolded: boolean; onToggle: () => void; text: string }) => (
  <Touch style={[look.line, look.toggle]} onPress={onToggle}>
    <Icon source={unfolded ? icons.up : icons.down} size={16} color={ink.note} />
    <Text style={look.note}>{unfolded ? "向上收起" : text}</Text>
  </Touch>
);

/**
 * Folding cuts the list only at its end, so `place` is the same index in `all` whether the grid is
 * folded or not. `fold` gathers `unfolded` and `onToggle`, which go on to the toggle as they are.
 */
export const CityGrid = ({ all, chosen, onChoose, ...fold }: ChoiceProps<PickupCity>) => (
  <>
    <Box style={look.grid}>
      {all.slice(0, fold.unfolded ? undefined : FOLDED.cities).map(({ id, name }, place) => (
        <Touch
          key={id}
          role="radio"
          checked={place === chosen}
          style={[look.city, place === chosen && look.chosenCity]}
          onPress={() => onChoose(place)}
        >
          <Text lines={1} style={look.cityName}>
            {name}
          </Text>
        </Touch>
      ))}
    </Box>
    {all.length > FOLDED.cities && <Toggle {...fold} text="显示所有城市" />}
  </>
);

/**
 * The divider goes by the full list, not by the rows on show. With 6 stores folded to 4, the
 * fourth row keeps its line above the toggle (3 < 5); unfolded, the sixth has none (5 < 5 fails).
 */
export const StoreRows = ({ all, chosen, onChoose, ...fold }: ChoiceProps<PickupStore>) => (
  <Box>
    {all.slice(0, fold.unfolded ? undefined : FOLDED.stores).map(({ id, name, address }, place) => (
      <Box key={id} style={[look.line, place < all.length - 1 && look.divided]}>
        <CheckBox
          label={name}
          checked={place === chosen}
          onChange={() => {
            // The box's own new value is ignored: pressing a checked one reports the same place
            // again instead of clearing the choice.
            onChoose(place);
            return true;
          }}
        />
        <Touch style={look.store} onPress={() => onChoose(place)}>
          <Text style={look.text}>{name}</Text>
          <Text style={look.note}>{address?.address}</Text>
        </Touch>
      </Box>
    ))}
    {all.length > FOLDED.stores && <Toggle {...fold} text="显示所有门店" />}
  </Box>
);

export const StoreNote = ({ text }: { text: string }) => <Text style={[look.note, look.alone]}>{text}</Text>;

/**
 * `cityName` inherits its colour, so `chosenCity` can turn the background and the text together
 * from the tile alone.
 */
const look = styles({
  line: { ...inRow, gap: space.near },
  head: {
    padding: space.edge,
    gap: space.edge,
    borderBottom: `1px solid ${stroke.divider}`,
    background: ground.card,
  },
  picture: { width: scale(360), height: scale(360), border: `1px solid ${stroke.divider}`, borderRadius: 8 },
  words: { flex: 1, gap: space.tight },
  name: { fontSize: f48, fontWeight: 600, color: ink.main },
  text: { fontSize: f44, color: ink.main },
  note: { fontSize: f40, color: ink.note },
  alone: { padding: space.edge, textAlign: "center" },
  grid: {
    paddingBlock: space.near,
    display: "grid",
    gridTemplateColumns: "repeat(4, minmax(0, 1fr))",
    gap: space.near,
  },
  city: {
    minHeight: 38,
    justifyContent: "center",
    borderRadius: 6,
    background: ground.page,
    color: ink.main,
  },
  chosenCity: { background: ground.orange, color: ink.onColour },
  cityName: { fontSize: f44, textAlign: "center", color: "inherit" },
  store: { flex: 1, paddingBlock: space.block, gap: 2 },
  divided: { borderBottom: `1px solid ${stroke.divider}` },
  toggle: { minHeight: 44, justifyContent: "center" },
});
