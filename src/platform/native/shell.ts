import type { Coordinates } from "../position";

/**
 * All that a native shell can bring. Any module may be missing. Of a module that is there, only what is marked by "?"
 * may be.
 */
export interface NativeModules {
  BundleUpdater: BundleUpdater;
  Chat: Chat;
  DeviceInfoModule: DeviceInfoModule;
  MyShareSdk: MyShareSdk;
  SecureStorage: SecureStorage;
  StatisticsFields: StatisticsFields;
  UmengAgnet: UmengAgnet;

  /** The phone's launch picture, which lies over the web view. It goes once the app has something to show. */
  SplashScreen: { hide?(): void };

  /** Hands a prepaid order to a payment app. */
  PaymentLauncher: {
    /**
     * Takes the order as the payment service wrote it, and the method's code, such as "wechat". Resolves when the user
     * has paid. Rejects with `code` "-1" (failed), "-2" (cancelled) or "-4" (refused) when he hasn't, and with "unknown"
     * when the payment app can't tell yet. It may stay silent where he comes back past the payment app.
     */
    switchPayMethod(payload: string, method: string): Promise<unknown>;
  };

  /** Signs in with the WeChat app. The answer comes as "myWeChatLogin". */
  MyWXLogin: {
    registerApp(appId: string): void;
    login(scope: string, state: string): void;
  };

  /** iOS knows by its payment module whether WeChat is there: it rejects when not. */
  Pay: { isWXInstall?(text: string): Promise<unknown> };

  /** Signs in with the Alipay app. The answer comes as "myAliLogin". */
  MyALiLogin: {
    /** Takes the text that the app's service has signed. */
    loginWithPlatformInfo(signed: string): void;
  };

  /** The push service's client. */
  PushClient: {
    /** Android's must be started. */
    start?(): void;
    /** The id under which the push service reaches this device. */
    getRegistrationID?(answer: (id?: string) => void): void;
  };

  /** iOS: the connection, and what the phone was handed before the app could hear it. */
  NetInfoSelf: {
    /** The message that launched the app. */
    getRemoteMessageInfo?(): Promise<unknown>;
    getNetInfo?(): Promise<string>;
  };

  /** Android's own road for links, beside `phoneShell.openLink`. */
  MyScheme: {
    /** Reports a link that waits as "schemeMessage" when asked, and later ones as they come. */
    getMessage?(): unknown;
  };

  /** The video room: a screen of the phone's own, over the app. For a sign-in and a coupon it closes itself. */
  LiveRoomModule: {
    /** Without a customer and token the viewer is a guest; without a title there is no coupon button. */
    startHJLive(liveId: LiveId, customerId: string, token: string, couponTitle: string): void;
    /** How a share that the room asked for ended: 1 shared, 0 cancelled, -1 failed. */
    setShareResult(code: number, text: string): void;
  };

  /** The map apps of the phone. */
  MapApps: {
    installed(answer: (names: string[]) => void): void;
    /** Shows the route. Without the shop's position the app finds its address. */
    open(options: MapAppLaunchOptions): void;
  };

  /** Both operations start the work and return at once; each answer comes as an event. */
  BaiduGeocode: {
    GeoCode?(city: string, address: string): void;
    /** The point as the device reports it (WGS-84). */
    ReverseGeocode?(point: Coordinates): void;
  };

  /** Draws a part of the app into a file. No browser can do that with a page of another host. */
  ViewShot: {
    /**
     * Takes where the part lies on the page, in CSS pixels. It may reach below the screen: a web view as high as its
     * lower end shows all of it. Answers the address of the file.
     */
    capture(part: PagePart, how: { format: "jpg"; quality: number; result: "tmpfile" }): Promise<string>;
  };

  /** For developers. */
  NativeBridgeModule: {
    /** Tells the shell the address and port of the developer's computer. It answers once. */
    invokeCallBack(record: { ip: string }, answer: (error?: unknown, result?: unknown) => void): void;
  };
}

/** What a shell tells the app by `phoneShell.emit`. */
export interface ShellEvents {
  /** The connection has changed to this kind. */
  checkNetInfoStatus: string;
  /** A link in the app's private scheme, as text. */
  schemeMessage: string;

  pushMessageReceived: unknown;
  pushNotificationReceived: unknown;
  /** The user has tapped it, on Android or iOS. `extras` is the message as JSON text. */
  pushNotificationOpened: { extras?: string };
  /** iOS reports some notifications and messages on a road of its own. */
  remoteNotificationReceived: unknown;
  /** The message itself, which is opened at once. */
  remoteMessageReceived: unknown;

  /** `errCode` "0": allowed, and `code` proves it to WeChat's service. */
  myWeChatLogin: { code?: string; errCode?: string | number };
  /** `code` 9000: allowed, and `result` is query text that tells who. */
  myAliLogin: { code?: number | string; result?: string };
  /** "1": shared; "0": cancelled by the user; "-1": failed. */
  shareStatus: { code: string };
  action_from_live: LiveActionEvent;

  onGetGeoCodeResult: GeocodeAnswer;
  onGetReverseGeoCodeResult: ReverseGeocodeAnswer;

  bundleDownloadProgress: unknown;
  bundleUnzipProgress: unknown;
}

export interface DeviceRecord {
  devid: string;
  osVer?: string;
  deviceToken?: string;
}

