/*
 * Provides the dark top of a page: a title bar with a slot at its right for the city, and further
 * content on the same ground. The city button only shows a name and reports a press, while
 * pickCarLifeCity opens the city scene and passes the result back, so the caller has to connect
 * the two and keep the chosen name.
 */
import { checkoutIcons } from "@assets/checkout";
import { TitleBar } from "@components/bars/TitleBar";
import { f40, ground, ink, openScene, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";

/** The ground at the top of the maintenance pages. */
export const NIGHT = ground.dark;
const CAR_LIFE_CITIES = 2;

/**
 * Only the name of the picked city reaches `take`; the rest of what the scene hands over is
 * dropped.
 */
export const pickCarLifeCity = (take: (cityName: string) => void) =>
  openScene("SelectCityV2", { cityType: CAR_LIFE_CITIES, callback: ({ name }) => take(name) });

interface CityButtonProps {
  name: string;
  icon?: string;
  color?: string;
  onPress: () => void;
}

export const CityButton = ({
  name,
  icon = checkoutIcons.place,
  color = ink.onColour,
  onPress,
}: CityButtonProps) => (
  <Touch style={look.city} onPress={onPress}>
    <Text lines={1} style={[look.name, { color }]}>
      {name}
    </Text>
    <Icon source={icon} size={14} color={color} />
  </Touch>
);

/** The title bar on its dark ground, with what shares that ground below it. */
export const NightBar = ({
  title,
  city,
  children,
}: {
  title: string;
  city: ReactNode;
  children?: ReactNode;
}) => (
  <Box style={look.ground}>
    <TitleBar title={title} rightButton={city} bgTransparent noLine />
    {children}
  </Box>
);

/**
 * The name may shrink, so a long one gives way within the button's width.
 */
const look = styles({
  ground: { background: NIGHT },
  city: {
    maxWidth: "100%",
    height: 40,
    paddingRight: space.block,
    ...inRow,
    gap: 2,
  },
  name: { flexShrink: 1, fontSize: f40 },
});
