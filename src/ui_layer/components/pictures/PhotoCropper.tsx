/*
 * Shows a photo in a full-size modal where it can be moved and zoomed behind a frame of fixed
 * proportions, then hands the framed part to the owner as a new photo. `open` resets the view and
 * stores the photo. The cropper reports each move and zoom back into state, and leaves the
 * resulting area in `part`. Confirming cuts that area out and closes the modal; cancelling only
 * closes it.
 */
import { DialogButtons } from "@components/dialogs/DialogButtons";
import { ground, ink } from "@globals";
import { ModalBox } from "@platform/overlay/ModalBox";
import { showToast } from "@platform/overlay/toast";
import { cutPhoto, type Photo, type PhotoPart } from "@platform/photos";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { createRef } from "react";
import Cropper, { type Point } from "react-easy-crop";

interface PhotoCropperProps {
  /** Of the photo that comes of it, in pixels. */
  width: number;
  height: number;
  onCut: (photo: Photo) => void;
}

interface State {
  photo?: Photo;
  crop: Point;
  zoom: number;
}

const UNMOVED = { crop: { x: 0, y: 0 }, zoom: 1 };

/** Lets the user frame a part of a photo. Opened through a reference. */
export class PhotoCropper extends Screen<PhotoCropperProps, State> {
  override state: State = UNMOVED;
  private readonly box = createRef<ModalBox>();
  /**
   * Kept out of state because nothing drawn depends on it; only `cut` reads it.
   */
  private part: PhotoPart | undefined;

  open = (photo: Photo): void => {
    // An area measured on the previous photo must not be applied to this one. Until the cropper
    // reports a new area, confirming does nothing.
    this.part = undefined;
    this.setState({ ...UNMOVED, photo });
    this.box.current?.open();
  };

  private close = () => this.box.current?.close();

  private cut = this.once(async () => {
    const { width, height, onCut } = this.props;
    const { photo } = this.state;
    if (!photo || !this.part) return;
    const cutting = cutPhoto(photo, this.part, { quality: 0.8, maxWidth: width, maxHeight: height });
    // The second handler covers a failed cutting, not an error thrown by `onCut`. After a failure
    // the toast shows and the modal still closes.
    await this.answer(cutting).then(onCut, () => showToast("选择图片错误"));
    this.close();
  });

  override render() {
    const { photo, crop, zoom } = this.state;
    return (
      <ModalBox ref={this.box} animated={false} style={look.screen}>
        <Box style={look.stage}>
          <Cropper
            image={photo?.uri}
            aspect={this.props.width / this.props.height}
            crop={crop}
            zoom={zoom}
            onCropChange={(moved) => this.setState({ crop: moved })}
            onZoomChange={(zoomed) => this.setState({ zoom: zoomed })}
            onCropComplete={(_, part) => {
              // The second argument is the area in pixels of the photo; the first, unused here, is
              // in percent.
              this.part = part;
            }}
          />
        </Box>
        <DialogButtons
          left={{ text: "取消", onPress: this.close }}
          right={{ text: "确定", onPress: this.cut, textStyle: look.confirm }}
        />
      </ModalBox>
    );
  }
}

const look = styles({
  screen: { width: "100%", height: "100%", background: ground.card },
  stage: { position: "relative", flex: 1, background: "#000" },
  confirm: { color: ink.red },
});
