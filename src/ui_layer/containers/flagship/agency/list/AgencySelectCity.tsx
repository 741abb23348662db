/*
 * Loads the cities when the screen opens, lets CityPicker show them, and hands the picked one to
 * the caller as the screen closes.
 */
import { CityPicker } from "@components/city/CityPicker";
import { askForDealerCities, type DealerCity } from "@components/city/dealerCities";
import { callGiven, givenId, givenText, type Id } from "@globals";
import { Screen } from "@platform/Screen";

interface AgencySelectCityParams {
  brandId?: Id | undefined;
  /** Where the user is. */
  cityName?: string;
  callBack?: (city: DealerCity) => void;
}

/** Picks one of the cities in which a brand has dealers. */
export default class AgencySelectCity extends Screen<AgencySelectCityParams> {
  private readonly cities = this.opensWith(() => askForDealerCities(givenId(this.props.brandId)), {
    whenIdle: true,
  });

  /**
   * An arrow field, so `this` holds when CityPicker calls it. The caller gets the city before the
   * scene closes.
   */
  private onSelect = (city: DealerCity) => {
    callGiven(this.props.callBack, city);
    this.closeScene();
  };

  override render() {
    const located = givenText(this.props.cityName) ?? "";
    return <CityPicker from={this.cities} citiesOf={(all) => all} located={located} onPick={this.onSelect} />;
  }
}
