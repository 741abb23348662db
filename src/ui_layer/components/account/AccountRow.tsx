import { borderColor, f48, globalstyles, scale } from "@globals";
import { hairline } from "@platform/device";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import type { ReactNode } from "react";
import type { FieldId } from "./entries";

/** What every row of an account form is given. */
export interface AccountRowProps {
  /** Hears every accepted change. */
  _getValue: (text: string, id: FieldId) => void;
  _viewId: FieldId;
  _placeholder?: string;
  hideBottomBorder?: boolean | undefined;
}

interface FrameProps {
  icon: string;
  hideBottomBorder?: boolean | undefined;
  children: ReactNode;
}

/** One line of a form: an icon, the field, and what stands behind it. */
export function AccountRow({ icon, hideBottomBorder, children }: FrameProps) {
  return (
    <Box style={[look.row, !hideBottomBorder && look.line]}>
      <Icon source={icon} size={scale(62)} color={globalstyles.fColorHolder} />
      {children}
    </Box>
  );
}

const { h170, fColorGray } = globalstyles;
const look = styles({
  row: { height: Math.max(45, h170), ...inRow, gap: scale(40) },
  line: { borderBottom: `${hairline}px solid ${borderColor}` },
});

/** The text field of a row: it fills the height, so that a finger finds it. */
export const rowField = styles({
  field: { flex: 1, alignSelf: "stretch", fontSize: f48, color: fColorGray },
}).field;
