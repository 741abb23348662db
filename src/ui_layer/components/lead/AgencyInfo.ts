import type { Id } from "@globals";
import { codeOf } from "@globals";

/** A dealer. Each service fills other fields of it. */
export interface AgencyInfo {
  id?: Id | undefined;
  name?: string | undefined;
  address?: string | undefined;
  /** May hold "-". */
  mobile?: string | undefined;
  /** 1, as a number or as text, for a 4S shop. */
  merchantType?: Id | undefined;
  /** Set by the screen that lists the dealer, never by a service. */
  brandId?: Id | undefined;
  /** Kilometres in a list; a text that ends in "km" in the dealer's own record. */
  distance?: number | string;
  /** The score in a list, and in the dealer's own record. */
  positive?: number;
  allScore?: number;
  couponCount?: number | string;
  imageList?: string[];
  /** Sent as JSON text. */
  extraInfo?: string | AgencyExtraInfo | undefined;
  /** Only dealers that take the year card have them. */
  businessHours?: string[] | string;
  describe?: string;
}

export interface AgencyExtraInfo {
  basic?: { merchImages?: string[] };
  address?: { cityId?: Id };
}

export const is4S = ({ merchantType }: AgencyInfo): boolean => codeOf(merchantType) === 1;
