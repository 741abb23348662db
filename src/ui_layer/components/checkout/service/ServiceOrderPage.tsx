import { TitleBar } from "@components/bars/TitleBar";
import { TotalBar, type TotalBarProps } from "@components/bars/TotalBar";
import { askToGiveUp } from "@components/booking/order/parts";
import { SPACED } from "@components/prices/PriceText";
import { SpinnerOverlay } from "@components/states/SpinnerOverlay";
import { ground, reducedBy, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import type { ReactNode } from "react";

interface ServiceOrderPageProps extends Pick<TotalBarProps, "label" | "total" | "sign" | "note" | "busy"> {
  title: string;
  /** Stays under the title bar. */
  notice?: ReactNode;
  /** The user has said that he gives the order up. Without it he is not asked. */
  onLeave?: () => void;
  onPay: () => unknown;
  /** While it is busy, a spinner covers the page. */
  blocks?: boolean;
  children: ReactNode;
}

/** The frame of a service's confirmation: it asks before it is left, and ends in "去支付". */
export function ServiceOrderPage({
  title,
  notice,
  total,
  onLeave,
  onPay,
  blocks = false,
  children,
  ...bar
}: ServiceOrderPageProps) {
  return (
    <Box style={look.page}>
      <TitleBar title={title} pressLeft={onLeave && (() => askToGiveUp(onLeave))} />
      {notice}
      <Scroll contentStyle={look.content} dragClosesKeyboard>
        {children}
      </Scroll>
      <TotalBar sign={SPACED} {...bar} total={reducedBy(total)} text="去支付" onPress={onPay} />
      <SpinnerOverlay visible={blocks && bar.busy === true} titleHeight={0} />
    </Box>
  );
}

const look = styles({
  page: { flex: 1, background: ground.page },
  content: { paddingBottom: space.block },
});
