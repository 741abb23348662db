import { cityRobot } from "@app/services/city/CityRobot";
import type { CityRecord, SupportCityList } from "@app/services/city/cities";
import { TitleBar } from "@components/bars/TitleBar";
import { AlphabetSectionList } from "@components/lists/AlphabetSectionList";
import { LetterTip } from "@components/lists/LetterTip";
import { Loaded } from "@components/states/Loaded";
import { callGiven, globalstyles } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { createRef } from "react";
import { CitySearch, SearchResults } from "./CitySearch";
import { citiesFor, readCityList, searchCities } from "./cityList";
import { CityRow, HOT_CITIES, HotCities, LocatedCity, ROW_HEIGHT } from "./PickerParts";

export interface CityPickerParams {
  /** Receives the picked city just before the picker closes. */
  callback?: (city: CityRecord) => void;
  /** 1: cities with new-car business; 2: with car-life business; 3: those of them in `yearCardIds`. */
  cityType?: 1 | 2 | 3;
  yearCardIds?: readonly number[];
}

interface State {
  located: string;
  text: string;
}

/** Picks one of the cities in which the caller's business is open. */
export default class SelectCityV2 extends Screen<CityPickerParams, State> {
  override state: State = { located: "", text: "" };
  private readonly list = this.loads(readCityList);
  private readonly tip = createRef<LetterTip>();

  override componentDidMount() {
    this.list.load();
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
    return (
      <Box style={look.page}>
        <TitleBar title="选择城市" />
        <CitySearch onChange={(text) => this.setState({ text })} />
        <LocatedCity name={this.state.located} />
        <Loaded from={this.list}>{this.renderCities}</Loaded>
        <LetterTip ref={this.tip} />
      </Box>
    );
  }

  private renderCities = (list: SupportCityList) => {
    const { text } = this.state;
    const { hot, sections } = citiesFor(list, Number(this.props.cityType), this.props.yearCardIds);
    if (text) return <SearchResults cities={searchCities(sections, text)} onPick={this.pick} />;
    return (
      <AlphabetSectionList
        data={sections}
        hot={
          hot.length > 0
            ? { key: HOT_CITIES, view: <HotCities indexed cities={hot} onPick={this.pick} /> }
            : undefined
        }
        sectionHeader={({ key }) => <Text style={look.letter}>{key}</Text>}
        rowKey={(city) => city.id}
        row={(city, index) => <CityRow city={city} parted={index > 0} onPick={this.pick} />}
        rowHeight={ROW_HEIGHT}
        getSectionListTitle={(key) => (key === HOT_CITIES ? "热" : key)}
        onScrollToSection={(key) => this.tip.current?.showLetter(key)}
        scrollEnd={() => this.tip.current?.hide()}
      />
    );
  };
}

const { exchange, f40, fc2, sc9 } = globalstyles;
const look = styles({
  page: { flex: 1, minHeight: 0 },
  letter: {
    height: exchange(70),
    lineHeight: exchange(70),
    paddingLeft: exchange(50),
    fontSize: f40,
    color: fc2,
    background: sc9,
  },
});
