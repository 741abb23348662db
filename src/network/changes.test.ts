import { bend, hold } from "@service/control";
import { bodiesTo, watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { expect, it, vi } from "vitest";
import { ApiEndpoints } from "./ApiEndpoints";
import { HttpClient } from "./HttpClient";

const save = (id: number) => HttpClient.post(ApiEndpoints.MYCAR_INFO_UPDATE, { id });

it("sends changes of one thing in order, and none of a former user's", async () => {
  signInDemoUser();
  const sent = watchRequests();
  const release = hold({ path: "/updateCar", data: {}, times: 1 });
  const saves = [save(1), save(2)];
  await vi.waitFor(() => expect(sent).toHaveLength(1));
  signInDemoUser();
  saves.push(save(3));
  release();
  await Promise.all(saves);
  expect(bodiesTo(sent, "/updateCar")).toEqual([{ id: 1 }, { id: 3 }]);
});

it("asks again for what has changed since it was asked for", async () => {
  signInDemoUser();
  const sent = watchRequests();
  const release = hold({ path: "/mycar-mapi/list", data: ["old"], times: 1 });
  bend({ path: "/mycar-mapi/list", data: ["new"] }, { path: "/updateCar", data: {} });
  const cars = HttpClient.get(ApiEndpoints.MYCAR_LIST);
  await vi.waitFor(() => expect(sent).toHaveLength(1));
  await save(1);
  release();
  expect((await cars).data).toEqual(["new"]);
});
