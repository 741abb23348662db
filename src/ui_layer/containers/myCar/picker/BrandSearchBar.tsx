/*
 * Draws the bar above the brand search: a back button, the text field and a search button. The
 * text belongs to the caller, which gets each change through `onChange` and hands the value back
 * in `text`.
 */
import { widgetPictures } from "@assets/widgets";
import { SearchField } from "@components/search/SearchField";
import { f46, phoneBars, scale, textNormal } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { centred, inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { TextField } from "@platform/view/TextField";
import { Touch } from "@platform/view/Touch";
import type { Ref } from "react";

interface BrandSearchBarProps {
  /**
   * Lets the caller reach the field itself, for instance to take the focus off it.
   */
  field: Ref<TextField>;
  text: string;
  onChange: (text: string, isPinyin: boolean) => void;
  /**
   * Runs for the field's own submit as well as for the button.
   */
  onSearch: () => void;
  onBack: () => void;
}

export const BrandSearchBar = ({ field, text, onChange, onSearch, onBack }: BrandSearchBarProps) => (
  <Box style={look.bar}>
    <Touch style={look.side} label="返回" onPress={onBack}>
      <Icon source={widgetPictures.backIcon} size={scale(58)} color={textNormal} />
    </Touch>
    <SearchField
      field={field}
      autoFocus
      style={look.box}
      value={text}
      placeholder="请输入品牌或车型"
      onChangeText={onChange}
      onSubmit={onSearch}
    />
    <Touch style={look.side} onPress={onSearch}>
      <Text style={look.search}>搜索</Text>
    </Touch>
  </Box>
);

/**
 * `phoneBars.top` is added to the height and also set as padding, which keeps the controls below
 * the phone's top bar. The sides and the field share the width 1 : 8 : 1.
 */
const look = styles({
  bar: { height: `calc(${scale(130)}px + ${phoneBars.top})`, paddingTop: phoneBars.top, ...inRow },
  side: { flex: 1, height: "100%", ...centred },
  box: { flex: 8 },
  search: { fontSize: f46, color: textNormal, whiteSpace: "nowrap" },
});
