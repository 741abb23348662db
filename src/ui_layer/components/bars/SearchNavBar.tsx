/*
 * Draws a red title bar with a back arrow, a title and a search button. Whether the arrow is there
 * is fixed when the bar is first drawn, while the title and the search action follow the
 * properties. The bar navigates back by itself but leaves searching to its owner.
 */
import { icons } from "@assets/icons";
import { widgetPictures } from "@assets/widgets";
import { back, phoneBars } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { centred, inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { useState } from "react";

interface SearchNavBarProps {
  showTitle?: string;
  /** Hides the back arrow; read once. */
  topStackPage?: boolean;
  /**
   * Without it the search icon is still shown, and a tap does nothing.
   */
  onSearch?: (() => void) | undefined;
}

/** The red title bar of the early screens. */
export function SearchNavBar({ showTitle, topStackPage = false, onSearch }: SearchNavBarProps) {
  // `useState` takes its argument on the first drawing only, so a later change of `topStackPage`
  // has no effect while the bar stays mounted.
  const [isFirst] = useState(topStackPage);
  return (
    <Box style={look.bar}>
      <Touch style={[look.back, isFirst && look.none]} label="返回" disabled={isFirst} onPress={() => back()}>
        {!isFirst && <Icon source={widgetPictures.backIcon} size={20} color="white" />}
      </Touch>
      <Text style={look.title} lines={1}>
        {showTitle}
      </Text>
      <Touch style={look.search} label="搜索" onPress={() => onSearch?.()}>
        <Icon source={icons.search} size={22} color="white" />
      </Touch>
    </Box>
  );
}
/** @public */
export default SearchNavBar;

/**
 * `phoneBars.top` is in both the height and the padding, so the bar grows with the phone's own bar
 * and its content starts below it. `none` removes the height but keeps the width, so the title
 * does not shift when the arrow is hidden.
 */
const look = styles({
  bar: {
    height: `calc(44px + ${phoneBars.top})`,
    paddingTop: phoneBars.top,
    ...inRow,
    justifyContent: "space-between",
    background: "#de2f51",
  },
  back: { width: 30, height: 30, marginLeft: 8, ...centred },
  none: { height: 0 },
  title: { fontSize: 17, fontWeight: "bold", color: "white" },
  search: { width: 30, height: 30, marginRight: 10, alignItems: "flex-end", justifyContent: "center" },
});
