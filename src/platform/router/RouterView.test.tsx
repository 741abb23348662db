import { expect, it } from "vitest";
import { draw, settle } from "../../../test/draw";
import { Router } from "./Router";
import { RouterView } from "./RouterView";

it("lets only the shown scene take taps, also while another one slides over it or away", async () => {
  const router = new Router();
  router.start(["Main", "Goods"].map((key) => [key, async () => ({ default: () => key })]));
  const { place } = await draw(<RouterView router={router} fault={() => null} />);
  const takesTaps = () =>
    [...place.querySelectorAll("section:not([inert])")].map((scene) => scene.getAttribute("data-scene"));
  await settle(() => router.push("Goods"));
  expect(takesTaps()).toEqual(["Goods"]);
  await settle(() => router.pop());
  expect(takesTaps()).toEqual(["Main"]);
});
