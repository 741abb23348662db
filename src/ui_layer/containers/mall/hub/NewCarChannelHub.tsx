/*
 * Fetches the floor-price channel and draws its floors in the order they were sent. `floorsOf`
 * turns the loose answer into floors with a numeric kind and two lists, and everything after it
 * relies on that shape. The hot brands take a second path: they are kept in a module variable and
 * drawn by the floor of the conditions. If no floor has anything to show, one empty view replaces
 * them all.
 */
import { CHANNEL_CITY_ID } from "@components/newCar/channel/askChannel";
import { WidePicture } from "@components/newCar/channel/banners";
import { ChannelPage } from "@components/newCar/channel/ChannelPage";
import { EmptyListView } from "@components/states/EmptyListView";
import { scale } from "@globals";
import type { ApiEnvelope } from "@network/envelope";
import { dataOf, listOf, recordOf, type SentList } from "@network/read";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { fetchFloorPriceChannel } from "@store/actions/FloorPriceActions";
import { withAnswer } from "@store/actions/withAnswer";
import { type BoundTo, bindStore } from "@store/bindStore";
import { Fragment } from "react";
import { type HotBrandRecord, SelectCarCenterTabs } from "../brandTabs/SelectCarCenterTabs";
import { FloorPriceHotList, FloorPriceMoreList, type HubItem } from "./hubLists";

interface HubChannel {
  floors?: SentList<{ index?: number; items?: SentList<HubItem>; indexItems?: SentList<HubItem> }>;
}

const Kind = { banner: 1, hotList: 2, hotBrands: 3, conditions: 4, moreList: 5 };

/**
 * `Number` accepts an index sent as text, such as "3". A missing index becomes NaN, matches no
 * kind and is dropped with the unknown ones.
 */
const floorsOf = (channel: HubChannel) =>
  listOf(recordOf(channel).floors)
    .map(({ index, items, indexItems }) => ({
      index: Number(index),
      items: listOf(items),
      indexItems: listOf(indexItems),
    }))
    .filter(({ index }) => Object.values(Kind).includes(index));
/**
 * Derived from `floorsOf`, so a change to its result reaches all users of a floor.
 */
type HubFloor = ReturnType<typeof floorsOf>[number];

/** The brands are drawn by the floor of the conditions. */
const showsSomething = ({ index, items, indexItems }: HubFloor) =>
  index >= Kind.conditions || (index !== Kind.hotBrands && items.length + indexItems.length > 0);

/** The first brands of the run stay for all of it. */
let hotBrands: HubItem[] | undefined;

/**
 * Searches all floors, so the brands may come before or after the conditions. A brand floor
 * without items still counts and is kept as an empty list; an answer without that floor leaves the
 * variable open for the next one.
 */
function holdBrands(floors: HubFloor[]) {
  hotBrands ??= floors.find(({ index }) => index === Kind.hotBrands)?.items;
}

const bind = bindStore([], { fetchChannel: withAnswer(fetchFloorPriceChannel<HubChannel>) });

class Hub extends Screen<{ onPress: (brand: HotBrandRecord) => void } & BoundTo<typeof bind>> {
  /**
   * The store action answers through a callback, so a promise wraps it to fit the loading. The
   * envelope is opened before the floors are read.
   */
  private readonly floors = this.opensWith(
    () =>
      new Promise<ApiEnvelope<HubChannel>>((hear) => this.props.fetchChannel(CHANNEL_CITY_ID, hear))
        .then(dataOf)
        .then(floorsOf),
    { onData: holdBrands },
  );

  private floor({ index, items, indexItems }: HubFloor) {
    switch (index) {
      // Only the first picture is used; without one the floor draws nothing.
      case Kind.banner:
        return items[0] && <WidePicture source={items[0].imgUrl} height={534} />;
      case Kind.hotList:
        return <FloorPriceHotList dataArray={items} dataIndex={indexItems} />;
      // Leaves just a gap here, because the brands themselves appear with the conditions.
      case Kind.hotBrands:
        return <Box style={look.gap} />;
      // Reads the stored brands, not those of the current answer, and is the one floor that passes
      // presses to the owner.
      case Kind.conditions:
        return (
          <SelectCarCenterTabs
            dataHotBrands={hotBrands}
            dataPriceChose={items}
            onPress={this.props.onPress}
          />
        );
      case Kind.moreList:
        return <FloorPriceMoreList dataArray={items} />;
      default:
        return null;
    }
  }

  /**
   * Floors are keyed by their index, so each kind is expected once. A channel with only floor 3
   * counts as empty, while floor 4 or 5 is enough to draw the page even without items.
   */
  override render() {
    return (
      <ChannelPage from={this.floors}>
        {(floors) =>
          floors.some(showsSomething) ? (
            floors.map((floor) => <Fragment key={floor.index}>{this.floor(floor)}</Fragment>)
          ) : (
            <EmptyListView contextText="暂无可询价的车型" />
          )
        }
      </ChannelPage>
    );
  }
}

/** The floors of the floor-price channel, in the service's order. */
export const NewCarChannelHub = bind<{ onPress: (brand: HotBrandRecord) => void }>(Hub);

const look = styles({ gap: { height: scale(40) } });
