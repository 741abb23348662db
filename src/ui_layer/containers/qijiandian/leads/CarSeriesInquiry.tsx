/*
 * Shows a form that asks a dealer for the price of a model, and sends it. Once the screen is idle,
 * two loads start: one finds the user's city and its first dealer, the other fills in missing
 * names and a model. The form appears as soon as the city is settled or a province fails, so both
 * loads can still be running when the user submits; submit therefore waits for them a little.
 * `isPlaced` is shared by the load and the chooser, and keeps a late list from replacing a settled
 * place and dealer.
 */
import { newCarCityInfo } from "@app/services/city/cities";
import { askForSerial } from "@app/services/newCar/carSerialDetail";
import { unsureIfLost } from "@app/services/SentOnce";
import { askForCustomer } from "@app/services/user/customer";
import { MainButton } from "@components/buttons/MainButton";
import {
  askForCities,
  askForProvinces,
  type RegionCity,
  type RegionProvince,
} from "@components/city/regions";
import { ConfirmPop } from "@components/dialogs/ConfirmPop";
import { Form } from "@components/forms/Form";
import type { AgencyInfo } from "@components/lead/AgencyInfo";
import { ContactRows } from "@components/lead/ContactRows";
import { DealerRow } from "@components/lead/DealerRow";
import {
  addressedTo,
  type LeadCar,
  type LeadContact,
  type LeadPlace,
  sendEnquiry,
} from "@components/lead/enquiry";
import { LeadNote, LeadPage } from "@components/lead/LeadPage";
import { ModelCard } from "@components/lead/ModelCard";
import { InfoRow } from "@components/rows/InfoRow";
import { Section } from "@components/rows/Section";
import { LoadingPage } from "@components/states/LoadingPage";
import { givenId, givenList, givenText, type Id, openScene } from "@globals";
import { isDone, messageOf, wordless } from "@network/envelope";
import { showToast } from "@platform/overlay/toast";
import { inTime } from "@platform/patience";
import { Screen } from "@platform/Screen";
import { Scroll } from "@platform/view/Scroll";
import { createRef } from "react";
import type { Named } from "../catalogue";
import { askForDealers } from "../dealers";
import { AssemCityShops } from "./AssemCityShops";
import { contactChecks } from "./contactChecks";
import { locatedPlace, placeOf } from "./places";

interface CarSeriesInquiryParams {
  carSerialId?: Id | undefined;
  carSerialName?: string | undefined;
  brandId?: Id | undefined;
  brandName?: string | undefined;
  /** Without it the cheapest model of the latest year is asked about. */
  carModel?: Named & { imgaeUrl?: string };
  merchant?: AgencyInfo;
  /** False: the inquiry goes to `merchant`. */
  isChangeMerchant?: boolean;
}

/**
 * `place` and `dealer` are set together, since a dealer belongs to its city. `result` keeps its
 * text when showsResult goes back to false.
 */
interface State {
  loading: boolean;
  picture: string | undefined;
  provinces: readonly RegionProvince[];
  place: LeadPlace;
  dealer: AgencyInfo;
  result: string | undefined;
  showsResult: boolean;
}

/**
 * Whatever is missing becomes an empty string, which lookUpCar takes as a gap to fill.
 */
const carOf = ({ carModel, ...params }: CarSeriesInquiryParams): LeadCar => ({
  carModelName: givenText(carModel?.name) ?? "",
  carModelId: givenId(carModel?.id) ?? "",
  carSerialName: givenText(params.carSerialName) ?? "",
  carSerialId: givenId(params.carSerialId) ?? "",
  brandId: givenId(params.brandId) ?? "",
  brandName: givenText(params.brandName) ?? "",
});

/**
 * The chosen city replaces the located one, but the province stays the located one. The two may
 * not match until loadCities finds the city by name and sets the whole place.
 */
const startPlace = (): LeadPlace => ({
  ...locatedPlace(),
  ...(newCarCityInfo && { cityId: newCarCityInfo.id, cityName: newCarCityInfo.name }),
});

