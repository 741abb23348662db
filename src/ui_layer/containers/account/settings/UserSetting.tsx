import { signOut } from "@app/services/account/signOut";
import { accountPictures } from "@assets/account";
import { TitleBar } from "@components/TitleBar";
import { globalstyles, HelperUtils, openScene, scale } from "@globals";
import { clock } from "@platform/clock";
import { showAlert } from "@platform/overlay/alert";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { SettingGroup, SettingRow } from "./SettingRow";

const SIGN_OUT_MS = 500;

export default class UserSetting extends Screen {
  private leaving = false;

  private resetPassword = () =>
    openScene("ForgetPassword", { phoneNum: "", isResetPassword: true, fromController: "UserSetting" });

  private askToSignOut = () =>
    showAlert({
      title: "提示",
      message: "确定退出登录吗？",
      buttons: [{ text: "取消" }, { text: "退出", onPress: this.signOut }],
    });

  /** Goes on when the user leaves the screen meanwhile. */
  private signOut = () => {
    if (this.leaving) return;
    this.leaving = true;
    clock.after(SIGN_OUT_MS, () => {
      signOut();
      this.closeScene();
    });
  };

  override render() {
    const signedIn = HelperUtils.isLogin();
    return (
      <Box style={look.page}>
        <TitleBar title="设置" />
        <Box style={look.gap} />
        <SettingGroup>
          {signedIn && (
            <SettingRow icon={accountPictures.password} title="重置密码" onPress={this.resetPassword} />
          )}
          <SettingRow icon={accountPictures.about} title="关于我们" onPress={() => openScene("AboutInfo")} />
        </SettingGroup>
        {signedIn && (
          <Touch style={look.button} onPress={this.askToSignOut}>
            <Text style={look.buttonText}>退出登录</Text>
          </Touch>
        )}
      </Box>
    );
  }
}

const look = styles({
  page: { flex: 1, backgroundColor: "#f3f3f3" },
  gap: { height: scale(40) },
  button: { ...globalstyles.btn2, alignSelf: "center", marginTop: scale(40) },
  buttonText: globalstyles.btnText2,
});
