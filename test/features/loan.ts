import { settle } from "../draw";

/** Drags the slider of this name over these steps, in one go. */
export const slide = (name: string, ...steps: number[]) =>
  settle(() => {
    const slider = sliderOf(name);
    for (const step of steps) {
      slider.value = String(step);
      slider.dispatchEvent(new Event("input", { bubbles: true }));
    }
  });

export function sliderOf(name: string): HTMLInputElement {
  const slider = document.querySelector<HTMLInputElement>(`[type=range][aria-label="${name}"]`);
  if (!slider) throw new Error(`no slider "${name}"`);
  return slider;
}
