import { placeholderPicture } from "@app/services/goods/pictures";
import { type Amount, codeOf, givenText, type Id } from "@globals";

/** What a store sells: a wash, or the painting of one panel. */
export interface ServiceSku {
  /** Names it in a cart request. */
  id: Id;
  /** Names it in a request for prices. */
  skuId?: Id;
  /** The code of a panel. */
  skuNumber?: string;
  name?: string;
  ecPrice?: Amount;
}

/** A store that washes, paints or maintains cars. */
export interface ServiceStore {
  id?: Id;
  name?: string;
  /** In BD-09; missing or 0 where it is not known. */
  latitude?: number | string;
  longitude?: number | string;
  /** "1" for a 4S store; anything else is a community store. */
  merchantType?: Id;
  /** The number of good reviews. */
  positive?: number | string;
  imageList?: readonly string[];
  /** What the lists for paint and maintenance send in place of `imageList`. */
  image?: string | readonly string[];
  provinceName?: string;
  cityName?: string;
  countyName?: string;
  address?: string;
  /** Kilometres from the user. */
  distance?: number | string;
  /** Its washes. */
  skuVos?: readonly ServiceSku[];
  /** What the work that was asked for costs here. */
  totalPrice?: Amount;
}

export const storePictureOf = ({ imageList, image }: ServiceStore): string =>
  givenText([imageList ?? image].flat()[0]) || placeholderPicture;

export const fullAddressOf = ({ provinceName, cityName, countyName, address }: ServiceStore): string =>
  [provinceName, cityName, countyName, address].filter((part) => typeof part === "string").join("");

export const isDealerStore = ({ merchantType }: ServiceStore): boolean => codeOf(merchantType) === 1;
