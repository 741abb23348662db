import { type Amount, type Id, openScene } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { getRecord } from "@network/getRecord";
import { listOf, type SentList } from "@network/read";
import type { WindowDisplay } from "../channels/fixedPrice/FixedPriceWindow";
import type { WindowCar } from "../channels/fixedPrice/FixPriceCards";

interface CarIds {
  goodsId?: Id;
  skuId?: Id;
  /** The merchant. */
  mid?: Id;
}

/** The recommended car carries its ids itself, the others in `jump`. */
export interface BuyChannelItem extends CarIds {
  imgUrl?: string;
  text?: string;
  subText?: string;
  /** The offer's price and the guide price, in units of ten thousand yuan. */
  price?: Amount;
  ecPrice?: Amount;
  inventory?: number;
  jump?: CarIds;
}

interface Floor {
  items?: SentList<BuyChannelItem>;
  indexItems?: SentList<BuyChannelItem>;
}

const carOf = (item: BuyChannelItem, ids: CarIds | undefined): WindowCar => ({
  name: item.text,
  note: item.subText,
  image: item.imgUrl,
  price: item.price,
  guide: item.ecPrice,
  left: item.inventory,
  open() {
    if (ids) openScene("BuyItNowPage", { goodsId: ids.goodsId, skuId: ids.skuId, merchantId: ids.mid });
  },
});

/** The floors are known by their places. A missing one leaves its section out. */
export async function readFloors(): Promise<{ channels: BuyChannelItem[]; display: WindowDisplay }> {
  const { floors = [] } = await getRecord<{ floors?: (Floor | undefined)[] }>(ApiEndpoints.CHANNEL_FIXBUY);
  const [strip, banners, hot, picks] = floors;
  const [banner] = listOf(banners?.items);
  const [featured] = listOf(hot?.indexItems);
  const grid = listOf(hot?.items);
  return {
    channels: listOf(strip?.items),
    display: {
      banner: banner && { image: banner.imgUrl },
      featured: featured && carOf(featured, featured),
      tiles: grid.slice(0, -1).map((item) => carOf(item, item.jump)),
      secondBanner: grid.at(-1)?.imgUrl,
      picks: listOf(picks?.items).map((item) => carOf(item, item.jump)),
    },
  };
}