/** What the phone tells of itself. */
export interface DeviceInfoModule extends Partial<DeviceRecord> {
  /** The run mode chosen on this device, from the start after the choice. */
  runtimeEnv?: string;
  setRuntimeEnv?(mode: string): void;
  appVersion?: string;
  channel?: string;
  brand?: string;
  model?: string;
  width?: number | string;
  height?: number | string;
  dpi?: number | string;
  iccid?: string;
  getVersion?(answer: (version: string) => void): void;
  /** Android answers by the callback, iOS by the promise. Without it the constants above count. */
  getAllDeviceInfo?(answer?: (record: DeviceRecord) => void): Promise<DeviceRecord> | undefined;
  /** The connection's kind; "OFFLINE" without one. iOS answers by `NetInfoSelf`. */
  getNetInfo?(): Promise<string>;
  getAppIsInstall?(packageName: string, answer: (installed: boolean) => void): void;
  /** The JSON text of the push message that launched the app. */
  getJPushMsg?(answer: (message?: string) => void): void;
  /** Android: the first picture stands, and the phone's launch picture may go. */
  appLoadComplete?(): void;
  exitApp?(): void;
  /** Fetches the installer at this address and hands it to the system. */
  InstallApk?(address: string): void;
}

/** Keeps secrets, as in the system's key chain. It asks the user nothing, and answers within four seconds. */
export interface SecureStorage {
  get(key: string): Promise<string | undefined>;
  set(key: string, text: string): Promise<void>;
  /** A shell without it gets an empty text to keep. */
  remove?(key: string): Promise<void>;
}

export type PagePart = Record<"x" | "y" | "width" | "height", number>;

export type SharePlatform = "Wechat" | "WechatMoments" | "QQ" | "SinaWeibo";
type Field = string | undefined;

/** Opens the other app; "shareStatus" tells how the share ended. */
export interface MyShareSdk {
  singleShare(url: Field, title: Field, description: Field, picture: Field, platform: SharePlatform): void;
  singleShareImg(path: string, platform: SharePlatform): void;
}

export type LiveId = string | number;
export type LivePlatform = "share_wechat" | "share_timeline" | "share_qq" | "share_weibo";

/** What the viewer asks for inside the room. */
export type LiveActionEvent =
  { action: "live_close" | "live_login" | "live_coupon" } | { action: "live_share"; platform: LivePlatform };

/** The customer-service chat. It answers no call. */
export interface Chat {
  /** Opens the chat with a group of the service on an item. */
  openChatWithGoodId(goodsSkuId: string, settingsId: string, item: string): void;
  /** Later chats are carried on as this customer. */
  login(customerId: string, name: string, levelId: string): void;
  logout(): void;
}

/** A route for a map app. Positions are in BD-09. */
export interface MapAppLaunchOptions extends Partial<Coordinates> {
  /** Empty: none is installed. */
  mapName: string;
  shopName: string;
  address: string;
  province: string;
  city: string;
  district: string;
  startAddress: string;
  startLatitude: number;
  startLongitude: number;
}

/** Answers hold positions in BD-09, the system that the services count in. */
interface GeocodeAnswer extends Coordinates {
  /** The address that was asked for, where the module tells it. */
  address?: string;
}

export interface AddressDetail {
  province: string;
  city: string;
  district: string;
  streetName: string;
  streetNumber: string;
}

export interface ReverseGeocodeAnswer extends Coordinates {
  code: number;
  address: string;
  addressDetail?: AddressDetail;
}

/** Click and sign-in statistics. */
export interface UmengAgnet {
  setMobClickAgent?(code: string): void;
  onProfileSignIn?(userId: string): void;
  onProfileSignInForChannel?(userId: string, channel: string): void;
  onNewUserRegister?(userId: string): void;
}

/** What the shell says of the device in every statistics record. */
export interface StatisticsFields {
  deviceId?: string;
  terminalType?: string;
  networkTenant?: string;
  machModel?: string;
  channelNo?: string;
}

export interface BundleName {
  /** The package's hash, by which the updater checks and stores it. */
  hashName: string;
  currentBundleVersion: string | number;
}
export type BundleDownload = BundleName & { updateUrl: string };

/** Keeps, checks and loads logic packages. Only a phone shell has one: a page is its own newest version. */
export interface BundleUpdater {
  /** The version of the installed app. */
  packageVersion: string;
  /** Of the downloaded package that runs: its hash, the app's version it came for, and its own. */
  currentVersion?: string;
  appVersionUpdated?: string;
  currentBundleVersion?: string;
  /** It runs for the first time: `markSuccess` tells that it may stay. */
  isFirstTime?: boolean;
  /** Each resolves once the new package is stored: whole, or made from a patch of the installed or the named one. */
  downloadFullPackage(bundle: BundleDownload): Promise<unknown>;
  downloadPatchFromPackage(bundle: BundleDownload): Promise<unknown>;
  downloadPatchFromPpk(bundle: BundleDownload & { originHashName: string | undefined }): Promise<unknown>;
  /** The next start loads this package. */
  setNeedUpdate(bundle: BundleName): void;
  /** Loads it at once. */
  reloadUpdate(bundle: BundleName): void;
  /** Whether one waits for the next start. */
  bundleNeedReloadKey(answer: (waits: boolean) => void): void;
  /** The user is back: the one that waits may be loaded now. */
  setBundleNeedRelaod(): void;
  markSuccess(): void;
}
