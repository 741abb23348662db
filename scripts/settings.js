import { readFileSync } from "node:fs";
import { resolve } from "node:path";
import { root } from "./packages.js";

export const version = JSON.parse(readFileSync(`${root}package.json`, "utf8")).version;

const localAddresses = () => ({ origin: process.env.YJ_ORIGIN, pages: process.env.YJ_PAGES_ORIGIN });
const mapValues = (record, change) =>
  Object.fromEntries(Object.entries(record).map(([key, value]) => [key, change(value, key)]));

/** Addresses of servers, to which the app adds paths. */
const BASES =
  /^(servers|signOnCallbacks|pictureHost|carCentrePictures|mobileSite|kapo|wechat|webPages\.photoService)\b/;

/** Each entry of the settings under its whole name, such as "run.mode". */
const entriesOf = (block, path = "") =>
  Object.entries(block).flatMap(([key, value]) =>
    value?.constructor === Object ? entriesOf(value, `${path}${key}.`) : [[path + key, value]],
  );

/** What the settings lack of the sample's, and addresses that no path can be added to. */
export function faultsOf(settings, sample) {
  const given = new Map(entriesOf(settings));
  // In every mode the app names pictures and pages of the live site.
  const servers = ["prod", given.get("run.mode")].flatMap((mode) =>
    Object.keys(sample.servers["pro-prod"]).map((key) => `servers.${mode}.${key}`),
  );
  const others = entriesOf({ ...sample, servers: {}, signOnCallbacks: {} }).map(([name]) => name);
  const missing = [...new Set([...servers, ...others])].filter((name) => !given.has(name));
  const spoilt = [...given].filter(([name, value]) => BASES.test(name) && /^http.*\/$/.test(value));
  return [
    ...missing.map((name) => `${name} is missing`),
    ...spoilt.map(([name]) => `${name} ends with a slash`),
  ];
}

/** What users get names neither test servers, with their keys, nor a developer's machine. */
export function forUsers(settings) {
  const { run, servers, signOnCallbacks, webPages } = settings;
  if (run.mode !== "prod" || run.logs) return settings;
  const { host } = new URL(servers.prod.API_DOMAIN);
  const callbacks = Object.entries(signOnCallbacks).filter(([base]) => new URL(base).host === host);
  return {
    ...settings,
    run: { ...run, mockUrl: "" },
    servers: { prod: servers.prod },
    signOnCallbacks: Object.fromEntries(callbacks),
    testServer: "",
    webPages: { ...webPages, testHost: "" },
  };
}

/**
 * The settings built into the app: `settings/settings.json`, or the file that YJ_SETTINGS names.
 * `local` adds what `npm start` needs: it starts in the run mode "dev", and the local service answers all six.
 */
export function loadSettings(local, { origin, pages } = localAddresses()) {
  const file = process.env.YJ_SETTINGS ? resolve(process.env.YJ_SETTINGS) : `${root}settings/settings.json`;
  const settings = JSON.parse(readFileSync(file, "utf8"));
  const faults = faultsOf(settings, JSON.parse(readFileSync(`${root}settings/settings.json`, "utf8")));
  if (faults.length > 0) throw new Error([`${file}:`, ...faults].join("\n  "));
  if (!local || !origin) return settings;
  const servers = {
    API_DOMAIN: origin,
    STATISTIC_DOMAIN: origin,
    DATA_STATISTICS: origin,
    JPUSH_DOMAIN: origin,
    CODE_PUSH_URL: origin,
    SHARE_DOMAIN: pages,
  };
  // A block keeps its own keys: what it has no address for stays off in that mode.
  const answeredHere = (block) => mapValues(block, (value, key) => servers[key] ?? value);
  // The same pages under a name that is in no block, and so not trusted.
  const outside = pages?.replace("127.0.0.1", "localhost");
  return {
    ...settings,
    run: { ...settings.run, mode: "dev", logs: true },
    servers: mapValues(settings.servers, answeredHere),
    pictureHost: origin,
    carCentrePictures: origin,
    webPages: {
      ...settings.webPages,
      gift: `${pages}/staticpage/grand_main.html`,
      yearCard: `${pages}/staticpage/ecological_card.html`,
      agreement: `${pages}/staticpage/service_agreement.html`,
      creditTest: `${pages}/special_event/credit.html`,
      carPair: `${pages}/car_comparison/comparison_details.html`,
      photoService: `${origin}/photo-mapp`,
      testHost: outside,
      outsidePage: `${outside}/page.html`,
    },
    signOnCallbacks: { [origin]: `${origin}/kapo-mapp` },
    kapo: { ...settings.kapo, address: `${origin}/kapo-mapp` },
    mobileSite: `${origin}/kapo-mapp`,
    wechat: { ...settings.wechat, exchange: `${origin}/wechat-mapp` },
    geocoder: { ...settings.geocoder, address: `${origin}/geocoder-mapp` },
    map: { ...settings.map, tiles: `${origin}/pictures/map/tile-{s}.svg` },
  };
}
