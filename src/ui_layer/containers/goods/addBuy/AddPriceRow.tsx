/*
 * Draws one item of an extra-price offer, either as a checkbox or as a plain row. Whether it is
 * ticked is the parent's to know: the row shows `ticked` and reports a press through `onToggle`.
 */
import { placeholderPicture } from "@app/services/goods/pictures";
import { widgetPictures } from "@assets/widgets";
import { Thumbnail } from "@components/pictures/Thumbnail";
import { PriceText, SPACED } from "@components/prices/PriceText";
import { amountOf, f46, ground, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { AddPriceItem } from "@store/GoodsDetail";

interface AddPriceRowProps {
  item: AddPriceItem;
  ticked: boolean;
  /** None in a fixed bundle. */
  onToggle: (() => void) | undefined;
}

export function AddPriceRow({ item: { image, presentSkuName, price }, ticked, onToggle }: AddPriceRowProps) {
  // Shared by both forms, so they differ only in the tick and the touch. An empty `image` also
  // gets the placeholder, hence `||`; where `amountOf` finds no amount, 0 is shown.
  const goods = (
    <>
      <Thumbnail source={{ uri: image || placeholderPicture }} imgType="i240" style={look.picture} />
      <Box style={look.words}>
        <Text lines={2} style={look.name}>
          {presentSkuName}
        </Text>
        <PriceText yuan={amountOf(price) ?? 0} sign={SPACED} p={50} w="b" small />
      </Box>
    </>
  );
  // `ticked` has no effect here: a fixed bundle's items are all chosen, yet show no mark.
  if (!onToggle) return <Box style={look.row}>{goods}</Box>;
  return (
    <Touch style={look.row} role="checkbox" checked={ticked} feedback="underlay" onPress={onToggle}>
      <Picture source={ticked ? widgetPictures.checked : widgetPictures.unchecked} style={look.tick} />
      {goods}
    </Touch>
  );
}

/**
 * `words` stretches to the height of the row, so that `space-between` can put the name at the top
 * and the price at the bottom.
 */
const look = styles({
  row: {
    padding: `${scale(36)}px ${space.edge}px`,
    ...inRow,
    gap: scale(36),
    borderTop: `1px solid ${stroke.divider}`,
    background: ground.card,
  },
  tick: { width: scale(68), height: scale(68) },
  picture: { width: scale(250), height: scale(250), borderRadius: 6 },
  words: { flex: 1, alignSelf: "stretch", alignItems: "flex-start", justifyContent: "space-between" },
  name: { fontSize: f46, color: ink.main },
});
