/*
 * Opens the picker, taps one of its choices and checks what reaches `pickPhotos` and the two
 * callbacks. `open` draws the modal with fresh spies, and its `choose` goes through one whole
 * round from opening to the pick. Each test first sets what the mocked `pickPhotos` answers.
 */
import { globalstyles } from "@globals";
import { flushInteractions } from "@platform/interactions";
import { type Photo, pickPhotos } from "@platform/photos";
import { draw, settle } from "@test/draw";
import { createRef } from "react";
import { expect, it, vi } from "vitest";
import { PhotoPickerModal } from "./PhotoPickerModal";

// Only the picking is replaced; the rest of the module stays real, so the base64 test reads an
// actual file.
vi.mock(import("@platform/photos"), async (load) => ({ ...(await load()), pickPhotos: vi.fn() }));
const pick = vi.mocked(pickPhotos);
const photo: Photo = { uri: "blob:1", fileName: "1.jpg", file: new File(["car"], "1.jpg") };

async function open() {
  const ref = createRef<PhotoPickerModal>();
  const [onGetImage, onGetBase64Image] = [vi.fn(), vi.fn()];
  const screen = await draw(
    <PhotoPickerModal ref={ref} onGetImage={onGetImage} onGetBase64Image={onGetBase64Image} />,
  );
  const picker = ref.current;
  if (!picker) throw new Error("nothing was drawn");
  const choose = async (text: string, ...limits: Parameters<typeof picker.open>) => {
    await settle(() => picker.open(...limits));
    await screen.tap(text);
    // The tap closes the sheet and leaves the pick for an idle moment, which has to be brought
    // about here.
    await settle(flushInteractions);
  };
  return { ...screen, picker, choose, onGetImage, onGetBase64Image };
}

it("asks with the limits of each opening alone", async () => {
  // An empty list stands for a pick without a photo, after which no callback may run.
  pick.mockResolvedValue([]);
  const { choose, onGetImage } = await open();
  await choose("拍照", 0.8, 600, 800);
  await choose("相册选择");
  const width = globalstyles.deviceWidth;
  // The second opening gives no limits and gets the defaults, not the 0.8, 600 and 800 of the
  // first.
  expect(pick.mock.calls).toEqual([
    ["camera", { quality: 0.8, maxWidth: 600, maxHeight: 800 }],
    ["album", { quality: 0.3, maxWidth: width, maxHeight: width }],
  ]);
  expect(onGetImage).not.toHaveBeenCalled();
});

it("hands over a file, or text while the extra data asks for it", async () => {
  pick.mockResolvedValue([photo]);
  const { picker, choose, onGetImage, onGetBase64Image } = await open();
  await choose("拍照");
  picker.setExtraData({ base64: true });
  await choose("相册选择");
  // "Y2Fy" is base64 for the file's content, "car". Reading it takes time, hence the wait.
  await vi.waitFor(() => expect(onGetBase64Image).toHaveBeenCalledWith("data:image/png;base64,Y2Fy"));
  expect(onGetImage.mock.calls).toEqual([[{ ...photo, isStatic: true }]]);
});

it("hands nothing to a screen that has closed meanwhile", async () => {
  let answer = (_: Photo[]) => {};
  pick.mockReturnValue(
    new Promise((done) => {
      answer = done;
    }),
  );
  const { choose, close, onGetImage } = await open();
  await choose("拍照");
  // This closes the drawn screen, not just the picker's sheet, while the pick is still unanswered.
  await close();
  await settle(() => answer([photo]));
  expect(onGetImage).not.toHaveBeenCalled();
});
