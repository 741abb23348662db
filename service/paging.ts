/** One page of the rows, counted from 1. Number and size are taken as a request brings them. */
export function pageOf<T>(rows: readonly T[], page: unknown, size?: unknown): T[] {
  const from = ((Number(page) || 1) - 1) * sizeOf(size);
  return rows.slice(from, from + sizeOf(size));
}

export const pageCount = ({ length }: readonly unknown[], size: unknown): number =>
  Math.ceil(length / sizeOf(size));

/** The page that a query asks for: our services don't agree on the name of its number. */
export function pageAskedFor<T>(rows: readonly T[], query: URLSearchParams, usualSize = 10): T[] {
  const page = query.get("pageNo") ?? query.get("pageNumber");
  return pageOf(rows, page, Number(query.get("pageSize")) || usualSize);
}

const sizeOf = (asked: unknown): number => Number(asked) || 10;
