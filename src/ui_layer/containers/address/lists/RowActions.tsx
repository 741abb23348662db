/*
 * Draws the tick for the default and the buttons to edit and delete below a row. It keeps nothing
 * itself: a press goes to onPress with its kind, and the tick follows isDefault when the parent
 * draws again.
 */
import { addressIcons } from "@assets/address";
import { icons } from "@assets/icons";
import { RadioCheckBox } from "@components/forms/RadioCheckBox";
import { f44, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { IconButton } from "../IconButton";

export type RowPress = "k_press_delete" | "k_press_edit" | "k_press_default";

interface RowActionsProps {
  isDefault: boolean;
  onPress: (kind: RowPress) => void;
}

/** The bar under an address or an invoice head. The list holds the one tick. */
export function RowActions({ isDefault, onPress }: RowActionsProps) {
  // Sends the kind without a look at isDefault, so the handler must bear hearing it for a row that
  // is the default already.
  const askForTick = () => {
    onPress("k_press_default");
    return true;
  };
  return (
    <Box style={look.bar}>
      <RadioCheckBox
        label="设为默认"
        checked={isDefault}
        onChange={askForTick}
        containerStyle={look.tick}
        labelStyle={[look.label, isDefault && look.ticked]}
      />
      <IconButton icon={addressIcons.edit} text="编辑" onPress={() => onPress("k_press_edit")} />
      <IconButton icon={icons.bin} text="删除" onPress={() => onPress("k_press_delete")} />
    </Box>
  );
}

const look = styles({
  bar: { padding: `0 ${space.edge}px`, ...inRow, gap: scale(70), borderTop: `1px solid ${stroke.divider}` },
  tick: { marginRight: "auto" },
  label: { fontSize: f44, color: ink.second },
  ticked: { color: ink.red },
});
