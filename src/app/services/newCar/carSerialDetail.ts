import type { Amount, Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { getRecord } from "@network/getRecord";
import type { SentList } from "@network/read";

export interface SerialModel {
  carModelId: Id;
  carModelName: string;
  carModelGearbox?: string;
  /** The guide price in yuan, and as text. */
  officialPriceAmount?: Amount;
  officialPrice?: string;
  /** What dealers ask, as text; empty when none sells it. */
  reference?: string;
}

interface EngineGroup {
  engineAndPower?: string;
  carModelDetailList?: SentList<SerialModel>;
}

export interface YearGroup {
  year?: Id;
  carModelList?: SentList<EngineGroup>;
  /** The cheapest model of the year. */
  lowestPrice?: SerialModel;
}

/** A series with its models. Amounts are yuan. */
export interface CarSerialDetail {
  carBrandId?: Id;
  carBrandName?: string;
  carBrandLogoUrl?: string;
  carSerialName?: string;
  carSerialImageUrl?: string;
  carSerialGoupPictrueCount?: number;
  minOfficialPriceAmount?: Amount;
  maxOfficialPriceAmount?: Amount;
  minOilWear?: number | string | undefined;
  maxOilWear?: number | string | undefined;
  carSerialLevelName?: string;
  colorHtmlList?: { name?: string; value?: string }[];
  /** The latest first. */
  carModelYearList?: SentList<YearGroup>;
}

export const askForSerial = (carSerialId: Id, onlyGetLatestYear: boolean): Promise<CarSerialDetail> =>
  getRecord<CarSerialDetail>(addressOf(ApiEndpoints.SELECTCAR_MODEL, { carSerialId, onlyGetLatestYear }));
