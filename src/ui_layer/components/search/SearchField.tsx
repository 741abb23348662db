/*
 * Lays out a rounded search box as a row of icon, text field and optional children, and exports
 * the style of that box for other components that should look alike.
 */
import { icons } from "@assets/icons";
import { f44, fc3, sc9, scale, textNormal } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, type Style, styles } from "@platform/view/styles";
import { TextField, type TextFieldProps } from "@platform/view/TextField";
import type { ReactNode, Ref } from "react";

/**
 * The remaining props go straight to the text field. They may replace its submit key, but not its
 * text style, which is set after them.
 */
interface SearchFieldProps extends TextFieldProps {
  field?: Ref<TextField>;
  /** Of the box around the text. */
  style?: Style;
  /** Behind the text. */
  children?: ReactNode;
}

/** The box that a search is typed into. */
export const SearchField = ({ field, style, children, ...text }: SearchFieldProps) => (
  <Box style={[look.box, style]}>
    <Icon source={icons.search} size={scale(50)} color={fc3} />
    <TextField ref={field} submitKey="search" {...text} style={look.text} />
    {children}
  </Box>
);

/**
 * Half of this is the corner radius, which keeps the ends round at whatever height is set.
 */
const HEIGHT = scale(100);
const look = styles({
  box: {
    height: HEIGHT,
    padding: `0 ${scale(30)}px`,
    ...inRow,
    gap: scale(18),
    borderRadius: HEIGHT / 2,
    background: sc9,
  },
  text: { flex: 1, height: "100%", fontSize: f44, color: textNormal },
});

export const searchBox = look.box;
