/*
 * Provides the two halves of a city search, the field and the list of finds. Neither keeps the
 * text or does any matching: the field passes each change up through `onChange`, and the caller
 * hands the matching cities to SearchResults. A tap on a row gives back the whole record.
 */
import type { CityRecord } from "@app/services/city/cities";
import { cityIcons, cityPictures } from "@assets/city";
import { globalstyles } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { List } from "@platform/view/List";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { TextField } from "@platform/view/TextField";
import { CityRow, ROW_HEIGHT } from "./PickerParts";

export const CitySearch = ({ onChange }: { onChange: (text: string) => void }) => (
  <Box style={look.field}>
    <Icon source={cityIcons.search} size={exchange(54)} color={fc3} />
    <TextField
      style={look.text}
      placeholder="请输入城市名称或拼音"
      placeholderColor={fc3}
      maxLength={50}
      submitKey="search"
      onChangeText={onChange}
    />
  </Box>
);

interface SearchResultsProps {
  cities: readonly CityRecord[];
  onPick: (city: CityRecord) => void;
}

/**
 * The picture with its hint stands for any empty list, so the caller decides when results are to
 * be drawn at all. Ids must be unique among `cities`, since they are the row keys.
 */
export const SearchResults = ({ cities, onPick }: SearchResultsProps) => (
  <List
    items={cities}
    rowKey={(city) => city.id}
    row={(city, index) => <CityRow city={city} parted={index > 0} onPick={onPick} />}
    rowHeight={ROW_HEIGHT}
    empty={
      <Box style={look.none}>
        <Picture source={cityPictures.emptySearch} fit="contain" style={look.picture} />
        <Text style={look.hint}>没有找到相关城市</Text>
      </Box>
    }
  />
);

/**
 * Must stay above `look`, which calls `exchange` as the module loads.
 */
const { exchange, f44, textNormal, fc3, sc9 } = globalstyles;
/**
 * The field's radius of 55 is half its height of 110, which makes its ends round.
 */
const look = styles({
  field: {
    height: exchange(110),
    margin: `${exchange(30)}px ${exchange(50)}px 0`,
    padding: `0 ${exchange(40)}px`,
    flexDirection: "row",
    alignItems: "center",
    gap: exchange(20),
    borderRadius: exchange(55),
    background: sc9,
  },
  text: { flex: 1, height: "100%", fontSize: f44, color: textNormal },
  none: { alignItems: "center", paddingTop: exchange(260) },
  picture: { width: exchange(480), height: exchange(360) },
  hint: { marginTop: exchange(40), fontSize: f44, color: fc3 },
});
