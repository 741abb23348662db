import { callPhone } from "@app/services/openAddress";
import type { RegionProvince } from "@components/city/regions";
import { placeSheet } from "@components/dialogs/placeSheet";
import { cityFilters } from "@components/filters/cityFilters";
import { DropDownFilters } from "@components/filters/DropDownFilters";
import type { AgencyInfo } from "@components/lead/AgencyInfo";
import type { LeadPlace } from "@components/lead/enquiry";
import { StoreCard, StoreCards } from "@components/rows/StoreCard";
import { givenText, ground, type Id, sameId } from "@globals";
import { ModalBox } from "@platform/overlay/ModalBox";
import { Screen } from "@platform/Screen";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Component, createRef } from "react";
import { askForDealers } from "../dealers";
import { askForDriveDealers, placeOf } from "./places";

interface AssemCityShopsProps {
  place: LeadPlace;
  currentShopId: Id | undefined;
  brandId: Id;
  provinceAndCityData: readonly RegionProvince[];
  /** Lists the dealers for an inquiry, and also reports a city that has none; else those for a test drive. */
  isSelectCarCenter?: boolean;
  /** Hears the ticked dealer after each load, and each other one that is tapped, with its own city. */
  callback: (dealer: AgencyInfo | undefined, place: LeadPlace) => void;
}

/** In the order of the halves of the window's title. */
const LISTS = ["provinces", "cities"] as const;
type FirstList = (typeof LISTS)[number] | "dealers";

/** Picks a province, a city and one of a brand's dealers there. Opened through a reference. */
export class AssemCityShops extends Component<AssemCityShopsProps, { first: FirstList }> {
  override state: { first: FirstList } = { first: "dealers" };
  private readonly box = createRef<ModalBox>();

  show = (first: FirstList): void => this.setState({ first }, this.box.current?.open);
  hide = (): void => this.box.current?.close();

  override render() {
    return (
      <ModalBox ref={this.box} place="bottom" style={look.panel}>
        <DealerShopList {...this.props} first={this.state.first} close={this.hide} />
      </ModalBox>
    );
  }
}

interface DealerShopListProps extends AssemCityShopsProps {
  first: FirstList;
  close: () => void;
}

/** Made anew at each opening. A new city, and a choice that begins with the place, starts with its first dealer. */
class DealerShopList extends Screen<DealerShopListProps> {
  private place = this.props.place;
  private pickedId = this.props.first === "dealers" ? this.props.currentShopId : undefined;

  private readonly dealers = this.opensWith(
    () => {
      const ask = this.props.isSelectCarCenter ? askForDealers : askForDriveDealers;
      return ask({ cityId: this.place.cityId, brandId: this.props.brandId });
    },
    { whenIdle: true, onData: (dealers) => this.report(dealers.find(this.isPicked) ?? dealers[0]) },
  );

  private isPicked = ({ id }: AgencyInfo) => sameId(id, this.pickedId);

  private report(dealer: AgencyInfo | undefined) {
    this.pickedId = dealer?.id;
    if (dealer || this.props.isSelectCarCenter) this.props.callback(dealer, this.place);
  }

  private moveTo(place: LeadPlace) {
    this.place = place;
    this.pickedId = undefined;
    this.dealers.restart();
  }

  private pick(dealer: AgencyInfo) {
    this.props.close();
    if (!this.isPicked(dealer)) this.report(dealer);
  }

  override render() {
    const { first, provinceAndCityData } = this.props;
    const { provinceId, provinceName, cityId, cityName } = this.place;
    const filters = cityFilters({
      provinces: provinceAndCityData,
      cityId,
      provinceId,
      names: [provinceName, cityName],
      onPick: (city, province) => this.moveTo(placeOf(city, province)),
      backToFirst: true,
    });
    return (
      <DropDownFilters filters={filters} firstOpen={first === "dealers" ? undefined : LISTS.indexOf(first)}>
        <Scroll key={cityId}>
          <StoreCards from={this.dealers}>{this.renderDealer}</StoreCards>
        </Scroll>
      </DropDownFilters>
    );
  }

  private renderDealer = (dealer: AgencyInfo) => (
    <StoreCard
      key={dealer.id}
      name={dealer.name}
      address={dealer.address}
      phone={givenText(dealer.mobile) ?? ""}
      picked={this.isPicked(dealer)}
      onPick={() => this.pick(dealer)}
      onPhone={() => dealer.mobile && callPhone(dealer.mobile)}
    />
  );
}

const look = styles({ panel: { ...placeSheet, background: ground.page } });
