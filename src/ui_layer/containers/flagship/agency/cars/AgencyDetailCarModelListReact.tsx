/*
 * Draws a car series' models under their headings, one quote row for each model. The map from
 * heading to models is flattened into a title followed by its rows, and a press on a row's button
 * hands that row's whole model back to the caller. A row leaves out the lines for which the dealer
 * gave nothing, but the guide price line is there in any case.
 */
import { PriceText } from "@components/prices/PriceText";
import { wanAboveZero, wanText } from "@components/prices/wan";
import { f40, givenList, givenText, ground, ink, isRecord, reducedBy, space } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Fragment } from "react";
import { PillButton } from "../PillButton";
import type { AgencyCarModelItem, AgencyCarSerialItem } from "../records";
import { rowLook } from "../rowLook";

interface ModelListProps {
  /**
   * Lists of models keyed by the heading above them, such as "2025款". Such keys keep the order in
   * which they were sent, while keys that are plain whole numbers would come first, in rising
   * order. What isn't a record gives no sections.
   */
  carModelMap: AgencyCarSerialItem["carModelMap"];
  /** The buyer asks for this model's price. */
  onPress: (model: AgencyCarModelItem) => void;
}

/** The models of a series with the dealer's quotes. */
export const AgencyDetailCarModelListReact = ({ carModelMap, onPress }: ModelListProps) =>
  Object.entries(isRecord(carModelMap) ? carModelMap : {}).map(([title, models]) => (
    <Fragment key={title}>
      <Text style={look.section}>{title}</Text>
      {givenList(models).map((model) => (
        <QuoteRow key={model.id} model={model} onPress={() => onPress(model)} />
      ))}
    </Fragment>
  ));

/**
 * A model with an official price of 129800 and no quote shows 指导价 12.98万 and the button, with
 * neither a bare price nor a discount.
 */
function QuoteRow({ model, onPress }: { model: AgencyCarModelItem; onPress: () => void }) {
  const { name, officialPrice, quotedPrice } = model;
  const bare = wanAboveZero(quotedPrice?.barePrice);
  // Depends on the bare price: without one there is nothing to set against the official price, so
  // no discount is worked out.
  const discount = bare && wanAboveZero(reducedBy(officialPrice, quotedPrice?.barePrice));
  const promotion = givenText(quotedPrice?.promotionInfo);
  return (
    <Box style={[rowLook.row, look.row]}>
      <Text style={rowLook.name}>{givenText(name)}</Text>
      <Box style={look.prices}>
        {bare && (
          <Text style={rowLook.note}>
            {"裸车价:\u00a0\u00a0"}
            <PriceText inline wan={bare} containerStyle={rowLook.price} />
            {"\u00a0\u00a0\u00a0"}
          </Text>
        )}
        <Text style={rowLook.note}>
          指导价：
          <PriceText inline wan={wanText(officialPrice)} sign={"¥\u00a0"} />
        </Text>
      </Box>
      <Box style={look.foot}>
        <Box style={rowLook.words}>
          {discount && (
            <Text style={[rowLook.note, look.gain]}>
              优惠：
              <PriceText inline wan={discount} sign={"¥\u00a0"} />
            </Text>
          )}
          {promotion && (
            <Text lines={1} style={rowLook.note}>
              [{promotion}]
            </Text>
          )}
        </Box>
        <PillButton text="询价" tone="outlined" onPress={onPress} />
      </Box>
    </Box>
  );
}

const look = styles({
  section: {
    padding: `${space.near}px ${space.edge}px`,
    fontSize: f40,
    color: ink.second,
    background: ground.inset,
  },
  row: { flexDirection: "column", alignItems: "stretch", gap: space.tight },
  prices: { flexDirection: "row", flexWrap: "wrap", alignItems: "baseline" },
  foot: { ...inRow, gap: space.near },
  gain: { color: ink.orange },
});
