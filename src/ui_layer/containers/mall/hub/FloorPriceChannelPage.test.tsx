/*
 * Tests the floor-price page by drawing the whole scene against a service whose answers can be
 * held back or bent. `open` waits for the brands, which also fills the memory of first brands that
 * outlives a page. The cases cover late answers, empty answers and the choice of what a pressed
 * car opens.
 */
import { router } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { catchOpenings } from "@test/navigation";
import { expect, it } from "vitest";

async function open() {
  const screen = await drawScene("FloorPriceChannelPage");
  await screen.shows("热门品牌");
  return screen;
}

it("shows the series of the brand pressed last, and opens their floor prices", async () => {
  const screen = await open();
  // Only the first request is held, so the second brand can answer before it.
  const release = hold({ path: "subBrandAndCarSerial", times: 1 });
  await screen.tap("秋津");
  await screen.tap("关闭");
  await screen.tap("德朗克");
  await screen.shows("华晖德朗克");
  // The first brand's answer arrives last and must not replace the series on show.
  await settle(release);
  expect(screen.text()).not.toContain("广汇秋津");
  await screen.tap("德朗克U30");
  expect(router.shown).toMatchObject({
    key: "SearchCarList",
    params: { selecrSeverItemIndex: 0, carSerialId: 309 },
  });
});

it("says so when a brand has no series", async () => {
  const screen = await open();
  bend({ path: "subBrandAndCarSerial", data: null });
  await screen.tap("秋津");
  expect(await screen.told()).toBe("无数据");
});

it("keeps the first brands of the run, and opens a car without a jump by its product", async () => {
  // This first page stores the usual brands; the bent answer below must not displace them.
  await (await open()).close();
  const brands = [{ subText: "热门品牌ID" }, { carSerialName: "新品牌" }, {}];
  // The first car opens by its product, the second has nothing to open, and the third lacks the
  // `type` key, so only its picture is drawn.
  const cars = [
    { type: null, text: "甲", productId: 60102, cityId: 2 },
    { type: null, text: "乙" },
    { text: "只是图片" },
  ];
  // Floor 4 draws the stored brands without items of its own, and floor 9 is dropped as unknown.
  const floors = [{ index: 2, items: cars }, { index: 3, items: brands }, { index: 4 }, { index: 9 }];
  bend({ path: "C2BBuyCar", data: { floors } });
  const screen = await open();
  expect(screen.text()).toContain("秋津");
  expect(screen.text()).not.toMatch(/新品牌|只是图片|更多/);

  const opened = catchOpenings();
  // Tapped first to prove that it adds no call to the list.
  await screen.tap("乙");
  await screen.tap("甲");
  expect(opened.mock.calls).toEqual([["FloorPriceDetailPage", { cityId: 2, productId: 60102 }]]);
});

it("says so when its floors hold no cars", async () => {
  bend({
    path: "C2BBuyCar",
    data: {
      floors: [
        { index: 1, items: [] },
        { index: 2, items: null },
      ],
    },
  });
  await (await drawScene("FloorPriceChannelPage")).shows("暂无可询价的车型");
});
