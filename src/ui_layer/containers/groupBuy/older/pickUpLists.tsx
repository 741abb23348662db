/*
 * Draws the two lists to choose from, cities as chips and stores as radio rows. Both fold through
 * one hook, which shows the first few entries and a row that opens or closes the rest. The chosen
 * index and what a touch does belong to the caller; only whether a list is open is kept here.
 */
import { icons } from "@assets/icons";
import { CityChips } from "@components/buyOptions/CityChips";
import type { PickupCity } from "@components/buyOptions/places";
import { f40, f44, ground, ink, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { PickupStore } from "@store/slices/fourShop";
import { useState } from "react";

interface ChoicesProps<T> {
  items: readonly T[];
  /**
   * An index into the whole list. One outside it, such as -1, marks no entry.
   */
  chosen: number;
  onChoose: (index: number) => void;
  /**
   * Runs when an open list is folded again, not when it opens. The page can use it to scroll back,
   * as its content has become shorter.
   */
  onFolded?: () => void;
}

/** The first few of a list, and the row that shows all of it. */
function useFolded<T>({ items, onFolded }: ChoicesProps<T>, few: number, showAll: string) {
  const [all, setAll] = useState(false);
  // Here `all` is still the value from before the press, so true means that this press folds the
  // list.
  const turn = () => {
    setAll(!all);
    if (all) onFolded?.();
  };
  // False, which React draws as nothing, where folding would hide no entry: with a limit of 8,
  // eight cities get no row and nine do.
  const toggle = items.length > few && (
    <Touch style={look.toggle} onPress={turn}>
      <Icon source={all ? icons.up : icons.down} size={16} color={ink.second} />
      <Text style={look.note}>{all ? "向上收起" : showAll}</Text>
    </Touch>
  );
  // Cut from the front, so an entry has the same index in the short list as in the whole one. Both
  // `chosen` and `onChoose` rely on that. A chosen entry beyond the cut is not visible until the
  // list opens.
  return { shown: all ? items : items.slice(0, few), toggle };
}

export function CityButtons(props: ChoicesProps<PickupCity>) {
  const { chosen, onChoose } = props;
  const { shown, toggle } = useFolded(props, 8, "显示所有城市");
  return (
    <>
      <CityChips
        cities={shown}
        chosen={chosen}
        onChoose={onChoose}
        chipStyle={look.chip}
        chosenStyle={look.chosen}
      />
      {toggle}
    </>
  );
}

/**
 * The limit is above 0, so nothing is shown only when the list itself is empty, and then the note
 * about the city takes its place.
 */
export function StoreChoices(props: ChoicesProps<PickupStore>) {
  const { chosen, onChoose } = props;
  const { shown, toggle } = useFolded(props, 4, "显示所有门店");
  if (shown.length === 0) return <Text style={[look.note, look.none]}>该城市没有商家</Text>;
  return (
    <Box>
      {shown.map(({ id, name, address }, index) => (
        <Touch
          key={id}
          role="radio"
          checked={index === chosen}
          style={[look.store, index > 0 && look.ruled]}
          onPress={() => onChoose(index)}
        >
          {index === chosen ? (
            <Icon source={icons.done} size={22} color={ink.red} />
          ) : (
            <Box style={look.ring} />
          )}
          <Box style={look.words}>
            <Text style={look.name}>{name}</Text>
            <Text style={look.note}>{address?.address}</Text>
          </Box>
        </Touch>
      ))}
      {toggle}
    </Box>
  );
}

const look = styles({
  toggle: { minHeight: 44, ...inRow, justifyContent: "center", gap: 4 },
  note: { fontSize: f40, color: ink.second },
  none: { padding: space.edge, textAlign: "center" },
  chip: {
    padding: "6px 2px",
    border: `1px solid ${stroke.outline}`,
    borderRadius: 16,
    fontSize: f40,
    textAlign: "center",
    color: ink.main,
  },
  chosen: { borderColor: ink.red, color: ink.red, background: ground.redTint },
  store: { padding: `${space.block}px 0`, ...inRow, gap: space.block },
  ruled: { borderTop: `1px solid ${stroke.divider}` },
  ring: { width: 18, height: 18, margin: 2, border: `1px solid ${stroke.outline}`, borderRadius: "50%" },
  words: { flex: 1, gap: 2 },
  name: { fontSize: f44, color: ink.main },
});
