/** The keys in the order of their first appearance, each with its items. */
export function groupedBy<T, K>(items: readonly T[], keyOf: (item: T) => K): [K, T[]][] {
  const groups = new Map<K, T[]>();
  for (const item of items) groups.set(keyOf(item), [...(groups.get(keyOf(item)) ?? []), item]);
  return [...groups];
}

/** The item whose turn it is, where the list begins again after its last one. */
export function inTurn<T>(list: readonly T[], turn: number): T {
  const item = list.at(turn % list.length);
  if (item === undefined) throw new Error("an empty list has no turns");
  return item;
}

/** The one of the known words that a table names. A misspelt one stops the service as it loads. */
export function oneOf<T extends string>(known: readonly T[], word: string | undefined): T {
  const found = known.find((one) => one === word);
  if (!found) throw new Error(`"${word}" is none of ${known.join(", ")}`);
  return found;
}

export const keysOf = <K extends string>(table: Readonly<Record<K, unknown>>): K[] =>
  Object.keys(table).filter((key): key is K => key in table);
