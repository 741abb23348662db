/*
 * Holds the photos of an application and uploads them on request. The parent drives it through a
 * reference: a tap on the add tile only calls `onPress`, and the parent then calls the method for
 * album or camera. Both ways end in `handleSelectPhoto`, which enforces the limit. Files are sent
 * only when `fetchUploadImg` is called.
 */
import { PhotoCropper } from "@components/pictures/PhotoCropper";
import { PhotoStrip } from "@components/pictures/PhotoStrip";
import { Section } from "@components/rows/Section";
import { HelperUtils } from "@globals";
import type { Photo } from "@platform/photos";
import { Screen } from "@platform/Screen";
import { createRef } from "react";
import { pickOrTell } from "../pickOrTell";
import { uploadVoucher } from "../refundApi";
import { Hint } from "./formParts";

const MOST = 3;
const SIZE = { maxWidth: 1600, maxHeight: 1600 };

interface State {
  photos: readonly Photo[];
  uploading: boolean;
}

/** The photos that back an application. `onPress` is a tap on the add tile. */
export class VoucherUploader extends Screen<{ onPress: () => void }, State> {
  override state: State = { photos: [], uploading: false };
  private readonly cropper = createRef<PhotoCropper>();

  /**
   * Album photos join the list directly, several at a time.
   */
  selectPhotoTapped = async (): Promise<void> =>
    this.handleSelectPhoto(
      ...(await this.answer(pickOrTell("album", { ...SIZE, quality: 0.4, several: true }))),
    );

  /**
   * A camera photo goes to the cropper first and joins the list when it has been cut. Without a
   * photo the cropper stays closed.
   */
  selectCamera = async (): Promise<void> => {
    const [photo] = await this.answer(pickOrTell("camera", { ...SIZE, quality: 0.9 }));
    if (photo) this.cropper.current?.open(photo);
  };

  /** The addresses of all photos, in their order; nothing after a failure, which has been told. */
  async fetchUploadImg(): Promise<string[] | undefined> {
    this.setState({ uploading: true });
    // All uploads start together. `Promise.all` keeps the order of the photos whichever finishes
    // first, and a single failure makes the whole result undefined.
    const uploads = this.state.photos.map(({ file }) => uploadVoucher(file));
    const addresses = await this.answer(Promise.all(uploads).catch(() => undefined));
    this.setState({ uploading: false });
    return addresses;
  }

  /**
   * The limit keeps the earliest: with two photos held and two added, the second new one is
   * dropped.
   */
  private handleSelectPhoto = (...added: Photo[]) =>
    this.setState(({ photos }) => ({ photos: [...photos, ...added].slice(0, MOST) }));

  private deleteImage = (place: number) => {
    // Remembers the photo and not its place, as places may shift before the user confirms.
    const gone = this.state.photos[place];
    HelperUtils.confirmToLeave({
      message: "确定要删除该图片?",
      sureAction: () => this.setState(({ photos }) => ({ photos: photos.filter((photo) => photo !== gone) })),
    });
  };

  override render() {
    return (
      <Section title="上传凭证">
        <PhotoStrip
          uris={this.state.photos.map(({ uri }) => uri)}
          most={MOST}
          busy={this.state.uploading}
          onAdd={this.props.onPress}
          tap={{ verb: "移除", onPress: this.deleteImage }}
          onRemove={this.deleteImage}
        />
        <Hint text="请上传照片，最多3张，大小不超过2MB，格式为jpg,png,gif" />
        <PhotoCropper ref={this.cropper} width={300} height={400} onCut={this.handleSelectPhoto} />
      </Section>
    );
  }
}
