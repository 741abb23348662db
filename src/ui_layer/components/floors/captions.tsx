import { DESIGN_WIDTH, globalstyles, scale } from "@globals";
import { later } from "@platform/view/later";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { Caption } from "./pictureFloor";

/** The name of a menu's entry. */
export const menuLabel: Caption = {
  size: [190, 150],
  draw: ({ renderData: { text } }) => (
    <Text lines={1} style={look.label}>
      {text}
    </Text>
  ),
};

const CarBar = later(() => import("./CarBar"));

/** A car's price, its name and how many there are. */
export const carBar: Caption = {
  size: [DESIGN_WIDTH, 620],
  draw: ({ renderData }) => <CarBar {...renderData} />,
};

const look = styles({
  label: { marginTop: scale(10), padding: "0 2px", fontSize: scale(42), color: globalstyles.fc1 },
});
