/*
 * Draws a multi-line text field with an optional counter under it. The text isn't held here: the
 * parent hears of changes through the field's own props and passes the count back in.
 */
import { ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { TextField, type TextFieldProps } from "@platform/view/TextField";

const MOST = 200;

/**
 * A count of 0 still shows as "0/200", since only undefined hides the counter.
 */
interface DescriptionInputProps extends Pick<TextFieldProps, "placeholder" | "submitKey" | "onChangeText"> {
  /** Shown below the field: so many characters are used. */
  count?: number;
  style?: Style;
}

/** Some lines of the user's own words. It grows with them. */
export const DescriptionInput = ({ count, style, ...field }: DescriptionInputProps) => (
  <Box style={look.frame}>
    <TextField {...field} multiline maxLength={MOST} style={[look.field, style]} />
    {count !== undefined && <Text style={look.count}>{`${count}/${MOST}`}</Text>}
  </Box>
);

/**
 * With a line height of 1.5, the minimum of 4.5em leaves room for three lines before the field
 * starts to grow.
 */
const look = styles({
  frame: { padding: `${space.block}px ${space.edge}px`, gap: space.tight },
  field: {
    minHeight: "4.5em",
    fieldSizing: "content",
    fontSize: scale(46),
    lineHeight: "1.5",
    color: ink.main,
  },
  count: { alignSelf: "flex-end", fontSize: scale(38), color: ink.note },
});
