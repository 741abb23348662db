import { clock } from "./clock";

declare global {
  interface HTMLInputElement {
    /** Only newer browsers have it. */
    showPicker?(): void;
  }
}

export interface PhotoRequest {
  /** From 0 to 1. */
  quality: number;
  /** A larger photo is made smaller and keeps its proportions. */
  maxWidth: number;
  maxHeight: number;
  /** Lets the user pick several in the album. */
  several?: boolean;
}

export interface Photo {
  /** Shows the photo, for as long as the app runs. */
  uri: string;
  fileName: string;
  /** What an upload sends. */
  file: File;
}

/** Opens the camera or the album. Resolves with nothing picked when the user cancels. */
export async function pickPhotos(from: "camera" | "album", request: PhotoRequest): Promise<Photo[]> {
  const files = await chooseFiles(from === "camera", request.several === true);
  return Promise.all(files.map((file) => photoOf(file, request)));
}

/** In the photo's own pixels. */
export type PhotoPart = Record<"x" | "y" | "width" | "height", number>;

export const cutPhoto = ({ file }: Photo, part: PhotoPart, request: PhotoRequest): Promise<Photo> =>
  photoOf(file, request, part);

/** A photo's content as base64 text. */
export function photoData(photo: Photo): Promise<string> {
  return new Promise((done, failed) => {
    const reader = new FileReader();
    reader.onload = () => done(String(reader.result).replace(/^[^,]*,/, ""));
    reader.onerror = () => failed(reader.error);
    reader.readAsDataURL(photo.file);
  });
}

function chooseFiles(camera: boolean, several: boolean): Promise<File[]> {
  return new Promise((done, failed) => {
    const input = document.createElement("input");
    input.type = "file";
    input.accept = "image/*";
    input.multiple = several;
    input.hidden = true;
    if (camera) input.setAttribute("capture", "environment");
    const end = () => {
      input.remove();
      done([...(input.files ?? [])]);
    };
    input.addEventListener("change", end);
    input.addEventListener("cancel", end);
    // Older browsers don't tell that the user has given up. Whoever touches the page again has.
    clock.after(1000, () => addEventListener("pointerdown", end, { capture: true, once: true }));
    // Some browsers drop the answer of an input that stands nowhere.
    document.body.append(input);
    try {
      // Unlike a click, it may come a moment after the tap that asked for it.
      if (input.showPicker) input.showPicker();
      else input.click();
    } catch (error) {
      input.remove();
      failed(error);
    }
  });
}

async function photoOf(file: File, request: PhotoRequest, part?: PhotoPart): Promise<Photo> {
  const { quality, maxWidth, maxHeight } = request;
  const picture = await (part
    ? createImageBitmap(file, part.x, part.y, part.width, part.height)
    : createImageBitmap(file));
  const scale = Math.min(1, maxWidth / picture.width, maxHeight / picture.height);
  const canvas = document.createElement("canvas");
  canvas.width = Math.max(1, Math.round(picture.width * scale));
  canvas.height = Math.max(1, Math.round(picture.height * scale));
  const drawing = canvas.getContext("2d");
  if (!drawing) throw new Error("no room to draw the photo");
  // JPEG knows no transparency, and would show it black.
  drawing.fillStyle = "#fff";
  drawing.fillRect(0, 0, canvas.width, canvas.height);
  drawing.drawImage(picture, 0, 0, canvas.width, canvas.height);
  picture.close();
  const content = await new Promise<Blob | null>((done) => canvas.toBlob(done, "image/jpeg", quality));
  if (!content) throw new Error("the photo could not be written");
  const fileName = `${file.name.replace(/\.[^.]*$/, "")}.jpg`;
  const smaller = new File([content], fileName, { type: content.type });
  return { uri: URL.createObjectURL(smaller), fileName, file: smaller };
}
