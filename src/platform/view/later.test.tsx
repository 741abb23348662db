/*
 * Draws a part whose load always rejects and checks that it ends in a button that reloads the
 * page, without a second try at loading.
 */
import { draw } from "@test/draw";
import { Suspense } from "react";
import { expect, it, onTestFinished, vi } from "vitest";
import { setTransport } from "../transport";
import { later } from "./later";

it("offers a fresh page in place of a part that the server no longer has", async () => {
  // Stubbed, since a real reload would take the running test away with it.
  const reload = vi.spyOn(location, "reload").mockReturnValue();
  setTransport(async () => ({ ok: true, status: 200, text: "" }));
  onTestFinished(() => setTransport());
  const load = vi.fn().mockRejectedValue(new Error("404"));
  const Part = later(load);
  const view = await draw(
    <Suspense>
      <Part />
    </Suspense>,
  );
  await view.shows("重新加载");
  await view.tap("重新加载");
  await vi.waitFor(() => expect(reload).toHaveBeenCalledOnce());
  expect(load).toHaveBeenCalledOnce();
});
