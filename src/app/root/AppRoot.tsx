/*
 * Draws the app's main content and runs the work that belongs to no single screen. The constructor
 * sets up error handling and listens for app state; mounting then applies a stored server override
 * and starts the upgrade check. Each return from the background either loads a waiting package or
 * asks for a newer one. Upgrade work goes through `withUpgrader`, which imports its code only when
 * idle.
 */
import type { BundleAutoUpgrade } from "@app/services/upgrade/BundleAutoUpgrade";
import { Cnf, defaultRunEnv, isForUsers, LogErr, LogInfo, setCnf } from "@globals";
import { LocalKey, LocalStore } from "@network/LocalStore";
import { type AppState, appState, onAppState } from "@platform/device";
import { handleUncaughtErrors } from "@platform/faults";
import { nativeModule } from "@platform/native/registry";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { MainProvider } from "./MainProvider";

type Upgrader = typeof BundleAutoUpgrade;

/** The outermost component: uncaught errors, the developers' servers, and logic-package upgrades. */
export class AppRoot extends Screen {
  private lastState: AppState = appState();
  private lastError: unknown = "";

  constructor(props: object) {
    super(props);
    // Decided by the default environment: with logs on, or in another mode, this handler is not
    // installed.
    if (defaultRunEnv.mode === "prod" && !defaultRunEnv.logs) this.onError();
    this.until(onAppState(this.changeState));
  }

  override componentDidMount() {
    if (!isForUsers()) this.applyServerOverride();
    this.withUpgrader((upgrader) => {
      // The first run of a new package is marked as a success before a newer one is asked for.
      if (upgrader.isFirstTime) upgrader.markSuccess();
      this.startAutoUpgrade(upgrader);
    });
  }

  /** Only a phone shell has logic packages: a page does without their code. */
  private withUpgrader(use: (upgrader: Upgrader) => void) {
    // The import at the top is of a type alone, so the upgrade code is loaded only past this
    // check.
    if (!nativeModule("BundleUpdater")) return;
    this.whenIdle(() => {
      import("@app/services/upgrade/BundleAutoUpgrade")
        .then((code) => use(code.BundleAutoUpgrade))
        .catch((error) => LogErr("AppRoot", error));
    });
  }

  /** Keeps the app running on its screen after an uncaught error, and tells each new one once. */
  onError() {
    handleUncaughtErrors((error) => {
      // Compared by identity with the last error only: A, A, B, A is told three times.
      if (error === this.lastError) return;
      this.lastError = error;
      // A toast that fails must not throw out of the error handler itself.
      try {
        showToast("系统错误000");
        LogErr("全局崩溃错误---", error);
      } catch (failure) {
        LogInfo("全局崩溃错误，捕捉不到---", failure);
      }
    });
  }

  startAutoUpgrade(upgrader: Upgrader) {
    const { CODE_PUSH_URL, ANDROID_CODE_PUSH_KEY } = Cnf;
    // A missing address or key means no check, just as the switch being off does.
    if (!defaultRunEnv.codepush || !CODE_PUSH_URL || !ANDROID_CODE_PUSH_KEY) return;
    upgrader.checkAutoUpgradeWithAppkey(CODE_PUSH_URL, ANDROID_CODE_PUSH_KEY);
  }

  /**
   * An arrow field, so that `this` holds when it is passed as a listener.
   */
  private changeState = (next: AppState) => {
    // Only a direct step from background to active counts, so the last state is stored on every
    // change, before the early return.
    const returned = this.lastState === "background" && next === "active";
    this.lastState = next;
    if (!returned) return;
    this.withUpgrader((upgrader) => {
      upgrader.bundleISNeedReload((waits) => {
        if (waits) upgrader.setBundleNeedRelaod();
        else this.startAutoUpgrade(upgrader);
      });
    });
  };

  /** A developer's own servers, for what reads the server block when it acts. */
  private async applyServerOverride() {
    try {
      const text = await LocalStore.get(LocalKey.DEV_SETTING_HTTP);
      // Empty or missing text becomes null, which is no object and leaves the servers alone;
      // broken JSON ends in the catch with the same result.
      const servers = JSON.parse(text || "null");
      if (servers instanceof Object) setCnf(servers);
    } catch (error) {
      LogErr("AppRoot", error);
    }
  }

  override render() {
    return (
      <Box style={look.whole}>
        <MainProvider />
      </Box>
    );
  }
}

const look = styles({ whole: { position: "absolute", inset: 0, background: "#FFF" } });
