/*
 * Draws the two carousels, lets time pass, taps a picture and compares the image addresses and
 * what `onPress` was told. The pages of a carousel are not all there at first, so each test waits
 * before it taps a later one.
 */
import { widgetPictures } from "@assets/widgets";
import { draw, settle } from "@test/draw";
import { pass, stopTimers } from "@test/time";
import { beforeEach, expect, it, vi } from "vitest";
import { BannerPager } from "./BannerPager";
import { SwiperSlideReact } from "./SwiperSlideReact";

// `void` drops the result, because vitest would run a returned function as a cleanup.
beforeEach(() => void stopTimers());

const addresses = (place: HTMLElement) =>
  [...place.querySelectorAll("img")].map((picture) => picture.getAttribute("src"));

it("shows the records' pictures, else the addresses, else the logo, and tells the tapped page's key", async () => {
  const onPress = vi.fn();
  const imgArray = ["/a.svg", "/b.svg", "/c.svg"];
  const view = await draw(<SwiperSlideReact imgSet={[]} imgArray={imgArray} isLoop onPress={onPress} />);
  // Only the first page stands at once, its address widened by the size; the others follow after
  // `pass(600)`.
  expect(addresses(view.place)).toEqual(["/a_600_600.svg"]);
  await pass(600);
  expect(addresses(view.place)).toEqual(["/a_600_600.svg", "/b_600_600.svg", "/c_600_600.svg"]);
  await settle(() => view.place.querySelectorAll("img")[2]?.click());
  // Keys count from zero, so the third picture tells "swiper2".
  expect(onPress).toHaveBeenCalledWith("swiper2");
  // Records win although addresses are given as well.
  await view.redraw(<SwiperSlideReact imgSet={[{ imgUrl: "/record.svg" }]} imgArray={imgArray} />);
  expect(addresses(view.place)).toEqual(["/record_600_600.svg"]);
  await view.redraw(<SwiperSlideReact />);
  expect(addresses(view.place)).toEqual([widgetPictures.logoWide]);
});

it("keeps the banners that a pager was created with, and tells the tapped one's place", async () => {
  const onPress = vi.fn();
  const banners = [{ image: "/a.svg" }, { image: "/b.svg" }];
  const view = await draw(<BannerPager imgSet={banners} imageKey="image" onPress={onPress} />);
  // The late list must change nothing: the first two banners still stand below.
  await view.redraw(<BannerPager imgSet={[{ image: "/late.svg" }]} imageKey="image" onPress={onPress} />);
  await pass(600);
  expect(addresses(view.place)).toEqual(["/a.svg", "/b.svg"]);
  await settle(() => view.place.querySelectorAll("img")[1]?.click());
  expect(onPress).toHaveBeenCalledWith(1);
});
