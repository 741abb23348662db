import { type ChangeEvent, Component, createRef, type KeyboardEvent } from "react";
import { flushSync } from "react-dom";
import { clock } from "../clock";
import { afterInteractions } from "../interactions";
import { draw, type Style } from "./styles";
import { fieldTypedIn, leaveField } from "./tap";

export interface TextFieldProps {
  /** The text shown. Without it the field keeps its own, starting from `startText`. */
  value?: string;
  startText?: string;
  /** With `isPinyin` the text ends in letters that will yet become a word: nothing is to be searched by them. */
  onChangeText?: (text: string, isPinyin: boolean) => void;
  /** What may stand in the field: the text to take instead, or false to refuse the change. */
  filter?: (text: string) => string | false;
  maxLength?: number;
  /** What the limit counts, where it isn't the characters. */
  lengthOf?: (text: string) => number;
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
  /** Takes the focus when its scene has opened: one that is still moving would be pushed aside. */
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

const charactersIn = (text: string): number => [...text].length;

/** One syllable, or several: keyboards write a mark between them. */
const PINYIN = /^[b-df-hj-np-tv-z]{0,2}[aeiouü]{0,3}(ng?|r)?$|[' ]/;

type Field = HTMLInputElement & HTMLTextAreaElement;

/**
 * A line (or lines) of typed text. What an input method is writing, a Chinese word or on many phones any word,
 * counts as typed at once, filtered and cut. The field itself shows it as it stands until it is finished.
 */
export class TextField extends Component<TextFieldProps, { text: string }> {
  override state = { text: this.props.value ?? this.props.startText ?? "" };
  private readonly field = createRef<Field>();
  private isComposing = false;
  private toldPinyin = false;
  private entersByTouch = false;

  override componentDidMount() {
    if (this.props.autoFocus) afterInteractions(this.focus);
  }

  /** However late it comes, it leads nobody away who is typing elsewhere by then. */
  focus = () => {
    if (!fieldTypedIn()) this.field.current?.focus();
  };
  blur = () => this.field.current?.blur();
  clear = () => {
    this.isComposing = false;
    this.take("");
  };
  get text(): string {
    return this.props.value ?? this.state.text;
  }

  private change = ({ target, nativeEvent }: ChangeEvent<Field>) => {
    const written = (this.isComposing && nativeEvent instanceof InputEvent && nativeEvent.data) || "";
    this.take(target.value, written !== "" && PINYIN.test(written));
  };

  private startComposing = () => {
    this.isComposing = true;
  };

  private endComposing = () => {
    this.isComposing = false;
    flushSync(() => this.take(this.field.current?.value ?? this.text));
  };

  private take(typed: string, isPinyin = false): void {
    const text = this.fit(typed);
    if (!this.isComposing) this.show(text);
    const isNews = text !== this.text || (this.toldPinyin && !isPinyin);
    this.toldPinyin = isPinyin;
    this.setState({ text });
    if (isNews) this.props.onChangeText?.(text, isPinyin);
  }

  /** What the filter and the limit leave. As in a browser's own limit, what is too much is missing at the caret. */
  private fit(written: string): string {
    const {
      keyboard = "text",
      filter,
      maxLength = Number.POSITIVE_INFINITY,
      lengthOf = charactersIn,
    } = this.props;
    // Chinese keyboards and texts also have figures, letters and signs of full width.
    const typed = keyboard === "text" ? written : written.normalize("NFKC");
    const allowed = filter ? filter(typed) : typed;
    if (allowed === false) return this.text;
    const most = Math.max(maxLength, lengthOf(this.text));
    if (lengthOf(allowed) <= most) return allowed;
    const rest = typed.slice(this.field.current?.selectionEnd ?? typed.length);
    const behind = allowed.endsWith(rest) ? rest : "";
    const before = [...allowed.slice(0, allowed.length - behind.length)].slice(0, most);
    while (before.length > 0 && lengthOf(before.join("") + behind) > most) before.pop();
    return before.join("") + behind;
  }

  /** The next drawing would do so too, and send the caret to the end. */
  private show(text: string): void {
    const field = this.field.current;
    if (!field || field.value === text) return;
    const behind = field.value.length - (field.selectionEnd ?? field.value.length);
    field.value = text;
    const caret = Math.max(text.length - behind, 0);
    if (field === document.activeElement) field.setSelectionRange(caret, caret);
  }

  override componentDidUpdate({ value }: TextFieldProps) {
    const isReplaced = this.props.value !== value && this.props.value !== this.state.text;
    if (!this.isComposing || !isReplaced) return;
    // Its screen has emptied the field, say.
    this.isComposing = false;
    this.show(this.text);
  }

  private enter = () => {
    this.mark();
    this.props.onFocus?.();
  };

  private mark = () => {
    if (this.props.selectOnFocus) this.field.current?.select();
  };

  private touch = () => {
    this.entersByTouch = this.field.current !== document.activeElement;
  };

  /** Safari sets the caret once the click that has entered the field is over. */
  private click = () => {
    if (this.entersByTouch) clock.after(0, this.mark);
  };

  private press = (event: KeyboardEvent) => {
    const breaksLines = this.props.multiline && this.props.submitKey !== "done";
    // Under this code the key has only finished a word. Safari tells that after the composition's end.
    const isForWord = event.keyCode === 229;
    if (event.key !== "Enter" || breaksLines || isForWord) return;
    event.preventDefault();
    leaveField();
    this.props.onSubmit?.(this.text);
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
    const { onBlur, editable = true, label, style } = this.props;
    const { autoComplete = secure ? "current-password" : "off" } = this.props;
    const shared = {
      ref: this.field,
      value: this.isComposing ? this.field.current?.value : this.text,
      placeholder,
      readOnly: !editable,
      enterKeyHint: submitKey,
      inputMode: KEYBOARDS[keyboard],
      "aria-label": label ?? placeholder,
      onChange: this.change,
      onCompositionStart: this.startComposing,
      onCompositionEnd: this.endComposing,
      onKeyDown: this.press,
      onFocus: this.enter,
      onPointerDown: this.touch,
      onClick: this.click,
      onBlur: () => onBlur?.(this.text),
      ...draw("field", placeholderColor ? [style, { "--placeholder": placeholderColor }] : style),
    };
    if (multiline) return <textarea {...shared} />;
    return <input type={secure ? "password" : "text"} autoComplete={autoComplete} {...shared} />;
  }
}
