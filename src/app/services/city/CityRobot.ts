import { defaultCityInfo, type LocationRecord, LogErr, setCurrentCityName, setUserLocation } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { isSuccess } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { SettingStorage } from "@network/SettingStorage";
import { clock } from "@platform/clock";
import { events } from "@platform/events";
import type { ReverseGeocodeAnswer } from "@platform/native/shell";
import { currentPosition } from "@platform/position";
import type { Stop } from "@platform/stop";
import {
  type CityRecord,
  type CityType,
  cityKinds,
  findSupportCityFromSupportList,
  type SupportCityList,
  setSupportCityes,
  supportCityes,
} from "./cities";
import { BaiduGeocodeEventReceiveReverseGeoCode, GeoCode } from "./GeoCode";

/** The located city, which the user may be asked to change to. */
interface LocationOffer extends CityRecord {
  extra_code: 0;
  extra_ifSupportNewCar: boolean;
  extra_ifSupportCarLife: boolean;
  /** What the caller gave to `location`. */
  extra_type: number;
}
export type LocationResult = LocationOffer | { extra_code: -1 };

declare module "@platform/events" {
  interface EventPayloads {
    /** The device has a new address. */
    onLocation: LocationRecord;
    EVENT_LOCATION_FINISHED: LocationRecord;
    EVENT_LOCATION_NEWCITY_FOUND: LocationOffer;
  }
}

const GEOCODER_PATIENCE_MS = 15_000;
const NOTHING_TO_OFFER = { extra_code: -1 } as const;
/** Where simulated phones stand. */
const SIMULATED_CITY = "San Francisco";

/** Turns the device's position into a city with open business, and keeps the user's two cities. */
export class CityRobot {
  private readonly waiting = new Set<(place: ReverseGeocodeAnswer) => void>();
  private subscription: Stop | undefined;

  /** Called once, before anything shows a city. */
  start(): void {
    this.addLocationListener();
    this.initGlobalCityCache();
  }

  addLocationListener(): void {
    this.removeListeners();
    this.subscription = GeoCode.addEventListener(BaiduGeocodeEventReceiveReverseGeoCode, (place) => {
      for (const found of this.waiting) found(place);
      this.waiting.clear();
    });
  }
  removeListeners = (): void => GeoCode.removeEventListener(this.subscription);

  async initGlobalCityCache(): Promise<void> {
    await this.loadCity(1);
    await this.loadCity(2);
    setSupportCityes(await this.loadCacheSupportCitys());
  }

  /** The chosen city, from the device's store at the first call. It waits for no request. */
  async loadCity(type: CityType): Promise<CityRecord> {
    const { held, hold, key } = cityKinds[type];
    const stored = held() ?? (await SettingStorage.get(key));
    // Another city may have been chosen while the store was read.
    return held() ?? hold(isCity(stored) ? stored : defaultCityInfo);
  }
  loadCacheNewCarCity = () => this.loadCity(1);
  loadCacheCarLifeCity = () => this.loadCity(2);

  /** Makes a city the chosen one. Answers whether it is stored; only then is the change announced. */
  async cacheCity(type: CityType, city: CityRecord): Promise<boolean> {
    const { hold, key, timeKey, changed, refreshed } = cityKinds[type];
    hold(city);
    setCurrentCityName(city.name || defaultCityInfo.name);
    if (!(await SettingStorage.set(key, city))) return false;
    if (timeKey) await SettingStorage.set(timeKey, wholeSeconds());
    events.emit(changed, city);
    events.emit(refreshed, city);
    return true;
  }
  cacheNewCarCity = (city: CityRecord) => this.cacheCity(1, city);
  cacheCarLifeCity = (city: CityRecord) => this.cacheCity(2, city);

  /** The list as the service has it now, else as it last had it. */
  async loadCacheSupportCitys(): Promise<SupportCityList | null> {
    const list = await requestSupportCitys();
    if (list) {
      await this.cacheSupportCitys(list);
      return list;
    }
    return supportCityes ?? (await SettingStorage.get("SUPPORT_CITIES"));
  }
  cacheSupportCitys(list: SupportCityList): Promise<boolean> {
    setSupportCityes(list);
    return SettingStorage.set("SUPPORT_CITIES", list);
  }

  /** Remembers whether the user chose the car-life city by hand. */
  setManualChangeCarLife = (byHand: boolean): void =>
    void SettingStorage.set("IF_MANUAL_CHANGED_CARLIFE", byHand);
  getManualChangeCarLife = () => SettingStorage.get("IF_MANUAL_CHANGED_CARLIFE");
  getCarLifeCityCacheTimeStamp = () => SettingStorage.get("CARLIFE_CITY_LAST_CACHE_TIMESTAMP");

