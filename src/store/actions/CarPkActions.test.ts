/*
 * Takes a comparison through a real store as a signed-in demo user: the shown list, the service's
 * answer, then the parameters.
 */
import { signInDemoUser } from "@test/signIn";
import { expect, test } from "vitest";
import { createAppStore } from "../createAppStore";
import { fetchCarPk, fetchCarPkRes, hideSameCarPkRes } from "./CarPkActions";

test("the comparison is the shown list, then what the service remembers", async () => {
  signInDemoUser();
  const { dispatch, getState } = createAppStore({});
  const shown = { id: "30201", name: "安澜L7", brandImgUrl: "", brandName: "安澜", checked: true };
  const loaded = dispatch(fetchCarPk([shown]));
  expect(getState().carpk).toEqual({ loading: true, data: [shown] });
  await loaded;
  // The shown car keeps its text id and first place; the service's car follows with a numeric id.
  expect(getState().carpk.data.map(({ id }) => id)).toEqual(["30201", 30102]);

  await dispatch(fetchCarPkRes({ id: [30201, 30102] }));
  dispatch(hideSameCarPkRes(false));
  const { pkRes, needHide } = getState().carpkres;
  expect(pkRes.cars?.map(({ id }) => id)).toEqual([30102, 30201]);
  expect(needHide).toBe(true);
});
