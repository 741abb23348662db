/*
 * Keeps one flag, false at first, which SET_ADDRESS_ADD_TAG overwrites.
 */
import { ActionTypes } from "../ActionTypes";
import { slice } from "./slice";

export const addressTodo = slice(
  { tag: false },
  { [ActionTypes.SET_ADDRESS_ADD_TAG]: (_, { tag }: { tag: boolean }) => ({ tag }) },
);