/** Asks one dealer for the price of one model. */
export default class CarSeriesInquiry extends Screen<CarSeriesInquiryParams, State> {
  /**
   * Only an explicit false fixes the dealer; leaving the parameter out lets the user choose.
   */
  private readonly choosesDealer = this.props.isChangeMerchant !== false;
  override state: State = {
    loading: true,
    picture: givenText(this.props.carModel?.imgaeUrl),
    provinces: [],
    place: startPlace(),
    dealer: { ...this.props.merchant, id: givenId(this.props.merchant?.id) },
    result: undefined,
    showsResult: false,
  };
  private readonly form = new Form<LeadCar & LeadContact>(this, {
    start: { ...carOf(this.props), linkman: "", mobile: "" },
    checks: contactChecks,
  });
  /**
   * The account can answer after the user has begun to type; what is typed stays, and only the
   * rest is filled.
   */
  private readonly customer = this.loads(askForCustomer, {
    onData: ({ nickName, mobile }) =>
      this.form.fill({ linkman: givenText(nickName), mobile: givenText(mobile) }),
  });
  private readonly chooser = createRef<AssemCityShops>();
  /**
   * A failure still takes the loading page away, so that the user can send without a city from the
   * list.
   */
  private readonly places = this.loads(() => this.loadPlaces(), {
    onFailure: () => this.setState({ loading: false }),
  });
  private readonly series = this.loads(() => this.lookUpCar());
  /** What the enquiry waits for a little. */
  private asked: Partial<Record<"places" | "series", Promise<void>>> = {};
  /** The city and its dealer are found, or chosen by the user: they stay, whatever list answers later. */
  private isPlaced = false;

  override componentDidMount() {
    this.whenIdle(() => {
      this.forUser(this.customer);
      // Both promises are kept for submit. The form isn't drawn before the places load has
      // started, so a tap on the button finds them here.
      this.asked = { places: this.places.load(), series: this.series.load() };
    });
  }

  private async lookUpCar() {
    const { carSerialId, carSerialName, brandName, carModelName } = this.form.values;
    // Nothing to look up without a series id, or when series, brand and model names were all
    // passed in.
    if (carSerialId === "" || (carSerialName && brandName && carModelName)) return;
    const series = await this.answer(askForSerial(carSerialId, true));
    // Names that were passed in win over those of the service.
    this.form.fill({
      carSerialName: carSerialName || series.carSerialName,
      brandName: brandName || series.carBrandName,
    });
    // Takes the first year in the list; a series without years or without a lowest price leaves
    // the model blank.
    const cheapest = givenList(series.carModelYearList)[0]?.lowestPrice;
    if (carModelName || !cheapest) return;
    this.form.fill({ carModelId: cheapest.carModelId, carModelName: cheapest.carModelName });
    // Reached only when the model was picked here, so a model that was passed in keeps its own
    // picture.
    this.setState({ picture: series.carSerialImageUrl });
  }

  /**
   * Loads the cities of all provinces at once, and shows the form no later than when the last has
   * answered.
   */
  private async loadPlaces() {
    const provinces = await this.answer(askForProvinces());
    // Each province adds itself to this list, so a repeated load would otherwise show it twice.
    this.setState({ provinces: [] });
    const cities = provinces.filter(({ id }) => id).map((province) => this.loadCities(province));
    // One failed province is enough to show the form early, while the others go on loading.
    for (const one of cities) one.catch(() => this.setState({ loading: false }));
    // A province that fails doesn't end the wait for the user's own.
    await Promise.allSettled(cities);
    // All have settled by now, so this waits for nothing. It throws if one of them failed, so that
    // the load as a whole counts as failed.
    await Promise.all(cities);
    this.setState({ loading: false });
  }

  private async loadCities(province: RegionCity) {
    const children = await this.answer(askForCities(province.id));
    // Provinces answer in any order and are added as they come. The updater form keeps those that
    // answer close together from overwriting each other.
    this.setState(({ provinces }) => ({ provinces: [...provinces, { ...province, children }] }));
    // Matched by name, so the ids of the place then come from this list and not from the start
    // place.
    const city = children.find(({ name }) => name === this.state.place.cityName);
    if (city) await this.startIn(placeOf(city, province));
    // The province with the user's city shows the form only after its dealers are in. One with
    // other cities leaves the loading page up; one with no cities at all ends it.
    if (city || children.length === 0) this.setState({ loading: false });
  }

