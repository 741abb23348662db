/*
 * Closes a map in mid-zoom, then runs the timers left behind, to show that the zoom can still end
 * and the map is removed after it.
 */
import { draw } from "@test/draw";
import { expect, it, onTestFinished, vi } from "vitest";
import { MapView } from "./MapView";

// The map zooms smoothly only in a browser that can.
vi.hoisted(() => {
  // Leaflet looks for these features once, as it loads, so they must be there before the imports
  // run.
  Object.assign(document.documentElement.style, { transition: "" });
  vi.stubGlobal(
    "WebKitCSSMatrix",
    class {
      m11 = 1;
    },
  );
});

it("can be left while it zooms", async () => {
  const center = { latitude: 23.14, longitude: 113.33 };
  const view = await draw(<MapView center={center} markers={[]} tiles="" tileCoordinates="WGS84" />);
  const chart = view.place.querySelector(".leaflet-container");
  // Animation frames stay real, since the zoom starts in one.
  vi.useFakeTimers({ toFake: ["setTimeout"] });
  onTestFinished(() => void vi.useRealTimers());
  await view.tap("放大");
  await new Promise(requestAnimationFrame);
  // Without a zoom under way, the rest would pass and prove nothing.
  expect(chart?.querySelector(".leaflet-zoom-anim")).not.toBeNull();
  await view.close();
  expect(() => vi.runAllTimers()).not.toThrow();
  // The panes go only when the delayed removal has run; unmounting alone leaves them in the
  // detached element.
  expect(chart?.querySelector(".leaflet-pane")).toBeNull();
});
