import { expect, it } from "vitest";
import { bend } from "../../../../../service/control";
import { ok } from "../../../../../service/types";
import { draw } from "../../../../../test/draw";
import { watchRequests } from "../../../../../test/requests";
import BuyItNowChangeCar from "./BuyItNowChangeCar";

it.each([
  [{ 2023: null, 2024: { "2.0T": [null, { id: 1, name: "豪华型" }] } }, "2024 款2023 款2.0T豪华型"],
  [null, "暂无车型数据"],
  [{ 2024: { "2.0T": {} } }, "重新加载"],
  ["系统维护中", "重新加载"],
])("reads the models of %j", async (models, shown) => {
  bend({ path: "moreCars", refuse: ok(models) });
  expect((await draw(<BuyItNowChangeCar serialId={301} />)).text()).toContain(shown);
});

it("asks nothing when a link names no series", async () => {
  const sent = watchRequests();
  const link: object = { serialId: { a: 1 } };
  const list = await draw(<BuyItNowChangeCar serialId={301} {...link} />);
  await list.shows("暂无车型数据");
  expect(sent).toEqual([]);
});
