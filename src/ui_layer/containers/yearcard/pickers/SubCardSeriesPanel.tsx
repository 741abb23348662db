/*
 * Fills the drawer with one brand: its header, its series and a handle to close it. onlyPrices
 * switches two things together: the rows lose their tap and gain a price at the end. Otherwise a
 * tap opens the models with the brand and series picked so far.
 */
import { placeholderPicture } from "@app/services/goods/pictures";
import { BrandHeader } from "@components/myCar/BrandHeader";
import { NamedPrice } from "@components/newCar/ModelRow";
import { RowArrow } from "@components/rows/RowArrow";
import type { SubCardSeries } from "@components/yearcard/records";
import { ground, openScene, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import type { SubCardBrand } from "./coveredCars";
import { SeriesList } from "./SeriesList";

interface SubCardSeriesPanelProps {
  brand: SubCardBrand;
  /** The series tell their prices, and lead nowhere. */
  onlyPrices: boolean;
  close: () => void;
}

/**
 * Only the first card of the series counts. From two cards at 199 and 299, in that order, the
 * price is 199; with no list or an empty one, both fields are empty text.
 */
function offerOf({ annualcarCardModels }: SubCardSeries) {
  const offer = annualcarCardModels?.[0];
  return { name: offer?.skuName ?? "", price: offer?.price ?? "" };
}

export function SubCardSeriesPanel({ brand, onlyPrices, close }: SubCardSeriesPanelProps) {
  const { id: brandId = 0, name: brandName = "" } = brand;
  // carinfo is the part of the final choice known by now, and the model screen completes it.
  // cardName and price go along only to be shown there.
  const openModels = (series: SubCardSeries) => {
    const { carSeriesId = "", carSeriesName = "" } = series;
    const { name: cardName, price } = offerOf(series);
    const carinfo = { brandId, brandName, carSeriesId, carSeriesName };
    openScene("SubCardSelectCarModels", { seriesId: carSeriesId, cardName, price, carinfo });
  };
  return (
    <>
      <BrandHeader brand={{ name: brandName, logoUrl: brand.logo || placeholderPicture }} />
      <Box style={look.gap} />
      <SeriesList
        series={brand.seriesVos}
        nameOf={({ carSeriesName }) => carSeriesName}
        onPick={onlyPrices ? undefined : openModels}
        end={onlyPrices ? (series) => <NamedPrice {...offerOf(series)} /> : undefined}
      />
      <Touch style={look.handle} label="收起" hitSlop={14} onPress={close}>
        <RowArrow size={scale(50)} />
      </Touch>
    </>
  );
}

/**
 * With right at 100% the handle lies wholly outside the panel, at its left edge, so the drawer
 * must not clip its content. Only the outer corners are round for the same reason.
 */
const look = styles({
  gap: { height: space.block, background: ground.page },
  handle: {
    position: "absolute",
    top: "42%",
    right: "100%",
    padding: `${space.edge}px 0`,
    borderRadius: "8px 0 0 8px",
    background: ground.card,
  },
});
