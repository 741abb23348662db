/*
 * Draws the values of each spec as buttons and turns a tap into a new choice. It holds no choice
 * itself: `skuAttr` comes in, the changed copy goes out through `setAttr`, and the buttons change
 * once the owner passes that copy back. A choice maps an attribute's id to its chosen value, so
 * each attribute has one value at most.
 */
import { canBeChosen, isComplete, type SpecChoice } from "@app/services/goods/sku";
import { f44, f46, ground, ink, sameId, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { GoodsDetail, SpecValue } from "@store/GoodsDetail";
import type { ReactNode } from "react";

interface SelectItemsProps {
  goodsData: Pick<GoodsDetail, "specs" | "goodsSku">;
  /** The choice that is shown. */
  skuAttr: SpecChoice;
  /** Hears the choice after each tap. A tap on a chosen value takes it back. */
  setAttr: (choice: SpecChoice, isComplete: boolean) => void;
  /** Values that it refuses are greyed, whatever is chosen. */
  offers?: (value: SpecValue) => boolean;
}

/** The values of each spec, to choose from. What no SKU pairs with the choice is greyed. */
export function SelectItems({ goodsData, skuAttr, setAttr, offers = () => true }: SelectItemsProps) {
  // A missing SKU list counts as an empty one, so `canBeChosen` always has a list to search.
  const { specs, goodsSku = [] } = goodsData;
  const renderButton = (value: SpecValue) => {
    // Compares ids rather than objects, so a choice built from other copies of the values is still
    // recognised.
    const chosen = sameId(skuAttr[value.attributeId]?.id, value.id);
    // Both tests must agree. This is worked out anew on each render, so one tap can grey or free
    // values in other rows.
    const enabled = offers(value) && canBeChosen(value, skuAttr, goodsSku);
    const toggle = () => {
      // Makes a copy and leaves `skuAttr` untouched. With `{ 5: red }`, a tap on blue gives `{ 5:
      // blue }`, and another tap on blue gives `{ 5: null }`: the key stays, its value is empty.
      const choice = { ...skuAttr, [value.attributeId]: chosen ? null : value };
      // Completeness is judged on the new choice, as `skuAttr` still holds the one before the tap.
      setAttr(choice, isComplete(choice));
    };
    return (
      <Touch
        key={value.id}
        role="checkbox"
        checked={chosen}
        disabled={!enabled}
        style={[specLook.value, !enabled && specLook.greyed, chosen && specLook.chosen]}
        onPress={toggle}
      >
        <Text>{value.displayName}</Text>
      </Touch>
    );
  };

  // The spec's name is the key of its row, so names must differ within one item of goods.
  return specs?.map(({ name, list }) => (
    <SpecRow key={name} name={name}>
      {list?.map(renderButton)}
    </SpecRow>
  ));
}

export const SpecRow = ({ name, children }: { name: string | undefined; children: ReactNode }) => (
  <Box style={specLook.spec}>
    <Text style={specLook.name}>{name}</Text>
    <Box style={specLook.values}>{children}</Box>
  </Box>
);

/**
 * Exported together with `SpecRow`, so that other rows of choices can take the same look; a change
 * here reaches them too.
 */
export const specLook = styles({
  spec: {
    margin: `0 ${space.edge}px`,
    padding: "14px 0",
    gap: 10,
    borderBottom: `1px solid ${stroke.divider}`,
  },
  name: { fontSize: f46, fontWeight: 600, color: ink.main },
  values: { flexDirection: "row", flexWrap: "wrap", gap: "12px 10px" },
  value: {
    minWidth: 64,
    maxWidth: "100%",
    minHeight: 32,
    padding: "4px 14px",
    ...centred,
    border: "1px solid transparent",
    borderRadius: 16,
    fontSize: f44,
    color: ink.main,
    background: ground.page,
  },
  greyed: { border: `1px dashed ${stroke.outline}`, color: "#b8b8b8", background: ground.card },
  chosen: { color: ink.onColour, background: ground.red },
});
