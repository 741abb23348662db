import { cityRobot } from "@app/services/city/CityRobot";
import { type CityRecord, type CityType, cityKinds } from "@app/services/city/cities";
import { cityIcons } from "@assets/city";
import { f44, HelperUtils, openScene, scale } from "@globals";
import { clock } from "@platform/clock";
import { Screen } from "@platform/Screen";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

interface SelectCityV2DropProps {
  /** 1: the new-car city; 2: the car-life city. */
  cityType?: CityType;
  /** Hears of a city that the user picked here. */
  callback?: (city: CityRecord) => void;
  /** For headers on a dark ground. */
  TextColorWhite?: boolean;
}

interface State {
  city: CityRecord | undefined;
}

const HOUR_MS = 3_600_000;

/** One of the user's two cities, and the way to change it. */
export class SelectCityV2Drop extends Screen<SelectCityV2DropProps, State> {
  private readonly cityType = this.props.cityType ?? 1;
  override state: State = { city: cityKinds[this.cityType].held() };

  override async componentDidMount() {
    this.listen(cityKinds[this.cityType].refreshed, (city) => this.setState({ city }));
    const loaded = await this.latest("city", cityRobot.loadCity(this.cityType));
    this.setState(({ city = loaded }) => ({ city }));
    if (this.cityType === 2) this.followUser(loaded);
  }

  /** The car-life city goes where the user is, unless it was chosen within the last hour. */
  private async followUser(city: CityRecord) {
    const located = await this.latest("location", cityRobot.location(2));
    if (located.extra_code !== 0 || !located.isCarLife || located.name === city.name) return;
    const chosenAt = await this.latest("time", cityRobot.getCarLifeCityCacheTimeStamp());
    if (typeof chosenAt === "number" && clock.now() - chosenAt < HOUR_MS) return;
    await cityRobot.cacheCarLifeCity(located);
    this.setState({ city: located });
  }

  gotoCitySelect = (): void => {
    if (!HelperUtils.checkQuick()) return;
    openScene("SelectCityV2", { cityType: this.cityType, callback: this.pick });
  };

  private pick = async (city: CityRecord) => {
    if (!this.state.city || this.state.city.id === city.id) return;
    if (this.cityType === 2) cityRobot.setManualChangeCarLife(true);
    await cityRobot.cacheCity(this.cityType, city);
    this.setState({ city });
    this.props.callback?.(city);
  };

  override render() {
    const color = this.props.TextColorWhite ? "#fff" : "#666";
    return (
      <Touch style={look.label} hitSlop={8} onPress={this.gotoCitySelect}>
        <Text lines={1} style={[look.name, { color }]}>
          {this.state.city?.name}
        </Text>
        <Icon source={cityIcons.drop} size={scale(40)} color={color} />
      </Touch>
    );
  }
}

const look = styles({
  label: inRow,
  /** Room for a short name is held until the city is known. */
  name: { minWidth: "3em", maxWidth: scale(260), fontSize: f44 },
});
