import { cityRobot } from "@app/services/city/CityRobot";
import type { CityRecord } from "@app/services/city/cities";
import { CityPicker } from "@components/city/CityPicker";
import { callGiven } from "@globals";
import { Screen } from "@platform/Screen";
import { citiesFor, readCityList } from "./cityList";

export interface CityPickerParams {
  /** Receives the picked city just before the picker closes. */
  callback?: (city: CityRecord) => void;
  /** 1: cities with new-car business; 2: with car-life business; 3: those of them in `yearCardIds`. */
  cityType?: 1 | 2 | 3;
  yearCardIds?: readonly number[];
}

interface State {
  located: string;
}

/** Picks one of the cities in which the caller's business is open. */
export default class SelectCityV2 extends Screen<CityPickerParams, State> {
  override state: State = { located: "" };
  private readonly list = this.opensWith(readCityList);

  override componentDidMount() {
    this.whenIdle(() => this.locate());
  }

  private async locate() {
    const place = await this.latest("place", cityRobot.produceLocationPromise()).catch(() => undefined);
    this.setState({ located: place?.addressDetail?.city ?? "" });
  }

  private pick = (city: CityRecord) => {
    callGiven(this.props.callback, city);
    this.closeScene();
  };

  override render() {
    const { cityType, yearCardIds } = this.props;
    return (
      <CityPicker
        from={this.list}
        citiesOf={(list) => citiesFor(list, Number(cityType), yearCardIds)}
        located={this.state.located}
        onPick={this.pick}
      />
    );
  }
}
