import { RouteStatistics } from "@app/services/statistics/RouteStatistics";
import { followUser } from "@app/services/user/followUser";
import { TitleBar } from "@components/bars/TitleBar";
import { LoadingPage } from "@components/states/LoadingPage";
import { NetFailure } from "@components/states/NetFailure";
import { mainScenes } from "@containers/main/scenes";
import {
  globalstyles,
  HelperUtils,
  isAndroid,
  LogErr,
  onBackForAndroid,
  openScene,
  settings,
} from "@globals";
import { restoreUser } from "@network/restoreUser";
import { catchBack } from "@platform/backKey";
import { events } from "@platform/events";
import { nativeModule } from "@platform/native/registry";
import { showToast } from "@platform/overlay/toast";
import { type RouterAction, router } from "@platform/router/Router";
import { type Absence, RouterView } from "@platform/router/RouterView";
import { Screen } from "@platform/Screen";
import { createAppStore } from "@store/createAppStore";
import { Provider } from "react-redux";
import { armStartUpTasks } from "./armStartUpTasks";
import { hearLinks } from "./hearLinks";
import { hearPushMessages } from "./hearPushMessages";
import { LaunchOverlay } from "./LaunchOverlay";
import { loadNextScenes } from "./loadNextScenes";
import { logRequests } from "./logRequests";
import { RemoteConfigLoader } from "./RemoteConfigLoader";
import { watchConnectivity } from "./watchConnectivity";

declare module "@platform/events" {
  interface EventPayloads {
    /** The sign-in screen has opened (true) or closed. */
    LOGIN_VIEW_NOTIFY: { show: boolean };
  }
}

const UPDATE_NOTICE_DELAY_MS = 1000;

/** What connects the running app to the world, from its first screen on. */
const outsideWorld = [
  followUser,
  hearPushMessages,
  hearLinks,
  watchConnectivity,
  armStartUpTasks,
  loadNextScenes,
];

/** The table names every script of the app, so it stays out of the first one. */
const loadSceneTable = async () => (await import("./RouterScenes")).RouterScenes;

const store = createAppStore({});
/** Whether the sign-in screen is up, or on its way. */
let signInShown = false;
const isSignInOpen = () => router.stack.some(({ key }) => key === "UserLogin");

/** Holds what exists once for the whole run: the state store, and the router with its hook. */
export class MainProvider extends Screen {
  private backCallback: unknown;

  constructor(props: object) {
    super(props);
    RemoteConfigLoader.run();
    restoreUser();
    this.listen("LOGIN_VIEW_NOTIFY", ({ show }) => {
      signInShown = show;
    });
    this.listen("USER_LOGIN_NOTIFY", this.openSignIn);
    this.listen("USER_NEED_UPDATE", ({ msg }) => {
      this.later(UPDATE_NOTICE_DELAY_MS, () => this.askForUpdate(msg));
    });
    if (isAndroid) globalstyles.deviceInfo = nativeModule("DeviceInfoModule") ?? {};
    HelperUtils.handleAndroidBackAction(router, showToast);
    this.until(catchBack(() => onBackForAndroid()));
    logRequests();
    router.start([["MainScreen", mainScenes.MainScreen]], this.hearRouter, loadSceneTable);
  }

  override componentDidMount() {
    for (const begin of outsideWorld) this.until(begin());
    RouteStatistics.startDefRouteStatistics();
  }

  override componentWillUnmount() {
    super.componentWillUnmount();
    events.removeAll();
  }

  private openSignIn = () => {
    // The user may have opened it himself just now.
    if (signInShown || isSignInOpen()) return;
    signInShown = openScene("UserLogin");
  };

  private askForUpdate(message: string) {
    const update = () => {
      if (!isAndroid) HelperUtils.openUrl(settings.appStorePage);
    };
    HelperUtils.alert(message || "需要更新才能使用", update, () => {});
  }

  /** Hears every action of the router before it is performed. */
  private hearRouter = (action: RouterAction) => {
    RouteStatistics.startRouteStatistics(action);
    this.handleBackAction(action);
    // The user may leave it before it could tell of itself.
    if (action.type === "focus") signInShown &&= isSignInOpen();
  };

  /** Going back one step from a scene runs the callback that its opener gave it. */
  private handleBackAction(action: RouterAction) {
    const callback = this.backCallback;
    // Cleared before the call: the callback may itself go back.
    this.backCallback = action.type === "focus" ? action.scene.params.onRouterBackAction : undefined;
    if (action.type !== "back" || typeof callback !== "function") return;
    try {
      callback();
    } catch (error) {
      LogErr("MainProvider", error);
    }
  }

  override render() {
    return (
      <Provider store={store}>
        <RouterView router={router} standIn={standForScene} />
        <LaunchOverlay />
      </Provider>
    );
  }
}

const failures = { missing: 0, broken: 1, outdated: 2 } as const;

/** Where there is no back key, a scene that can't be shown must still have a way out. */
const standForScene = (why: Absence, retry: () => void) => (
  <>
    <TitleBar needLeftButton={router.stack.length > 1} />
    {why === "coming" ? <LoadingPage /> : <NetFailure netFailure={failures[why]} onReload={retry} />}
  </>
);
