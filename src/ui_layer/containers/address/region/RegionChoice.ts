import { BaiduGeocodeEventReceiveReverseGeoCode, GeoCode } from "@app/services/city/GeoCode";
import { LogInfo } from "@globals";
import { clock } from "@platform/clock";
import type { ReverseGeocodeAnswer } from "@platform/native/shell";
import { type Coordinates, currentPosition } from "@platform/position";
import type { Stop } from "@platform/stop";
import { fetchStreets, type RegionNames, type StreetRecord } from "./regionRequests";

/** Where the wheels begin. No address is there until the user says so. */
const START_REGION: RegionNames = { province: "北京", city: "北京市", county: "朝阳区" };

export const regionText = ({ province, city, county }: RegionNames): string => province + city + county;

export const orStartRegion = ({ province, city, county }: RegionNames): RegionNames => ({
  province: province || START_REGION.province,
  city: city || START_REGION.city,
  county: county || START_REGION.county,
});

/** The form that holds the region. */
interface Holder {
  /** The region as the user sees it. */
  shownText(): string;
  /** Another region: the street, and every id, belonged to the former one. */
  onRegion(region: RegionNames): void;
  onStreet(street: StreetRecord): void;
}

const GEOCODER_PATIENCE_MS = 15_000;

/** How a form comes to its region and street: by the user's hand, the phone's position or the service. */
export class RegionChoice {
  private position: Coordinates = { latitude: 0, longitude: 0 };
  /** Everybody hears every answer of the geocoder; so many are owed to this form. */
  private placesAwaited = 0;
  private stopAwaiting: Stop | undefined;
  private streetsAwaitedFor: RegionNames | undefined;
  private followsPosition = false;

  constructor(private readonly holder: Holder) {}

  /** A new address follows the phone's position until the user picks a region. */
  begin(followsPosition = false): Stop {
    this.followsPosition = followsPosition;
    const stopHearing = GeoCode.addEventListener(BaiduGeocodeEventReceiveReverseGeoCode, this.hearPlace);
    currentPosition().then(this.hearPosition, (error) => LogInfo("The form has no position:", error));
    return () => {
      stopHearing();
      this.stopLocating();
      this.streetsAwaitedFor = undefined;
    };
  }

  locate = (): void => {
    // The phone may not have told its position yet.
    this.followsPosition = true;
    this.placesAwaited += 1;
    this.stopAwaiting?.();
    this.stopAwaiting = clock.after(GEOCODER_PATIENCE_MS, () => {
      this.placesAwaited = 0;
    });
    GeoCode.reverseGeocode(this.position);
  };

  pickRegion = (region: RegionNames): void => {
    this.stopLocating();
    this.changeProvince(region);
  };

  pickStreet = (street: StreetRecord): void => {
    this.stopLocating();
    this.streetsAwaitedFor = undefined;
    this.holder.onStreet(street);
  };

  private hearPosition = (position: Coordinates): void => {
    this.position = position;
    if (this.followsPosition) this.locate();
  };

  private hearPlace = ({ addressDetail }: ReverseGeocodeAnswer): void => {
    if (this.placesAwaited === 0) return;
    this.placesAwaited -= 1;
    const { province, city, district } = addressDetail ?? {};
    if (province && city && district) this.changeProvince({ province, city, county: district });
  };

  private stopLocating(): void {
    this.followsPosition = false;
    this.placesAwaited = 0;
    this.stopAwaiting?.();
  }

  private changeProvince(region: RegionNames): void {
    if (regionText(region) === this.holder.shownText()) return;
    this.holder.onRegion(region);
    this.takeFirstStreet(region);
  }

  private async takeFirstStreet(region: RegionNames): Promise<void> {
    this.streetsAwaitedFor = region;
    const [first] = await fetchStreets(region).catch(() => []);
    if (first && this.streetsAwaitedFor === region) this.holder.onStreet(first);
  }
}
