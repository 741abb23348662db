/*
 * Reads the fixed-price channel and arranges it as a banner, a featured car, tiles and picks.
 * Mounting asks for the load, readDisplay turns the answer into a WindowDisplay, and the page
 * hands that to the window.
 */
import { ChannelPage } from "@components/newCar/channel/ChannelPage";
import { dataOf, listOf, recordOf } from "@network/read";
import { Screen } from "@platform/Screen";
import { FixedPriceWindow, type WindowDisplay } from "../channels/fixedPrice/FixedPriceWindow";
import { askForFixedPrices, windowCarOf } from "../channels/fixedPrice/fixPriceChannel";

const MANNER = { featuredLeft: "剩:", tileLeft: "剩", buttonOnly: true };

async function readDisplay(): Promise<WindowDisplay> {
  const { topBanners, hotGoods, selectedGoods } = recordOf(dataOf(await askForFixedPrices()));
  // Only the first banner is used. With an empty list it is undefined, and so is featured when
  // there are no hot goods.
  const [banner] = listOf(topBanners);
  const hot = listOf(hotGoods).map((car) => windowCarOf(car));
  return {
    banner: banner && { image: banner.image },
    featured: hot[0],
    tiles: hot,
    picks: listOf(selectedGoods).map((car) => windowCarOf(car)),
  };
}

/** The predecessor of the fixed-price channel. It keeps no copy, and shows its first car twice. */
export class OlderFixPriceBody extends Screen {
  private readonly channel = this.loads(readDisplay);

  override componentDidMount() {
    this.channel.load();
  }

  override render() {
    return (
      <ChannelPage from={this.channel}>
        {(display) => <FixedPriceWindow display={display} manner={MANNER} />}
      </ChannelPage>
    );
  }
}
