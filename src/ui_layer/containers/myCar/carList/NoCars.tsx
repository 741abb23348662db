/*
 * Shows a picture and a line of text above a button, whose tap goes straight to `onAdd`.
 */
import { carPictures } from "@assets/myCar";
import { f46, ink, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { AddCarButton } from "./AddCarButton";

/** Stands in for the list of a user without cars. */
export const NoCars = ({ onAdd }: { onAdd: () => void }) => (
  <>
    <Box style={look.none}>
      <Picture source={carPictures.noCars} fit="contain" style={look.picture} />
      <Text style={look.text}>您还没有添加爱车</Text>
    </Box>
    <AddCarButton style={look.add} onPress={onAdd} />
  </>
);

/**
 * The upper box takes 48% of the parent's height and lines its content up at the lower end, so
 * picture and text end just above the middle. The percentage needs a parent with a definite
 * height.
 */
const look = styles({
  none: { height: "48%", alignItems: "center", justifyContent: "flex-end" },
  picture: { width: 180, height: 180, objectPosition: "bottom" },
  text: { marginTop: scale(50), fontSize: f46, color: ink.note },
  add: { width: scale(720), marginTop: scale(120), alignSelf: "center", borderRadius: 22 },
});
