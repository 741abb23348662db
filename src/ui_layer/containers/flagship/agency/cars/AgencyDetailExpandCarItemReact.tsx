/*
 * Shows one series of a dealer as a row that opens and closes its list of models. The row keeps
 * its own open state, so several series can be open at once. A press on a model's button comes
 * back here, where the dealer, brand and series are added to the model before the enquiry scene
 * opens.
 */
import { ArrowLabel } from "@components/filters/ArrowLabel";
import { GoodsPicture } from "@components/goods/GoodsPicture";
import type { AgencyInfo } from "@components/lead/AgencyInfo";
import { PriceText } from "@components/prices/PriceText";
import { wanAboveZero } from "@components/prices/wan";
import { f48, givenText, openScene, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { useState } from "react";
import { givenNamed } from "../dealerRecord";
import type { AgencyCarModelItem, AgencyCarSerialItem } from "../records";
import { rowLook } from "../rowLook";
import { AgencyDetailCarModelListReact } from "./AgencyDetailCarModelListReact";

interface SeriesGroupProps {
  agencyInfo: AgencyInfo;
  carSerialItem: AgencyCarSerialItem;
}

/** A series on the dealer's floor. It unfolds into its models, each of which leads to an enquiry. */
export function AgencyDetailExpandCarItemReact({ agencyInfo, carSerialItem }: SeriesGroupProps) {
  // While this is false the model list isn't drawn at all.
  const [expanded, setExpanded] = useState(false);
  const { name, image, modelCount, floorBarePrice, secondCarBrand, carModelMap } = carSerialItem;
  // Undefined when the floor price is missing or too small to show, and then the whole price line
  // goes. 40 yuan, for one, is only 0.004 of ten thousand.
  const lowest = wanAboveZero(floorBarePrice);

  // The enquiry scene takes its picture from carModel.imageUrl, so the series' image is put there.
  // It comes after the spread and therefore wins over an imageUrl in the model itself.
  const enquire = (model: AgencyCarModelItem) =>
    openScene("AgencyEnquiryContainer", {
      agencyInfo,
      carModel: { ...model, imageUrl: image },
      carSerial: carSerialItem,
      carBrand: givenNamed(secondCarBrand),
    });

  return (
    <>
      <Touch style={rowLook.row} feedback="underlay" onPress={() => setExpanded(!expanded)}>
        <GoodsPicture uri={givenText(image)} style={look.picture} />
        <Box style={rowLook.words}>
          <Box style={look.head}>
            <Text lines={1} style={[rowLook.name, look.name]}>
              {givenText(name)}
            </Text>
            <ArrowLabel text="展开" open={expanded} textStyle={rowLook.note} />
          </Box>
          <Text style={rowLook.note}>共{givenText(modelCount) ?? 0}款车型</Text>
          {lowest && (
            <Text style={rowLook.note}>
              {"裸车价:\u00a0\u00a0"}
              <Text style={rowLook.price}>
                <PriceText inline wan={lowest} />起
              </Text>
            </Text>
          )}
        </Box>
      </Touch>
      {expanded && <AgencyDetailCarModelListReact carModelMap={carModelMap} onPress={enquire} />}
    </>
  );
}

const look = styles({
  picture: { width: scale(390), height: scale(260) },
  head: inRow,
  name: { flex: 1, fontSize: f48, fontWeight: 600 },
});
