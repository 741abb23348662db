/*
 * Takes the last street of each county in chinaRegions and climbs from its id through the parents;
 * a county is astray if the three names differ.
 */
import { chinaRegions } from "@components/forms/chinaRegions";
import { expect, it } from "vitest";
import { countyNamed, streetsOf, streetWithId } from "./regions";

it("has streets for every county on the wheels, whose ids lead back to the same names", () => {
  const paths = chinaRegions.flatMap((province) =>
    (province.children ?? []).flatMap((city) =>
      (city.children ?? []).map((county) => [province.name, city.name, county.name] as const),
    ),
  );
  const astray = paths.filter((names) => {
    const county = countyNamed(...names);
    const found = streetWithId((county && streetsOf(county).at(-1)?.id) ?? 0)?.parent;
    return [found?.parent?.parent?.name, found?.parent?.name, found?.name].join() !== names.join();
  });
  // An empty tree would leave nothing astray and pass unnoticed.
  expect(paths.length).toBeGreaterThan(3000);
  expect(astray).toEqual([]);
});
