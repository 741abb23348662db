/*
 * Gathers the user's inquiries from the pages that the service answers with. A refresh replaces
 * what is held, any other page is appended, and a refused answer counts as a failure that keeps
 * the held data.
 */
import { isSuccess } from "@network/envelope";
import type { InquirySheet } from "@network/InquirySheet";
import { ActionTypes } from "../ActionTypes";
import { type Answered, slice } from "./slice";

export interface InquiryPage {
  inquirys?: InquirySheet[];
  /** How many inquiries the user has in all. */
  count?: number;
}

interface InquiryListState {
  loading: boolean;
  fail: boolean;
  data: InquiryPage;
}

const initial: InquiryListState = { loading: false, fail: false, data: {} };
const fail = () => ({ loading: false, fail: true });

/** The user's inquiries, grown page by page. */
export const myinquirylist = slice(initial, {
  [ActionTypes.MYINQUIRYLIST_FETCH]: () => ({ loading: true }),
  [ActionTypes.GET_MYINQUIRYLIST_SUCC]: (
    { data: held },
    { response, refresh }: Answered<InquiryPage> & { refresh?: boolean },
  ) => {
    if (!isSuccess(response)) return fail();
    const page: InquiryPage = response.data ?? {};
    // With 10 held and 5 sent this gives 15, in that order. Everything else, count included, comes
    // from the newest page.
    const inquirys = [...(held.inquirys ?? []), ...(page.inquirys ?? [])];
    return { loading: false, fail: false, data: refresh ? page : { ...page, inquirys } };
  },
  [ActionTypes.GET_MYINQUIRYLIST_FAILURE]: fail,
});
