import { TitleBar } from "@components/bars/TitleBar";
import { ground } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import type { ReactNode } from "react";

interface LoanPageProps {
  title: string;
  rightButton?: ReactNode;
  white?: boolean;
  children: ReactNode;
}

/** A page under its title bar: grey, unless it is one white sheet. */
export const LoanPage = ({ white, children, ...bar }: LoanPageProps) => (
  <Box style={[look.page, white && look.white]}>
    <TitleBar {...bar} />
    {children}
  </Box>
);

const look = styles({
  page: { flex: 1, minHeight: 0, background: ground.page },
  white: { background: ground.card },
});
