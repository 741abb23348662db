/*
 * Builds four slices for requests that report their outcome to the user from within the reducer.
 * For each, told makes the handlers for asking, success and failure, and the slice's table ties
 * them to its action types. Since a message goes out while the action is reduced, handling an
 * outcome action twice would show it twice.
 */
import { HelperUtils } from "@globals";
import { isSuccess } from "@network/envelope";
import { showAlert } from "@platform/overlay/alert";
import { ActionTypes } from "../ActionTypes";
import type { FetchSliceState } from "./fetchSlice";
import { type Answered, slice } from "./slice";

type Fields = Readonly<Record<string, unknown>>;

/** A request whose outcome the user is told at once. What the service refused changes nothing. */
function told<Granted extends object>(
  granted: Granted,
  tell: (text: string) => void,
  success: string,
  failure: (answer: string) => string,
) {
  // The void makes the transition give back undefined, which slice takes as no change. The whole
  // answer is handed to failure as JSON text.
  const fail = (_: unknown, { response }: Answered<Fields>) => void tell(failure(JSON.stringify(response)));
  return {
    ask: () => ({ loading: true }),
    fail,
    succeed(state: unknown, action: Answered<Fields>) {
      // A request can come through and still be refused by the service; that case takes the same
      // path as a failed one.
      if (!isSuccess(action.response)) return fail(state, action);
      tell(success);
      // Merges the granted fields, such as hasLogin: true, and replaces data whole.
      return { ...granted, loading: false, data: action.response.data };
    },
  };
}

const inTitle = (title: string) => showAlert({ title });
const atStart: FetchSliceState<Fields> = { loading: false, data: {} };

const registration = told({ hasRegist: true }, inTitle, "注册成功", (answer) => `注册失败${answer}`);
const unregistered: FetchSliceState<Fields> & { user: Fields; hasRegist: boolean } = {
  loading: false,
  user: {},
  hasRegist: false,
};
export const user = slice(unregistered, {
  [ActionTypes.USER_REGISTER_FETCH]: registration.ask,
  [ActionTypes.USER_REGISTER_SUCC]: registration.succeed,
  [ActionTypes.USER_REGISTER_FAIURE]: registration.fail,
});

const signIn = told({ hasLogin: true }, inTitle, "登录成功", (answer) => `登录失败${answer}`);
export const login = slice(
  { ...atStart, hasLogin: false },
  {
    [ActionTypes.USER_LOGIN_FETCH]: signIn.ask,
    [ActionTypes.USER_LOGIN_SUCC]: signIn.succeed,
    [ActionTypes.USER_LOGIN_FAIURE]: signIn.fail,
  },
);

/**
 * Grants no flag, so a success shows only in data and loading.
 */
const phoneCode = told(
  {},
  HelperUtils.alert,
  "获取手机验证码成功",
  (answer) => `获取手机验证码失败${answer}`,
);
export const phone_verify_code = slice(atStart, {
  [ActionTypes.PHONE_VERIFY_CODE_FETCH]: phoneCode.ask,
  [ActionTypes.PHONE_VERIFY_CODE_SUCC]: phoneCode.succeed,
  [ActionTypes.PHONE_VERIFY_CODE_FAIURE]: phoneCode.fail,
});

/**
 * Ignores the answer, so the user sees the bare text without the JSON.
 */
const shopList = told({}, inTitle, "成功", () => "失败");
export const shop_carlife_list = slice(atStart, {
  [ActionTypes.SHOP_CARLIFE_LIST_FETCH]: shopList.ask,
  [ActionTypes.SHOP_CARLIFE_LIST_SUCC]: shopList.succeed,
  [ActionTypes.SHOP_CARLIFE_LIST_FAIURE]: shopList.fail,
});
