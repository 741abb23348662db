import type { MyCar } from "@store/slices/mycar";

/** Brand and series. Some series carry their brand in their own name, which is then not said twice. */
export function carNameOf(
  { brandName, carSerialName }: Pick<Partial<MyCar>, "brandName" | "carSerialName">,
  between = "",
): string {
  if (brandName && carSerialName?.startsWith(brandName)) return carSerialName;
  return [brandName, carSerialName].filter(Boolean).join(between);
}
