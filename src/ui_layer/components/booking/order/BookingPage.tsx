import { carIcons } from "@assets/buyItNow";
import { OrderFrame } from "@components/checkout/OrderFrame";
import { firstFailure } from "@components/forms/checks";
import { Section } from "@components/rows/Section";
import { type Amount, HelperUtils, prepareScenes } from "@globals";
import { Screen } from "@platform/Screen";
import { Sending } from "@platform/Sending";
import { Scroll } from "@platform/view/Scroll";
import { createRef, type ReactNode } from "react";
import { registrantChecks } from "../registrant/checks";
import { PlateRegistrantForm, type PlateRegistrantFormProps } from "../registrant/PlateRegistrantForm";
import type { RegistrantFormValues } from "../registrant/values";
import { askToGiveUp, DepositBar, NOT_AGREED, TradeTermsRow } from "./parts";

export const BOOKING_TITLE = "确认订单";

export interface BookingBarState {
  total: Amount;
  agreed: boolean;
  busy: boolean;
  onSubmit: () => void;
}

interface BookingPageProps extends PlateRegistrantFormProps {
  title?: string;
  /** Statistics codes of the back arrow and of the button. */
  clicks?: { leave: number; submit: number };
  /** For a page with rules of its own. */
  checks?: typeof registrantChecks;
  /** Before the link to the terms. */
  termsWords?: string;
  /** A foot of the page's own, in place of the usual one. */
  bar?: (state: BookingBarState) => ReactNode;
  /** What is to be paid now. */
  total: Amount;
  /** Gets a registrant that has passed. The button is busy until it is through, for good after `STAY_BUSY`. */
  onSubmit: (registrant: RegistrantFormValues) => unknown;
  /** The sections between the registrant and the terms. */
  children: ReactNode;
}

/** The frame of every booking of a new car: registrant, terms, and the button that sends once. */
export class BookingPage extends Screen<BookingPageProps, { selectChackBox: boolean }> {
  override state = { selectChackBox: true };
  private readonly form = createRef<PlateRegistrantForm>();
  private readonly sending = new Sending(this);

  override componentDidMount() {
    this.until(prepareScenes("ConfirmPay"));
  }

  private count(click: "leave" | "submit") {
    if (this.props.clicks) HelperUtils.uploadAction(this.props.clicks[click]);
  }

  private leave = () => {
    this.count("leave");
    askToGiveUp(this.closeScene);
  };

  private touchSetupBtn = () => {
    const { checks = registrantChecks, onSubmit } = this.props;
    const form = this.form.current;
    if (!form) return;
    this.count("submit");
    form.hide();
    const values = form.getSubmitVlaue();
    const failure = firstFailure(checks[values.selectPersonage], values);
    if (failure || !this.state.selectChackBox) HelperUtils.alert(failure ?? NOT_AGREED);
    else this.sending.run(() => onSubmit(values));
  };

  override render() {
    const {
      title = BOOKING_TITLE,
      isGenEContract,
      carInfo,
      total,
      termsWords,
      bar = DepositBar,
    } = this.props;
    const agreed = this.state.selectChackBox;
    return (
      <OrderFrame title={title} sending={this.sending.busy} onLeave={this.leave}>
        <Scroll dragClosesKeyboard>
          <Section title="上牌信息" icon={carIcons.registrant}>
            <PlateRegistrantForm ref={this.form} isGenEContract={isGenEContract} carInfo={carInfo} />
          </Section>
          {this.props.children}
          <TradeTermsRow
            words={termsWords}
            checked={agreed}
            onChange={(selectChackBox) => this.setState({ selectChackBox })}
          />
        </Scroll>
        {bar({ total, agreed, busy: this.sending.busy, onSubmit: this.touchSetupBtn })}
      </OrderFrame>
    );
  }
}
