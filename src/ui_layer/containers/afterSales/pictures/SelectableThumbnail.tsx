/*
 * Draws a picture with a check mark over it, each with its own tap. It keeps no state: a tap on
 * the mark only asks for the opposite of `selected`, and the owner may refuse, as Camera does at
 * its limit.
 */
import { Tick } from "@components/shelf/Tick";
import { givenText } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture, type PictureProps } from "@platform/view/Picture";
import { centred, type Style, styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";

export interface RollPicture {
  uri: string;
}

interface SelectableThumbnailProps extends Pick<PictureProps, "fit"> {
  image: RollPicture;
  selected?: boolean;
  /** Hears the state that the user wants. */
  onSelect?: (selected: boolean) => void;
  onPress?: () => void;
  /**
   * Has to set a position, such as `relative`, and a size, since the picture and the mark are
   * placed absolutely within this box.
   */
  style: Style;
}

/** A picture with a check mark. Its owner holds the choice. */
export function SelectableThumbnail(props: SelectableThumbnailProps) {
  // The mark is a sibling of the picture's touch area, not its child, so tapping it doesn't also
  // open the picture. Without its handler, either area is disabled.
  const { image, selected = false, onSelect, onPress, fit, style } = props;
  return (
    <Box style={style}>
      <Touch style={look.whole} label="查看图片" disabled={!onPress} onPress={onPress}>
        <Picture source={givenText(image.uri)} fit={fit} style={look.whole} />
      </Touch>
      <Touch
        style={look.mark}
        role="checkbox"
        label="选择"
        checked={selected}
        disabled={!onSelect}
        onPress={() => onSelect?.(!selected)}
      >
        <Tick on={selected} />
      </Touch>
    </Box>
  );
}

const look = styles({
  whole: { position: "absolute", width: "100%", height: "100%" },
  mark: {
    position: "absolute",
    right: 0,
    width: 44,
    height: 44,
    ...centred,
  },
});
