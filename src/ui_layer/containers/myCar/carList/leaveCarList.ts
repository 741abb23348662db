import { back } from "@globals";
import { router } from "@platform/router/Router";
import type { MyCar } from "@store/slices/mycar";

/** Where a car with a known mileage leads, by jump type. */
const GOALS: Readonly<Record<string, string>> = { 1: "MaintainCenter", 2: "NSelfMainTainPage" };

/** Goes back to whoever asked for a car. The user centre has the list stay open. */
export function leaveCarList(from: string | undefined, jumpType: unknown, { mileage }: MyCar): void {
  if (from === "UserCenter") return;
  const goal = from && ((mileage !== 0 && GOALS[String(jumpType)]) || from);
  const returned = goal && from !== "CarLiveHome" && router.popTo(goal);
  if (!returned) back();
}
