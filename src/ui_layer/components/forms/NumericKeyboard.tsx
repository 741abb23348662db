/*
 * Shows a sheet of keys from below and keeps the typed text itself, outside React state, since it
 * draws no text of its own. `show` sets the starting text and opens the sheet; each key then
 * changes the text and passes the whole of it to `callbackFun`. All ways of closing end in `hide`,
 * and the `open` flag makes repeated calls to `show` or `hide` harmless.
 */
import { globalstyles, sc9, scale, textNormal, themeColor } from "@globals";
import { hairline } from "@platform/device";
import { ModalBox } from "@platform/overlay/ModalBox";
import { showToast } from "@platform/overlay/toast";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import backspace from "@tabler/icons/outline/backspace.svg?raw";
import { Component, createRef, type ReactNode } from "react";

export interface NumericKeyboardProps {
  /** Hears the whole text after each change. */
  callbackFun?: (text: string) => void;
  /**
   * At this length further keys are ignored without a message.
   */
  maxLength?: number;
  /**
   * Called once for each closing, whichever way it came about.
   */
  hideKeyboard?: () => void;
  /** Draws the key "X", with which an identity-card number may end. */
  isShowkey?: boolean;
  /** Told in place of closing while nothing is typed. Only the back key then closes the keys. */
  whenEmpty?: string;
}

/**
 * Zero is left out, as it has its own rule and shares the last row with "X" and the delete key.
 */
const DIGITS = [
  ["1", "2", "3"],
  ["4", "5", "6"],
  ["7", "8", "9"],
] as const;

/** The app's own keys for fields that take only digits. Opened through a reference. */
export class NumericKeyboard extends Component<NumericKeyboardProps> {
  private readonly box = createRef<ModalBox>();
  private text = "";
  private open = false;

  /**
   * Does nothing while open, so a second call can't replace what has been typed. The starting text
   * isn't reported and may be longer than `maxLength`.
   */
  show = (text = ""): void => {
    if (this.open) return;
    this.open = true;
    this.text = text;
    this.box.current?.open();
  };

  hide = (): void => {
    if (!this.open) return;
    // Cleared before the box is closed: `hide` is also the box's `onClosing`, and a call coming
    // back from there must not tell the owner twice.
    this.open = false;
    this.box.current?.close();
    this.props.hideKeyboard?.();
  };

  /**
   * Serves both buttons of the bar. Cancelling takes nothing back, as each change has already been
   * reported.
   */
  private finish = (): void => {
    const { whenEmpty } = this.props;
    if (whenEmpty && this.text === "") showToast(whenEmpty);
    else this.hide();
  };

  onPressNum = (digit: string): void => this.callbackText(digit);
  onPressZero = (): void => this.onPressLater("0");
  onPressX = (): void => this.onPressLater("X");

  /**
   * Cuts first, then reports through `callbackText` with no character to add. On an empty text it
   * stays silent.
   */
  onPressDelete = (): void => {
    if (this.text === "") return;
    this.text = this.text.slice(0, -1);
    this.callbackText();
  };

  /** For characters with which no text begins. */
  private onPressLater(character: string): void {
    // With nothing typed, "0" and "X" are dropped; after a "1" they give "10" and "1X".
    if (this.text !== "") this.callbackText(character);
  }

  private callbackText(character = ""): void {
    const { maxLength = Number.POSITIVE_INFINITY, callbackFun } = this.props;
    // Stops reports as well as typing. With a limit of 3 and a starting text of "1234", one
    // deletion leaves "123" unreported, and the next reports "12".
    if (this.text.length >= maxLength) return;
    this.text += character;
    callbackFun?.(this.text);
  }

  override render() {
    return (
      <ModalBox
        ref={this.box}
        place="bottom"
        backdrop="transparent"
        style={look.pad}
        closable={this.props.whenEmpty ? "byBackKey" : true}
        onClosing={this.hide}
      >
        <Box style={[look.row, look.bar]}>
          <Touch style={look.end} onPress={this.finish}>
            <Text style={look.cancel}>取消</Text>
          </Touch>
          <Touch style={look.end} onPress={this.finish}>
            <Text style={look.sure}>确定</Text>
          </Touch>
        </Box>
        {DIGITS.map((row) => (
          <Box key={row[0]} style={look.row}>
            {row.map((digit) => (
              <Key key={digit} onPress={() => this.onPressNum(digit)}>
                {digit}
              </Key>
            ))}
          </Box>
        ))}
        <Box style={look.row}>
          {this.props.isShowkey ? (
            <Key grey onPress={this.onPressX}>
              X
            </Key>
          ) : (
            <Box style={[look.key, look.grey]} />
          )}
          <Key onPress={this.onPressZero}>0</Key>
          <Key grey label="删除" onPress={this.onPressDelete}>
            <Icon source={backspace} size={scale(84)} color={textNormal} />
          </Key>
        </Box>
      </ModalBox>
    );
  }
}

interface KeyProps {
  grey?: boolean;
  label?: string;
  onPress: () => void;
  children: ReactNode;
}

/**
 * Text children get the digit's style, while an icon is drawn as it is and needs a `label` to have
 * a name.
 */
const Key = ({ grey, label, onPress, children }: KeyProps) => (
  <Touch style={[look.key, grey && look.grey]} feedback="underlay" label={label} keepFocus onPress={onPress}>
    {typeof children === "string" ? <Text style={look.digit}>{children}</Text> : children}
  </Touch>
);

const { borderLightColor, textGray } = globalstyles;
/**
 * Drawn above each row and to the right of each key, which together make the grid.
 */
const LINE = `${hairline}px solid ${borderLightColor}`;
const look = styles({
  pad: { width: "100%", height: scale(850), backgroundColor: "white" },
  row: { flex: 1, flexDirection: "row", borderTop: LINE },
  bar: { justifyContent: "space-between" },
  end: { width: scale(250), ...centred },
  cancel: { fontSize: scale(48), color: textGray },
  sure: { fontSize: scale(48), color: themeColor },
  key: { flex: 1, ...centred, borderRight: LINE },
  grey: { backgroundColor: sc9 },
  digit: { fontSize: scale(60), color: textNormal },
});
