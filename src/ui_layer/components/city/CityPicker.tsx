/*
 * Draws a page on which a city is chosen. The loaded list is turned by citiesOf into hot cities
 * and lettered sections; these are browsed while the search text is empty, and filtered into a
 * flat list of matches otherwise. A press on a hot city, a row or a match ends in the same onPick,
 * so the host needn't know how the city was found.
 */
import type { CityRecord } from "@app/services/city/cities";
import { TitledPage } from "@components/bars/TitledPage";
import { AlphabetSectionList } from "@components/lists/AlphabetSectionList";
import { LetterTip } from "@components/lists/LetterTip";
import { Loaded } from "@components/states/Loaded";
import { f40, fc2, sc9, scale } from "@globals";
import type { Load } from "@platform/Load";
import type { Section } from "@platform/view/List";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { useRef, useState } from "react";
import { CitySearch, SearchResults, searchCities } from "./CitySearch";
import { CityRow, HOT_CITIES, HotCities, LocatedCity, ROW_HEIGHT } from "./PickerParts";

/** What a picker shows: the hot cities, and all cities by letter. Both in the service's order. */
export interface PickerCities {
  hot: CityRecord[];
  sections: Section<CityRecord>[];
}

interface CityPickerProps<T> {
  from: Load<T>;
  /**
   * Fits the service's own shape of list to the picker. It runs whenever the list is drawn, typed
   * letters included, so it should be cheap and have no effects.
   */
  citiesOf: (list: T) => PickerCities;
  /** The name of the city where the user is. */
  located: string;
  onPick: (city: CityRecord) => void;
}

/** A whole screen to pick a city from: by a search, among the hot ones, or by letter. */
export function CityPicker<T>({ from, citiesOf, located, onPick }: CityPickerProps<T>) {
  const [text, setText] = useState("");
  // The tip is moved by reference, so showing a letter while scrolling changes no state of the
  // picker.
  const tip = useRef<LetterTip>(null);

  const renderCities = (list: T) => {
    const { hot, sections } = citiesOf(list);
    // The search covers the sections alone; a city that is listed only as hot isn't found by it.
    if (text) return <SearchResults cities={searchCities(sections, text)} onPick={onPick} />;
    return (
      <AlphabetSectionList
        data={sections}
        hot={
          hot.length > 0
            ? { key: HOT_CITIES, view: <HotCities indexed cities={hot} onPick={onPick} /> }
            : undefined
        }
        sectionHeader={({ key }) => <Text style={look.letter}>{key}</Text>}
        rowKey={(city) => city.id}
        row={(city, index) => <CityRow city={city} parted={index > 0} onPick={onPick} />}
        rowHeight={ROW_HEIGHT}
        getSectionListTitle={(key) => (key === HOT_CITIES ? "热" : key)}
        onScrollToSection={(key) => tip.current?.showLetter(key)}
        scrollEnd={() => tip.current?.hide()}
      />
    );
  };

  return (
    <TitledPage title="选择城市" white>
      <CitySearch onChange={setText} />
      <LocatedCity name={located} />
      <Loaded from={from}>{renderCities}</Loaded>
      <LetterTip ref={tip} />
    </TitledPage>
  );
}

/**
 * The line height equals the height, which centres the letter in its bar.
 */
const look = styles({
  letter: {
    height: scale(70),
    lineHeight: scale(70),
    paddingLeft: scale(50),
    fontSize: f40,
    color: fc2,
    background: sc9,
  },
});
