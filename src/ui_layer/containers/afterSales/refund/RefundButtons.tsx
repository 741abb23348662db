/*
 * Draws the bar of buttons for what a refund still allows. actionsOf decides which actions there
 * are and in which order; the component only gives each its text and its press, and draws nothing
 * when there are none. Withdrawing is handed to the owner through cancelBtnPress, while the other
 * two actions open a scene and pass callBack on to it.
 */
import type { RefundRecord } from "@app/services/order/RefundModel";
import { ButtonBar, OrderOperationButton } from "@components/order/OrderOperationBar";
import { type Id, openScene } from "@globals";
import { actionsOf, type RefundAction } from "./refundRules";

export interface RefundHandlers {
  cancelBtnPress: (returnId: Id) => void;
  /** The refund has changed. */
  callBack: () => void;
}

interface RefundButtonsProps extends RefundHandlers {
  refund: RefundRecord;
  sendBackText: string;
}

/** What can be done with a refund in its present status. */
export function RefundButtons({ refund, sendBackText, cancelBtnPress, callBack }: RefundButtonsProps) {
  const { returnId, orderId } = refund;
  const buttons: Record<RefundAction, [text: string, press: () => void]> = {
    arbitrate: ["申请仲裁", () => openScene("CarLifeGoodsApplyArbitrate", { returnId, callBack })],
    withdraw: ["撤销申请", () => cancelBtnPress(returnId)],
    sendBack: [sendBackText, () => openScene("CarLifeGoodsBackAddress", { returnId, orderId, callBack })],
  };
  const actions = actionsOf(refund);
  if (actions.length === 0) return null;
  return (
    <ButtonBar>
      {actions.map((action) => {
        const [text, press] = buttons[action];
        // Arbitration is the one action without highlight: a refused refund shows 申请仲裁 plain
        // beside a highlighted 撤销申请.
        const isMain = action !== "arbitrate";
        return <OrderOperationButton key={action} desc={text} needHighlight={isMain} onButtonPress={press} />;
      })}
    </ButtonBar>
  );
}
