import { globalstyles, scale } from "@globals";
import { Spinner } from "@platform/view/Spinner";
import { type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

export interface UserLoginSubmitButtonProps {
  buttonText: string;
  _onPress: () => void;
  /** True: taps are ignored. */
  btnStatus?: boolean;
  /** What the last tap began is under way. */
  busy?: boolean;
  btnStyle?: Style;
}

/** The button below the rows of an account form. */
export function UserLoginSubmitButton(props: UserLoginSubmitButtonProps) {
  const { buttonText, _onPress, btnStatus, busy, btnStyle } = props;
  return (
    <Touch style={[look.button, btnStyle]} disabled={btnStatus} onPress={_onPress}>
      {busy && <Spinner color="#ffffff" />}
      <Text style={look.text}>{buttonText}</Text>
    </Touch>
  );
}

const { h160, f50 } = globalstyles;
const look = styles({
  button: {
    height: h160,
    flexDirection: "row",
    gap: scale(24),
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 5,
    backgroundColor: "rgb(211,63,41)",
    transition: "background-color .15s",
  },
  text: { fontSize: f50, color: "#ffffff" },
});
