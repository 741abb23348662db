import { backTo } from "@globals";
import { events } from "@platform/events";

declare module "@platform/events" {
  interface EventPayloads {
    /** Selects a tab of the main screen. */
    mainScreenSelect: number;
    /** Selects a column of the discover tab. */
    discoveryColumnIndex: number;
  }
}

export const MainTab = { home: 0, newCar: 1, discover: 2, carLife: 3, userCentre: 4 } as const;

/** A number that may have come as text; 0 when it is none. */
const placeOf = (value: unknown): number => Number(value) || 0;

/** Closes what lies over the main screen and shows one of its tabs. */
export function showMainTab(tab: unknown): void {
  backTo("MainScreen");
  events.emit("mainScreenSelect", placeOf(tab));
}

/** The column that a jump has named last, for a discover tab whose code comes after it. */
export let namedColumn = 0;

export function showDiscoverColumn(column: unknown): void {
  namedColumn = placeOf(column);
  events.emit("discoveryColumnIndex", namedColumn);
}
