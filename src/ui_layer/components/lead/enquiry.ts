import type { Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { HttpClient } from "@network/HttpClient";
import type { AgencyInfo } from "./AgencyInfo";

export interface LeadContact {
  linkman: string;
  mobile: string;
}

export interface LeadCar {
  brandId: Id;
  brandName: string;
  carSerialId: Id;
  carSerialName: string;
  carModelId: Id;
  carModelName: string;
}

export interface LeadPlace {
  provinceId: Id;
  provinceName: string;
  cityId: Id;
  cityName: string;
}

/** A question for a price. The dealers' pages name their channel, the catalogue names the buyer's place. */
export interface AgencyEnquiry extends LeadCar, LeadContact, Partial<LeadPlace> {
  merchantIds: Id[];
  merchantNames: string[];
  channel?: string;
}

/** The two lists of an enquiry, made from one so that each id goes out with its own name. */
export const addressedTo = (dealers: readonly AgencyInfo[]) => ({
  merchantIds: dealers.map(({ id }) => id ?? ""),
  merchantNames: dealers.map(({ name }) => name ?? ""),
});

export const sendEnquiry = (enquiry: AgencyEnquiry) =>
  HttpClient.post(ApiEndpoints.AGENCY_CAR_ENQUIRY, enquiry);
