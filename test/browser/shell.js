const IPHONE =
  "Mozilla/5.0 (iPhone; CPU iPhone OS 17_5 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Mobile/15E148";

/** For `app.phone`: a phone whose shell holds the app. `shell` is what `startShell` takes. */
export const inShell = (shell = {}) => ({ shell, ...(shell.os === "ios" && { userAgent: IPHONE }) });

/** The user's hand on the phone itself, outside the app. */
export const shellOf = (page) => ({
  /** What the app has called, such as "PaymentLauncher.switchPayMethod", with what it has handed over. */
  calls: (name) =>
    page.evaluate((name) => phone.calls.filter((call) => call.name === name).map(({ given }) => given), name),
  /**
   * In the payment app, which takes the money or not, and back. It tells "paid", "failed", "cancelled" or
   * "unknown"; or "nothing", when the user returns past it.
   */
  async payOutside({ charged = true, tells = "nothing" } = {}) {
    await page.waitForFunction(() => phone.payment);
    await page.evaluate(([charged, tells]) => phone.pay(charged, tells), [charged, tells]);
  },
  /** Another app, and back. */
  lookAway: () => page.evaluate(() => phone.lookAway()),
  /** From now on the key chain is "open", "silent", "locked", or "keeping": then it removes nothing. */
  setKeyChain: (state) => page.evaluate((state) => sessionStorage.setItem("shell.chain", state), state),
  emit: (name, payload) =>
    page.evaluate(([name, payload]) => phoneShell.emit(name, payload), [name, payload]),
});

/**
 * A whole shell in memory. It runs on the page before the app's script. `lacks` names what this one doesn't bring, a
 * module or a function; `device` adds to what the phone tells of itself.
 */
export function startShell({
  os = "android",
  lacks = [],
  device = {},
  chain = "open",
  launchMessage,
  bundleWaits,
}) {
  // Foreign web pages stand in frames.
  if (window !== window.top) return;
  const isIos = os === "ios";
  const emit = (name, payload) => setTimeout(() => window.phoneShell.emit(name, payload));
  const never = () => new Promise(() => {});

  const record = { devid: "shell-1", osVer: isIos ? "17.5" : "14", ...(isIos && { deviceToken: "apns-1" }) };
  const both = {
    DeviceInfoModule: {
      ...record,
      appVersion: "1.0.0",
      ...device,
      exitApp() {},
      // iOS posts the arguments, and no function can cross.
      getAllDeviceInfo: isIos ? posted(async () => record) : (answer) => void setTimeout(answer, 0, record),
    },
    SecureStorage: {
      get: posted(async (key) => {
        const state = chainState();
        if (state === "silent") return never();
        if (state === "locked") throw new Error("the phone is locked");
        return secrets()[key];
      }),
      set: posted(async (key, text) => keep({ ...secrets(), [key]: text })),
      remove: posted(async (key) => {
        if (chainState() === "keeping") throw new Error("not removed");
        keep({ ...secrets(), [key]: undefined });
      }),
    },
    PaymentLauncher: {
      switchPayMethod: posted(
        (payload) => new Promise((paid, failed) => (phone.payment = { payload, paid, failed })),
      ),
    },
    ViewShot: {
      capture: posted((part) => new Promise((taken) => (phone.picture = { part, taken }))),
    },
    SplashScreen: { hide() {} },
    PushClient: { start() {}, getRegistrationID: (answer) => answer("push-1") },
    MyWXLogin: {
      registerApp() {},
      login: () => emit("myWeChatLogin", { code: "c1", errCode: "0" }),
    },
    MyALiLogin: {
      loginWithPlatformInfo: () => emit("myAliLogin", { code: 6001 }),
    },
    MyShareSdk: {
      singleShare: () => emit("shareStatus", { code: "1" }),
      singleShareImg: () => emit("shareStatus", { code: "1" }),
    },
    UmengAgnet: {
      setMobClickAgent() {},
      onProfileSignIn() {},
      onProfileSignInForChannel() {},
      onNewUserRegister() {},
    },
    BundleUpdater: {
      packageVersion: "1.0.0",
      bundleNeedReloadKey: (answer) => answer(bundleWaits === true),
      setBundleNeedRelaod() {},
      setNeedUpdate() {},
      reloadUpdate() {},
      markSuccess() {},
      async downloadFullPackage() {},
      async downloadPatchFromPackage() {},
      async downloadPatchFromPpk() {},
    },
  };
  const modules = isIos
    ? {
        ...both,
        Pay: { isWXInstall: posted(async () => "installed") },
        NetInfoSelf: {
          getNetInfo: async () => "WIFI",
          getRemoteMessageInfo: async () => launchMessage ?? Promise.reject(new Error("no message")),
        },
      }
    : {
        ...both,
        DeviceInfoModule: {
          ...both.DeviceInfoModule,
          getNetInfo: async () => "WIFI",
          getVersion: (answer) => answer("1.0.0"),
          getAppIsInstall: (_name, answer) => answer(true),
          getJPushMsg: (answer) => answer(launchMessage && JSON.stringify(launchMessage)),
          appLoadComplete() {},
          InstallApk() {},
        },
        MyScheme: { getMessage() {} },
      };

  const phone = {
    calls: [],
    payment: undefined,
    async pay(charged, tells) {
      const { payload, paid, failed } = phone.payment;
      phone.payment = undefined;
      await phone.lookAway(() => charged && fetch(JSON.parse(payload).notifyUrl, { method: "POST" }));
      if (tells === "paid") paid("交易成功");
      else if (tells !== "nothing")
        failed({ code: { failed: "-1", cancelled: "-2", unknown: "unknown" }[tells] });
    },
    async lookAway(meanwhile = () => {}) {
      show(false);
      await meanwhile();
      // The app's timers have stood still.
      window.aheadMs += 5000;
      show(true);
    },
  };
  window.phone = phone;
  for (const [module, functions] of Object.entries(modules))
    for (const [name, run] of Object.entries(functions))
      if (typeof run === "function") functions[name] = noted(`${module}.${name}`, run);
  for (const path of lacks) {
    const [module, name] = path.split(".");
    if (name) delete modules[module]?.[name];
    else delete modules[module];
  }
  window.phoneShell = { modules };

  function noted(name, run) {
    return (...given) => {
      phone.calls.push({ name, given: given.filter((one) => typeof one !== "function") });
      return run(...given);
    };
  }
  function posted(run) {
    return (...given) => run(...structuredClone(given));
  }
  function show(isShown) {
    Object.defineProperty(document, "hidden", { configurable: true, value: !isShown });
    document.dispatchEvent(new Event("visibilitychange"));
  }
  // What a key chain holds outlasts the page.
  function secrets() {
    return JSON.parse(sessionStorage.getItem("shell.secrets") ?? "{}");
  }
  function keep(all) {
    sessionStorage.setItem("shell.secrets", JSON.stringify(all));
  }
  function chainState() {
    return sessionStorage.getItem("shell.chain") ?? chain;
  }
}
