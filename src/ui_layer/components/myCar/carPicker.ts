import type { Named } from "@components/yearcard/records";
import { callGiven } from "@globals";
import type { CarBrand } from "@store/slices/selectbrand";

export interface CarSerial {
  id: number;
  name: string;
  imageUrl?: string;
  minOfficialPrice?: string;
  maxOfficialPrice?: string;
}

/** A maker within a brand. */
export interface SubBrand {
  id: number;
  name: string;
  image?: string;
  carSerials?: CarSerial[];
}

/** One trim of a series in one model year, as the model list hands it over. */
export interface CarModel {
  id: number;
  name: string;
  year?: string;
  carSerialId?: number;
  /** The trim's name. */
  version?: string;
  /** The guide price as text, in units of ten thousand yuan. */
  officialPrice?: string;
  /** The displacement with its unit. */
  engine?: string;
  displacement?: number;
  gearbox?: string;
  carLevelId?: number;
  carLevelName?: string;
  /** What is sold of this model, when anything is. */
  productId?: number | string;
  /** Its goods at a fixed price, in the list of one merchant. */
  goodsId?: number | string;
  /** Written by the model list for a year card: the brand and the series that led to it. */
  extendCarData?: { carBrand?: Named; serialData?: Named };
  imageUrl?: string;
  /** Written by the picker: the model's own picture; `imageUrl` then holds the brand's badge. */
  brandImgUrl?: string;
  /** Written by the picker: the maker's name. */
  brandName?: string;
}

/** An entry of the lists of years and displacements of a series. */
export interface SeriesSpecOption {
  key: number | string;
  value: string;
}

/** What the user has picked so far. All steps of one opening write into the same record. */
export interface CarPickerSelection {
  from?: string;
  selectedCallBack?(picked: CarModel | CarPickerSelection): void;
  brand?: CarBrand;
  childBrand?: SubBrand;
  car?: CarSerial;
  /** The search lies between the brand index and the shown step. */
  fromSearch?: boolean;
  engine?: SeriesSpecOption;
  year?: SeriesSpecOption;
}

const DISPLAY_TYPES: Readonly<Record<string, readonly string[]>> = {
  maintain: ["MaintainCenter", "SelfMaintainPage-home", "BeforeMainterance"],
  spray: ["PrintDetail"],
  goods: ["SelectCarCenter"],
  carPK: ["CarPkMain", "CarPk"],
};

/** Which brands and series the services offer to a caller of the picker. */
export const getDisplayType = (from = ""): string =>
  Object.keys(DISPLAY_TYPES).find((type) => DISPLAY_TYPES[type]?.includes(from)) ?? "";

/** Hands the caller what was picked, if it wants to know. */
export function answerCaller(
  { selectedCallBack }: CarPickerSelection,
  picked: CarModel | CarPickerSelection,
) {
  callGiven(selectedCallBack, picked);
}
