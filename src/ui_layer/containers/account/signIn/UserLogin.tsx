/*
 * Holds the two sign-in tabs and does for them what they have in common. Their requests run
 * through one desk, whose ask shows the spinner and whose finish stores the session and closes the
 * screen. The phone number and the captcha live in this state, so what is typed on one tab stands
 * on the other. Opening and leaving are announced to the app, and who leaves without a session
 * sets off loginFail.
 */
import { finishSignIn } from "@app/services/account/finishSignIn";
import { followNetwork } from "@app/services/account/networkFlag";
import type { FieldId } from "@components/account/entries";
import { LoginAdSlot } from "@components/account/LoginAdSlot";
import { TitledPage } from "@components/bars/TitledPage";
import { SpinnerOverlay } from "@components/states/SpinnerOverlay";
import { ScrollTabBar } from "@components/tabs/ScrollTabBar";
import { callGiven, HelperUtils, themeColor } from "@globals";
import { events } from "@platform/events";
import { Screen } from "@platform/Screen";
import { Pager } from "@platform/view/Pager";
import { createRef } from "react";
import { AccountTab } from "./AccountTab";
import { QuickTab } from "./QuickTab";
import type { SignInDesk, SignInTabProps } from "./SignInDesk";

export interface UserLoginParams {
  /** What follows a sign-in by SMS code, or a registration that begins beside it. */
  jumpType?: number;
  /** The user has left without signing in. */
  loginFail?: () => void;
}

interface State {
  mobile: string;
  code: string;
  postLoading: boolean;
  selectIndex: number;
}

const TITLES = ["快速登录", "账号登录"];
/**
 * Stands in the order of TITLES: page 0 reports 122, page 1 reports 131.
 */
const STATISTICS = [122, 131];
const CLOSE_MS = 500;

/** Signs the user in: by SMS code, by password, or with an account of another service. */
export default class UserLogin extends Screen<UserLoginParams, State> {
  override state: State = { mobile: "", code: "", postLoading: false, selectIndex: 0 };
  private readonly pages = createRef<Pager>();
  /**
   * A plain field, not state, as nothing drawn depends on it and repeats must read the new value
   * at once.
   */
  private lastPhoneNum = "";

  override componentDidMount() {
    this.until(followNetwork());
    this.listen("HAS_REGIST_NOTIFY", () => this.later(CLOSE_MS, this.closeScene));
    // Covers a sign-in that happened elsewhere while this screen is open. After a sign-in of its
    // own the desk closes the screen itself.
    this.listen("userChanged", ({ signedIn, elsewhere }) => signedIn && elsewhere && this.closeScene());
    this.whenIdle(() => events.emit("LOGIN_VIEW_NOTIFY", { show: true }));
  }

  override componentWillUnmount() {
    super.componentWillUnmount();
    events.emit("LOGIN_VIEW_NOTIFY", { show: false });
    // Asks for the session at the moment of leaving, so it doesn't matter which way the user
    // signed in.
    if (!HelperUtils.isLogin()) callGiven(this.props.loginFail);
  }

  private readonly desk: SignInDesk = {
    ask: async (request) => {
      this.setState({ postLoading: true });
      // For a user who leaves meanwhile this doesn't come back, so neither the setState below nor
      // the caller's next step runs on a closed screen.
      const answer = await this.answer(request);
      this.setState({ postLoading: false });
      return answer;
    },
    isAsking: () => this.state.postLoading,
    finish: (result, extras) => {
      const signedIn = finishSignIn(result, extras);
      // On false the screen stays open, and the caller decides what follows: trySignIn alerts,
      // OutsideAccounts goes on to bind a number.
      if (signedIn) this.closeScene();
      return signedIn;
    },
  };

  private share = (text: string, id: FieldId) => {
    // Other fields, such as the SMS code, are not shared and pass through here without effect.
    if (id === "mobile") this.setState({ mobile: text });
    if (id === "code") this.setState({ code: text });
  };

  private repeats = (mobile: string): boolean => {
    const before = this.lastPhoneNum;
    // Asking also records, so it must be called once for a press. The numbers A, A, B, A are
    // answered false, true, false, false.
    this.lastPhoneNum = mobile;
    return mobile === before;
  };

  private changeTab = (selectIndex: number) => {
    // The tab bar doesn't set the index itself. It sends the pager to a page, and the pager's
    // report ends here, so a swipe and a tap take the same way.
    this.setState({ selectIndex });
    HelperUtils.uploadAction(STATISTICS[selectIndex] ?? "");
  };

  override render() {
    const { mobile, code, postLoading, selectIndex } = this.state;
    const tab: SignInTabProps = {
      desk: this.desk,
      shared: { mobile, code },
      onReport: this.share,
      repeats: this.repeats,
    };
    return (
      <TitledPage title="用户登录" white>
        <ScrollTabBar
          titles={TITLES}
          selected={selectIndex}
          buttonAction={(index) => this.pages.current?.goToPage(index)}
        />
        <Pager ref={this.pages} onPage={this.changeTab}>
          <QuickTab {...tab} jumpType={this.props.jumpType} />
          <AccountTab {...tab} />
        </Pager>
        <LoginAdSlot />
        <SpinnerOverlay visible={postLoading} color={themeColor} loadingText="" titleHeight={0} />
      </TitledPage>
    );
  }
}
