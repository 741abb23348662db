import { nativeModule } from "./registry";

/** Draws a part of the app into a file. No browser can do that with a page of another host. */
interface ViewShot {
  /** The element as it is laid out, also what of it is out of view. Answers the address of the file. */
  capture(element: Element, options: { format: "jpg"; quality: number; result: "tmpfile" }): Promise<string>;
}

declare module "./registry" {
  interface NativeModules {
    ViewShot: ViewShot;
  }
}

export const canCapture = (): boolean => nativeModule("ViewShot") !== undefined;

export async function captureView(element: Element | null): Promise<string> {
  const module = nativeModule("ViewShot");
  if (!module || !element) throw new Error("There is nothing to capture.");
  return module.capture(element, { format: "jpg", quality: 1, result: "tmpfile" });
}
