/*
 * Has the shell draw an element's rectangle into a JPEG file. `canCapture` tells beforehand
 * whether that is possible; `captureView` rejects without the module or the element.
 */
import { nativeModule } from "./registry";

export const canCapture = (): boolean => nativeModule("ViewShot") !== undefined;

export async function captureView(element: Element | null): Promise<string> {
  const module = nativeModule("ViewShot");
  if (!module || !element) throw new Error("There is nothing to capture.");
  const { x, y, width, height } = element.getBoundingClientRect();
  return module.capture({ x, y, width, height }, { format: "jpg", quality: 1, result: "tmpfile" });
}
