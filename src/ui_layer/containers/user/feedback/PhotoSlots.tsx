import { icons } from "@assets/icons";
import { userIcons } from "@assets/user";
import { globalstyles, LogInfo, scale } from "@globals";
import { type Photo, pickPhotos } from "@platform/photos";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";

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
      this.setState(({ photos }) => ({
        photos: [...photos.slice(0, slot), photo, ...photos.slice(slot + 1)],
      }));
    } catch (error) {
      LogInfo("Feedback", error);
    }
  };

  private remove = (gone: Photo) =>
    this.setState(({ photos }) => ({ photos: photos.filter((photo) => photo !== gone) }));

  override render() {
    const { photos } = this.state;
    return (
      <Box style={look.row}>
        {photos.map((photo, slot) => (
          <Box key={photo.uri}>
            <Touch label={`更换第${slot + 1}张照片`} onPress={() => this.take(slot)}>
              <Picture source={photo.uri} style={look.slot} />
            </Touch>
            <Touch
              style={look.remove}
              hitSlop={8}
              label={`删除第${slot + 1}张照片`}
              onPress={() => this.remove(photo)}
            >
              <Icon source={icons.clear} size={scale(56)} color={fc2} />
            </Touch>
          </Box>
        ))}
        {photos.length < MOST && (
          <Touch style={[look.slot, look.empty]} label="拍照" onPress={() => this.take(photos.length)}>
            <Icon source={userIcons.camera} size={scale(84)} color={fc4} />
          </Touch>
        )}
      </Box>
    );
  }
}

const { fc2, fc4 } = globalstyles;
const look = styles({
  row: { padding: `${scale(30)}px ${scale(50)}px`, flexDirection: "row", gap: scale(40) },
  slot: { width: scale(200), height: scale(200), borderRadius: scale(12) },
  empty: { alignItems: "center", justifyContent: "center", border: `1px dashed ${fc4}` },
  remove: {
    position: "absolute",
    left: scale(-26),
    top: scale(-26),
    borderRadius: "50%",
    background: "#fff",
  },
});
