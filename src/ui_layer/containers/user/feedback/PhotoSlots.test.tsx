/*
 * Walks one set of photo slots through taking, replacing and removing, with the picker replaced by
 * prepared answers.
 */
import * as photos from "@platform/photos";
import { draw } from "@test/draw";
import { expect, it, vi } from "vitest";
import { PhotoSlots } from "./PhotoSlots";

it("takes, replaces and removes up to three photos", async () => {
  const camera = vi.spyOn(photos, "pickPhotos");
  const { place, tap } = await draw(<PhotoSlots />);
  const shown = () => [...place.querySelectorAll("img")].map((picture) => picture.getAttribute("src"));
  const hasRoom = () => place.querySelector("[aria-label=拍照]") !== null;
  const take = async (slot: string, uri?: string) => {
    // Without a uri the picker answers with no photo, as when the user gives up.
    camera.mockResolvedValueOnce(uri ? [{ uri, fileName: "", file: new File([], uri) }] : []);
    await tap(slot);
  };

  await take("拍照");
  expect(shown()).toEqual([]);
  for (const uri of ["a", "b"]) await take("拍照", uri);
  // The new photo takes the place of the first instead of joining the end.
  await take("更换第1张照片", "c");
  expect([shown(), hasRoom()]).toEqual([["c", "b"], true]);
  await take("拍照", "d");
  // With three photos the slot for taking another is gone; removing one brings it back.
  expect([shown(), hasRoom()]).toEqual([["c", "b", "d"], false]);
  await tap("删除第2张照片");
  expect([shown(), hasRoom()]).toEqual([["c", "d"], true]);
});
