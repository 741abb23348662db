/*
 * Draws the top of the series page from the loaded details alone, without a request or state of
 * its own. Prices and fuel figures are made into texts first and then joined to ranges, so that
 * equal looking bounds appear once. Parts without data are left out or show a dash.
 */
import type { CarSerialDetail } from "@app/services/newCar/carSerialDetail";
import { carIcons } from "@assets/buyItNow";
import { catalogueIcons } from "@assets/qijiandian";
import { IconNote } from "@components/basics/IconNote";
import { CarColorChips } from "@components/carDetail/CarColorChips";
import { GoodsPicture } from "@components/goods/GoodsPicture";
import { LoadingImage } from "@components/pictures/LoadingImage";
import { PriceText } from "@components/prices/PriceText";
import { wanText } from "@components/prices/wan";
import { deviceWidth, f40, givenList, givenText, ground, type Id, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { PicturesButton } from "../parts";

/**
 * "15.98" and "22.08" give "15.98-22.08", two times "6.5" gives "6.5", a single known bound stands
 * alone, and none gives an empty text. The set drops the duplicate, the filter the blanks.
 */
const rangeOf = (low = "", high = ""): string => [...new Set([low, high])].filter(Boolean).join("-");

/** The series at a glance: picture, name, price, fuel, level and colours. */
export function CarSeriesHead({ carSerialId, series }: { carSerialId: Id; series: CarSerialDetail }) {
  const { carSerialImageUrl, carBrandName = "", carSerialName = "" } = series;
  // Comparing the written prices and not the amounts also merges bounds that differ only beyond
  // the shown decimals.
  const price = rangeOf(wanText(series.minOfficialPriceAmount), wanText(series.maxOfficialPriceAmount));
  // The service may send 6.5 as a number and as a text; givenText makes both the same, so the set
  // can merge them.
  const fuel = rangeOf(givenText(series.minOilWear), givenText(series.maxOilWear));
  const colours = givenList(series.colorHtmlList);
  // The button to the pictures lies on the series' picture and is left out with it. An empty fuel
  // range is drawn as a dash, without the unit.
  return (
    <Box style={look.head}>
      {carSerialImageUrl && (
        <Box>
          <LoadingImage source={{ uri: carSerialImageUrl }} imgType="i800" style={look.picture} />
          <PicturesButton carSerialId={carSerialId} count={series.carSerialGoupPictrueCount} />
        </Box>
      )}
      <Box style={look.base}>
        <GoodsPicture uri={series.carBrandLogoUrl} style={look.logo} />
        <Box style={look.words}>
          <Text style={look.name}>
            {carBrandName} {carSerialName}
          </Text>
          <Text style={look.fact}>
            参考价:
            <PriceText inline wan={price} sign="" containerStyle={look.price} />
          </Text>
        </Box>
        <Box style={look.facts}>
          <IconNote icon={catalogueIcons.fuel} label="油耗" text={fuel ? `${fuel}L` : "-"} />
          <IconNote icon={carIcons.car} label="级别" text={series.carSerialLevelName} />
        </Box>
      </Box>
      {colours.length > 0 && (
        <Box style={look.colours}>
          <CarColorChips carColorArray={colours} />
        </Box>
      )}
    </Box>
  );
}

/**
 * The picture's height follows from the screen's width, so its space is kept while it loads.
 */
const look = styles({
  head: { background: ground.card },
  picture: { width: deviceWidth, height: deviceWidth * 0.9 },
  base: { padding: space.edge, ...inRow, gap: space.block },
  logo: { width: scale(150), height: scale(150) },
  words: { flex: 1, gap: space.tight },
  name: { fontSize: scale(58), fontWeight: "bold", color: ink.main },
  price: { marginLeft: 4, fontSize: scale(54), fontWeight: "bold", color: ink.red },
  facts: { gap: space.near },
  fact: { fontSize: f40, color: ink.second },
  colours: { padding: `${space.edge}px 0`, borderTop: `1px solid ${stroke.divider}` },
});
