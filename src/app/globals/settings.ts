import type { GeocodeProvider } from "@platform/native/BaiduGeocode";
import type { Coordinates } from "@platform/position";
import type { RunEnvironment, ServerConfigTable } from "./RunEnvironment";

/** The build's settings: `settings/settings.json`, or the file that `YJ_SETTINGS` names. */
export interface Settings {
  /** What the app starts as: `RunEnvironment` explains each entry. */
  run: RunEnvironment;
  /**
   * One block a run mode, as phones can be switched to another; `ServerConfig` explains its addresses. A build for users
   * holds only its own. "prod" is needed in any case.
   */
  servers: Omit<ServerConfigTable, "KAPO_CALLBACK">;
  /** The sign-on callback host that goes with an API base address. */
  signOnCallbacks: Record<string, string>;
  wechat: {
    appId: string;
    /** The relay to WeChat's own service. It adds the app's secret, which no build may hold. */
    exchange: string;
    /** Sent along with every sign-in. */
    state: string;
  };
  /** The partner's sign-on service, and the name it knows the app by. */
  kapo: { address: string; clientId: string };
  /** The app's web site for phones, where a partner's sign-on ends. */
  mobileSite: string;
  /** What the about page and the feedback form say of the company. */
  company: { name: string; years: string; site: string; hotline: string; qqGroup: string };
  testServer: string;
  /** The groups of the customer service that answer chats about no merchant. */
  chatGroups: { production: string; other: string };
  pictureHost: string;
  /** Where the icons of the cars' highlights lie. */
  carCentrePictures: string;
  /** Stands in for a missing picture of goods, a shop or a coupon; a path on the picture host. */
  placeholderPicture: string;
  appStorePage: string;
  /** The web host whose "/applinks?" addresses open the app. */
  linkHost: string;
  webPages: WebPageSettings;
  /** What the screens of an inquiry show when they are opened without an id. */
  floorPrice: {
    product: number;
    productWhenEmpty: string;
    inquiry: string;
    quotation: number;
    order: string;
  };
  /** The dealer whose pages open where none is named, and where a buyer who can't be located is taken to be. */
  dealers: { sample: { id: number; brandId: number; name: string }; position: Coordinates };
  /** Without an address places are neither found nor named. */
  geocoder: GeocodeProvider;
  map: MapSettings;
}

interface WebPageSettings {
  /** Hosts, besides the run mode's servers, whose pages may know the user and ask the app to act. */
  trustedHosts: string[];
  /** Schemes of other apps that pages and adverts may open. */
  openSchemes: string[];
  /** What the gift, year-card and agreement screens show where no address is given. */
  gift: string;
  yearCard: string;
  agreement: string;
  /** Tells a buyer how much he may borrow. */
  creditTest: string;
  /** Goes with a shared article without a picture of its own; a path on the picture host. */
  articlePicture: string;
  /** Goes with a shared comparison; a path on the picture host. */
  comparisonPicture: string;
  /** Compares the two cars that the strip of cars has in view. */
  carPair: string;
  /** Takes the photos and recordings that pages ask for. */
  photoService: string;
  /** What the developers' menu opens: the host of pages under test, and a page of somebody else's site. */
  testHost: string;
  outsidePage: string;
}

interface MapSettings {
  /** Address of the tiles with {z}, {x} and {y}; empty: markers stand on a plain ground. */
  tiles: string;
  /** The system that the tiles are drawn in. */
  tileCoordinates: "WGS84" | "GCJ02";
  /** The web page that shows a route where no map app is installed. */
  routePage: string;
  /** Where the user is taken to be until the device tells. */
  startLabel: string;
  startPoint: Coordinates;
  /** Stands in for a shop's address and picture; the picture's path is on the picture host. */
  shopAddress: string;
  shopPicture: string;
}

declare const __SETTINGS__: Settings;

export const settings: Settings = __SETTINGS__;
