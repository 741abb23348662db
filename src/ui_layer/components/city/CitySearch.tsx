/*
 * Supplies the search of a city picker: a field that reports its text, a filter over lettered
 * sections, and a list of the matches. The host holds the text and hands the matches on, so
 * nothing here keeps state.
 */
import type { CityRecord } from "@app/services/city/cities";
import { widgetPictures } from "@assets/widgets";
import { CityRow, ROW_HEIGHT } from "@components/city/PickerParts";
import { SearchField } from "@components/search/SearchField";
import { EmptyListView } from "@components/states/EmptyListView";
import { scale } from "@globals";
import { List, type Section } from "@platform/view/List";
import { styles } from "@platform/view/styles";

export const CitySearch = ({ onChange }: { onChange: (text: string) => void }) => (
  <SearchField style={look.field} placeholder="请输入城市名称或拼音" maxLength={50} onChangeText={onChange} />
);

/** The cities whose name, pinyin or first letter holds the text. Pinyin may be written small and with marks between its syllables. */
export function searchCities(sections: readonly Section<CityRecord>[], text: string): CityRecord[] {
  // Only text made wholly of Latin letters, spaces and apostrophes is rewritten: "xi'an" becomes
  // "XIAN", while 深圳 is compared as typed. Pinyin therefore matches only where the records hold it
  // in capitals.
  const query = /^[a-z' ]+$/i.test(text) ? text.replace(/[' ]/g, "").toUpperCase() : text;
  // Matches keep the order of the sections. A record without pinyin can still match by its name.
  return sections
    .flatMap(({ items }) => items)
    .filter(({ name, pinYin, firstLetter }) =>
      [name, pinYin, firstLetter].some((field) => field?.includes(query)),
    );
}

interface SearchResultsProps {
  cities: readonly CityRecord[];
  onPick: (city: CityRecord) => void;
}

export const SearchResults = ({ cities, onPick }: SearchResultsProps) => (
  <List
    items={cities}
    rowKey={(city) => city.id}
    row={(city, index) => <CityRow city={city} parted={index > 0} onPick={onPick} />}
    rowHeight={ROW_HEIGHT}
    empty={<EmptyListView picture={widgetPictures.emptySearch} contextText="没有找到相关城市" />}
  />
);

const look = styles({ field: { margin: `${scale(30)}px ${scale(50)}px 0` } });
