/*
 * Checks in what order `bringAhead` begins its loads, and that `holdPictures` takes `src` off and
 * gives it back. A load stays open until `end` is called with its name, so `begun` shows whether
 * another was started meanwhile.
 */
import { expect, it, vi } from "vitest";
import { bringAhead } from "./ahead";
import { beginInteraction } from "./interactions";
import { holdPictures } from "./view/Picture";

it("brings one thing at a time, the newest wish first, and nothing while a scene waits for its code", async () => {
  const begun: string[] = [];
  const ends = new Map<string, () => void>();
  const load = (name: string) => () => {
    begun.push(name);
    return new Promise<void>((done) => ends.set(name, done));
  };
  const end = (name: string) => ends.get(name)?.();
  const lost = () => Promise.reject(new Error("lost"));

  const stop = bringAhead(load("a"), load("b"), load("never"));
  await vi.waitFor(() => expect(begun).toEqual(["a"]));
  bringAhead(load("c"), lost, load("given up"));
  // Begun before "a" ends, so that the next load has to wait for `arrive`.
  const arrive = beginInteraction();
  end("a");
  await new Promise((later) => setTimeout(later));
  expect(begun).toEqual(["a"]);
  arrive();
  await vi.waitFor(() => expect(begun).toEqual(["a", "c"]));
  end("c");
  // The failure of `lost` empties its asker's list, "given up" with it, so the older asker's "b"
  // is next.
  await vi.waitFor(() => expect(begun).toEqual(["a", "c", "b"]));
  stop();
  end("b");
  bringAhead(load("d"));
  await vi.waitFor(() => expect(begun).toEqual(["a", "c", "b", "d"]));
  // The queue belongs to the module, and an open load would hold up whatever is brought after it.
  end("d");
});

it("takes pictures that are on their way off the line, and lets them come later", () => {
  const pictures = [false, true].map((complete) => {
    const picture = document.body.appendChild(document.createElement("img"));
    picture.setAttribute("src", "/car.svg");
    Object.defineProperty(picture, "complete", { value: complete });
    return picture;
  });
  const held = () => pictures.map((picture) => !picture.hasAttribute("src"));
  const release = holdPictures();
  expect(held()).toEqual([true, false]);
  release();
  expect(held()).toEqual([false, false]);
});
