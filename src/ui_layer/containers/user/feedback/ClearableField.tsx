/*
 * Wraps a text field and, except on Android, puts a button beside it that empties it. The text
 * stays in the field, which is cleared through a ref.
 */
import { icons } from "@assets/icons";
import { fc4, isAndroid, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { TextField, type TextFieldProps } from "@platform/view/TextField";
import { Touch } from "@platform/view/Touch";
import { useRef } from "react";

/** A text field that iOS gives a button to empty it. */
export function ClearableField(props: TextFieldProps) {
  const field = useRef<TextField>(null);
  // The style stands after the spread props, since they would otherwise replace the merged one and
  // lose its flex. For a multiline field the button sits at the top, by the first line.
  return (
    <Box style={look.row}>
      <TextField ref={field} {...props} style={[look.field, props.style]} />
      {!isAndroid && (
        <Touch
          style={props.multiline && look.besideFirstLine}
          label="清除"
          hitSlop={10}
          onPress={() => field.current?.clear()}
        >
          <Icon source={icons.clear} size={scale(50)} color={fc4} />
        </Touch>
      )}
    </Box>
  );
}

const look = styles({
  row: { ...inRow, paddingRight: scale(50) },
  field: { flex: 1 },
  besideFirstLine: { alignSelf: "flex-start", marginTop: scale(60) },
});
