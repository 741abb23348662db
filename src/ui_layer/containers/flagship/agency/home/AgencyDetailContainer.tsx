/*
 * Shows a dealer's home from two sources: the dealer handed over by the caller, and the record
 * that the service returns for him. The given dealer supplies the id and brand for the blocks, the
 * links and the following screens, while the record fills the header, the share text and the year
 * card status. The record waits for a position before it is asked for. Until it arrives or fails,
 * a header with placeholder texts stands in, and the tabs of the bottom bar do nothing.
 */
import type { ShareObject } from "@app/services/ShareService";
import { TitleBar } from "@components/bars/TitleBar";
import type { AgencyInfo } from "@components/lead/AgencyInfo";
import { ShareButton } from "@components/share/ShareButton";
import { Loaded } from "@components/states/Loaded";
import {
  Cnf,
  defaultCityInfo,
  givenId,
  givenText,
  ground,
  openScene,
  settings,
  shareIcon,
  space,
} from "@globals";
import { addressOf } from "@network/address";
import { toastFailure } from "@platform/Load";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { AgencyBottomBarReact, DealerTab } from "../AgencyBottomBarReact";
import { AgencyController } from "../AgencyController";
import { AgencyCarList } from "../cars/AgencyCarList";
import { extraInfoOf, getAgencyName, getSaleYearCardStatus, givenOrSample } from "../dealerRecord";
import { AgencyNewsList } from "../news/AgencyNewsList";
import { AgencyOnlineBuyCarList } from "../onlineBuy/AgencyOnlineBuyCarList";
import { findBuyer, positionOr } from "../positionOr";
import { keepYearCardKnown, openQuickMaintenance } from "../quickMaintenance";
import { AgencyCouponList } from "./AgencyCouponList";
import { AgencyFollowedReact } from "./AgencyFollowedReact";
import { AgencyDetailAdPosList, AgencyYearCarReact } from "./adverts";
import { DealerHeader } from "./DealerHeader";

export interface AgencyDetailParams {
  /** At least `id`, `brandId` and `name`. */
  agencyInfo?: AgencyInfo;
  /** The city in which the buyer looks at the dealer. */
  cityName?: string | undefined;
}

/**
 * Goes to the header alone. Requests and the follow button take the real dealer, so these texts
 * never leave the screen.
 */
const ON_ITS_WAY: AgencyInfo = { name: "正在请求", address: "正在请求地址", distance: "0km", allScore: 5 };

/** A dealer's home. It loads his record; each block below the header loads its own rows. */
export default class AgencyDetailContainer extends Screen<AgencyDetailParams> {
  /**
   * `getData` reads the dealer when it runs, so a restart after a change of props asks for the new
   * one.
   */
  private readonly record = this.opensWith(() => this.getData(), { whenIdle: true, tell: toastFailure });

  /** Most callers don't know the address, which an enquiry shows. */
  private get dealer(): AgencyInfo {
    const given = givenOrSample(this.props.agencyInfo);
    // A given address wins over the loaded one. As `??` is used, an empty given address also
    // counts as given.
    return { ...given, address: given.address ?? this.record.data?.address };
  }

  override componentDidMount() {
    this.until(keepYearCardKnown());
  }

  override componentDidUpdate({ agencyInfo, cityName }: AgencyDetailParams) {
    // Another id means another dealer, so the record starts over. The same dealer in a new object
    // or with another city is just loaded again when idle. The objects are compared by identity,
    // so a caller that builds a new one at each render causes a load each time. A redraw after
    // loading leaves the props as they were and sets off nothing.
    if (givenOrSample(agencyInfo).id !== this.dealer.id) this.record.restart();
    else if (agencyInfo !== this.props.agencyInfo || cityName !== this.props.cityName)
      this.whenIdle(this.record.load);
  }

  private async getData(): Promise<AgencyInfo> {
    // The position must be settled first, because it is sent along with the dealer's id. The
    // configured one is handed over as the fallback.
    const position = await positionOr(settings.dealers.position, this.answer(findBuyer()));
    return AgencyController.getAgencyInfoByMid(this.dealer.id, position);
  }

