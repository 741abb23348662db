/*
 * Mounts `SelectCars` in a router with three empty scenes, and records the scenes pushed and the
 * requests sent. The cases check where a tap on a series leads for two different callers, and what
 * the caller gets back once a model is chosen.
 */
import { router, type SceneRecord } from "@platform/router/Router";
import { draw, settle } from "@test/draw";
import { watchRequests } from "@test/requests";
import { createRef } from "react";
import { expect, it, vi } from "vitest";
import type { CarPickerSelection } from "./carPicker";
import SelectCars from "./SelectCars";

async function open(from: string, selection: CarPickerSelection) {
  const opened: SceneRecord[] = [];
  const blank = async () => ({ default: () => null });
  router.start(
    ["MainScreen", "BuyItNowChangeCar", "SearchCarList"].map((key) => [key, blank]),
    (action) => action.type === "push" && opened.push({ ...action.params, scene: action.key }),
  );
  // Set up before the drawer is drawn, so that its first request is recorded too.
  const sent = watchRequests();
  const list = createRef<SelectCars>();
  const drawer = await draw(<SelectCars ref={list} from={from} />);
  const show = (next: CarPickerSelection) => settle(() => list.current?.showCars(next));
  await show(selection);
  return {
    ...drawer,
    show,
    opened,
    asked: () => sent.map(({ url }) => new URL(url).pathname + new URL(url).search),
  };
}

const brand = { id: 3, name: "驰岳", logoUrl: "chiyue.svg" };

it("hands a model over with the brand's badge and the maker's name", async () => {
  const selectedCallBack = vi.fn();
  const { tap, show, opened, asked } = await open("CarPkRes", { brand, selectedCallBack });
  expect(asked()).toEqual(["/ncar-main-mapp/brand-mapi/subBrandAndCarSerial/brandId/3"]);
  await tap("驰岳T9");
  // The series already carries the mark, so this second tap opens nothing and one scene is
  // expected for both.
  await tap("驰岳T9");
  expect(opened).toEqual([
    expect.objectContaining({ scene: "BuyItNowChangeCar", changeType: "CarPkRes", serialId: 391 }),
  ]);
  const model = { id: 39101, name: "驰岳T9", imageUrl: "pickup.svg" };
  const { changeCarFun } = opened[0] ?? {};
  // Plays the part of the model scene, which would call this function with the chosen model.
  if (typeof changeCarFun === "function") changeCarFun(model);
  // The model's own picture moves to `brandImgUrl`, the brand's badge takes its place in
  // `imageUrl`, and the name comes from the maker, not from the brand.
  const handed = { ...model, imageUrl: "chiyue.svg", brandImgUrl: "pickup.svg", brandName: "驰岳皮卡" };
  expect(selectedCallBack.mock.calls).toEqual([[handed]]);
  // Showing the cars again clears the mark, so the same series opens a second scene.
  await show({ brand });
  await tap("驰岳T9");
  expect(opened).toHaveLength(2);
});

it("leads the car finder to the cars on sale, at every tap", async () => {
  const { tap, opened, asked } = await open("SelectCarCenter", {
    brand,
    selectedCallBack: "text of a web page" as never,
  });
  expect(asked()[0]).toMatch(/\?displayType=goods$/);
  await tap("驰岳X3");
  // For this caller a repeated tap is not held back, hence two equal records.
  await tap("驰岳X3");
  const found = {
    scene: "SearchCarList",
    from: "SelectCarCenter",
    selecrSeverItemIndex: 0,
    carSerialId: 390,
  };
  expect(opened).toEqual([found, found]);
});
