/*
 * Draws the bar at the foot of a detail page as one row: the icons passed as children, then an
 * optional second button, then the main one. Both buttons go through one private component, and
 * only a flag turns the second amber. They share the width that the icons leave, and padding below
 * keeps the row clear of the phone's own bar. Nothing here holds state: taps go straight to the
 * callbacks of the caller.
 */
import { f50, ground, ink, phoneBars, scale, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { centred, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";

export interface FootButton {
  text: ReactNode;
  /** A smaller line below it, such as the deposit. */
  note?: string | undefined;
  disabled?: boolean | undefined;
  /** For colours or a width of its own. */
  style?: Style;
  onPress: () => void;
}

interface DetailFootBarProps {
  /** `FootIcon`s. */
  children?: ReactNode;
  /** Orange, before the main one. */
  second?: FootButton | false | undefined;
  main: FootButton;
}

/** The foot of a page that offers something: icons with captions, then one or two buttons. */
export const DetailFootBar = ({ children, second, main }: DetailFootBarProps) => (
  <Box style={look.bar}>
    {children}
    {second && <Button {...second} orange />}
    <Button {...main} />
  </Box>
);

/**
 * The order of the styles is a rule, as later ones win: a disabled button is grey even if it is
 * also orange, and the caller's own style has the last word. An empty `note` draws no second line.
 */
const Button = ({ text, note, disabled, style, onPress, orange }: FootButton & { orange?: boolean }) => (
  <Touch
    style={[look.button, orange && look.orange, disabled && look.off, style]}
    disabled={disabled}
    onPress={onPress}
  >
    <Text lines={1} style={look.text}>
      {text}
    </Text>
    {note && (
      <Text lines={1} style={look.small}>
        {note}
      </Text>
    )}
  </Touch>
);

interface FootIconProps {
  icon: string;
  caption: string;
  /** Drawn in red. */
  lit?: boolean;
  /** No badge for 0, unless it `showsZero`. */
  count?: number;
  showsZero?: boolean;
  onPress: () => void;
}

/**
 * The badge shortens what the label tells in full: a count of 120 is drawn as "99+", while the
 * label ends in 120. A count of 0 with `showsZero` draws "0", yet the label stays the bare
 * caption.
 */
export const FootIcon = ({ icon, caption, lit, count = 0, showsZero, onPress }: FootIconProps) => (
  <Touch style={look.icon} label={count > 0 ? `${caption} ${count}` : caption} onPress={onPress}>
    <Icon source={icon} size={22} color={lit ? ink.red : ink.main} />
    <Text style={look.small}>{caption}</Text>
    {(count > 0 || showsZero) && <Text style={look.badge}>{count > 99 ? "99+" : count}</Text>}
  </Touch>
);

/**
 * Icons and buttons spread this same object, so they stay equally high. The scaled height has a
 * floor: if `scale(180)` gave 40, 48 would be used.
 */
const CENTRED = { height: Math.max(scale(180), 48), ...centred } as const;
const look = styles({
  bar: {
    flexDirection: "row",
    paddingBottom: phoneBars.bottom,
    boxShadow: `0 -1px 0 ${stroke.divider}`,
    background: ground.card,
  },
  icon: { ...CENTRED, minWidth: Math.max(scale(170), 44), padding: "0 6px", gap: 2, color: ink.second },
  small: { fontSize: 11, lineHeight: 14, whiteSpace: "nowrap" },
  badge: {
    position: "absolute",
    top: 2,
    left: "calc(50% + 6px)",
    minWidth: 16,
    padding: "0 4px",
    borderRadius: 8,
    fontSize: 11,
    lineHeight: 16,
    textAlign: "center",
    whiteSpace: "nowrap",
    color: ink.onColour,
    background: ground.red,
  },
  button: { ...CENTRED, flex: 1, padding: "0 4px", color: ink.onColour, background: ground.red },
  orange: { color: ink.main, background: ground.amber },
  off: { color: ink.main, background: stroke.divider },
  text: { fontSize: f50, fontWeight: "bold" },
});
