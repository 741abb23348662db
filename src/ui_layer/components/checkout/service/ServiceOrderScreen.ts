import { openCashier } from "@app/services/order/openCashier";
import type { Form } from "@components/forms/Form";
import { isPast, SLOT_IS_OVER, type Visit } from "@components/maintenance/slots";
import { HelperUtils, type Id, prepareScenes } from "@globals";
import { type ApiEnvelope, isSuccess } from "@network/envelope";
import { clock } from "@platform/clock";
import { Screen } from "@platform/Screen";
import { STAY_BUSY } from "@platform/Sending";
import { sendOrder } from "../ordering";
import type { Holder, ShownBill } from "../ShownBill";
import { type ServiceUserInfoValues, updateCarPlateNumber } from "./contact";
import type { ServiceOrderRequest } from "./serviceOrder";

const CASHIER_AFTER_MS = 500;

/** A service's confirmation: it checks the contact, orders once, closes, and leaves the user at the cashier. */
export abstract class ServiceOrderScreen<Params, State = object> extends Screen<Params, State> {
  protected abstract readonly form: Form<ServiceUserInfoValues>;
  protected abstract readonly orderType: number;
  protected abstract readonly shown: ShownBill;
  /** The user's car, which learns the plate. */
  protected abstract get carId(): Id | undefined;
  /** The hour that is ordered, where one was chosen. */
  protected abstract get visit(): Visit | undefined;
  protected abstract orderOf(values: ServiceUserInfoValues): ServiceOrderRequest;
  /** Nothing where the user knows already. */
  protected abstract refusalOf(answer: ApiEnvelope): string | undefined;

  override componentDidMount() {
    this.until(prepareScenes("ConfirmPay"));
  }

  protected readonly holder: Holder = {
    answer: (answer) => this.answer(answer),
    redraw: () => this.forceUpdate(),
  };

  /** The checks have passed, and the order has left. */
  protected onSent(): void {}

  protected leaveOrdered(): void {
    this.closeScene();
  }

  protected postPay = () => {
    const { visit } = this;
    if (visit && isPast(visit.day, visit.slot)) return HelperUtils.alert(SLOT_IS_OVER);
    return HelperUtils.checkQuick() && this.form.submit((values) => this.order(values));
  };

  private async order(values: ServiceUserInfoValues) {
    if ((await this.shown.confirmBill()) !== "asShown") return;
    const { carId } = this;
    const { settlementAmount: fee } = this.shown.data;
    if (carId) updateCarPlateNumber(carId, values);
    const sent = sendOrder(this.orderOf(values));
    this.onSent();
    const answer = await this.answerHere(sent);
    if (!isSuccess(answer)) {
      const message = this.refusalOf(answer);
      return message && HelperUtils.alert(message);
    }
    const order = { targetId: answer.data, fee, type: String(this.orderType) };
    const wait = (open: () => void) => clock.after(CASHIER_AFTER_MS, open);
    return openCashier(order, { leave: () => this.leaveOrdered(), wait }) && STAY_BUSY;
  }
}
