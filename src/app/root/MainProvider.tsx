import { NetFailure } from "@components/NetFailure";
import {
  globalstyles,
  HelperUtils,
  LogErr,
  onBackForAndroid,
  openFromOutside,
  settings,
  setUser,
} from "@globals";
import { SessionStore } from "@network/SessionStore";
import { catchBack } from "@platform/backKey";
import { events } from "@platform/events";
import { nativeModule } from "@platform/native/registry";
import { showToast } from "@platform/overlay/toast";
import { type RouterAction, router } from "@platform/router/Router";
import { RouterView } from "@platform/router/RouterView";
import { Screen } from "@platform/Screen";
import { createAppStore } from "@store/createAppStore";
import { Provider } from "react-redux";
import { RemoteConfigLoader } from "./RemoteConfigLoader";
import { RouterScenes } from "./RouterScenes";

declare module "@platform/events" {
  interface EventPayloads {
    /** The sign-in screen has opened (true) or closed. */
    LOGIN_VIEW_NOTIFY: { show: boolean };
  }
}

const UPDATE_NOTICE_DELAY_MS = 1000;

const store = createAppStore({});
/** Whether the sign-in screen is up, or on its way. */
let signInShown = false;

/** Holds what exists once for the whole run: the state store, and the router with its hook. */
export class MainProvider extends Screen {
  private backCallback: unknown;

  constructor(props: object) {
    super(props);
    RemoteConfigLoader.run();
    SessionStore.getToken().then((token) => setUser({ token: token ?? "" }));
    this.listen("LOGIN_VIEW_NOTIFY", ({ show }) => {
      signInShown = show;
    });
    this.listen("USER_LOGIN_NOTIFY", this.openSignIn);
    this.listen("USER_NEED_UPDATE", ({ msg }) => {
      this.later(UPDATE_NOTICE_DELAY_MS, () => this.askForUpdate(msg));
    });
    if (globalstyles.isAndroid) globalstyles.deviceInfo = nativeModule("DeviceInfoModule") ?? {};
    HelperUtils.handleAndroidBackAction(router, showToast);
    this.until(catchBack(() => onBackForAndroid()));
    router.start(RouterScenes, this.hearRouter);
  }

  override componentWillUnmount() {
    super.componentWillUnmount();
    events.removeAll();
  }

  private openSignIn = () => {
    if (signInShown) return;
    signInShown = openFromOutside("UserLogin", {});
  };

  private askForUpdate(message: string) {
    const update = () => {
      if (!globalstyles.isAndroid) HelperUtils.openUrl(settings.appStorePage);
    };
    HelperUtils.alert(message || "需要更新才能使用", update, () => {});
  }

  /** Hears every action of the router before it is performed. */
  private hearRouter = (action: RouterAction) => {
    this.handleBackAction(action);
  };

  /** Going back one step from a scene runs the callback that its opener gave it. */
  private handleBackAction(action: RouterAction) {
    if (action.type === "back" && typeof this.backCallback === "function") {
      try {
        this.backCallback();
      } catch (error) {
        LogErr("MainProvider", error);
      }
    }
    this.backCallback = action.type === "focus" ? action.scene.params.onRouterBackAction : undefined;
  }

  override render() {
    return (
      <Provider store={store}>
        <RouterView router={router} fault={(retry) => <NetFailure netFailure={1} onReload={retry} />} />
      </Provider>
    );
  }
}
