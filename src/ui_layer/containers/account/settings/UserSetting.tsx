/*
 * Lists the settings and signs the user out after a question. What is drawn depends on `isLogin`
 * at the time of drawing: signed in, the page has the password row, the sign-out button and a
 * hidden WebFrame on the web site. Signing out clears that frame's storage first, then the app's
 * own sign-in, and closes the screen a little later.
 */
import { signOut } from "@app/services/account/signOut";
import { accountPictures } from "@assets/account";
import { TitledPage } from "@components/bars/TitledPage";
import { MainButton } from "@components/buttons/MainButton";
import { LinkRow, RowGroup } from "@components/rows/LinkRow";
import { Cnf, HelperUtils, openScene, scale } from "@globals";
import { clock } from "@platform/clock";
import { showAlert } from "@platform/overlay/alert";
import { Screen } from "@platform/Screen";
import { STAY_BUSY } from "@platform/Sending";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { WebFrame } from "@platform/web/WebFrame";
import { createRef } from "react";

/** Time for the web site to forget the user as well. */
const CLOSE_MS = 500;
const siteRoot = { uri: Cnf.SHARE_DOMAIN };

/** The settings, and the way out of the account. */
export default class UserSetting extends Screen {
  /**
   * Empty while nobody is signed in, as the frame isn't drawn then; hence the optional call in
   * `signOut`.
   */
  private readonly site = createRef<WebFrame>();

  override componentDidMount() {
    // Redraws for a sign-in alone. A redraw after signing out would take away the frame while it
    // still clears its storage.
    this.listen("userChanged", ({ signedIn }) => signedIn && this.forceUpdate());
  }

  private resetPassword = () =>
    openScene("ForgetPassword", { phoneNum: "", isResetPassword: true, fromController: "UserSetting" });

  /**
   * 取消 has no handler, so it leaves the sign-in as it is; just 退出 leads on to `signOut`.
   */
  private askToSignOut = () =>
    showAlert({
      title: "提示",
      message: "确定退出登录吗？",
      buttons: [{ text: "取消" }, { text: "退出", onPress: this.signOut }],
    });

  /**
   * The bare `signOut()` inside is the imported function, not this field. The frame is told to
   * clear before that call, and the screen stays for 500 ms so that the frame lives long enough to
   * do it.
   */
  private signOut = this.once(async () => {
    this.site.current?.clearStorage();
    signOut();
    clock.after(CLOSE_MS, this.closeScene);
    return STAY_BUSY;
  });

  override render() {
    const signedIn = HelperUtils.isLogin();
    return (
      <TitledPage title="设置">
        <Box style={look.gap}>
          {/* Unseen: only a page of the web site can forget what the site's pages keep of the user. */}
          {signedIn && <WebFrame ref={this.site} source={siteRoot} style={look.unseen} />}
        </Box>
        <RowGroup>
          {signedIn && (
            <LinkRow icon={accountPictures.password} label="重置密码" onPress={this.resetPassword} />
          )}
          <LinkRow icon={accountPictures.about} label="关于我们" onPress={() => openScene("AboutInfo")} />
        </RowGroup>
        {signedIn && <MainButton text="退出登录" style={look.button} onPress={this.askToSignOut} />}
      </TitledPage>
    );
  }
}

const look = styles({
  gap: { height: scale(40) },
  unseen: { position: "absolute", width: 1, height: 1, opacity: 0 },
  button: { marginTop: scale(40) },
});
