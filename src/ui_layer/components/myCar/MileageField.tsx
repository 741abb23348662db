import { carIcons } from "@assets/myCar";
import { f40, fc3, globalstyles, scale, textNormal, themeColor } from "@globals";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

type Mileage = number | string;

export interface MileageProps {
  /** Kilometres. */
  mileage?: Mileage | undefined;
  /** Asks the host for a keypad that starts with this text. */
  showKeyboard?: (text: string) => void;
  /** Takes the entered reading. When it returns a promise, the host's own reading stands again after that. */
  callback: (mileage: Mileage) => unknown;
  textStyle?: Style;
}

interface MileageFieldProps extends MileageProps {
  /** A one-colour drawing before the reading. */
  picture?: string;
  /** Draws a pen after the reading. */
  pen?: boolean;
  /** An empty entry is neither remarked on nor handed over. */
  quiet?: boolean;
}

const MOST_DIGITS = 6;
const digitsOf = (mileage?: Mileage): string => String(mileage || 0);
const isEmpty = (mileage?: Mileage): boolean => digitsOf(mileage) === "0";
const readingOf = (mileage: Mileage = 0): Mileage => (isEmpty(mileage) ? 0 : mileage);

export function complaintAbout(text: string): string | undefined {
  if (!/^\+?[1-9]\d*$/.test(text)) return text.length > 1 ? "里程数必须为整数" : undefined;
  return text.length > MOST_DIGITS ? "里程数最大为6位正整数" : undefined;
}

/** Whether an entry may become a car's mileage. */
export const isReading = (text: string): boolean => /^\+?[1-9]/.test(text) && !complaintAbout(text);

/**
 * A kilometre reading that is typed on the app's own keypad. The keypad is the host's: it opens it when
 * asked, and passes its text and its closing on to `setText` and `closeEdit`.
 */
export class MileageField extends Screen<MileageFieldProps> {
  // Not in the state: a key and the keypad's closing may come before anything is drawn again.
  private held = readingOf(this.props.mileage);
  /** What stands in the field while it is edited. */
  private text: string | undefined;
  /** What the editing began with. */
  private start: Mileage = 0;

  override componentDidUpdate({ mileage }: MileageFieldProps) {
    if (digitsOf(mileage) !== digitsOf(this.props.mileage)) this.followHost();
  }

  /** Ends the editing, unless the host has only come round to the reading that it began with. */
  private followHost() {
    const reading = readingOf(this.props.mileage);
    const known = this.text === undefined ? this.held : this.start;
    if (digitsOf(reading) !== digitsOf(known)) this.show(reading, undefined);
  }

  private show(held: Mileage, text: string | undefined) {
    this.held = held;
    this.text = text;
    this.forceUpdate();
  }

  /** What stands in the field; "" for none. */
  get reading(): string {
    return isEmpty(this.held) ? "" : digitsOf(this.held).trim();
  }

  onPressMileage = (): void => {
    if (this.text === undefined) this.start = this.held;
    const text = this.text ?? (isEmpty(this.held) ? "" : digitsOf(this.held));
    this.show(this.held, text);
    this.props.showKeyboard?.(text);
  };

  setText = (text: string): void => this.show(text, text);

  closeEdit = async (): Promise<void> => {
    const { text, held } = this;
    if (text === undefined) return;
    const entry = text.trim();
    this.show(held, undefined);
    const complaint = complaintAbout(entry);
    if (complaint) showToast(complaint);
    if (isEmpty(entry)) {
      if (this.props.quiet) return;
      showToast("请输入里程");
    }
    const saved = this.props.callback(held);
    if (!(saved instanceof Promise)) return;
    await this.latest("save", Promise.allSettled([saved]));
    if (this.text === undefined) this.followHost();
  };

  override render() {
    const { picture, pen, textStyle } = this.props;
    const editing = this.text !== undefined;
    const reading = isEmpty(this.held) ? "编辑" : `${digitsOf(this.held).trim()}km`;
    return (
      <Box style={look.row}>
        {picture && <Icon source={picture} size={scale(56)} color={textGray} />}
        <Touch style={look.row} hitSlop={8} onPress={this.onPressMileage}>
          <Text lines={1} style={[look.reading, textStyle]}>
            {this.text ?? reading}
            {editing && <Text style={look.caret}>|</Text>}
          </Text>
          {pen && <Icon source={carIcons.pen} size={scale(48)} color={fc3} />}
        </Touch>
      </Box>
    );
  }
}

const { textGray } = globalstyles;
const look = styles({
  row: { ...inRow, gap: scale(16) },
  reading: { fontSize: f40, color: textNormal },
  /** Seen for half a second, gone for the next. */
  caret: { color: themeColor, animation: "vanish 1s steps(2, jump-none) infinite" },
});
