/*
 * Shows the colour sheet as a scene of its own, whose close function becomes the sheet's onClose.
 */
import { SheetScene } from "../SheetScene";
import { LoanAttrPop, type LoanAttrPopProps } from "./LoanAttrPop";

export default function LoanAttrScene(params: Omit<LoanAttrPopProps, "onClose">) {
  return <SheetScene title="选择颜色">{(close) => <LoanAttrPop {...params} onClose={close} />}</SheetScene>;
}
