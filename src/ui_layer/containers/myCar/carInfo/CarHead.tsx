/*
 * Draws the top of the car form: the title strip, with a badge if the car is the default one, over
 * displacement and year side by side. It only reads the car, and shows a missing value as empty
 * text.
 */
import { carIcons } from "@assets/myCar";
import { InfoRow } from "@components/rows/InfoRow";
import { lightLine, scale, themeColor } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { styles } from "@platform/view/styles";
import type { MyCar } from "@store/slices/mycar";
import { CarTitle } from "../CarTitle";

/** What is known of the car from its model, and can't be changed here. */
export const CarHead = ({ car }: { car: Partial<MyCar> }) => (
  <>
    <CarTitle car={car}>
      {car.myDefault && (
        <Icon source={carIcons.defaultBadge} size={scale(70)} color={themeColor} label="默认" />
      )}
    </CarTitle>
    <Box style={look.halves}>
      <InfoRow title="排量" style={look.half}>
        {car.displacement ?? ""}
      </InfoRow>
      <InfoRow title="年款" style={look.half}>
        {car.year ?? ""}
      </InfoRow>
    </Box>
  </>
);

/**
 * The gap of 1 lets the lightLine background through, which makes the line between the halves.
 */
const look = styles({ halves: { flexDirection: "row", gap: 1, background: lightLine }, half: { flex: 1 } });
