/*
 * Keeps a short list of camera photos in its state and draws it as a strip. Adding and replacing
 * share one path: take asks for a photo and writes it at a slot, and adding merely names the slot
 * just past the end.
 */
import { PhotoStrip } from "@components/pictures/PhotoStrip";
import { LogInfo } from "@globals";
import { type Photo, pickPhotos } from "@platform/photos";
import { Screen } from "@platform/Screen";

const MOST = 3;
const SIZE = 500;

/** Up to three photos of the camera. An empty slot follows them while there is room. */
export class PhotoSlots extends Screen<object, { photos: readonly Photo[] }> {
  override state: { photos: readonly Photo[] } = { photos: [] };

  private take = async (slot: number) => {
    try {
      const picked = pickPhotos("camera", { quality: 1, maxWidth: SIZE, maxHeight: SIZE });
      const [photo] = await this.latest("photo", picked);
      if (!photo) return;
      // With two photos, slot 2 appends, while slot 0 swaps the first and keeps the second. The
      // updater works on the photos as they are once the camera has answered.
      this.setState(({ photos }) => ({
        photos: [...photos.slice(0, slot), photo, ...photos.slice(slot + 1)],
      }));
    } catch (error) {
      LogInfo("Feedback", error);
    }
  };

  private remove = (slot: number) =>
    this.setState(({ photos }) => ({ photos: photos.filter((_, place) => place !== slot) }));

  override render() {
    const { photos } = this.state;
    return (
      <PhotoStrip
        uris={photos.map(({ uri }) => uri)}
        most={MOST}
        addLabel="拍照"
        onAdd={() => this.take(photos.length)}
        tap={{ verb: "更换", onPress: this.take }}
        onRemove={this.remove}
      />
    );
  }
}