  /** The car-life city follows the new-car city where both kinds of business are open. */
  async onTabToCarLifePage(): Promise<void> {
    const carLife = await this.loadCity(2);
    const newCar = await this.loadCity(1);
    if (newCar.isCarLife && newCar.name !== carLife.name) await this.cacheCity(2, newCar);
  }

  /** The device's place by name. Whoever waits gets the next answer of the geocoder, whoever asked. */
  produceLocationPromise(): Promise<ReverseGeocodeAnswer> {
    return new Promise((found, missed) => {
      const giveUp = (reason: unknown) => {
        this.waiting.delete(found);
        missed(reason);
      };
      this.waiting.add(found);
      currentPosition().then((point) => {
        GeoCode.reverseGeocode(point);
        clock.after(GEOCODER_PATIENCE_MS, () => giveUp(new Error("the geocoder has not answered")));
      }, giveUp);
    });
  }

  /**
   * Finds the user's city. On the first launch it becomes the user's city without a question; later it is
   * offered. A failure offers nothing.
   */
  async location(type: number): Promise<LocationResult> {
    try {
      const [place, list] = await Promise.all([this.produceLocationPromise(), requestSupportCitys()]);
      if (!hasAddress(place)) return NOTHING_TO_OFFER;
      keepPlace(place);
      return await this.compare(place, list, type);
    } catch (error) {
      LogErr("CityRobot", error);
      return NOTHING_TO_OFFER;
    }
  }

  private async compare(place: LocationRecord, fresh: SupportCityList | undefined, type: number) {
    const current = { 1: await this.loadCity(1), 2: await this.loadCity(2) };
    const firstLaunch = (await SettingStorage.get("ALREADY_LAUNCH_APP")) === null;
    const { city: name } = place.addressDetail;
    if (!name) return NOTHING_TO_OFFER;
    events.emit("EVENT_LOCATION_FINISHED", place);

    if (fresh) await this.cacheSupportCitys(fresh);
    const list = fresh ?? (await this.loadCacheSupportCitys());
    const city = list && findSupportCityFromSupportList(name, list);
    const isNew = (kind: CityType) => Boolean(city?.[cityKinds[kind].open]) && name !== current[kind].name;
    const changes = ([1, 2] as const).filter(isNew);

    let result: LocationResult = NOTHING_TO_OFFER;
    if (city && firstLaunch && fresh) {
      // One that the user has chosen meanwhile, or in a run that could not tell the place, stays.
      const unchosen = changes.filter((kind) => current[kind] === defaultCityInfo);
      for (const kind of unchosen) await this.cacheCity(kind, city);
    } else if (city && changes.length > 0) {
      result = {
        extra_code: 0,
        extra_ifSupportNewCar: isNew(1),
        extra_ifSupportCarLife: isNew(2),
        extra_type: type,
        ...city,
      };
      events.emit("EVENT_LOCATION_NEWCITY_FOUND", result);
    }
    await SettingStorage.set("ALREADY_LAUNCH_APP", true);
    return result;
  }
}

/** The one city service. The main screen starts it. */
export const cityRobot = new CityRobot();

let asked: Promise<SupportCityList | undefined> | undefined;

/** Asks once for all who want the list while it is on its way: at the start, the location does too. */
function requestSupportCitys(): Promise<SupportCityList | undefined> {
  asked ??= HttpClient.get<SupportCityList | undefined>(ApiEndpoints.GENERALLY_GET_SUPPORT_CITY)
    .then((answer) => (isSuccess(answer) && answer.data) || undefined)
    .finally(() => {
      asked = undefined;
    });
  return asked;
}

function keepPlace(place: LocationRecord): void {
  const name = place.addressDetail.city;
  setCurrentCityName(name && name !== SIMULATED_CITY ? name : defaultCityInfo.name);
  SettingStorage.set("LOCATION", place);
  setUserLocation(place);
  events.emit("onLocation", place);
}

const hasAddress = (place: ReverseGeocodeAnswer): place is LocationRecord => Boolean(place.addressDetail);
/** What can't be read from the store is an empty record. */
const isCity = (stored: CityRecord | Record<string, never> | null): stored is CityRecord =>
  stored?.id !== undefined;
const wholeSeconds = (): number => Math.floor(clock.now() / 1000) * 1000;
