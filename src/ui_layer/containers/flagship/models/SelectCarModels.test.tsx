/*
 * Opens the model picker in both of its modes and checks the address it asks, the order of the
 * years and the model it marks or hands back.
 */
import { router } from "@platform/router/Router";
import { bend } from "@service/control";
import { ok } from "@service/types";
import { drawScene } from "@test/drawScene";
import { watchRequests } from "@test/requests";
import { expect, it, vi } from "vitest";

it("lists a dealer's models by rising year, and hands one back with its place", async () => {
  const model = (id: number) => ({ id, name: `车${id}`, gearbox: "手动", officialPrice: "9万" });
  // JavaScript lists whole-number keys in rising order, so 2017 comes before 2018 although it is
  // written after it.
  bend({
    path: "driveApi/getCarModel",
    refuse: ok({ 2018: { "2.0T": [model(3)] }, 2017: { "1.5L": [model(1), model(2)] } }),
  });
  const sent = watchRequests();
  const callback = vi.fn();
  const screen = await drawScene("SelectCarModels", { serialId: 301, brandId: 3, merchantId: 8, callback });
  await screen.shows("20172018", "车2");
  expect(sent[0]?.url).toMatch(/\?brandId=3&merchantId=8&serialId=301$/);
  await screen.tap("车2");
  // 车2 is the second model of "1.5L", so its place is 1, handed over as text.
  expect(callback.mock.calls).toEqual([[{ ...model(2), selectIndex: ["1.5L", "1"] }]]);
  // The picker has closed itself, and the scene that opened it shows again.
  expect(router.shown?.key).toBe("Opener");
});

it("reads the series' detail in its order, and marks the caller's model", async () => {
  const sent = watchRequests();
  const screen = await drawScene("SelectCarModels", {
    isV2: true,
    serialId: 301,
    merchantId: 0,
    carModelId: 30102,
  });
  await screen.shows("2025款2024款", "8挡手自一体");
  // A merchantId of 0 stands for no dealer and is left out of the address.
  expect(sent[0]?.url).toMatch(/getCarSerialDetail\?carSerialId=301$/);
  const marked = screen.place.querySelector("[aria-label=当前车型]")?.closest("[role=button]");
  expect(marked?.textContent).toContain("2.0T 豪华型");
});
