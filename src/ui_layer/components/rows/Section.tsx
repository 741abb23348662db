import { f48, ground, ink, lightLine, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { ReactNode } from "react";

interface SectionProps {
  title?: string;
  icon?: string;
  /** A red stripe stands before the title. */
  striped?: boolean | undefined;
  /** Stands at the right end of the title, such as an order's state. */
  end?: ReactNode;
  /** Leaves room around content that brings none, as rows and price lines do. */
  padded?: boolean;
  children: ReactNode;
}

/** A white block of a form or an order page, on the page's grey ground. */
export const Section = ({ title, icon, striped, end, padded, children }: SectionProps) => (
  <Box style={look.section}>
    {title && (
      <Box style={look.head}>
        {icon && <Icon source={icon} size={scale(58)} color={ink.red} />}
        {striped && <Stripe />}
        <Text lines={1} style={look.title}>
          {title}
        </Text>
        {end}
      </Box>
    )}
    <Box style={[look.body, padded && look.padded]}>{children}</Box>
  </Box>
);

export const Stripe = () => <Box style={look.stripe} />;

const look = styles({
  section: { marginTop: scale(30), background: "#fff" },
  head: {
    minHeight: Math.max(44, scale(140)),
    padding: `0 ${scale(50)}px`,
    ...inRow,
    gap: scale(20),
    borderBottom: `1px solid ${lightLine}`,
  },
  stripe: { width: 3, height: f48, background: ground.red },
  title: { flex: 1, fontSize: f48, fontWeight: 600, color: ink.main },
  /** A first row's line falls on the head's own. */
  body: { marginTop: -1 },
  padded: { padding: `${scale(40)}px ${scale(50)}px` },
});
