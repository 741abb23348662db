import type { AdPositionData } from "@app/services/adverts/adverts";
import { mainTabs } from "./mainTabs";

/** A tab's icon as the operators have it: usual and selected. */
export type ServerIcon = readonly [normal: string, selected: string];
type Position = AdPositionData[string];

/** The icons by tab; nothing unless every tab has both. */
export function serverIconsOf(normal: Position, selected: Position): ServerIcon[] | undefined {
  const icons = mainTabs.flatMap((_, index): ServerIcon[] => {
    const pair = [normal?.items?.[index]?.imgUrl, selected?.items?.[index]?.imgUrl] as const;
    return pair[0] && pair[1] ? [[pair[0], pair[1]]] : [];
  });
  return icons.length === mainTabs.length ? icons : undefined;
}
