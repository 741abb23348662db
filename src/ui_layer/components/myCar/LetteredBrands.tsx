/*
 * Turns an index of brands into a sectioned list with a side index. The items of a section come in
 * two kinds: a brand becomes a row of its own, and anything else is taken as an array of brands
 * and drawn as one line of hot cells. Both kinds report to `onPick`, whose second argument tells
 * them apart. While the list reports scrolling to a section, the letter tip shows that section's
 * key, and the end of the scroll hides it.
 */
import { AlphabetSectionList } from "@components/lists/AlphabetSectionList";
import { LetterTip } from "@components/lists/LetterTip";
import { f40, f46, fc2, sc9, scale, textNormal } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { type BrandIndex, type CarBrand, isBrand } from "@store/slices/selectbrand";
import { useRef } from "react";
import { BRAND_ROW_HEIGHT, BrandRow } from "./BrandRow";

interface LetteredBrandsProps {
  brands: BrandIndex | readonly never[];
  onPick: (brand: CarBrand, isHot: boolean) => void;
}

/**
 * Compared with the section keys, so it must equal the key that the index uses for its hot brands.
 * Otherwise that section gets the heading style of a letter, and the side index shows the whole
 * key in place of one character.
 */
const HOT = "热门品牌";

/** The hot brands and all brands by initial, with a letter index at the side. */
export function LetteredBrands({ brands, onPick }: LetteredBrandsProps) {
  // The tip is driven through its ref, so showing or hiding a letter does not draw the whole list
  // again.
  const tip = useRef<LetterTip>(null);
  // The sections follow the key order of `brands`; nothing is sorted here. An empty array has no
  // entries and so gives no sections.
  const sections = Object.entries(brands).map(([key, items]) => ({ key, items }));
  return (
    <>
      <AlphabetSectionList
        data={sections}
        sectionHeader={({ key }) => <Text style={key === HOT ? look.hot : look.letter}>{key}</Text>}
        rowKey={(_, index) => index}
        rowHeight={BRAND_ROW_HEIGHT}
        row={(entry, index) =>
          isBrand(entry) ? (
            <BrandRow
              carName={entry.name}
              logoUrl={entry.logoUrl}
              index={index}
              onPress={() => onPick(entry, false)}
            />
          ) : (
            <HotRow brands={entry} onPick={onPick} />
          )
        }
        watch={[onPick]}
        sectionListStyle={look.index}
        getSectionListTitle={(key) => (key === HOT ? "热" : key)}
        onScrollToSection={(key) => tip.current?.showLetter(key)}
        scrollEnd={() => tip.current?.hide()}
      />
      <LetterTip ref={tip} />
    </>
  );
}

const HotRow = ({
  brands,
  onPick,
}: { brands: readonly CarBrand[] } & Pick<LetteredBrandsProps, "onPick">) => (
  <Box style={look.hotRow}>
    {brands.map((brand) => (
      <BrandRow
        key={brand.id}
        isHot
        carName={brand.name}
        logoUrl={brand.logoUrl}
        onPress={() => onPick(brand, true)}
      />
    ))}
  </Box>
);

const EDGE = scale(50);
const look = styles({
  hot: {
    height: scale(100),
    padding: `0 ${EDGE}px`,
    fontSize: f46,
    lineHeight: scale(100),
    color: textNormal,
    background: "#fff",
  },
  letter: {
    height: scale(80),
    padding: `0 ${EDGE}px`,
    fontSize: f40,
    lineHeight: scale(80),
    color: fc2,
    background: sc9,
  },
  hotRow: { height: scale(250), flexDirection: "row" },
  /** Its letters stand clear of the fifth hot brand and of the screen's edge. */
  index: { right: scale(24), width: scale(108) },
});
