import { TitleBar } from "@components/bars/TitleBar";
import { ground } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import type { ReactNode } from "react";

/** A grey page under its title bar. */
export const LoanPage = ({ title, children }: { title: string; children: ReactNode }) => (
  <Box style={look.page}>
    <TitleBar title={title} />
    {children}
  </Box>
);

const look = styles({ page: { flex: 1, minHeight: 0, background: ground.page } });
