import { openScene } from "@globals";
import { events } from "@platform/events";

/** Opens the sign-in screen. One of the two runs: when the user has signed in, or has left without. */
export function askToSignIn(onSignedIn: () => void, onLeft: () => void): void {
  const stop = events.on("HAS_LOGIN_NOTIFY", () => {
    stop();
    onSignedIn();
  });
  const loginFail = () => {
    stop();
    onLeft();
  };
  openScene("UserLogin", { loginFail });
}
