/*
 * Reads codes by way of the album, with the camera out of use. A picture without a code leaves the
 * scene open for another try.
 */
import * as codes from "@platform/codes";
import { drawScreen } from "@test/drawScreen";
import { albumHolds } from "@test/photos";
import { expect, it, vi } from "vitest";
import QRCode from "./QRCode";

it("works by the album without a camera, and hands back only the first code", async () => {
  const callback = vi.fn();
  const { tap, shows, closeScene } = await drawScreen(<QRCode callback={callback} />);
  await shows("无法使用相机");
  const pick = (code: string | undefined) => {
    albumHolds("photo");
    vi.spyOn(codes, "readCode").mockResolvedValueOnce(code);
    return tap("相册");
  };
  await pick(undefined);
  await shows("请重新选择图片二维码");
  await pick("YC1");
  await pick("YC2");
  // `closeScene` is a spy here, so a third pick is still possible; `hasRead` is what drops "YC2".
  expect(callback.mock.calls).toEqual([["YC1"]]);
  expect(closeScene).toHaveBeenCalledOnce();
});
