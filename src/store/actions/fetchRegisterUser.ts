/*
 * Describes the registration request as an action, posting the fields without checking or
 * converting them.
 */
import { ApiEndpoints } from "@network/ApiEndpoints";
import { HttpClient } from "@network/HttpClient";
import { ActionTypes } from "../ActionTypes";
import type { CallApiAction } from "../callApiMiddleware";

export interface Registration {
  mobile: string;
  cityId: number;
  /**
   * Text, like `smsCode`, so that a code with leading zeros keeps them.
   */
  captcha: string;
  channelId: number;
  smsCode: string;
}

/** The slice `user` tells how it went. */
export const fetchRegisterUser = (fields: Registration): CallApiAction => ({
  types: [ActionTypes.USER_REGISTER_FETCH, ActionTypes.USER_REGISTER_SUCC, ActionTypes.USER_REGISTER_FAIURE],
  callAPI: () => HttpClient.post(ApiEndpoints.USER_REGISTER, fields),
});
