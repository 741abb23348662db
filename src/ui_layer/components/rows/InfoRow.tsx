import { icons } from "@assets/icons";
import { f46, ink, lightLine, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";

interface InfoRowProps {
  title: string;
  /** Before the title. */
  icon?: string;
  /** A text, or any view. */
  children?: ReactNode;
  /** Stands in place of a text that is empty. */
  hint?: string;
  /** The content starts in line with a form's fields; else it stands at the right end. */
  inForm?: boolean;
  /** Marks the row with a red star. */
  required?: boolean | undefined;
  titleStyle?: Style;
  /** The row leads to where its content is picked. */
  onPress?: (() => void) | undefined;
  /** In place of the arrow, such as a button of its own. */
  end?: ReactNode;
  style?: Style;
}

/** A titled line of a form or of an order page. */
export function InfoRow({
  title,
  icon,
  children = "",
  hint,
  inForm,
  required,
  titleStyle,
  onPress,
  end,
  style,
}: InfoRowProps) {
  const writing = children === "" ? rowText.hint : inForm ? rowText.entry : rowText.fact;
  const content = (
    <>
      {icon && <Icon source={icon} size={scale(54)} color={ink.second} style={look.icon} />}
      <Text style={[look.title, inForm && look.column, titleStyle]}>
        {required && <Text style={look.star}>*</Text>}
        {title}
      </Text>
      <Box style={[look.value, !inForm && look.atEnd]}>
        {typeof children === "string" ? (
          <Text style={[writing, look.text]}>{children || hint}</Text>
        ) : (
          children
        )}
      </Box>
      {end ?? (onPress && <Icon source={icons.next} size={scale(50)} color={ink.note} style={look.arrow} />)}
    </>
  );
  return onPress ? (
    <Touch style={[look.row, style]} feedback="underlay" onPress={onPress}>
      {content}
    </Touch>
  ) : (
    <Box style={[look.row, style]}>{content}</Box>
  );
}

/** For views in a row that write as the row does. */
export const rowText = styles({
  entry: { fontSize: f46, color: ink.main },
  fact: { fontSize: f46, color: ink.second },
  hint: { fontSize: f46, color: ink.note },
});

const look = styles({
  row: {
    // A finger's height below the line.
    minHeight: Math.max(45, scale(160)),
    padding: `0 ${scale(50)}px`,
    ...inRow,
    gap: scale(40),
    borderTop: `1px solid ${lightLine}`,
    background: "#fff",
  },
  icon: { marginRight: scale(-20) },
  title: { ...rowText.entry, flexShrink: 0 },
  star: { marginRight: 2, color: ink.red },
  column: { minWidth: "5em" },
  value: { flex: 1, alignSelf: "stretch", ...inRow },
  atEnd: { justifyContent: "flex-end" },
  text: { padding: `${scale(24)}px 0` },
  arrow: { marginLeft: scale(-24), marginRight: scale(-14) },
});