  private getShareObj(): ShareObject {
    const { id, brandId, name = "" } = this.dealer;
    // The description is known from the record alone; before that the page can be shared with its
    // title and link but without a text.
    const description = givenText(this.record.data?.describe) ?? "";
    return {
      title: name,
      tagName: "经销商首页",
      description,
      titleWechatTimeline: description,
      url: addressOf(`${Cnf.SHARE_DOMAIN}/car_agency/shop-home.html`, { mid: id, bid: brandId }),
      thumbImage: shareIcon,
    };
  }

  private onTableSelectedChanged = (tab: number) => {
    const record = this.record.data;
    // Both tabs handled here need the year card status, which is read from the record. Other tabs
    // pass through without effect.
    if (!record) return;
    if (tab === DealerTab.maintenance) this.bookMaintenance(record);
    if (tab !== DealerTab.models) return;
    openScene("AgencyCarListContainer", {
      agencyInfo: this.dealer,
      isYearCarStatus: getSaleYearCardStatus(record),
      cityName: givenText(this.props.cityName),
    });
  };

  private async bookMaintenance(record: AgencyInfo) {
    // The caller's city comes first, and an empty one counts as missing. Otherwise the city id in
    // the record is looked up: an answer without a name gives the default city, while a failed
    // lookup gives nothing and ends in the toast.
    const cityName = givenText(this.props.cityName) || (await this.latest("city", cityNameOf(record)));
    if (!cityName) showToast("获取城市名失败");
    else
      openQuickMaintenance(this.dealer, getSaleYearCardStatus(record), { cityName, fromAgencyDetail: true });
  }

  override render() {
    // A failure leaves the placeholder as well as data does, since `Loaded` is what deals with it.
    // The placeholder's follow button is switched off; the one in `Body` is a separate instance
    // that loads the followers when it mounts.
    const { data, failure } = this.record;
    const shareButton = <ShareButton type="agency" shareObj={this.getShareObj()} />;
    return (
      <>
        <TitleBar title={this.dealer.name} rightButton={shareButton} />
        <Box style={look.page}>
          {data || failure ? (
            <Loaded from={this.record}>{(record) => <Body dealer={this.dealer} record={record} />}</Loaded>
          ) : (
            <DealerHeader
              dealer={ON_ITS_WAY}
              fans={<AgencyFollowedReact agencyInfo={this.dealer} enable={false} />}
            />
          )}
        </Box>
        <AgencyBottomBarReact onPress={this.onTableSelectedChanged} />
      </>
    );
  }
}

/** Nothing when it can't be had. */
const cityNameOf = (record: AgencyInfo): Promise<string | undefined> =>
  AgencyController.getCityName(givenId(extraInfoOf(record).address?.cityId) ?? 0).then(
    ({ name }) => givenText(name) || defaultCityInfo.name,
    () => undefined,
  );

/** `dealer` is the one that the screen was opened for, `record` what the service tells of him. */
const Body = ({ dealer, record }: { dealer: AgencyInfo; record: AgencyInfo }) => (
  <Scroll contentStyle={look.body}>
    <DealerHeader
      dealer={{ ...record, name: getAgencyName(record) || dealer.name }}
      fans={<AgencyFollowedReact agencyInfo={dealer} />}
    />
    <AgencyCouponList mid={dealer.id} />
    {getSaleYearCardStatus(record) && <AgencyYearCarReact />}
    <AgencyDetailAdPosList mid={dealer.id} />
    <AgencyNewsList mid={dealer.id} />
    <AgencyOnlineBuyCarList agencyInfo={dealer} />
    <AgencyCarList agencyInfo={dealer} />
  </Scroll>
);

/**
 * `minHeight: 0` lets the page become shorter than its content. Without it the flex item would
 * grow with the blocks and push the bottom bar down instead of leaving the scrolling to `Scroll`.
 */
const look = styles({
  page: { flex: 1, minHeight: 0, background: ground.page },
  body: { paddingBottom: space.block },
});
