import { readFileSync } from "node:fs";
import { resolve } from "node:path";
import { root } from "./packages.js";

export const version = JSON.parse(readFileSync(`${root}package.json`, "utf8")).version;

const localAddresses = () => ({ origin: process.env.YJ_ORIGIN, pages: process.env.YJ_PAGES_ORIGIN });

/**
 * The settings built into the app: `settings/settings.json`, or the file that YJ_SETTINGS names.
 * `local` adds what `npm start` needs: the run mode "dev", answered by the local service.
 */
export function loadSettings(local, { origin, pages } = localAddresses()) {
  const file = process.env.YJ_SETTINGS ? resolve(process.env.YJ_SETTINGS) : `${root}settings/settings.json`;
  const settings = JSON.parse(readFileSync(file, "utf8"));
  if (!local || !origin) return settings;
  const servers = {
    API_DOMAIN: origin,
    STATISTIC_DOMAIN: origin,
    DATA_STATISTICS: origin,
    JPUSH_DOMAIN: origin,
    CODE_PUSH_URL: origin,
    SHARE_DOMAIN: pages,
  };
  return {
    ...settings,
    run: { ...settings.run, mode: "dev", logs: true },
    servers: {
      ...settings.servers,
      dev: { ...settings.servers.dev, ...servers },
      // The older requests go to the production host in every run mode.
      prod: { ...settings.servers.prod, API_DOMAIN: origin },
    },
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
    },
    signOnCallbacks: { [origin]: `${origin}/kapo-mapp` },
    kapo: { ...settings.kapo, address: `${origin}/kapo-mapp` },
    mobileSite: `${origin}/kapo-mapp`,
    wechat: { ...settings.wechat, exchange: `${origin}/wechat-mapp` },
    geocoder: { ...settings.geocoder, address: `${origin}/geocoder-mapp` },
    map: { ...settings.map, tiles: `${origin}/pictures/map/tile-{s}.svg` },
  };
}
