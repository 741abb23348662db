import { expect, it, vi } from "vitest";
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

it("loads a scene's code again after a failure, and with a fresh page where that can't help", async () => {
  const reload = vi.spyOn(location, "reload").mockImplementation(() => {});
  const online = vi.spyOn(navigator, "onLine", "get").mockReturnValue(false);
  const load = vi.fn().mockRejectedValue(new Error("offline"));
  const router = new Router();
  router.start([["Main", load]]);
  let retry = () => {};
  const { text } = await draw(
    <RouterView
      router={router}
      fault={(again, kind) => {
        retry = again;
        return kind;
      }}
    />,
  );
  expect(text()).toBe("missing");
  online.mockReturnValueOnce(true);
  await settle(() => retry());
  expect([text(), reload.mock.calls.length]).toEqual(["missing", 1]);
  load.mockResolvedValueOnce({ default: () => "there" });
  await settle(() => retry());
  expect([text(), reload.mock.calls.length]).toEqual(["there", 1]);
});
