import { TitleBar } from "@components/bars/TitleBar";
import { SpinnerOverlay } from "@components/states/SpinnerOverlay";
import { ground } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import type { ReactNode } from "react";

interface OrderFrameProps {
  title: string;
  /** The order is on its way. It can't be changed or given up any more, so leaving then asks nothing. */
  sending: boolean;
  /** The back arrow, where it asks before the page is left. */
  onLeave?: (() => void) | undefined;
  children: ReactNode;
}

/** The page of whatever ends in an order. */
export const OrderFrame = ({ title, sending, onLeave, children }: OrderFrameProps) => (
  <Box style={look.page}>
    <TitleBar title={title} pressLeft={sending ? undefined : onLeave} />
    {children}
    <SpinnerOverlay visible={sending} titleHeight={0} />
  </Box>
);

const look = styles({ page: { flex: 1, minHeight: 0, background: ground.page } });
