import { type ChangeEvent, Component, createRef, type KeyboardEvent } from "react";
import { draw, type Style } from "./styles";

export interface TextFieldProps {
  /** The text shown. Without it the field keeps its own, starting from `startText`. */
  value?: string;
  startText?: string;
  onChangeText?: (text: string) => void;
  /** What may stand in the field: the text to take instead, or false to refuse the change. */
  filter?: (text: string) => string | false;
  maxLength?: number;
  keyboard?: keyof typeof KEYBOARDS;
  secure?: boolean;
  multiline?: boolean;
  placeholder?: string;
  placeholderColor?: string;
  submitKey?: "done" | "go" | "next" | "search" | "send";
  onSubmit?: (text: string) => void;
  onFocus?: () => void;
  onBlur?: (text: string) => void;
  /** Marks the whole text when the field is entered, so that typing replaces it. */
  selectOnFocus?: boolean;
  autoFocus?: boolean;
  editable?: boolean;
  /** What the phone may fill in, by the names of HTML: "one-time-code", "new-password"… */
  autoComplete?: string;
  /** What a screen reader calls the field; the placeholder serves where none is given. */
  label?: string;
  style?: Style;
}

const KEYBOARDS = {
  text: "text",
  number: "numeric",
  decimal: "decimal",
  phone: "tel",
  email: "email",
  address: "url",
} as const;

interface State {
  /** The text as last taken. */
  text: string;
  /** What the input method is writing, while it composes. */
  draft: string | undefined;
}

type Field = HTMLInputElement & HTMLTextAreaElement;

/**
 * A line (or lines) of typed text. While an input method composes Chinese, the field shows what it
 * writes and neither filters nor cuts nor reports it; the finished text is taken as one change.
 */
export class TextField extends Component<TextFieldProps, State> {
  override state: State = { text: this.props.value ?? this.props.startText ?? "", draft: undefined };
  private readonly field = createRef<Field>();

  focus = () => this.field.current?.focus();
  blur = () => this.field.current?.blur();
  clear = () => this.take("");
  get text(): string {
    return this.state.draft ?? this.taken;
  }
  private get taken(): string {
    return this.props.value ?? this.state.text;
  }

  private change = (event: ChangeEvent<Field>) => {
    const typed = event.target.value;
    if (this.state.draft === undefined) this.take(typed);
    else this.setState({ draft: typed });
  };

  private endComposing = () => {
    const written = this.field.current?.value ?? this.text;
    this.setState({ draft: undefined });
    this.take(written);
  };

  private take(typed: string): void {
    const { filter, maxLength, onChangeText } = this.props;
    const allowed = filter ? filter(typed) : typed;
    if (allowed === false) {
      // Draws the old text over what was typed.
      this.forceUpdate();
      return;
    }
    const text = maxLength === undefined ? allowed : [...allowed].slice(0, maxLength).join("");
    const changed = text !== this.taken;
    this.setState({ text });
    if (changed) onChangeText?.(text);
  }

  private enter = () => {
    if (this.props.selectOnFocus) this.field.current?.select();
    this.props.onFocus?.();
  };

  private press = (event: KeyboardEvent) => {
    const breaksLines = this.props.multiline && this.props.submitKey !== "done";
    if (event.key !== "Enter" || breaksLines || event.nativeEvent.isComposing) return;
    event.preventDefault();
    this.props.onSubmit?.(this.text);
    if (this.props.submitKey !== "next") this.blur();
  };

  override render() {
    const {
      keyboard = "text",
      secure,
      multiline,
      placeholder,
      placeholderColor,
      submitKey = "done",
    } = this.props;
    const { onBlur, autoFocus, editable = true, label, style } = this.props;
    const { autoComplete = secure ? "current-password" : "off" } = this.props;
    const shared = {
      ref: this.field,
      value: this.text,
      placeholder,
      autoFocus,
      readOnly: !editable,
      enterKeyHint: submitKey,
      inputMode: KEYBOARDS[keyboard],
      "aria-label": label ?? placeholder,
      onChange: this.change,
      onCompositionStart: () => this.setState({ draft: this.text }),
      onCompositionEnd: this.endComposing,
      onKeyDown: this.press,
      onFocus: this.enter,
      onBlur: () => onBlur?.(this.text),
      ...draw("field", placeholderColor ? [style, { "--placeholder": placeholderColor }] : style),
    };
    if (multiline) return <textarea {...shared} />;
    return <input type={secure ? "password" : "text"} autoComplete={autoComplete} {...shared} />;
  }
}
