/*
 * Draws a loan's single button, worded by whether its car is reserved, and passes that flag and
 * the application's id to the callback.
 */
import { ButtonBar, OrderOperationButton } from "@components/order/OrderOperationBar";
import type { Id } from "@globals";

interface LoanOrderButtonProps {
  haveReserveCar?: boolean;
  applyId: Id;
  /**
   * The list and the detail page ignore both arguments, as their callbacks hold the loan itself.
   */
  bottomPress: (haveReserveCar: boolean, applyId: Id) => void;
}

/** The bar below a loan, whose button leads to its order. */
export const LoanOrderButton = ({ haveReserveCar = false, applyId, bottomPress }: LoanOrderButtonProps) => (
  <ButtonBar>
    <OrderOperationButton
      desc={haveReserveCar ? "查看订单" : "订单结算"}
      needHighlight
      onButtonPress={() => bottomPress(haveReserveCar, applyId)}
    />
  </ButtonBar>
);
