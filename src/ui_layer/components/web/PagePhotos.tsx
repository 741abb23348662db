import { CommonWebUploadHandler } from "@app/services/web/CommonWebUploadHandler";
import type { PageMessage } from "@app/services/web/readMessage";
import { PhotoPickerModal, type PickedImage } from "@components/pictures/PhotoPickerModal";
import { type Ref, useImperativeHandle, useRef } from "react";

interface PagePhotosProps {
  /** What became of an upload, for the page that asked for it. */
  onUploaded: (answer: PageMessage) => void;
  /** The photo itself as a data address, where the page asked for that. */
  onPhoto: (data: string) => void;
  ref: Ref<PagePhotosHandle>;
}

export interface PagePhotosHandle {
  /** Asks for the photo that a page's message describes. */
  take: (request: PageMessage) => void;
}

/** Photos that a web page asks for. */
export function PagePhotos({ onUploaded, onPhoto, ref }: PagePhotosProps) {
  const picker = useRef<PhotoPickerModal>(null);
  const take = (request: PageMessage) => {
    const { quality, maxWidth, maxHeight } = request;
    picker.current?.setExtraData(request);
    picker.current?.open(sizeOf(quality) ?? 0.5, sizeOf(maxWidth), sizeOf(maxHeight));
  };
  useImperativeHandle(ref, () => ({ take }));

  const upload = async (image: PickedImage) => {
    const request = picker.current?.getExtraData() ?? {};
    onUploaded(await CommonWebUploadHandler.uploadImage2(image, request));
  };
  return <PhotoPickerModal ref={picker} onGetImage={upload} onGetBase64Image={onPhoto} />;
}

const sizeOf = (value: unknown): number | undefined => Number(value) || undefined;
