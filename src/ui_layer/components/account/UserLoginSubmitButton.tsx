import { MainButton } from "@components/buttons/MainButton";
import { globalstyles } from "@globals";
import { type Style, styles } from "@platform/view/styles";

interface UserLoginSubmitButtonProps {
  buttonText: string;
  _onPress: () => void;
  /** True: taps are ignored. */
  btnStatus?: boolean;
  /** What the last tap began is under way. */
  busy?: boolean;
  btnStyle?: Style;
}

/** The button below the rows of an account form. */
export const UserLoginSubmitButton = (props: UserLoginSubmitButtonProps) => (
  <MainButton
    text={props.buttonText}
    disabled={props.btnStatus}
    busy={props.busy}
    style={[!props.btnStatus && look.enabled, props.btnStyle]}
    onPress={props._onPress}
  />
);

const look = styles({ enabled: { backgroundColor: globalstyles.btnEnableBg } });
