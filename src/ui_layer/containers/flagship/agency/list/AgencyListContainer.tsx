/*
 * Shows a brand's dealers in one city, with filters for district and order. Two loads follow each
 * other: the brand's cities, in which the buyer's own is looked up, and then the dealers for the
 * resulting filter and position. City, filter and position are plain fields and not React state,
 * so a change to them must be followed by a restart of the dealers to take effect. Once the buyer
 * has picked a city himself, a late answer to the first load is ignored.
 */
import { TitleBar } from "@components/bars/TitleBar";
import { AgencyCitySelector } from "@components/city/AgencyCitySelector";
import { askForDealerCities, type DealerCity, dealerCityNamed } from "@components/city/dealerCities";
import type { AgencyInfo } from "@components/lead/AgencyInfo";
import { BrandTabBar } from "@components/newCar/BrandTabBar";
import { EmptyListView } from "@components/states/EmptyListView";
import { Loaded } from "@components/states/Loaded";
import { backTo, defaultCityInfo, givenId, ground, type Id, openScene, space, UserLocation } from "@globals";
import type { Coordinates } from "@platform/position";
import { Screen } from "@platform/Screen";
import { List } from "@platform/view/List";
import { styles } from "@platform/view/styles";
import { createRef } from "react";
import { AgencyController } from "../AgencyController";
import { findBuyer, positionOr } from "../positionOr";
import { AgencyListHeader, type DealerFilter, firstFilter } from "./AgencyListHeader";
import { AgencyListRow } from "./AgencyListRow";

export interface AgencyListParams {
  /** The entry of the bottom bar that is shown as the current one. */
  index?: Id;
  brandId?: Id | undefined;
}

const SAMPLE_BRAND = 112;
const IN_DEFAULT_CITY = { longitude: 113.2759952545166, latitude: 23.117055306224895 };

/** A brand's dealers in one city. */
export default class AgencyListContainer extends Screen<AgencyListParams> {
  private readonly brandId = givenId(this.props.brandId) ?? SAMPLE_BRAND;
  private readonly header = createRef<AgencyListHeader>();
  /**
   * Until the cities are known, the name is the buyer's but the id is still that of the default
   * city. `handleCityData` replaces the whole record, so the two match before the first dealers
   * are asked for.
   */
  private city: DealerCity = {
    ...defaultCityInfo,
    name: UserLocation.addressDetail.city || defaultCityInfo.name,
  };
  private filter = firstFilter(this.city.id);
  /**
   * A missing or zero longitude means that no position is held, and the default city's coordinates
   * serve.
   */
  private position: Coordinates = UserLocation.longitude ? UserLocation : IN_DEFAULT_CITY;
  /** Dealers have been asked for. The first time the position held serves; later the buyer is located anew. */
  private asked = false;
  /**
   * Set by the buyer's own pick and never cleared, so that his choice stays.
   */
  private cityPicked = false;

  private readonly cities = this.opensWith(() => askForDealerCities(this.brandId), {
    whenIdle: true,
    onData: (cities) => this.handleCityData(dealerCityNamed(cities, this.city.name)),
  });

  private readonly dealers = this.loads(async () => {
    // Read before the wait for a position, so this run asks for the filter it began with. A filter
    // changed in the meantime gets its own run through the restart.
    const { area, sort } = this.filter;
    if (this.asked) this.position = await positionOr(this.position, this.answer(findBuyer()));
    this.asked = true;
    return AgencyController.getAgencyList(this.brandId, area.id, sort.id, this.position);
  });

  private handleCityData(located: DealerCity | undefined) {
    if (this.cityPicked) return;
    // A city without dealers of this brand falls back to the default city. The position moves with
    // it, as distances from the buyer's real place would say little there.
    if (!located) this.position = IN_DEFAULT_CITY;
    this.city = located ?? defaultCityInfo;
    // The district belongs to the old city and is reset; the order is kept.
    this.filter = { ...firstFilter(this.city.id), sort: this.filter.sort };
    this.dealers.restart();
  }

  /**
   * The city and the flag are set before the restart, so the redraw and a late list of cities
   * already find them. Unlike the first lookup, a pick also puts the order back to the nearest
   * first.
   */
  private onCityChanged = (city: DealerCity) => {
    this.city = city;
    this.cityPicked = true;
    this.header.current?.close();
    this.onFilterChanged(firstFilter(city.id));
  };

  private onFilterChanged = (filter: DealerFilter) => {
    this.filter = filter;
    // The buyer may choose before the first request has gone out. Setting this here makes the
    // screen show the dealers' progress and has the position looked up anew.
    this.asked = true;
    this.dealers.restart();
  };

  private openDealer(dealer: AgencyInfo) {
    // The brand is added from this screen, since the dealer's home needs it for its link and its
    // lists.
    openScene("AgencyDetailContainer", {
      agencyInfo: { ...dealer, brandId: this.brandId },
      cityName: this.city.name,
    });
  }

  override render() {
    const { brandId } = this;
    const cityLabel = (
      <AgencyCitySelector brandId={brandId} onCityChanged={this.onCityChanged} style={look.city} />
    );
    // Before the first request for dealers, the area below the filters stands for the cities, so
    // their failure and its retry show up there.
    return (
      <>
        <TitleBar title="4S店" rightButton={cityLabel} />
        <AgencyListHeader
          ref={this.header}
          cityId={this.city.id}
          filter={this.filter}
          onChange={this.onFilterChanged}
        >
          {this.asked ? (
            <Loaded from={this.dealers}>{this.renderDealers}</Loaded>
          ) : (
            <Loaded from={this.cities}>{() => null}</Loaded>
          )}
        </AgencyListHeader>
        <BrandTabBar
          brandId={brandId}
          index={Number(givenId(this.props.index) ?? 0)}
          onHome={() => backTo("BrandDetailsList")}
        />
      </>
    );
  }

  /**
   * Rows are keyed by their place, so a row must not hold state that belongs to a particular
   * dealer.
   */
  private renderDealers = (dealers: AgencyInfo[]) => (
    <List
      style={look.list}
      items={dealers}
      rowKey={(_, place) => place}
      row={(dealer) => <AgencyListRow dealer={dealer} onPress={() => this.openDealer(dealer)} />}
      empty={<EmptyListView contextText="该区域暂无经销商" />}
      refreshing={this.dealers.refreshing}
      onRefresh={this.dealers.refresh}
    />
  );
}

const look = styles({ city: { marginRight: space.edge }, list: { background: ground.page } });
