/*
 * Asks the geocoder for two points: one in Guangzhou must name the city, and 0,0 must come back
 * without an address.
 */
import { callRoute } from "@test/callRoute";
import { expect, it } from "vitest";
import { routes } from "./city";

it("names the city of a position, and none where a phone without one asks", () => {
  const ask = (location: string) =>
    callRoute(routes, "reverse_geocoding/v3/", { query: new URLSearchParams({ location }) });
  expect(ask("23.1,113.3")).toHaveProperty("result.addressComponent.city", "广州市");
  expect(ask("0,0")).not.toHaveProperty("result.addressComponent");
});
