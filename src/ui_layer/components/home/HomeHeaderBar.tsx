/*
 * Draws the home header in one of two looks and leaves the choice to its parent. It keeps no
 * state: `isTop` picks the look, and `city` arrives as a finished element whose colours the parent
 * must match to it. `HomeSearchHeader` switches `isTop` by scroll offset, while `Home_Page_NavBar`
 * leaves it set for good.
 */
import { home_top_search_bar_ccc, home_top_search_bar_fff } from "@assets/home/TabIcons";
import { icons } from "@assets/icons";
import { Logo } from "@components/pictures/ownPictures";
import { f44, naviBarHeight, openScene, phoneBars, scale } from "@globals";
import { hairline } from "@platform/device";
import { router } from "@platform/router/Router";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";

interface HomeHeaderBarProps {
  /** What the search box says. */
  keySearchWord?: string | undefined;
  /** Light, over the page's first picture; else dark on white. */
  isTop: boolean;
  /** The label of the city, in the colours of the look. */
  city: ReactNode;
}

/** Logo, search box and city in one row. */
export function HomeHeaderBar({ keySearchWord, isTop, city }: HomeHeaderBarProps) {
  // Background, logo, box and text colour are taken from one entry, so the two looks can't mix.
  const { background, logo, box, color } = isTop ? looks.top : looks.scrolled;
  // The word shown in the box goes along to the search scene, and is undefined when the parent
  // gave none.
  const search = () => openScene("HomePageSearch", { keySearchWord });
  // Does nothing for users: their table of scenes lacks the developers' menu.
  const openMenu = () => router.push("TestRouter");
  // The bar's style adds `phoneBars.top` to the height and repeats it as top padding, which keeps
  // the row clear of the phone's status bar. The two must change together.
  return (
    <Box style={[HomePageHeaderStyles.bar, { background }]}>
      <Box style={HomePageHeaderStyles.row}>
        <Touch feedback="none" label="davo" onPress={openMenu}>
          <Logo style={[HomePageHeaderStyles.logo, logo]} />
        </Touch>
        <Touch style={[HomePageHeaderStyles.box, box]} onPress={search}>
          <Icon source={icons.search} size={scale(54)} color={color} />
          <Text lines={1} style={[HomePageHeaderStyles.words, { color }]}>
            {keySearchWord}
          </Text>
        </Touch>
        {city}
      </Box>
    </Box>
  );
}

/** @public */
export const HomePageHeaderStyles = styles({
  bar: { height: `calc(${naviBarHeight}px + ${phoneBars.top})`, paddingTop: phoneBars.top },
  row: { flex: 1, ...inRow, gap: scale(36), padding: `0 ${scale(36)}px` },
  logo: { width: scale(250), height: scale(49) },
  logoWhite: { filter: "brightness(0) invert(1)" },
  box: {
    flex: 1,
    height: scale(90),
    paddingLeft: scale(24),
    ...inRow,
    gap: scale(40),
    borderRadius: 5,
  },
  boxTop: { background: "rgba(255,255,255,.88)" },
  boxScrolled: { background: "#f3f3f3", border: `${hairline}px solid #ddd` },
  words: { flex: 1, fontSize: f44 },
});

/**
 * Must stay below `HomePageHeaderStyles`, which it reads while the module loads; the component
 * reads `looks` only when it renders. The white logo comes from a filter that turns the picture
 * black and then inverts it, so one picture serves both looks. When scrolled, `logo` is undefined
 * and the picture keeps its own colours.
 */
const looks = {
  top: {
    background: home_top_search_bar_ccc,
    logo: HomePageHeaderStyles.logoWhite,
    box: HomePageHeaderStyles.boxTop,
    color: "#666",
  },
  scrolled: {
    background: home_top_search_bar_fff,
    logo: undefined,
    box: HomePageHeaderStyles.boxScrolled,
    color: "#999",
  },
} as const;
