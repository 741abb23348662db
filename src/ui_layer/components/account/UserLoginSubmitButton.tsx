import { MainButton } from "@components/buttons/MainButton";
import type { Style } from "@platform/view/styles";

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
export const UserLoginSubmitButton = (props: UserLoginSubmitButtonProps) => (
  <MainButton
    text={props.buttonText}
    disabled={props.btnStatus}
    busy={props.busy}
    style={props.btnStyle}
    onPress={props._onPress}
  />
);
