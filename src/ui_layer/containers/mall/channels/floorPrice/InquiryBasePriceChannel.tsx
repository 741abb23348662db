/*
 * Shows the floor-price channel, whose answer comes as numbered floors. askForFloors fetches them,
 * read merges them through withFloors into the sections held so far, and Sections draws the
 * result. Taps in the brand and condition panel go through touchActions to a scene; adverts and
 * cards follow their own links.
 */
import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import { bannerHeights, WidePicture } from "@components/newCar/channel/banners";
import { ChannelPage } from "@components/newCar/channel/ChannelPage";
import {
  each,
  fullRows,
  MoreButton,
  SaleSteps,
  TitledCards,
  TwoColumns,
} from "@components/newCar/channel/sections";
import { storedFirst } from "@components/states/storedFirst";
import { LogInfo, openScene, space } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { SelectCarCenterPanel, type SelectCarPress } from "../../brandTabs/SelectCarCenterPanel";
import { RESULTS_OF, showAllCars } from "../moreCars";
import { FloorPriceHotCard, FloorPriceHotTile, FloorPriceSeriesRow } from "./FloorPriceCards";
import {
  askForFloors,
  type InquiryChannelItem,
  type InquiryFloors,
  type InquirySections,
  withFloors,
} from "./inquiryFloors";

/** The channel in which buyers ask dealers for their lowest price. */
export default class InquiryBasePriceChannel extends Screen {
  static readonly storedAs = "InquiryBasePriceChannel";

  /** A fresh answer is laid over the stored copy. */
  private read = (floors: InquiryFloors): InquirySections => withFloors(this.channel.data ?? {}, floors);

  /**
   * Must stay below read: class fields are set in order, so above it this.read would still be
   * undefined. read in turn uses this.channel, so it may run only once this assignment is done.
   */
  private readonly channel = this.opensWith(
    storedFirst({ key: InquiryBasePriceChannel.storedAs, ask: askForFloors, read: this.read }),
    { onFailure: (failure) => LogInfo("err : ", failure) },
  );

  override render() {
    return <ChannelPage from={this.channel}>{(sections) => <Sections {...sections} />}</ChannelPage>;
  }
}

/**
 * The pair is taken as one rest tuple so that testing kind also narrows item. With two separate
 * parameters the compiler wouldn't know that item has an id below.
 */
function touchActions(...[kind, item]: SelectCarPress<InquiryChannelItem>): void {
  if (kind === "hotBrand") {
    openScene("SelectCarCenter", { hotBrandItem: item });
    return;
  }
  // Any kind but "priceChoose" is treated as a level here, "hotBrand" having returned above.
  const condition = kind === "priceChoose" ? { priceId: item.id } : { levelId: item.id };
  openScene("SearchCarList", { selecrSeverItemIndex: RESULTS_OF.floorPrice, ...condition });
}

/**
 * Defaults cover sections that no floor has filled yet. A floor that did come but was empty
 * replaces what was there, so its advert disappears or its list becomes empty.
 */
function Sections({ topAdvert, hot = [], middleAdvert, brands, conditions, series = [] }: InquirySections) {
  // The hot list [A, B, C] gives A the large card and leaves B and C for the tiles.
  const [hottest, ...tiles] = hot;
  return (
    <>
      {topAdvert && <Advert item={topAdvert} height={bannerHeights.tall} />}
      <SaleSteps steps={["选车型", "获底价", "砍价", "提车"]} />
      {hottest && <FloorPriceHotCard item={hottest} />}
      <TwoColumns>
        {each(fullRows(tiles), (item) => (
          <FloorPriceHotTile item={item} />
        ))}
      </TwoColumns>
      {middleAdvert && (
        <Box style={look.apart}>
          <Advert item={middleAdvert} height={bannerHeights.strip} />
        </Box>
      )}
      {brands && conditions && (
        <Box style={look.apart}>
          <SelectCarCenterPanel hotBrandItems={brands} switchCatItems={conditions} onPress={touchActions} />
        </Box>
      )}
      <TitledCards title="品牌精选" close>
        {each(series, (item) => (
          <FloorPriceSeriesRow item={item} />
        ))}
      </TitledCards>
      <MoreButton text="更多询底价 >" statistic={20} onPress={showAllCars("floorPrice")} />
    </>
  );
}

/**
 * Without a linkObj the picture gets no press handler at all, rather than one that leads nowhere.
 */
const Advert = ({ item: { imgUrl, linkObj }, height }: { item: InquiryChannelItem; height: number }) => (
  <WidePicture source={imgUrl} height={height} onPress={linkObj && (() => jumpTo(linkObj))} />
);

const look = styles({ apart: { marginTop: space.block } });
