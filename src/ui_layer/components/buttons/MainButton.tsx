import { f50, globalstyles, ground, phoneBars, scale } from "@globals";
import { Sending } from "@platform/Sending";
import { Icon } from "@platform/view/Icon";
import { Spinner } from "@platform/view/Spinner";
import { inRow, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { Component } from "react";

export interface MainButtonProps {
  text: string;
  icon?: string;
  /** Lies along the lower edge of the screen; else it stands below a form, with rounded corners. */
  pinned?: boolean;
  disabled?: boolean | undefined;
  /** Busy for a reason of the screen's own. */
  busy?: boolean | undefined;
  /** The field being typed in is left by the screen, not by the tap. */
  keepFocus?: boolean;
  style?: Style;
  /** The button is busy while a promise that it returns is open, and for good after `STAY_BUSY`. */
  onPress?: (() => unknown) | undefined;
}

/** The button that a screen is there for. */
export class MainButton extends Component<MainButtonProps> {
  private readonly sending = new Sending(this);
  private press = () => this.sending.run(() => this.props.onPress?.());

  override render() {
    const { text, icon, pinned, disabled, style } = this.props;
    const busy = this.props.busy || this.sending.busy;
    return (
      <Touch
        style={[look.button, pinned ? look.pinned : look.belowForm, disabled && look.disabled, style]}
        label={text}
        disabled={disabled || busy}
        keepFocus={this.props.keepFocus}
        onPress={this.press}
      >
        {busy ? <Spinner color="#fff" /> : icon && <Icon source={icon} size={20} color="#fff" />}
        <Text lines={1} style={look.text}>
          {text}
        </Text>
      </Touch>
    );
  }
}

const HEIGHT = Math.max(44, Math.round(scale(160)));
/** The ground of whatever is pinned goes on below the phone's own bar. */
const look = styles({
  button: {
    minHeight: HEIGHT,
    paddingInline: scale(40),
    ...inRow,
    justifyContent: "center",
    gap: 6,
    backgroundColor: ground.red,
    transition: "background-color .15s, opacity .15s",
  },
  belowForm: { marginLeft: scale(60), marginRight: scale(60), borderRadius: 5 },
  pinned: { minHeight: `calc(${HEIGHT}px + ${phoneBars.bottom})`, paddingBottom: phoneBars.bottom },
  disabled: { backgroundColor: globalstyles.fColorUnable },
  text: { fontSize: Math.max(15, f50), fontWeight: 500, color: "#fff" },
});
