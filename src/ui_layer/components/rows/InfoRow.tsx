import { globalstyles } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { ReactNode } from "react";

interface InfoRowProps {
  title: string;
  /** Stands at the right end; a text in the form's own look. */
  children: ReactNode;
}

export const InfoRow = ({ title, children }: InfoRowProps) => (
  <Box style={look.row}>
    <Text style={look.title}>{title}</Text>
    <Box style={look.value}>
      {typeof children === "string" ? <Text style={look.text}>{children}</Text> : children}
    </Box>
  </Box>
);

const { exchange, f46, fc2, textNormal, lightLine } = globalstyles;
const look = styles({
  row: {
    flex: 1,
    minHeight: exchange(160),
    padding: `0 ${exchange(50)}px`,
    flexDirection: "row",
    alignItems: "center",
    gap: exchange(40),
    borderTop: `1px solid ${lightLine}`,
    background: "#fff",
  },
  title: { flexShrink: 0, fontSize: f46, color: textNormal },
  value: {
    flex: 1,
    alignSelf: "stretch",
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "flex-end",
  },
  text: { fontSize: f46, color: fc2 },
});
