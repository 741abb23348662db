/** Lets screen readers and the keyboard begin at a scene's title, or at its top where it has none. */
export function focusTitle(scene: HTMLElement): void {
  if (isTaken(scene)) return;
  for (const place of [...scene.querySelectorAll<HTMLElement>("[role=heading]"), scene]) {
    place.focus({ preventScroll: true });
    // The title of a hidden page takes none.
    if (document.activeElement === place) return;
  }
}

/** A field of the scene keeps the focus, and so does an alert above all scenes. */
function isTaken(scene: HTMLElement): boolean {
  const holder = document.activeElement;
  if (!holder || holder === document.body || holder === scene) return false;
  return scene.contains(holder) || !holder.closest("[data-scene]");
}
