/*
 * Offers camera, album and cancel in a sheet at the bottom, and passes the photo picked to one of
 * two callbacks. `open` stores the limits for this opening; a choice closes the sheet and, once
 * idle, runs `pick`, which fills in missing limits and gives the result to `handOver`. The extra
 * data lives apart from the opening: it stays until it is set again, and its `base64` entry
 * decides which callback hears the photo.
 */
import { deviceWidth, LogInfo, sc11, textNormal } from "@globals";
import { ModalBox } from "@platform/overlay/ModalBox";
import { type Photo, photoData, pickPhotos } from "@platform/photos";
import { Screen } from "@platform/Screen";
import { centred, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { createRef } from "react";

export interface PickedImage extends Photo {
  /** Set for photos of the camera. */
  isStatic?: true;
}

interface PhotoPickerModalProps {
  /** From 0 to 1; an opening may ask for another. */
  quality?: number;
  onGetImage?: (image: PickedImage) => void;
  /** Hears the picture as a data address, in place of `onGetImage`, while the extra data has `base64`. */
  onGetBase64Image?: (image: string) => void;
}

/** What the host attaches to a question, for itself, and whether it wants the picture as text. */
interface PhotoExtraData {
  base64?: unknown;
  [name: string]: unknown;
}

interface Opening {
  quality?: number | undefined;
  maxWidth?: number | undefined;
  maxHeight?: number | undefined;
}

/** Asks for a photo of the camera or the album. Opened through a reference. */
export class PhotoPickerModal extends Screen<PhotoPickerModalProps> {
  private readonly box = createRef<ModalBox>();
  private opening: Opening = {};
  private extraData: PhotoExtraData = {};

  open = (quality?: number, maxWidth?: number, maxHeight?: number): void => {
    // Replaced as a whole, so a limit left out now doesn't linger from an earlier opening.
    this.opening = { quality, maxWidth, maxHeight };
    this.box.current?.open();
  };

  close = (): void => this.box.current?.close();

  setExtraData = (extraData: PhotoExtraData): void => {
    this.extraData = extraData;
  };
  getExtraData = (): PhotoExtraData => this.extraData;

  openCamera = (): Promise<void> => this.pick("camera");
  oepnLibary = (): Promise<void> => this.pick("album");

  private async pick(from: "camera" | "album"): Promise<void> {
    // A default steps in only for undefined: the opening's quality comes first, then the property,
    // then 0.3. A quality of 0 is therefore kept.
    const { quality = this.props.quality ?? 0.3, maxWidth = WIDTH, maxHeight = WIDTH } = this.opening;
    try {
      const picked = pickPhotos(from, { quality, maxWidth, maxHeight });
      // An empty list leaves `photo` undefined, and then neither callback is called.
      const [photo] = await this.latest("photo", picked);
      // Awaited inside the `try`, so that a failure in reading the photo or in a callback is
      // logged too and doesn't reject the promise of `openCamera`.
      if (photo) await this.handOver(from === "camera" ? { ...photo, isStatic: true } : photo);
    } catch (error) {
      LogInfo("Camera ", error instanceof Error ? error.message : error);
    }
  }

  private async handOver(image: PickedImage): Promise<void> {
    const { onGetImage, onGetBase64Image } = this.props;
    LogInfo("response.uri===", image.uri);
    // Looked up when the photo arrives, not when the sheet opens, so extra data set in between
    // counts. Any truthy `base64` selects text.
    if (!this.extraData.base64) onGetImage?.(image);
    // Whatever its format: pages cut off exactly this beginning.
    else onGetBase64Image?.(`data:image/png;base64,${await this.latest("data", photoData(image))}`);
  }

  /**
   * The sheet is told to close first; the picking waits for an idle moment so that the two don't
   * compete.
   */
  private closeAnd(pick: () => void): void {
    this.close();
    this.whenIdle(pick);
  }

  override render() {
    return (
      <ModalBox ref={this.box} place="bottom" backdrop="rgba(0,0,0,.2)" style={look.sheet}>
        <Choice text="拍照" style={look.first} onPress={() => this.closeAnd(this.openCamera)} />
        <Choice text="相册选择" style={look.second} onPress={() => this.closeAnd(this.oepnLibary)} />
        <Choice text="取消" style={look.cancel} onPress={this.close} />
      </ModalBox>
    );
  }
}

const Choice = ({ text, style, onPress }: { text: string; style: Style; onPress: () => void }) => (
  <Touch style={[look.choice, style]} feedback="underlay" onPress={onPress}>
    <Text style={look.text}>{text}</Text>
  </Touch>
);

/**
 * Whole pixels for the default limits: a width of 392.7 gives 392.
 */
const WIDTH = Math.trunc(deviceWidth);
const RADIUS = 10;
const look = styles({
  sheet: { width: deviceWidth - 30, height: 190, alignSelf: "center" },
  choice: { height: 50, ...centred, backgroundColor: "white" },
  first: { borderTopLeftRadius: RADIUS, borderTopRightRadius: RADIUS, borderBottom: `1px solid ${sc11}` },
  second: { borderBottomLeftRadius: RADIUS, borderBottomRightRadius: RADIUS },
  cancel: { marginTop: 10, borderRadius: RADIUS },
  text: { fontSize: 17, color: textNormal },
});
