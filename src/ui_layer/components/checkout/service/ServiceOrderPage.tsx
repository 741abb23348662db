import { TotalBar, type TotalBarProps } from "@components/bars/TotalBar";
import { askToGiveUp } from "@components/booking/order/parts";
import { SPACED } from "@components/prices/PriceText";
import { reducedBy, space } from "@globals";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import type { ReactNode } from "react";
import { OrderFrame } from "../OrderFrame";

interface ServiceOrderPageProps extends Pick<TotalBarProps, "label" | "total" | "sign" | "note" | "busy"> {
  title: string;
  /** Stays under the title bar. */
  notice?: ReactNode;
  /** The user has said that he gives the order up. Without it he is not asked. */
  onLeave?: () => void;
  onPay: () => unknown;
  /** The order is on its way. */
  sending: boolean;
  children: ReactNode;
}

/** The frame of a service's confirmation: it asks before it is left, and ends in "去支付". */
export function ServiceOrderPage({
  title,
  notice,
  total,
  onLeave,
  onPay,
  sending,
  busy = false,
  children,
  ...bar
}: ServiceOrderPageProps) {
  return (
    <OrderFrame title={title} sending={sending} onLeave={onLeave && (() => askToGiveUp(onLeave))}>
      {notice}
      <Scroll contentStyle={look.content} dragClosesKeyboard>
        {children}
      </Scroll>
      <TotalBar
        sign={SPACED}
        {...bar}
        total={reducedBy(total)}
        text="去支付"
        busy={busy || sending}
        onPress={onPay}
      />
    </OrderFrame>
  );
}

const look = styles({ content: { paddingBottom: space.block } });
