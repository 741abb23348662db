import { router } from "@platform/router/Router";
import { settle } from "../draw";
import type { drawScene } from "../drawScene";

type Drawn = Awaited<ReturnType<typeof drawScene>>;

/** Replaces a mileage on the app's own keypad. */
export async function typeMileage(screen: Drawn, shown: string, digits: string): Promise<void> {
  await screen.tap(shown);
  for (const _ of shown.replace(/\D/g, "")) await screen.tap("删除");
  for (const digit of digits) await screen.tap(digit);
  await screen.tap("确定");
}

/** Answers for the picker that is shown, as if the user had gone through it. */
export const pick = (...picked: unknown[]) =>
  settle(() => {
    const { callBack, callback = callBack } = router.shown?.params ?? {};
    if (typeof callback !== "function") throw new Error("no picker is shown");
    router.pop();
    callback(...picked);
  });

/** A model as the car picker hands it over. */
export const pickedModel = {
  id: 30401,
  name: "北冕B5 2025款 1.5T 舒适型",
  brandName: "北冕",
  carSerialId: 304,
};
