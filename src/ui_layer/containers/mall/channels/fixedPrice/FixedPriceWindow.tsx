/*
 * Lays out a window of fixed-price cars from two inputs: the display holds the cars and banners,
 * the manner holds the wording and behaviour that vary between pages. It keeps no state and loads
 * nothing. Banners and the featured car are left out when absent, while the steps, the tile and
 * pick sections and the closing button are rendered regardless.
 */
import { bannerHeights, WidePicture } from "@components/newCar/channel/banners";
import {
  each,
  MoreButton,
  SaleSteps,
  Showcase,
  TitledCards,
  TwoColumns,
} from "@components/newCar/channel/sections";
import { space } from "@globals";
import { styles } from "@platform/view/styles";
import type { ComponentProps } from "react";
import { showAllCars } from "../moreCars";
import { FixPriceBrandRow, FixPriceHotCard, FixPriceTopCard, type WindowCar } from "./FixPriceCards";

/** What stands in a window of fixed-price cars. */
export interface WindowDisplay {
  /**
   * A banner without open is still drawn, with no press handler.
   */
  banner?: { image: string | undefined; open?: () => void } | undefined;
  featured?: WindowCar | undefined;
  tiles: readonly WindowCar[];
  secondBanner?: string | undefined;
  picks: readonly WindowCar[];
}

/** What the generations of this window differ in. */
export interface WindowManner {
  firstStep?: string;
  /** The words before the number of cars left. */
  featuredLeft: string;
  tileLeft: string;
  /** The featured car opens by its button alone. */
  buttonOnly?: boolean;
  picksTitle?: string;
  more?: ComponentProps<typeof MoreButton>;
}

/**
 * showAllCars runs once, as the module loads, and its result is the press handler. Pages can
 * spread this object to add to it, as the channel page does with its statistic.
 */
export const MORE_FIXED_PRICES = { text: "更多一口价 >", onPress: showAllCars("fixedPrice") };

/** The sections of every fixed-price channel. */
export function FixedPriceWindow({ display, manner }: { display: WindowDisplay; manner: WindowManner }) {
  const { banner, featured, tiles, secondBanner, picks } = display;
  // The defaults apply to undefined alone. A manner's more replaces the whole default object, so
  // it must bring its own text and onPress.
  const { firstStep = "选车型", picksTitle = "品牌精选", more = MORE_FIXED_PRICES } = manner;
  return (
    <>
      {banner && <WidePicture source={banner.image} onPress={banner.open} />}
      <SaleSteps steps={[firstStep, "付定金", "付尾款", "提车"]} />
      {featured && (
        <Showcase title="爆款推荐">
          <FixPriceTopCard car={featured} leftText={manner.featuredLeft} buttonOnly={manner.buttonOnly} />
        </Showcase>
      )}
      <TwoColumns>
        {each(tiles, (car) => (
          <FixPriceHotCard car={car} leftText={manner.tileLeft} />
        ))}
      </TwoColumns>
      {secondBanner && <WidePicture source={secondBanner} height={bannerHeights.strip} style={look.apart} />}
      <TitledCards title={picksTitle}>
        {each(picks, (car) => (
          <FixPriceBrandRow car={car} />
        ))}
      </TitledCards>
      <MoreButton {...more} />
    </>
  );
}

const look = styles({ apart: { marginTop: space.block } });