  /**
   * With a fixed dealer no list is asked for, and the dealer passed in stays. It also stays when
   * the city's list is empty.
   */
  private async startIn(place: LeadPlace) {
    const query = { cityId: place.cityId, brandId: this.form.values.brandId || 0 };
    const dealers = this.choosesDealer ? await this.answer(askForDealers(query)) : [];
    // Checked after the wait, because the user may have chosen a dealer in the meantime.
    if (!this.isPlaced) this.setState(({ dealer }) => ({ place, dealer: dealers[0] ?? dealer }));
    this.isPlaced = true;
  }

  /**
   * A city without dealers arrives with an undefined dealer. The empty object clears the former
   * city's dealer, which would otherwise get the enquiry.
   */
  private choose = (dealer: AgencyInfo | undefined, place: LeadPlace) => {
    this.isPlaced = true;
    this.setState({ place, dealer: dealer ?? {} });
  };

  private pickModel = () =>
    openScene("CarContrastSelectModels", {
      carSerialId: this.form.values.carSerialId,
      carModelId: this.form.values.carModelId,
      // Id and name are set as a pair, so the enquiry can't name one model and carry the id of
      // another.
      callback: ({ carModelId, carModelName }) => this.form.setAll({ carModelId, carModelName }),
    });

  /**
   * Waits for the series load, and for the places only while no dealer is settled: a slow province
   * elsewhere then holds nothing up. Running out of time or a failed load is swallowed, and the
   * enquiry goes out with what is there.
   */
  private submit = () =>
    this.form.submit(async () => {
      // Without a dealer, or the car's own names, the enquiry still goes out.
      await inTime(Promise.all([this.asked.series, !this.isPlaced && this.asked.places])).catch(() => {});
      // Read after the wait, since the loads may have filled in names, model and dealer during it.
      const { brandId, brandName, linkman, mobile, ...model } = this.form.values;
      const { dealer, place } = this.state;
      const enquiry = { ...model, ...addressedTo([dealer]), brandId, brandName, ...place, linkman, mobile };
      const answer = unsureIfLost(await sendEnquiry(enquiry));
      // When the enquiry isn't done, the service's message is shown if it has one, otherwise
      // 询价失败!.
      const result = isDone(answer) ? "询价成功!" : messageOf(wordless(answer), "询价失败!");
      if (!result) return;
      // A scene that is being left can't show its dialog any more, so the result goes into a
      // toast.
      if (this.context?.isLeaving?.()) showToast(result);
      else this.setState({ result, showsResult: true });
    });

  override render() {
    const { loading, result, showsResult } = this.state;
    return (
      <LeadPage title="询价">
        {loading ? <LoadingPage /> : this.renderForm()}
        <ConfirmPop
          showSharePop={showsResult}
          title="温馨提示"
          context={result}
          commit={this.closeScene}
          dismissSharePop={() => this.setState({ showsResult: false })}
        />
      </LeadPage>
    );
  }

  private renderForm() {
    const { choosesDealer, chooser, form } = this;
    const { picture, provinces, place, dealer } = this.state;
    // Undefined for a fixed dealer, so its row opens no chooser. The city row is left out in that
    // case as well.
    const openDealers = choosesDealer ? () => chooser.current?.show("dealers") : undefined;
    return (
      <>
        <Scroll dragClosesKeyboard>
          <ModelCard picture={picture} name={form.values.carModelName} onPress={this.pickModel} />
          <Section>
            <ContactRows form={form} />
          </Section>
          {choosesDealer && <LeadNote>提交询价后工作人员会和您联系</LeadNote>}
          <Section>
            {choosesDealer && (
              <InfoRow title="所在城市：" inForm onPress={() => chooser.current?.show("cities")}>
                {place.cityName}
              </InfoRow>
            )}
            {dealer.name && <DealerRow dealer={dealer} addressLines={2} onPress={openDealers} />}
          </Section>
        </Scroll>
        <MainButton pinned text="提交" busy={form.busy} onPress={this.submit} />
        <AssemCityShops
          ref={chooser}
          isSelectCarCenter
          place={place}
          currentShopId={dealer.id}
          brandId={form.values.brandId || 0}
          provinceAndCityData={provinces}
          callback={this.choose}
        />
      </>
    );
  }
}
