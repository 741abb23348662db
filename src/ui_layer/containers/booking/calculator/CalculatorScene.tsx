/*
 * Shows the purchase calculator as a scene of its own. SheetScene supplies the function that
 * closes the scene, and dismissing the sheet calls it.
 */
import { SheetScene } from "../SheetScene";
import { CarInfoCalcPop, type CarInfoCalcPopProps } from "./CarInfoCalcPop";

export default function CalculatorScene({ car, onLoan }: Pick<CarInfoCalcPopProps, "car" | "onLoan">) {
  return (
    <SheetScene title="购车计算器">
      {(close) => <CarInfoCalcPop car={car} onLoan={onLoan} showSharePop dismissSharePop={close} />}
    </SheetScene>
  );
}
