/*
 * Draws a hint that leads to the self-service page and, below it, the brands to choose from. Both
 * brand screens use it: they pass their own load and card name, and get the tapped brand back
 * through onPick.
 */
import { placeholderPicture } from "@app/services/goods/pictures";
import { BrandRow } from "@components/myCar/BrandRow";
import { EmptyListView } from "@components/states/EmptyListView";
import { Loaded } from "@components/states/Loaded";
import type { Named } from "@components/yearcard/records";
import { ground, ink, openScene, scale, space } from "@globals";
import type { Load } from "@platform/Load";
import { List } from "@platform/view/List";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

/**
 * B follows from the brands passed in, so onPick gets the whole record back, for example a
 * SubCardBrand with its seriesVos, without a cast.
 */
interface CoveredBrandsProps<B> {
  cardName: string;
  /**
   * Only the list waits for this load. The hint stands outside Loaded and can be tapped before the
   * brands are there.
   */
  brands: Load<B[]>;
  onPick: (brand: B) => void;
}

/** The brands that a card can be bought for, and the way for all others. */
export const CoveredBrands = <B extends Named>({ cardName, brands, onPick }: CoveredBrandsProps<B>) => (
  <>
    <Touch style={look.hint} onPress={() => openScene("NSelfMainTainPage")}>
      <Text lines={2} style={look.hintText}>
        温馨提示:*部分品牌或车系还没有加入到{cardName}套餐中,您也可以选择
        <Text style={look.link}>自助保养</Text>哦!
      </Text>
    </Touch>
    <Loaded from={brands}>
      {(all) => (
        <List
          items={all}
          rowKey={({ id }, place) => id ?? place}
          row={(brand, place) => (
            <BrandRow
              carName={brand.name}
              logoUrl={brand.logo || placeholderPicture}
              index={place}
              style={look.row}
              onPress={() => onPick(brand)}
            />
          )}
          empty={<EmptyListView contextText="暂无可选品牌" />}
        />
      )}
    </Loaded>
  </>
);

/**
 * A row never gets lower than 44, however small the screen: if scale(170) gave 38 it would be 44,
 * and 60 would stay 60. The series rows use the same value as their least height.
 */
export const PICKER_ROW_HEIGHT = Math.max(44, scale(170));
const look = styles({
  hint: { padding: `${space.block}px ${space.edge}px`, background: ground.orangeTint },
  hintText: { fontSize: scale(40), lineHeight: "1.5em", color: ink.second },
  link: { color: ink.orange },
  row: { height: PICKER_ROW_HEIGHT },
});
