import { isSuccess } from "@network/envelope";
import { AccountApi } from "./AccountApi";

/** The number whose account exists, though its first sign-in is still due; also for who steps back and forth. */
let registered = "";

/** Registers a number once. False: refused, or the answer was lost; the account may exist all the same. */
export async function makeAccount(mobile: string, password: string): Promise<boolean> {
  if (registered !== mobile && isSuccess(await AccountApi.register(mobile, password))) registered = mobile;
  return registered === mobile;
}
