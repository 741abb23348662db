import { openCashier } from "@app/services/order/openCashier";
import type { Form } from "@components/forms/Form";
import { isPast, SLOT_IS_OVER, type Visit } from "@components/maintenance/slots";
import { HelperUtils, type Id, prepareScenes } from "@globals";
import { type ApiEnvelope, type Fate, isSuccess } from "@network/envelope";
import { clock } from "@platform/clock";
import { Screen } from "@platform/Screen";
import { STAY_BUSY } from "@platform/Sending";
import type { ShownBill } from "../ShownBill";
import type { ServiceUserInfoValues } from "./contact";

/** A service's confirmation: it checks the contact, orders once, closes, and leaves the user at the cashier. */
export abstract class ServiceOrderScreen<Params, State = object> extends Screen<Params, State> {
  protected abstract readonly form: Form<ServiceUserInfoValues>;
  protected abstract readonly orderType: number;
  protected abstract readonly shown: ShownBill;
  /** Answers the order's number, or nothing where it has not gone out and the user knows why. */
  protected abstract send(values: ServiceUserInfoValues): Promise<Fate<Id> | undefined>;
  protected readonly cashierAfterMs: number = 500;
  /** Nothing where the user knows already. */
  protected abstract refusalOf(answer: ApiEnvelope): string | undefined;

  override componentDidMount() {
    this.until(prepareScenes("ConfirmPay"));
  }

  protected leaveOrdered(): void {
    this.closeScene();
  }

  /** For the hour that was chosen, if one was. */
  protected postPay(visit?: Visit) {
    if (visit && isPast(visit.day, visit.slot)) return HelperUtils.alert(SLOT_IS_OVER);
    return HelperUtils.checkQuick() && this.submit();
  }

  protected submit = () => this.form.submit((values) => this.order(values));

  private async order(values: ServiceUserInfoValues) {
    if ((await this.shown.confirmBill()) !== "asShown") return;
    const { settlementAmount: fee } = this.shown.data;
    const answer = await this.answerHere(this.send(values));
    if (!answer) return;
    if (!isSuccess(answer)) {
      const message = this.refusalOf(answer);
      return message && HelperUtils.alert(message);
    }
    const order = { targetId: answer.data, fee, type: String(this.orderType) };
    const wait = (open: () => void) => clock.after(this.cashierAfterMs, open);
    return openCashier(order, { leave: () => this.leaveOrdered(), wait }) && STAY_BUSY;
  }
}
