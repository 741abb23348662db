/*
 * Loads the fixed-price channel and shows it in the shared FixedPriceWindow. askForFixedPrices
 * fetches the answer, displayOf turns it into a WindowDisplay, and render passes that on with this
 * page's own wording in MANNER.
 */
import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import { ChannelPage } from "@components/newCar/channel/ChannelPage";
import { fullRows } from "@components/newCar/channel/sections";
import { storedFirst } from "@components/states/storedFirst";
import { listOf, recordOf } from "@network/read";
import { Screen } from "@platform/Screen";
import {
  FixedPriceWindow,
  MORE_FIXED_PRICES,
  type WindowDisplay,
  type WindowManner,
} from "./FixedPriceWindow";
import { askForFixedPrices, type FixPriceChannelData, windowCarOf } from "./fixPriceChannel";

const MANNER: WindowManner = {
  firstStep: "选车",
  featuredLeft: "剩余：",
  tileLeft: "剩",
  more: { ...MORE_FIXED_PRICES, statistic: 3 },
};

function displayOf(data: FixPriceChannelData | undefined): WindowDisplay {
  const { topBanners, hotGoods, secondBanners, selectedGoods } = recordOf(data);
  // These three sections must be present, or the read fails as a whole; selectedGoods isn't
  // checked here.
  if (!topBanners || !hotGoods || !secondBanners) throw new Error("the channel lacks a section");
  const [banner] = listOf(topBanners);
  // The first hot car is featured and the rest become tiles. The guide price is dropped when both
  // strings are identical. This compares text, so "12.80" and "12.8" count as different and the
  // guide stays.
  const [first, ...others] = listOf(hotGoods).map((car) =>
    windowCarOf(car, car.suggestPriceStr !== car.fixedPriceStr),
  );
  // The featured name keeps its first two words: " A B 2020 C " becomes "A B". The picks compare
  // prices as numbers, so their guide shows only when it is higher than the fixed price; a missing
  // price becomes NaN and hides it.
  return {
    banner: banner && { image: banner.image, open: () => jumpTo(banner.linkObj) },
    featured: first && { ...first, name: first.name?.trim().split(/\s+/, 2).join(" ") },
    tiles: fullRows(others),
    secondBanner: listOf(secondBanners)[0]?.image,
    picks: listOf(selectedGoods).map((car) =>
      windowCarOf(car, Number(car.fixedPriceStr) < Number(car.suggestPriceStr)),
    ),
  };
}

/** The channel of cars at a fixed price. */
export default class FixPriceChannelPage extends Screen {
  /**
   * A literal, so the key stays the same if the class is renamed or a bundler shortens its name.
   */
  static readonly storedAs = "FixPriceChannelPage";

  private readonly channel = this.opensWith(
    storedFirst({ key: FixPriceChannelPage.storedAs, ask: askForFixedPrices, read: displayOf }),
  );

  override render() {
    return (
      <ChannelPage from={this.channel}>
        {(display) => <FixedPriceWindow display={display} manner={MANNER} />}
      </ChannelPage>
    );
  }
}
