/*
 * Turns the loosely filled answer about compared cars into a regular table, and filters that table
 * down to the rows that differ. Gaps in the answer become empty lists or empty texts here, so the
 * views can draw without checks of their own.
 */
import { givenText, type Id } from "@globals";
import { listOf, recordOf } from "@network/read";
import type { CarPkResult } from "@store/slices/carpkres";

export interface Parameter {
  title: string;
  isDifferent: boolean;
  /** One a car; empty: it has none. */
  values: string[];
}

export interface Category {
  name: string;
  iconUrl: string | undefined;
  parameters: Parameter[];
}

export interface Matrix {
  cars: { id: Id; name?: string }[];
  categories: Category[];
}

export function matrixOf(sent: CarPkResult | undefined): Matrix {
  const result = recordOf(sent);
  const cars = listOf(result.cars);
  const categories = Object.entries(recordOf(result.items ?? {})).map(([name, category]) => {
    const { iconUrl, titles, data } = recordOf(category.rows);
    // Titles and rows are matched by place. Each row gets exactly one value a car, so a short row
    // is filled up with "". Only an explicit false marks a row as alike; without the flag it
    // counts as different and stays visible.
    const parameters = (data ?? []).map((row, place) => ({
      title: givenText(titles?.[place]) ?? "",
      isDifferent: row.isDifferent !== false,
      values: cars.map((_, column) => givenText(row.data?.[column]) ?? ""),
    }));
    return { name, iconUrl, parameters };
  });
  return { cars, categories };
}

/** A category in which all is alike keeps its header. */
export const differencesOf = (categories: readonly Category[]): Category[] =>
  categories.map((category) => ({
    ...category,
    parameters: category.parameters.filter(({ isDifferent }) => isDifferent),
  }));
