// The comparison list between the store, the device and the account. Bind these like action creators.
import { HelperUtils, LogErr, STORAGE } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { isDone } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { restoreUser } from "@network/restoreUser";
import { COMPARISON_KEY, SessionStore } from "@network/SessionStore";
import { clock } from "@platform/clock";
import type { Stop } from "@platform/stop";
import { unchanged } from "@platform/unchanged";
import { addCarPk, fetchCarPk } from "@store/actions/CarPkActions";
import { withAnswer } from "@store/actions/withAnswer";
import type { Operation } from "@store/createAppStore";
import type { CarPkEntry } from "@store/slices/carpk";
import { type CarToCompare, entriesIn, idsOf, tickedEntry } from "./entries";

const SAVE_MS = 500;

/** The save outlives the screen that asked for it. */
let waitingSave: { stop: Stop; posts: boolean } | undefined;
/** The sign-in whose account's list is merged in. Any other post would wipe that list. */
let mergedFor: number | undefined;

/** Fills an empty list from the device, and answers the list. */
export const restoreComparison =
  (): Operation<Promise<readonly CarPkEntry[]>> => async (dispatch, getState) => {
    const listed = () => getState().carpk.data;
    // While a save waits, the device still holds what the user has deleted.
    if (listed().length > 0 || waitingSave) return listed();
    const isSameUser = unchanged(SessionStore.session);
    const stored = await STORAGE.load({ key: COMPARISON_KEY }).catch(() => []);
    if (isSameUser()) dispatch(addCarPk(entriesIn([listed(), stored].flat())));
    return listed();
  };

/** Makes the list whole: these cars, then the phone's, then the account's. Saves nothing. False: these can't be had. */
export const loadComparison =
  (first: readonly CarToCompare[] = []): Operation<Promise<boolean>> =>
  async (dispatch, getState) => {
    await Promise.all([restoreUser(), dispatch(restoreComparison())]);
    dispatch(addCarPk(first.map(tickedEntry)));
    if (!HelperUtils.isLogin()) return true;
    const session = SessionStore.session();
    mergedFor = undefined;
    await dispatch(
      withAnswer(fetchCarPk)(getState().carpk.data, (answer) => {
        if (isDone(answer) && Array.isArray(answer.data ?? [])) mergedFor = session;
      }),
    );
    return isMerged() || !HelperUtils.isLogin();
  };

/** Puts a car at the head of the list, and keeps the list on the device. */
export const collectCar =
  (car: CarToCompare): Operation =>
  (dispatch) => {
    dispatch(addCarPk([tickedEntry(car)]));
    dispatch(saveSoon(false));
  };

/** Keeps the list on the device and in the account. */
export const setMyCarPk = (): Operation => saveSoon(true);

/** Tells the account at once. */
export const postComparison = (): Operation<Promise<void>> => async (dispatch, getState) => {
  if (!isMerged()) await dispatch(loadComparison());
  post(getState().carpk.data);
};

export function storeComparison(data: readonly CarPkEntry[]): void {
  STORAGE.replace({ key: COMPARISON_KEY, data }).catch((error) => LogErr(COMPARISON_KEY, error));
}

const saveSoon =
  (toAccount: boolean): Operation =>
  (_, getState) => {
    const posts = toAccount || waitingSave?.posts === true;
    waitingSave?.stop();
    const stop = clock.after(SAVE_MS, () => {
      waitingSave = undefined;
      const { data } = getState().carpk;
      storeComparison(data);
      if (posts) post(data);
    });
    waitingSave = { stop, posts };
  };

const isMerged = () => HelperUtils.isLogin() && mergedFor === SessionStore.session();

function post(cars: readonly CarPkEntry[]): void {
  if (isMerged()) HttpClient.post(ApiEndpoints.SETMY_CARPK, { carModelIds: idsOf(cars).join(",") }, true);
}
