/*
 * Builds the address of the comparison page, its parameters, and the card for sharing it. The card
 * uses the same address and parameters as the screen, so a shared link opens the same kind of page
 * for the given ids.
 */
import type { ShareObject } from "@app/services/ShareService";
import { Cnf, givenText, type Id, isRecord, settings } from "@globals";
import { addressOf } from "@network/address";

export const carPkUrl = (): string => `${Cnf.SHARE_DOMAIN}/car_comparison/comparison_details.html`;

export const pageParams = (ids: readonly Id[]) => ({ carModelIds: ids.join("-") });

/** The card for a comparison, from what the page says of its cars. */
export function shareCardOf(told: unknown, ids: readonly Id[]): ShareObject {
  const [first, second] = carsIn(told);
  // A missing name becomes "", so one car named 甲 gives "甲 PK ，" and the fixed words after it.
  const [one = "", other = ""] = [first, second].map((car) => givenText(car?.carSerialName));
  return {
    title: "我在davo对比选车",
    tagName: "TagName",
    description: `${one} PK ${other}，优点一目了然`,
    url: addressOf(carPkUrl(), pageParams(ids)),
    thumbImage:
      givenText(first?.carModelImageUrl) || settings.pictureHost + settings.webPages.comparisonPicture,
  };
}

function carsIn(json: unknown): Record<string, unknown>[] {
  try {
    const cars: unknown = JSON.parse(String(json));
    // An entry that is no record becomes {} instead of being dropped, so the second car can't move
    // up into first place.
    return Array.isArray(cars) ? cars.map((car) => (isRecord(car) ? car : {})) : [];
  } catch {
    return [];
  }
}
