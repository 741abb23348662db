/*
 * Builds an account form out of the rows that a screen asks for and keeps what is typed into them.
 * A change passes through `getValue` into `Form`, then out through `onReport`; drawing and
 * submitting read it back through `entries`, which lays the screen's `shared` values on top. The
 * mobile and captcha entries feed the rows that need them, and the counter row can ask for a new
 * captcha picture. The button and the end of the `password` entry lead to the same `submit`.
 */
import { Form } from "@components/forms/Form";
import { scale } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { createRef, type ReactNode } from "react";
import type { AccountRowProps } from "./AccountRow";
import { AgreementRow, type AgreementRowProps } from "./AgreementRow";
import { CommonInput, type CommonInputProps } from "./CommonInput";
import { CommonInputWithCounter, type CommonInputWithCounterProps } from "./CommonInputWithCounter";
import { CommonInputWithVerify, type CommonInputWithVerifyProps } from "./CommonInputWithVerify";
import { CommonPasswordInput, type CommonPasswordInputProps } from "./CommonPasswordInput";
import { type Entries, type FieldId, noEntries } from "./entries";
import { UserLoginSubmitButton } from "./UserLoginSubmitButton";

/** What a screen says of a row; the form knows the rest. False: not shown now. */
type Row<Props, Needed extends keyof Props = never> =
  | (Partial<Omit<Props, keyof AccountRowProps | "text">> &
      Pick<AccountRowProps, "_placeholder" | "hideBottomBorder"> &
      Pick<Props, Needed>)
  | false;

/** The rows by field. They stand in this order. */
interface AccountRows {
  mobile?: Row<CommonInputProps>;
  code?: Row<CommonInputWithVerifyProps>;
  /**
   * `phoneNumType` is the one prop that a screen must name, since the form sets no default for it.
   */
  phonecode?: Row<CommonInputWithCounterProps, "phoneNumType">;
  password?: Row<CommonPasswordInputProps>;
  password1?: Row<CommonPasswordInputProps>;
  password2?: Row<CommonPasswordInputProps>;
  agreement?: { fixed?: boolean } & Pick<AgreementRowProps, "touchXieyi">;
}

interface AccountFormProps {
  rows: AccountRows;
  /** Entries from the start on. */
  start?: Partial<Entries>;
  /** Entries that the screen holds, because another form shares them. */
  shared?: Partial<Entries>;
  onReport?: (text: string, id: FieldId) => void;
  /** Whether the button is enabled. */
  enabled: (entries: Entries) => boolean;
  submitText: string;
  /** Taps wait until the promise that it may return is settled. */
  onSubmit: (entries: Entries) => unknown;
  /** The screen shows by itself that it waits; else the button does. */
  coversWhileBusy?: boolean;
  /** Stands between the rows and the button. */
  children?: ReactNode;
}

/** The form of all account screens: it keeps the entries, and sends them once. */
export class AccountForm extends Screen<AccountFormProps> {
  /**
   * `start` is read once, when the form is created; a later change of that prop has no effect.
   * Fields that it leaves out keep their value from `noEntries`.
   */
  private readonly form = new Form<Entries>(this, { start: { ...noEntries, ...this.props.start } });
  private readonly captcha = createRef<CommonInputWithVerify>();

  /**
   * Does nothing while no `code` row is shown, as the ref is then empty.
   */
  refreshCaptcha = () => this.captcha.current?.onReFresh();

  private get entries(): Entries {
    // `shared` comes last and wins: with "12" typed for `code` and "34" shared, the result is
    // "34". A screen that shares a field must therefore take its changes from `onReport`.
    return { ...this.form.values, ...this.props.shared };
  }

  private getValue = (text: string, id: FieldId) => {
    this.form.set(id, text);
    this.props.onReport?.(text, id);
  };

  private submit = () => void this.form.submit(() => this.props.onSubmit(this.entries));

  private field(id: FieldId) {
    return { _getValue: this.getValue, _viewId: id, text: this.entries[id] };
  }

  /**
   * A screen's props are spread last and so replace the form's defaults, such as `onEndEdit`; the
   * `Row` type keeps `text`, `_getValue` and `_viewId` out of reach.
   */
  private rows() {
    const { mobile, code, phonecode, password, password1, password2 } = this.props.rows;
    const { entries } = this;
    return (
      <>
        {mobile && <CommonInput {...this.field("mobile")} {...mobile} />}
        {code && (
          <CommonInputWithVerify
            ref={this.captcha}
            {...this.field("code")}
            _phoneNum={entries.mobile}
            {...code}
          />
        )}
        {phonecode && (
          <CommonInputWithCounter
            {...this.field("phonecode")}
            phoneNum={entries.mobile}
            captcha={entries.code}
            refreshCode={this.refreshCaptcha}
            {...phonecode}
          />
        )}
        {password && (
          <CommonPasswordInput {...this.field("password")} onEndEdit={this.submit} {...password} />
        )}
        {password1 && <CommonPasswordInput {...this.field("password1")} {...password1} />}
        {password2 && <CommonPasswordInput {...this.field("password2")} {...password2} />}
      </>
    );
  }

  private agreement() {
    const { agreement } = this.props.rows;
    if (!agreement) return null;
    const { fixed, touchXieyi } = agreement;
    const tick = (checked: boolean) => this.getValue(checked ? "1" : "", "agreement");
    // `fixed` only shows the box ticked and takes no changes; it doesn't write the entry, so
    // `enabled` still sees what is stored.
    const checked = fixed || this.entries.agreement !== "";
    return <AgreementRow checked={checked} onChange={fixed ? undefined : tick} touchXieyi={touchXieyi} />;
  }

  /**
   * `enabled` runs on every draw with the merged entries, and `btnStatus` takes its opposite. With
   * neither children nor an agreement above it, the button gets a top margin of 100 units in place
   * of 42.
   */
  override render() {
    const { enabled, submitText, rows, coversWhileBusy, children } = this.props;
    return (
      <Box>
        <Box style={look.rows}>{this.rows()}</Box>
        {this.agreement()}
        {children}
        <UserLoginSubmitButton
          buttonText={submitText}
          _onPress={this.submit}
          btnStatus={!enabled(this.entries)}
          busy={this.form.busy && !coversWhileBusy}
          btnStyle={[look.button, !children && !rows.agreement && look.apart]}
        />
      </Box>
    );
  }
}

const SIDE = scale(60);
const look = styles({
  rows: { padding: `0 ${SIDE}px`, backgroundColor: "#ffffff" },
  button: { marginTop: scale(42) },
  apart: { marginTop: scale(100) },
});
