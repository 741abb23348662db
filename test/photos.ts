import * as photos from "@platform/photos";
import { vi } from "vitest";

/** The next look into the album brings photos of these names. */
export const albumHolds = (...names: string[]) =>
  vi
    .spyOn(photos, "pickPhotos")
    .mockResolvedValueOnce(names.map((uri) => ({ uri, fileName: uri, file: new File([uri], uri) })));
