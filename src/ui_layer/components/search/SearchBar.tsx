import { icons } from "@assets/icons";
import { f44, ink, naviBarHeight, phoneBars, scale, textNormal } from "@globals";
import { Box } from "@platform/view/Box";
import { Heading } from "@platform/view/Heading";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { TextField } from "@platform/view/TextField";
import { Touch } from "@platform/view/Touch";
import type { ReactNode, Ref } from "react";
import { SearchField, searchBox } from "./SearchField";

/** The top of a search screen: its box, and the way out. */
export const SearchBar = ({ onCancel, children }: { onCancel: () => void; children: ReactNode }) => (
  <Box style={look.bar}>
    {children}
    <Touch style={look.cancel} onPress={onCancel}>
      <Text style={look.cancelText}>取消</Text>
    </Touch>
  </Box>
);

interface KeywordFieldProps {
  field: Ref<TextField>;
  autoFocus?: boolean;
  value: string;
  placeholder: string;
  /**
   * The caller decides when the clear button shows, as this component does not look at `value` for
   * it.
   */
  clearable: boolean;
  onChangeText: (text: string, isPinyin: boolean) => void;
  /** In place of a change to the empty text. */
  onClear?: () => void;
  onSubmit: (text: string) => void;
}

/**
 * `onClear` and `clearable` are taken out here, and the rest goes on to the search field. Without
 * `onClear` a tap reports the empty text with `isPinyin` false, so a caller that skips unfinished
 * pinyin still hears of it.
 */
export const KeywordField = ({ clearable, onClear, ...field }: KeywordFieldProps) => (
  <SearchField {...field} style={look.wide}>
    {clearable && (
      <Touch label="清空" hitSlop={10} keepFocus onPress={onClear ?? (() => field.onChangeText("", false))}>
        <Icon source={icons.clear} size={15} color="#bbb" />
      </Touch>
    )}
  </SearchField>
);

interface SearchEntryProps {
  /**
   * Undefined and empty text both give way to the placeholder and its paler colour.
   */
  keyword?: string | undefined;
  placeholder: string;
  onPress: () => void;
}

/** Looks like the field, and leads to the page where a keyword is typed. It stands for its scene's title. */
export const SearchEntry = ({ keyword, placeholder, onPress }: SearchEntryProps) => (
  <Heading style={look.wide}>
    <Touch style={searchBox} onPress={onPress}>
      <Icon source={icons.search} size={scale(50)} color={ink.note} />
      <Text lines={1} style={[look.keyword, !keyword && look.placeholder]}>
        {keyword || placeholder}
      </Text>
    </Touch>
  </Heading>
);

/**
 * `phoneBars.top` is added to the height of the bar and is also its top padding, so the two must
 * change together.
 */
const look = styles({
  bar: {
    height: `calc(${naviBarHeight}px + ${phoneBars.top})`,
    padding: `${phoneBars.top} 0 0 ${scale(40)}px`,
    ...inRow,
  },
  wide: { flex: 1 },
  cancel: { height: "100%", padding: `0 ${scale(40)}px`, justifyContent: "center" },
  cancelText: { fontSize: f44, color: textNormal },
  keyword: { flex: 1, fontSize: f44, color: ink.main },
  placeholder: { color: ink.note },
});
