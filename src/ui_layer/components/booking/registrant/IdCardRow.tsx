/*
 * Shows an identity number in a form row and opens a keypad when the row is pressed. The number
 * belongs to the owner: the keypad starts from the prop and reports through `onChange`, and the
 * row shows what comes back. Only the blinking caret is state here, and it appears only once there
 * is a number.
 */
import { NumericKeyboard } from "@components/forms/NumericKeyboard";
import { InfoRow, rowText } from "@components/rows/InfoRow";
import { ink } from "@globals";
import { Screen } from "@platform/Screen";
import type { Stop } from "@platform/stop";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { createRef } from "react";
import { CONS_TYPE_IDCARD } from "./rows";

const BLINK_MS = 500;

interface IdCardRowProps {
  /** In place of a registrant's. */
  label?: string;
  hint?: string;
  idCard: string;
  onChange: (idCard: string) => void;
}

/** Typed on the app's own keys, as a phone's number pad has no "X". */
export class IdCardRow extends Screen<IdCardRowProps, { caret: boolean }> {
  override state = { caret: false };
  private readonly keypad = createRef<NumericKeyboard>();
  private stopBlinking: Stop | undefined;

  private showKeyboard = () => {
    // A second press while the keypad is open would otherwise leave two timers toggling the same
    // caret.
    this.stopBlinking?.();
    this.stopBlinking = this.every(BLINK_MS, () => this.setState(({ caret }) => ({ caret: !caret })));
    this.keypad.current?.show(this.props.idCard);
  };

  private hideKeyboard = () => {
    this.stopBlinking?.();
    // The timer may stop while the caret is showing, so it is cleared explicitly.
    this.setState({ caret: false });
  };

  override render() {
    // Props win over the defaults, even when one is passed as undefined; the length limit comes
    // from the defaults.
    const { idCard, onChange, label, hint, maxLength } = { ...CONS_TYPE_IDCARD, ...this.props };
    return (
      <>
        <InfoRow title={label} hint={hint} inForm end={false} onPress={this.showKeyboard}>
          {idCard && (
            <Text lines={1} style={rowText.entry}>
              {idCard}
              {this.state.caret && <Text style={look.caret}>|</Text>}
            </Text>
          )}
        </InfoRow>
        <NumericKeyboard
          ref={this.keypad}
          isShowkey
          maxLength={maxLength}
          callbackFun={onChange}
          hideKeyboard={this.hideKeyboard}
        />
      </>
    );
  }
}

const look = styles({ caret: { color: ink.link } });
