import { givenId, givenText, type Id, isRecord } from "@globals";
import { type CarPkEntry, holds } from "@store/slices/carpk";

/** What a screen knows of a model that is to be compared. */
export interface CarToCompare {
  id: Id;
  name?: string | undefined;
  brandImgUrl?: string | undefined;
  brandName?: string | undefined;
  checked?: boolean;
}

/** A car joins the list ticked. */
export const tickedEntry = ({
  id,
  name = "",
  brandImgUrl = "",
  brandName = "",
}: CarToCompare): CarPkEntry => ({
  id,
  name,
  checked: true,
  brandImgUrl,
  brandName,
});

/** The cars in what a link or the device has handed over: records with an id, each once. */
export function entriesIn(given: unknown): CarPkEntry[] {
  const entries: CarPkEntry[] = [];
  for (const car of [given].flat().filter(isRecord)) {
    const id = givenId(car.id);
    if (!id || holds(entries, id)) continue;
    const text = (field: keyof CarPkEntry) => givenText(car[field]) ?? "";
    const checked = car.checked === true;
    entries.push({
      id,
      name: text("name"),
      checked,
      brandImgUrl: text("brandImgUrl"),
      brandName: text("brandName"),
    });
  }
  return entries;
}

export const idsOf = (cars: readonly CarPkEntry[]): Id[] => cars.map(({ id }) => id);
export const tickedOf = (cars: readonly CarPkEntry[]): CarPkEntry[] => cars.filter(({ checked }) => checked);

/** The ids in what a link has handed over. */
export const idsIn = (given: unknown): Id[] => [given].flat().flatMap((id) => givenId(id) || []);
