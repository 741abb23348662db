/*
 * Turns one search row into a card with the series on top and its offers below. The way to buy
 * decides what counts as a line, which prices it shows and whether the dealer is named. All lines
 * are built first, then cut into a shown and a folded part. A tap on a line goes up to the caller,
 * while a tap on the dealer's name is handled here.
 */
import { widgetPictures } from "@assets/widgets";
import { Fold } from "@components/basics/Fold";
import { ExpandCollapseBar } from "@components/lists/ExpandCollapseBar";
import {
  floorPrice,
  type NewCarSearchRow,
  type OfferLine,
  type PriceBlock,
  SalesModel,
  wayToBuy,
} from "@components/newCar/salesModels";
import { PriceText } from "@components/prices/PriceText";
import {
  f36,
  f40,
  f44,
  f50,
  givenList,
  globalstyles,
  ground,
  ink,
  openScene,
  scale,
  space,
  stroke,
} from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { useState } from "react";

interface DealerResultRowProps {
  dataSource: NewCarSearchRow;
  /**
   * Gets the line without its row, so a caller that needs the row must bring it along.
   */
  callback: (line: OfferLine) => void;
  /**
   * Called when the card folds up, not when it unfolds.
   */
  foldCallBack: () => void;
}

/**
 * Seven lines show three and fold four away; with exactly three there is neither a fold nor a bar.
 */
const ALWAYS_SHOWN = 3;

/**
 * An auction is listed by SKU: a model with two SKUs becomes two lines, each a copy of the model
 * with its own `sku`, and a model with an empty SKU list yields none. Under the other ways the
 * models themselves are the lines.
 */
function linesOf({ salesModel, carModels }: NewCarSearchRow): OfferLine[] {
  const models = givenList(carModels);
  if (wayToBuy(salesModel)?.code !== SalesModel.auction) return models;
  return models.flatMap((model) => givenList(model.goods?.skues).map((sku) => ({ ...model, sku })));
}

const openDealer = ({ merchantId, carBrandId, merchantName }: NewCarSearchRow) =>
  openScene("AgencyDetailContainer", {
    agencyInfo: { id: merchantId, brandId: carBrandId, name: merchantName },
  });

/** One dealer's offer of one series: a line for each model, all but three folded away. */
export function DealerResultRow({ dataSource: row, callback, foldCallBack }: DealerResultRowProps) {
  const [unfolded, setUnfolded] = useState(false);
  // A sales model that wayToBuy does not know is priced as a floor price. The fallback is the
  // floorPrice object itself, so the comparison on the next line hides the dealer in that case
  // too.
  const way = wayToBuy(row.salesModel) ?? floorPrice;
  const dealer = way !== floorPrice && row.merchantName;

  // The key is the place in the uncut list, so it runs on into the folded part: the first folded
  // line has key 3.
  const lines = linesOf(row).map((line, place) => (
    <Box key={place}>
      <Touch style={look.line} feedback="underlay" onPress={() => callback(line)}>
        <Text lines={2} style={[look.model, !!dealer && look.overDealer]}>
          {line.sku ? line.sku.name : line.goods?.saleName}
        </Text>
        <Prices {...way.price(line)} />
      </Touch>
      {dealer && (
        <Touch style={look.dealer} onPress={() => openDealer(row)}>
          <Text lines={1} style={look.dealerName}>
            {dealer}
          </Text>
        </Touch>
      )}
    </Box>
  ));

  const fold = () => {
    // `unfolded` still holds the value from before the tap, so true means that this tap folds the
    // card up.
    if (unfolded) foldCallBack();
    setUnfolded(!unfolded);
  };

  return (
    <Box style={look.card}>
      <Box style={look.head}>
        <Picture source={row.image || widgetPictures.noPicture} fit="contain" style={look.picture} />
        <Text lines={2} style={look.series}>
          {row.name}
        </Text>
      </Box>
      {lines.slice(0, ALWAYS_SHOWN)}
      {lines.length > ALWAYS_SHOWN && (
        <>
          <Fold open={unfolded} style={look.fold}>
            {lines.slice(ALWAYS_SHOWN)}
          </Fold>
          <ExpandCollapseBar expanded={unfolded} onPress={fold} />
        </>
      )}
    </Box>
  );
}

/**
 * Either part may be missing. The guide price is struck through only beside an offer; alone it is
 * the price to read. The two come in different units: the offer's amount is in yuan, the guide in
 * ten thousands, so a guide of 16 means 160000 yuan.
 */
const Prices = ({ offer, guide }: PriceBlock) => (
  <Box style={look.prices}>
    {offer && (
      <Text style={look.note}>
        {`${offer.label}: `}
        <Text style={look.red}>
          <PriceText inline yuan={offer.amount} sign="￥" figureStyle={look.amount} />
          {offer.unit}
        </Text>
      </Text>
    )}
    {guide && (
      <Text style={[look.note, offer && look.struck]}>
        指导价: <PriceText inline wan={guide} sign="￥" />{" "}
      </Text>
    )}
  </Box>
);

const { f58 } = globalstyles;
/**
 * The dealer's link lies over the bottom left of its line, and overDealer lifts the model's name
 * by 22 to leave room for it.
 */
const look = styles({
  card: { marginTop: scale(40), background: ground.card },
  head: {
    height: scale(300),
    padding: `0 ${space.edge}px`,
    ...inRow,
    gap: space.edge,
    borderBottom: `1px solid ${stroke.divider}`,
  },
  picture: { width: scale(420), height: scale(240) },
  series: { flex: 1, fontSize: f58, fontWeight: "bold", color: ink.main },
  line: {
    minHeight: scale(210),
    padding: `${space.near}px ${space.edge}px`,
    ...inRow,
    gap: space.near,
    borderBottom: `1px solid ${stroke.divider}`,
  },
  model: { flex: 1, fontSize: f44, color: ink.main },
  overDealer: { marginBottom: 22 },
  // Beside the line, not in it: a small link inside would take the taps on the model's name.
  dealer: {
    position: "absolute",
    left: 0,
    bottom: 0,
    maxWidth: "50%",
    padding: `0 ${space.edge}px ${scale(36)}px`,
  },
  dealerName: { fontSize: f36, color: ink.note },
  prices: { alignItems: "flex-end", gap: 2 },
  note: { fontSize: f40, whiteSpace: "nowrap", color: ink.note },
  red: { color: ink.red },
  amount: { fontSize: f50, fontWeight: "bold" },
  struck: { fontSize: f36, textDecoration: "line-through" },
  fold: { transitionDelay: ".2s" },
});
