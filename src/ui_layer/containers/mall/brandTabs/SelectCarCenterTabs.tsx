/*
 * Turns two raw floor lists into the pages of a tab frame. Each page looks at its list's first
 * item to decide whether to draw brands, chips or nothing, so the content follows the data and not
 * the tab it stands in.
 */
import { givenList, type Id, scale } from "@globals";
import type { SentList } from "@network/read";
import { SelectCarTabFrame } from "./SelectCarTabFrame";
import { BrandGrid, ChipGrid, ChipRule } from "./selectCarGrids";

/** An item of a floor's list. The first one only says what the list is, and the last is never shown. */
export interface SelectCarItem {
  subText?: string;
  text?: string;
  carSerialName?: string;
  imgUrl?: string;
  brandId?: Id;
}

/**
 * The form in which a tapped brand is reported; each part may be missing in the record.
 */
export type HotBrandRecord = [name: string | undefined, logo: string | undefined, brandId: Id | undefined];

interface SelectCarCenterTabsProps {
  dataHotBrands: SentList<SelectCarItem>;
  dataPriceChose: SentList<SelectCarItem>;
  onPress: (brand: HotBrandRecord) => void;
}

const PAGE_HEIGHT = scale(490);
const UPPER_CHIPS = 10;

/** Hot brands and conditions, from a channel's floors as they come. */
export const SelectCarCenterTabs = ({ dataHotBrands, dataPriceChose, onPress }: SelectCarCenterTabsProps) => (
  <SelectCarTabFrame underlineColor="#011111" heights={[PAGE_HEIGHT, PAGE_HEIGHT]}>
    <SelectCarCenterTabPage dataChose={dataHotBrands} onPress={onPress} />
    <SelectCarCenterTabPage dataChose={dataPriceChose} />
  </SelectCarTabFrame>
);

interface SelectCarCenterTabPageProps {
  dataChose: SentList<SelectCarItem>;
  onPress?: (brand: HotBrandRecord) => void;
}

function SelectCarCenterTabPage({ dataChose, onPress }: SelectCarCenterTabPageProps) {
  // Of five items the first becomes the marker, the last is dropped and three remain. A list of
  // one or none leaves no marker, and the page draws nothing.
  const [marker, ...items] = givenList(dataChose).slice(0, -1);
  if (marker?.subText === "热门品牌ID") {
    const brands = items.map(({ carSerialName, imgUrl, brandId }) => ({
      name: carSerialName,
      logoUrl: imgUrl,
      brandId,
    }));
    return (
      <BrandGrid
        items={brands}
        onPress={({ name, logoUrl, brandId }) => onPress?.([name, logoUrl, brandId])}
      />
    );
  }
  // A list with an unknown marker is left out.
  if (marker?.subText !== "条件选车ID") return null;
  // Twelve chips are split into ten above the rule and two below. They get no press handler, so
  // onPress hears of brands alone.
  const chips = items.map(({ text }) => ({ value: text }));
  return (
    <>
      <ChipGrid items={chips.slice(0, UPPER_CHIPS)} />
      <ChipRule />
      <ChipGrid items={chips.slice(UPPER_CHIPS)} />
    </>
  );
}
