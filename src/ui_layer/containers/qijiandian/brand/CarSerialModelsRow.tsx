/*
 * Draws one series as a card: picture, name and price range on top, then a line for each model.
 * The first three lines are always there, and the others sit in a box that a bar below folds and
 * unfolds. A press on a line opens that model's page. Prices arrive in yuan and are turned by
 * `toWan` before they are shown.
 */
import { GoodsPicture } from "@components/goods/GoodsPicture";
import { ExpandCollapseBar } from "@components/lists/ExpandCollapseBar";
import { PriceText } from "@components/prices/PriceText";
import { toWan } from "@components/prices/wan";
import {
  type Amount,
  f36,
  f44,
  f46,
  givenList,
  ground,
  type Id,
  ink,
  openScene,
  scale,
  space,
  stroke,
} from "@globals";
import type { SentList } from "@network/read";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { useState } from "react";

interface GroupModel {
  name?: string;
  officialPrice?: Amount;
  goods?: { productId?: Id };
}

/** A series with its models. Prices are guide prices in yuan. */
export interface CarSerialGroup {
  brandId?: Id;
  name?: string;
  image?: string;
  floorPrice?: Amount;
  cellingPrice?: Amount;
  carModels?: SentList<GroupModel>;
}

/**
 * With five models, three are always shown and two can be unfolded; with three or fewer there is
 * no bar.
 */
const ALWAYS_SHOWN = 3;
/**
 * Both the height of a line and the measure for the unfolded box. The two must stay equal, or the
 * last lines would be cut off or a gap would appear.
 */
const LINE = scale(210);

export function CarSerialModelsRow({
  brandId,
  name,
  image,
  floorPrice,
  cellingPrice,
  carModels,
}: CarSerialGroup) {
  const [expanded, setExpanded] = useState(false);
  // The place is the key, since a model may come without a product id. Such a model is opened with
  // 0.
  const lines = givenList(carModels).map((model, place) => (
    <Touch
      key={place}
      style={look.model}
      feedback="underlay"
      onPress={() => openScene("CarModelDetailPage", { spuId: model.goods?.productId ?? 0, brandId })}
    >
      <Text lines={2} style={look.modelName}>
        {model.name}
      </Text>
      <GuidePrice text={`${toWan(model.officialPrice)}`} />
    </Touch>
  ));
  // Cut from the finished lines, so the keys go on from 3 and the two parts never hold the same
  // model.
  const further = lines.slice(ALWAYS_SHOWN);
  // The open box gets a height in numbers, for example two lines' worth, because CSS does not
  // animate towards an automatic height.
  return (
    <Box style={look.series}>
      <Box style={look.head}>
        <GoodsPicture uri={image} style={look.picture} />
        <Box style={look.words}>
          <Text lines={2} style={look.name}>
            {name}
          </Text>
          <GuidePrice text={`${toWan(floorPrice)}-${toWan(cellingPrice)}`} />
        </Box>
      </Box>
      {lines.slice(0, ALWAYS_SHOWN)}
      {further.length > 0 && (
        <>
          <Box style={[look.further, expanded ? { height: further.length * LINE } : look.folded]}>
            {further}
          </Box>
          <ExpandCollapseBar expanded={expanded} onPress={() => setExpanded(!expanded)} />
        </>
      )}
    </Box>
  );
}

/**
 * Expects text already in wan: a single price for a model, or a range with a dash for the series.
 */
const GuidePrice = ({ text }: { text: string }) => (
  <Text style={look.label}>
    厂商指导价:{"  "}
    <PriceText inline wan={text} containerStyle={look.price} />
  </Text>
);

/**
 * Folded lines stay mounted, so they are hidden as well as given no height; otherwise the keyboard
 * could still reach them. Visibility is part of the transition, which keeps them in sight until
 * the box has closed.
 */
const look = styles({
  series: { marginBottom: space.block, background: ground.card },
  head: { padding: `${space.block}px ${space.edge}px`, ...inRow, gap: space.block },
  picture: { width: scale(360), height: scale(240) },
  words: { flex: 1, gap: space.near },
  name: { fontSize: scale(54), fontWeight: "bold", color: ink.main },
  model: {
    height: LINE,
    padding: `0 ${space.edge}px`,
    ...inRow,
    gap: space.edge,
    borderTop: `1px solid ${stroke.divider}`,
  },
  modelName: { flex: 1, fontSize: f44, color: ink.main },
  label: { fontSize: f36, color: ink.note },
  price: { fontSize: f46, fontWeight: 600, whiteSpace: "pre", color: ink.red },
  further: { overflow: "hidden", transition: "height .2s, visibility .2s" },
  folded: { height: 0, visibility: "hidden" },
});
