/*
 * Loads the car series of one brand and lists them by maker under the brand's header. The brand
 * comes as a tuple: name, logo, then the id that completes the address. A pressed series opens the
 * search results, and an empty answer gives both an alert and an empty list.
 */
import { BrandHeader } from "@components/myCar/BrandHeader";
import type { CarSerial, SubBrand } from "@components/myCar/carPicker";
import { askForMakers, SeriesByMaker } from "@components/myCar/SeriesByMaker";
import { EmptyListView } from "@components/states/EmptyListView";
import { Loaded } from "@components/states/Loaded";
import { HelperUtils, isAndroid, openScene } from "@globals";
import { addressOf } from "@network/address";
import { HttpUrlConfig } from "@network/HttpUrlConfig";
import { Screen } from "@platform/Screen";
import { SwipeArea } from "@platform/view/SwipeArea";
import { styles } from "@platform/view/styles";
import type { HotBrandRecord } from "../brandTabs/SelectCarCenterTabs";

interface BrandSeriesMenuProps {
  /** Another brand needs a menu of its own. */
  carSumData: HotBrandRecord;
  /**
   * Called on a swipe to the right, and on Android only.
   */
  close: () => void;
}

const SERIES_OF_BRAND = `${HttpUrlConfig.HTTP_URL_INDEX}/ncar-main-mapp/brand-mapi/subBrandAndCarSerial/brandId/`;

/**
 * Place 0 of the results is the floor-price one, as in `RESULTS_OF`. The maker is not needed,
 * since the series id is enough.
 */
const openSeries = (_maker: SubBrand, { id }: CarSerial) =>
  openScene("SearchCarList", { selecrSeverItemIndex: 0, carSerialId: id });

/** The series of a brand, each of which leads to its floor-price offers. */
export class BrandSeriesMenu extends Screen<BrandSeriesMenuProps> {
  /**
   * The brand is read from the props when the request is made, so a later change of `carSumData`
   * would alter the header but not by itself the series.
   */
  private readonly makers = this.opensWith(
    () => askForMakers(addressOf(SERIES_OF_BRAND, this.props.carSumData[2] ?? "")),
    {
      // The alert goes through `whenShown`, apart from the rendering, which draws its own empty
      // view for the same answer.
      onData: (makers) => makers.length === 0 && this.whenShown(() => HelperUtils.alert("无数据")),
    },
  );

  override render() {
    const { carSumData, close } = this.props;
    const [name, logoUrl] = carSumData;
    return (
      <SwipeArea style={look.area} onSwipeRight={isAndroid ? close : undefined}>
        <BrandHeader brand={{ name, logoUrl }} />
        <Loaded from={this.makers}>
          {(makers) =>
            makers.length > 0 ? (
              <SeriesByMaker makers={makers} onPress={openSeries} />
            ) : (
              <EmptyListView contextText="暂无车系" />
            )
          }
        </Loaded>
      </SwipeArea>
    );
  }
}

const look = styles({ area: { flex: 1 } });
