import type { Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import type { ApiEnvelope } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";

/** Asks whether an application's car can be booked now. */
export const checkBooking = (applyId: Id) =>
  HttpClient.get<Id | boolean | undefined>(addressOf(ApiEndpoints.VALIDATIONAPPLYGPPDS, { applyId }));

export const canBeBooked = (check: ApiEnvelope): boolean => Number(check.data) === 1;
