/*
 * Lets the user switch the current city, from the located city, the hot ones or the full list. A
 * tap marks the city, stores it, tells the caller and closes the scene half a second later.
 * Storing runs on by itself in `remember`, which also announces the city to the rest of the app if
 * it differs from the stored one. The lists are derived from the loaded data at each drawing, so
 * nothing is copied into the state but the pick.
 */
import { type CityRecord, cityGroupOf } from "@app/services/city/cities";
import { YEAR_CARD_CITIES } from "@app/services/city/yearCardCities";
import { readKept } from "@app/services/keptValues";
import { TitledPage } from "@components/bars/TitledPage";
import { CityRow, HotCities, LocatedCity, ROW_HEIGHT } from "@components/city/PickerParts";
import { Loaded } from "@components/states/Loaded";
import { borderColor, callGiven, f46, ground, ink, STORAGE, space, UserLocation } from "@globals";
import { events } from "@platform/events";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { List } from "@platform/view/List";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { readCityList } from "./cityList";

/** A hot city comes with its whole record. */
type PickedCity = Pick<CityRecord, "id" | "name">;

interface SelectCityParams {
  /** The caller's current city. */
  city?: string;
  /**
   * Called at the tap, before the scene closes.
   */
  callBack?: (city: PickedCity) => void;
  /** "YearCatMainTain": only the cities of the year cards. */
  from?: string;
}

declare module "@platform/events" {
  interface EventPayloads {
    YJ_LOCATION_CITY_CHANGED: PickedCity;
  }
}

interface State {
  /**
   * Once set it stays set, which is what blocks further taps in `pick`.
   */
  picked: PickedCity | undefined;
}

const CLOSES_AFTER_MS = 500;

/** The older picker. Its pick becomes the current city of the screens that ask for a city by themselves. */
export default class SelectCity extends Screen<SelectCityParams, State> {
  override state: State = { picked: undefined };
  private readonly list = this.opensWith(readCityList);
  private readonly located = UserLocation.addressDetail.city;

  /**
   * A missing location only brings a message; the lists can be used all the same.
   */
  override componentDidMount() {
    if (!this.located) showToast("未成功定位到当前城市，请稍后再试！");
  }

  private get hot(): CityRecord[] {
    return cityGroupOf(this.list.data).hotCity;
  }

  /**
   * Joins the groups into one flat list, in the order of their keys.
   */
  private get opened(): CityRecord[] {
    const all = Object.values(cityGroupOf(this.list.data).cities).flat();
    return this.props.from === "YearCatMainTain"
      ? all.filter(({ id }) => YEAR_CARD_CITIES.includes(id))
      : all;
  }

  /** The pick stays in view for a moment; later taps don't change it. */
  private pick = (city: PickedCity) => {
    if (this.state.picked) return;
    this.setState({ picked: city });
    // Not awaited: the caller hears of the pick without waiting for the storage.
    remember(city, this.hot);
    callGiven(this.props.callBack, city);
    this.later(CLOSES_AFTER_MS, this.closeScene);
  };

  override render() {
    return (
      <TitledPage title="切换城市" white>
        <LocatedCity name={this.located} />
        <Loaded from={this.list}>{this.renderCities}</Loaded>
      </TitledPage>
    );
  }

  private renderCities = () => {
    const { picked } = this.state;
    const { hot } = this;
    // Compared by name, because the caller passes its city as a bare name. The pick takes over
    // from it as soon as there is one.
    const marked = picked?.name ?? this.props.city;
    return (
      <List
        items={this.opened}
        header={
          <>
            {hot.length > 0 && <HotCities cities={hot} onPick={this.pick} />}
            <Text style={[look.caption, hot.length > 0 && look.parted]}>已开通城市</Text>
          </>
        }
        rowKey={(city) => city.id}
        row={(city, index) => (
          <CityRow
            city={city}
            parted={index > 0}
            marked={city.name === marked}
            onPick={({ id, name }) => this.pick({ id, name })}
          />
        )}
        rowHeight={ROW_HEIGHT}
      />
    );
  };
}

/**
 * The history is the pick followed by the hot cities without it: with 广州市 and 安庆市 hot, picking 桂林市
 * gives all three, and picking 广州市 gives 广州市, 安庆市. The event goes out only after the new city is
 * saved, so a listener that reads "CurrentCity" finds it there. Picking the stored city again
 * renews the history but neither saves the city nor announces it; with nothing stored, any pick
 * counts as new.
 */
async function remember(city: PickedCity, hot: readonly CityRecord[]): Promise<void> {
  const others = hot.filter(({ name }) => name !== city.name);
  STORAGE.save({ key: "historyCity", data: [city, ...others] });
  const current = await readKept<PickedCity>("CurrentCity");
  if (current?.id === city.id) return;
  await STORAGE.save({ key: "CurrentCity", data: city });
  events.emit("YJ_LOCATION_CITY_CHANGED", city);
}

const look = styles({
  caption: {
    padding: `${space.near}px ${space.edge}px`,
    fontSize: f46,
    color: ink.second,
    background: ground.page,
  },
  parted: { borderTop: `1px solid ${borderColor}` },
});
