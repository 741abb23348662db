/*
 * Checks where the strip of cars snaps, how the details of two cars are paired, what the detail
 * popup shows and how a row holds its tick. The pairing test puts its own answer in place of the
 * service's, and the component tests draw the real components and read what is on the screen.
 */
import { bend } from "@service/control";
import { ok } from "@service/types";
import { draw, settle } from "@test/draw";
import { createRef } from "react";
import { expect, it, vi } from "vitest";
import { CarPkParamDetailPopup } from "./CarPkParamDetailPopup";
import { CarPkSwipeRow } from "./CarPkRow";
import { askForParamDetail } from "./paramDetail";
import { CARD, snapOf } from "./stripRow";

it.each([
  [1.3, false, 4, 2],
  [1.3, true, 4, 1],
  [2.4, false, 3, 2],
  [-0.2, true, 3, 0],
  [1.001, false, 4, 1],
])("snaps the strip at %d cards (back: %s, %d cars) to %d", (at, isBack, cars, to) => {
  // Going forward 1.3 rounds up to 2, going back it rounds down to 1. From 2.4 it would be 3, but
  // three cars end at card 2; 1.001 counts as 1 while it is less than a pixel off.
  expect(snapOf(at * CARD, isBack, cars)).toBe(to * CARD);
});

it("pairs two cars' options by name, and shows nothing without both cars", async () => {
  const having = (...names: string[]) => ({
    paramsChiName: "安全",
    configMap: {
      4: { listType: 2, carParamsConfigSubModels: names.map((attr) => ({ paramsChiName: attr, attr })) },
    },
  });
  bend({ path: "getParamsConfigDetail", refuse: ok({ 1: having("气囊"), 2: having("雷达", "气囊") }) });
  const rows = [
    { name: "气囊", left: "气囊", right: "气囊" },
    { name: "雷达", right: "雷达" },
  ];
  expect(await askForParamDetail(1, 2, 4)).toMatchObject([{ kind: "options", title: "安全", rows }]);
  // The answer has no car 3, so there is nothing to pair.
  expect(await askForParamDetail(1, 3, 4)).toEqual([]);
});

it("sets the name of a value between the two cars' values", async () => {
  const popup = createRef<CarPkParamDetailPopup>();
  const screen = await draw(<CarPkParamDetailPopup ref={popup} />);
  await settle(() => popup.current?.showView(30102, 30201, 2));
  await screen.shows("车身", "4695长度(mm)4868");
});

it("keeps a row's own tick until its host hands over another", async () => {
  const onSelect = vi.fn();
  const rowData = { id: 1, name: "车1", brandName: "", brandImgUrl: "", checked: false };
  const row = await draw(<CarPkSwipeRow rowData={rowData} onSelect={onSelect} />);
  const ticked = () => row.place.querySelector("[role=checkbox]")?.getAttribute("aria-checked");
  await row.tap("车1");
  expect([ticked(), onSelect.mock.calls]).toEqual(["true", [[true]]]);
  // The same rowData comes again, so it is `selected` that takes the row's own tick away.
  await row.redraw(<CarPkSwipeRow rowData={rowData} selected={false} />);
  expect(ticked()).toBe("false");
});
