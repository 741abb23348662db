/*
 * Puts a title bar above the children in a box that fills the free height, on the page's ground
 * or, with `white`, the card's; every other prop passes straight to the bar.
 */
import { ground } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import type { ReactNode } from "react";
import { TitleBar, type TitleBarProps } from "./TitleBar";

interface TitledPageProps extends Omit<TitleBarProps, "ref" | "style"> {
  /** On the ground of cards. */
  white?: boolean;
  children: ReactNode;
}

/** A scene under its title bar. */
export const TitledPage = ({ white, children, ...bar }: TitledPageProps) => (
  <Box style={white ? look.white : look.grey}>
    <TitleBar {...bar} />
    {children}
  </Box>
);

const look = styles({
  grey: { flex: 1, background: ground.page },
  white: { flex: 1, background: ground.card },
});
