import { showToast } from "@platform/overlay/toast";
import { type Photo, type PhotoRequest, pickPhotos } from "@platform/photos";

/** What the user has picked; nothing when he gives up, or when the picker fails, which is told. */
export const pickOrTell = (from: "album" | "camera", request: PhotoRequest): Promise<Photo[]> =>
  pickPhotos(from, request).catch(() => {
    showToast("选择图片错误");
    return [];
  });
