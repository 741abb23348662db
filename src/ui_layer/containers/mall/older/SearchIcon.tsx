/*
 * Draws the search glyph in a touch area whose label names it for screen readers; a caller that
 * gives no onPress gets the icon without an action.
 */
import { icons } from "@assets/icons";
import { ink, scale, space } from "@globals";
import { Icon } from "@platform/view/Icon";
import { styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";

/** The right button of a title bar. */
export const SearchIcon = ({ onPress }: { onPress?: () => void }) => (
  <Touch label="搜索" style={look.button} onPress={onPress}>
    <Icon source={icons.search} size={scale(66)} color={ink.main} />
  </Touch>
);

const look = styles({ button: { paddingInline: space.edge } });
