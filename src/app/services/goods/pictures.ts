import { givenText, settings } from "@globals";
import type { GoodsDetail, GoodsSku } from "@store/GoodsDetail";

/** The address of the picture that stands in for a missing one. */
export const placeholderPicture = settings.pictureHost + settings.placeholderPicture;

type Pictured = Pick<GoodsDetail & GoodsSku, "imageList"> | undefined;

/** The SKU's first picture, else that of the goods, else the placeholder. */
export const firstPicture = (sku: Pictured, goods?: Pictured): string =>
  givenText(sku?.imageList?.[0]?.url) || givenText(goods?.imageList?.[0]?.url) || placeholderPicture;

/** All pictures of the SKU, else all of the goods; never none. */
export function picturesOf(sku: Pictured, goods: Pictured): string[] {
  const shown = [sku?.imageList, goods?.imageList].find((list) => Array.isArray(list) && list.length > 0);
  return shown?.map((image) => givenText(image?.url) || placeholderPicture) ?? [placeholderPicture];
}

/** The addresses in what should be a list of them. */
export const addressesIn = (sent: unknown): string[] =>
  Array.isArray(sent) ? sent.flatMap((address) => givenText(address) || []) : [];
