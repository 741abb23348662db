/*
 * Checks that a gift picture shows the first time and not again, though the controller is drawn
 * anew for each offer.
 */
import { AdvertisementService } from "@app/services/adverts/AdvertisementService";
import { SettingStorage } from "@network/SettingStorage";
import { draw, settle } from "@test/draw";
import { expect, it, vi } from "vitest";
import { GiftAdController } from "./GiftAdController";

// Prefetching succeeds at once, as "a" and "b" lead to no real picture.
vi.mock("@platform/view/Picture", async (real) => ({
  ...(await real<object>()),
  prefetchPicture: async () => true,
}));

it("offers each picture once", async () => {
  await SettingStorage.delete("KEYS_GIFT_ADVER_VIEW");
  const gift = vi.spyOn(AdvertisementService, "getGiftAd");
  const offers = async (imgUrl: string) => {
    gift.mockResolvedValue({ imgUrl, jump: { pageId: "3002" } });
    const page = await draw(<GiftAdController />);
    await settle();
    const shown = page.place.querySelector("img") !== null;
    await page.close();
    return shown;
  };
  // The calls run one after another, so the second "a" meets what the first left stored.
  expect([await offers("a"), await offers("a"), await offers("b"), await offers("b")]).toEqual([
    true,
    false,
    true,
    false,
  ]);
});
