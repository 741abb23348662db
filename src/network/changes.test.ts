/*
 * Checks how HttpClient orders changes and repeats readings that a change has overtaken, then
 * which addresses the patterns in THINGS match. Held answers fix the order of events: a request
 * stays open until the test releases it.
 */
import { PATIENCE_MS } from "@platform/patience";
import { bend, hold } from "@service/control";
import { bodiesTo, watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { pass, stopTimers } from "@test/time";
import { expect, it, vi } from "vitest";
import { routes } from "../../service";
import { ApiEndpoints } from "./ApiEndpoints";
import { THINGS } from "./changes";
import { HttpClient } from "./HttpClient";

const save = (id: number) => HttpClient.post(ApiEndpoints.MYCAR_INFO_UPDATE, { id });

it("sends changes of one thing in order, and none of a former user's", async () => {
  signInDemoUser();
  const sent = watchRequests();
  // Only the first change is held, so the second has to wait for its turn behind it.
  const release = hold({ path: "/updateCar", data: {}, times: 1 });
  const saves = [save(1), save(2)];
  await vi.waitFor(() => expect(sent).toHaveLength(1));
  // The new sign-in comes while change 1 is on its way and change 2 still waits. The first has
  // been sent already, the second is dropped, and the third belongs to the new user.
  signInDemoUser();
  saves.push(save(3));
  release();
  await Promise.all(saves);
  expect(bodiesTo(sent, "/updateCar")).toEqual([{ id: 1 }, { id: 3 }]);
});

it.each(["begins and ends", "has hung, and ends"])(
  "asks again when a change %s while the answer is on its way",
  async (when) => {
    signInDemoUser();
    stopTimers();
    const sent = watchRequests();
    const endChange = hold({ path: "/updateCar", data: {}, times: 1 });
    // The first reading is held with "old", and a repeated one gets "new", so the final data shows
    // whether the client asked again.
    const answer = hold({ path: "/mycar-mapi/list", data: ["old"], times: 1 });
    bend({ path: "/mycar-mapi/list", data: ["new"] });
    // In the hung case the change starts before the reading; otherwise this is false and the
    // change starts further down.
    const hung = when.includes("hung") && save(1);
    const cars = HttpClient.get(ApiEndpoints.MYCAR_LIST);
    // A reading waits for a running change only so long. After this time it has been sent,
    // although the hung change has not ended.
    await pass(PATIENCE_MS);
    expect(sent.at(-1)?.url).toBe(ApiEndpoints.MYCAR_LIST);
    const change = hung || save(1);
    // The change ends before the held answer is released, so that answer may predate it and must
    // not be used.
    endChange();
    await change;
    answer();
    expect((await cars).data).toEqual(["new"]);
  },
);

/** The addresses that a pattern names, by what stands behind the name of their service. */
const namedBy = (pattern: RegExp) =>
  routes
    .map(({ parts }) => parts.join("/"))
    .filter((path) => pattern.test(path))
    .map((path) => path.split("/").slice(3).join("/"))
    .sort()
    .join(" ");

// Each line lists the changes of one thing, then the readings they overtake. Names are sorted, so
// the order of routes doesn't matter, but a renamed route or a pattern that matches too much
// alters the text.
it("finds each change, and each reading that it overtakes, under the address that it has", () => {
  expect(THINGS.map(({ changes, readings }) => `${namedBy(changes)} > ${namedBy(readings)}`)).toEqual([
    "addMyCar deleteCar setDefault/:id updateCar updateCarByItem > detail/:id list myDefaultCar",
    "create delete/:id setDefault/:id update > list",
    "update > custInfo",
    "uploadAndUpdateImageUrl > custInfo",
    "addCar addCarList delete order update/quantity updateStatus > cartCount cartInfoView",
    "exchangeCoupon/:code getCouponCodes issueCouponCode > availableCoupons list",
    "add remove removeById > checkFavorite",
    "ilike/:id ilike/articlecommit/:id/:commentId > getCommentLikeVisits/:id isMyLike/:id",
    "followApi/follow followApi/unFollow > getBrandAreaFollowInfo",
    "cancelOrder checkReceipt deleteOrder updateStatus > orderDetail/:id orderlist/v2",
  ]);
});
