/*
 * Draws a bar as wide as the device whose words and arrow follow `expanded`. It keeps no state: a
 * press only calls `onPress`, and the look changes once the owner passes the other value.
 */
import { icons } from "@assets/icons";
import { deviceWidth, f36, ink, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

interface ExpandCollapseBarProps {
  /**
   * True while the part is open; the words then offer to fold it in.
   */
  expanded: boolean;
  onPress: () => void;
  /** A white strip under the bar. */
  isShowBottom?: boolean;
}

/** The bar that folds a part of a row out and in. */
export function ExpandCollapseBar({ expanded, onPress, isShowBottom = false }: ExpandCollapseBarProps) {
  return (
    <>
      <Touch style={look.bar} feedback="none" onPress={onPress}>
        <Text style={look.text}>{expanded ? "点击收起" : "点击展开"}</Text>
        <Icon source={expanded ? icons.up : icons.down} size={scale(54)} color={ink.note} />
      </Touch>
      {isShowBottom && <Box style={look.strip} />}
    </>
  );
}
/** @public */
export default ExpandCollapseBar;

/**
 * The bar is at least 44 high to stay easy to press: if `scale(150)` gave 40 it would be 44, and
 * 60 would stay 60.
 */
const look = styles({
  bar: {
    width: deviceWidth,
    height: Math.max(44, scale(150)),
    flexDirection: "row",
    gap: 2,
    ...centred,
    backgroundColor: "white",
  },
  text: { fontSize: f36, color: ink.note },
  strip: { width: deviceWidth, height: scale(60), backgroundColor: "white" },
});
