/*
 * Draws a picture with a line of text below it, for a list that has nothing to show.
 */
import { widgetPictures } from "@assets/widgets";
import { ScreenScaleLite } from "@components/basics/ScreenScale";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

interface EmptyListViewProps {
  /**
   * Only a missing text brings the default; an empty one stays empty.
   */
  contextText?: string;
  picture?: string;
}

/** Stands in for a list without rows. */
export function EmptyListView({
  contextText = "暂时没有订单哦!",
  picture = widgetPictures.emptyList,
}: EmptyListViewProps) {
  return (
    <Box style={look.column}>
      <Picture source={picture} fit="contain" style={look.picture} />
      <Text style={look.text}>{contextText}</Text>
    </Box>
  );
}

const { exChangeWidth, exChangeHeight, exChangeFont } = ScreenScaleLite;
/**
 * The picture is fitted whole into its box and set against the bottom, so that spare height lies
 * above it and the text keeps its distance.
 */
const look = styles({
  column: { alignItems: "center" },
  picture: {
    marginTop: 100,
    width: exChangeWidth(480),
    height: exChangeHeight(480, 480),
    objectPosition: "bottom",
  },
  text: { marginTop: 20, fontSize: exChangeFont(44), color: "#333" },
});
