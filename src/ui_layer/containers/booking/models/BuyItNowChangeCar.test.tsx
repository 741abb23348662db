/*
 * Checks what the list of models shows for sound, empty and broken answers, which address it asks
 * for different callers, and what it hands over on a pick. The page is drawn against the test
 * service, whose answers bend can replace, and watchRequests records what is sent.
 */
import { bend } from "@service/control";
import { ok } from "@service/types";
import { draw } from "@test/draw";
import { watchRequests } from "@test/requests";
import { expect, it, vi } from "vitest";
import BuyItNowChangeCar from "./BuyItNowChangeCar";

// A year without models is still named, and a null model is skipped. A null answer counts as no
// models, but an object where a list belongs, or a bare text, ends in the offer to reload.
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
  // Typed as object so that the spread may replace 301 with a value that the types forbid.
  const link: object = { serialId: { a: 1 } };
  const list = await draw(<BuyItNowChangeCar serialId={301} {...link} />);
  await list.shows("暂无车型数据");
  expect(sent).toEqual([]);
});

// The last column tells whether 2023 is listed. Only the first caller has the merchant in its
// path, though all rows are drawn with one.
it.each([
  ["BuyItNowPage", "/moreCars/carSerialId/302/mid/21", false],
  ["FloorPriceDetailPage", "//moreCarsWithCheckProduct/carSerialId/302", false],
  ["CarPk", "/moreCars/carSerialId/302?displayType=carPK", true],
  ["CarPkRes", "/moreCars/carSerialId/302", true],
])("lists for %s what it can go on with, and ticks the caller's model", async (changeType, path, unsold) => {
  const sent = watchRequests();
  const list = await draw(
    <BuyItNowChangeCar changeType={changeType} serialId={302} merchantId={21} productId="60202" />,
  );
  await list.shows("2025 款2024 款");
  expect(sent.map(({ url }) => url.split("car-mapi")[1])).toEqual([path]);
  expect(list.text().includes("2023 款")).toBe(unsold);
  const ticks = [...list.place.querySelectorAll("[aria-label=当前车型]")];
  expect(ticks.map((tick) => tick.closest("[role=button]")?.textContent)).toEqual([
    expect.stringContaining("豪华型"),
  ]);
});

it("hands a year card's page the brand and series with the model", async () => {
  const carData = { serialData: { id: 302, name: "安澜L7" } };
  const changeCarFun = vi.fn();
  const list = await draw(
    <BuyItNowChangeCar
      changeType="JoinYearCarPage"
      serialId={302}
      carData={carData}
      changeCarFun={changeCarFun}
    />,
  );
  await list.shows("7挡双离合");
  await list.tap("7挡双离合");
  // toMatchObject lets the model carry further fields, but there must be one call with one
  // argument.
  expect(changeCarFun.mock.calls).toMatchObject([[{ goodsId: 60201, extendCarData: carData }]]);
});
