/*
 * Asks the server for all that the test-drive form offers, and sends the finished booking.
 * `askForOffer` comes first and settles place and dealer; `askForSeries` and `firstModelOf` then
 * work from the ids in the form. Empty answers become `NO_DATA` fields, while failed requests
 * reject and are left to the caller. `outcomeOf` turns the booking's answer into the words for the
 * user.
 */
import { unsureIfLost } from "@app/services/SentOnce";
import type { RegionProvince } from "@components/city/regions";
import type { AgencyInfo } from "@components/lead/AgencyInfo";
import type { LeadPlace } from "@components/lead/enquiry";
import type { ListedModel } from "@components/newCar/ModelRow";
import { modelYearsOf, type SentModels } from "@components/newCar/ModelsByYear";
import { Cnf, givenId, givenList, type Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { type ApiEnvelope, isDone, messageOf, wordless } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { dataOf, listOf, type SentList } from "@network/read";
import { os } from "@platform/device";
import { askForDriveDealers, DEFAULT_PLACE, locatedPlace, placeOf } from "./places";
import { NO_DATA, storedFormOf, type TestDriveForm, withoutModel } from "./testDriveForm";

export interface DriveSeries {
  id: Id;
  name?: string;
  brandName?: string;
}

const ask = <T>(path: string, query: object): Promise<T> =>
  HttpClient.get<T>(`${Cnf.API_DOMAIN}/ncar-flagship-mapp/driveApi/${path}`, query).then(dataOf);

export interface DriveOffer {
  /** Where the brand offers test drives. */
  provinces: readonly RegionProvince[];
  /**
   * The nearest dealer of the user's city, else of the default city; where that has none, of the brand's first city.
   */
  dealer: AgencyInfo | undefined;
  place: LeadPlace;
  /** What the user had entered shortly before. */
  stored: TestDriveForm | undefined;
}

export async function askForOffer(brandId: Id): Promise<DriveOffer> {
  const sent = await ask<{ cityVos?: SentList<RegionProvince> } | undefined>("getCityList", { brandId });
  // A missing list becomes an empty one at both levels, so the code below can go through provinces
  // and cities without checks.
  const provinces = givenList(sent?.cityVos).map((province) => ({
    ...province,
    children: givenList(province.children),
  }));
  const stored = await storedFormOf(brandId);
  const places = provinces.flatMap((province) => province.children.map((city) => placeOf(city, province)));
  // Matched by name, since the located place has no id of its own city. If the phone says 深圳市 and
  // the brand is there, the listed ids are taken; otherwise the default place is.
  const place = places.find(({ cityName }) => cityName === locatedPlace().cityName) ?? DEFAULT_PLACE;
  const [dealer] = await askForDriveDealers({ brandId, cityId: place.cityId });
  const [fallback] = places;
  // The second request is spared when a dealer was found, or when the brand lists no city to turn
  // to.
  if (dealer || !fallback) return { provinces, place, dealer, stored };
  const [other] = await askForDriveDealers({ brandId, cityId: fallback.cityId });
  // The place moves to the brand's first city even if no dealer is found there either, so dealer
  // and place always belong together.
  return { provinces, place: fallback, dealer: other, stored };
}

/**
 * The brand goes out under the name `id` here, not `brandId`.
 */
export const askForSeries = ({ brandId, merchantId }: TestDriveForm): Promise<DriveSeries[]> =>
  ask<SentList<DriveSeries>>("getCarSerial", { id: brandId, merchantId }).then(listOf);

type ModelFields = Pick<TestDriveForm, "carModelId" | "carModelName" | "selectIndex">;

export async function firstModelOf({
  brandId,
  merchantId,
  carSerialId: serialId,
}: TestDriveForm): Promise<ModelFields> {
  // Without a usable series id there is nothing to ask for, so no request is made.
  if (givenId(serialId) === undefined) return withoutModel(NO_DATA);
  const query = { brandId, merchantId, serialId };
  const years = modelYearsOf(await ask<SentModels<ListedModel> | undefined>("getCarModel", query));
  const group = years[0]?.groups[0];
  const model = group?.items[0];
  if (!group || !model) return withoutModel(NO_DATA);
  // The "0" is the place of `items[0]` within its group, in the same form as the model screen
  // hands back.
  return { carModelId: model.id, carModelName: model.name, selectIndex: [group.key, "0"] };
}

/**
 * `selectIndex` serves only the model screen and is taken out; all other fields are sent, with the
 * channel chosen by platform.
 */
export const sendBooking = ({ selectIndex: _, ...form }: TestDriveForm) =>
  HttpClient.post(
    ApiEndpoints.TESTDRIVE,
    { ...form, channel: os === "ios" ? "DODU_DIZ" : "NCAR_ANDROID" },
    true,
  );

/** What the user is told of a booking's answer. */
export function outcomeOf(answer: ApiEnvelope): string | undefined {
  // Success in other words than these yields undefined, and then the form shows no toast.
  if (isDone(answer)) return answer.msg === "操作成功" ? "预约成功!" : undefined;
  if (answer.msg === "您已经预约过了，无需重复提交！") return "您已经预约过了，无需重复提交!";
  return messageOf(wordless(unsureIfLost(answer)), "预约失败");
}
