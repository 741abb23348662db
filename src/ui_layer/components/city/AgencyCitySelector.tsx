/*
 * Shows a city label that opens the dealer city scene when pressed. At first it shows the name of
 * the user's city; once idle after mounting, it looks that name up among the brand's dealer cities
 * and settles on an id and a name, which go to onLocated. A later pick comes back through the
 * scene's callback, and goes to onCityChanged instead.
 */
import { cityIcons } from "@assets/city";
import {
  defaultCityInfo,
  f44,
  HelperUtils,
  type Id,
  openScene,
  scale,
  setCurrentCityName,
  UserLocation,
} from "@globals";
import { Screen } from "@platform/Screen";
import { Icon } from "@platform/view/Icon";
import { inRow, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { askForDealerCities, type DealerCity, dealerCityNamed } from "./dealerCities";

interface AgencyCitySelectorProps {
  /** The brand whose dealer cities are listed. */
  brandId?: Id | undefined;
  /** Told once: where the user is, as the dealers' cities have it. */
  onLocated?: (cityId: number, longitude: number, latitude: number) => void;
  onCityChanged?: (city: DealerCity) => void;
  TextColorWhite?: boolean;
  style?: Style;
  /** A one-colour drawing. */
  icon?: string;
  iconStyle?: Style;
  cityNameStyle?: Style;
}

/**
 * The city of a dealer list. It starts where the user is, or in the default city when the brand has no
 * dealers there.
 */
export class AgencyCitySelector extends Screen<AgencyCitySelectorProps, DealerCity> {
  /**
   * Read once per instance, and before the state that uses it. It stays the user's own city after
   * another is picked, and is what the scene is given as cityName.
   */
  private readonly located = UserLocation.addressDetail.city || defaultCityInfo.name;
  /**
   * Until the list has been asked for, the id is the default city's even where the name is
   * another's.
   */
  override state: DealerCity = { id: defaultCityInfo.id, name: this.located };

  override componentDidMount() {
    const { longitude, latitude } = UserLocation;
    this.whenIdle(async () => {
      const cities = await this.latest(
        "cities",
        askForDealerCities(this.props.brandId).catch(() => undefined),
      );
      const found = cities && dealerCityNamed(cities, this.state.name);
      // Without a list, or with one that has no sections, the name on show stays with the default
      // id. With sections, a name that isn't among them gives the default city, id and name
      // together.
      const { id, name } = cities?.sections.length ? (found ?? defaultCityInfo) : this.state;
      this.setState({ id, name });
      this.props.onLocated?.(id, longitude, latitude);
    });
  }

  private openPicker = () => {
    if (!HelperUtils.checkQuick()) return;
    const { brandId } = this.props;
    openScene("AgencySelectCity", { brandId, cityName: this.located, callBack: this.pick });
  };

  private pick = (city: DealerCity) => {
    // Only a city with a name becomes the shared current one.
    if (city.name) setCurrentCityName(city.name);
    this.setState({ id: city.id, name: city.name });
    this.props.onCityChanged?.(city);
  };

  override render() {
    const { TextColorWhite, icon = cityIcons.pin, style, iconStyle, cityNameStyle } = this.props;
    const color = TextColorWhite ? "#fff" : "#666";
    return (
      <Touch style={[look.label, style]} hitSlop={8} onPress={this.openPicker}>
        <Icon source={icon} size={scale(48)} color={color} style={iconStyle} />
        <Text lines={1} style={[look.name, { color }, cityNameStyle]}>
          {this.state.name}
        </Text>
      </Touch>
    );
  }
}

const look = styles({
  label: { ...inRow, gap: scale(12) },
  name: { maxWidth: scale(260), fontSize: f44 },
});
