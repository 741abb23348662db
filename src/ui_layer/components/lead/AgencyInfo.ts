import type { Id } from "@globals";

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
}

export const is4S = ({ merchantType }: AgencyInfo): boolean => Number(merchantType) === 1;
