/*
 * Shows the camera roll as a grid, lets the user select up to a limit, and hands the selection to
 * `confirm`. Further pages are appended as the grid is scrolled to its end. A new photo passes
 * from the source sheet through the picker and the cropper into the roll and to the front of the
 * grid, without being selected. The grid and the selection share the same photo objects, and the
 * selection depends on that.
 */
import { icons } from "@assets/icons";
import { TitledPage } from "@components/bars/TitledPage";
import { TextButton } from "@components/buttons/TextButton";
import { BottomChoiceSheet } from "@components/dialogs/BottomChoiceSheet";
import { ConfirmModal } from "@components/dialogs/ConfirmModal";
import { CommonStyle } from "@components/order/CommonStyle";
import { PhotoCropper } from "@components/pictures/PhotoCropper";
import { rowText } from "@components/rows/InfoRow";
import { callGiven, ground, ink, openScene, phoneBars } from "@globals";
import { addToCameraRoll, readCameraRoll } from "@platform/cameraRoll";
import type { Photo } from "@platform/photos";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Scroll } from "@platform/view/Scroll";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { createRef } from "react";
import { pickOrTell } from "../pickOrTell";
import { SelectableThumbnail } from "./SelectableThumbnail";

interface CameraParams {
  /** So many may be selected; one where none is given. */
  limit?: number;
  confirm?: (images: readonly Photo[]) => void;
}

interface State {
  photos: readonly Photo[];
  /** In the order of their selection. */
  selected: readonly Photo[];
}

/**
 * Photos read at a time, at the start and at each further step.
 */
const PAGE_SIZE = 18;
const SIDE = 1080;

/** Picks pictures of the camera roll. */
export default class Camera extends Screen<CameraParams, State> {
  override state: State = { photos: readCameraRoll(PAGE_SIZE), selected: [] };
  private readonly sources = createRef<BottomChoiceSheet>();
  private readonly cropper = createRef<PhotoCropper>();
  private readonly warning = createRef<ConfirmModal>();

  /**
   * The last photo on show marks where the next page begins. The updater form takes it from the
   * newest state, so quick calls in a row don't start from the same photo.
   */
  private readMore = () =>
    this.setState(({ photos }) => ({ photos: [...photos, ...readCameraRoll(PAGE_SIZE, photos.at(-1))] }));

  /**
   * `source` is the place in the list given to the sheet: 0 for taking a photo, otherwise the
   * album. Giving up and failing both yield an empty list, so `photo` is undefined and the cropper
   * stays shut. The request allows 2160 pixels a side, twice the 1080 of the cut.
   */
  private pick = async (source: number) => {
    const request = { quality: 0.5, maxWidth: 2 * SIDE, maxHeight: 2 * SIDE };
    const [photo] = await this.answer(pickOrTell(source === 0 ? "camera" : "album", request));
    if (photo) this.cropper.current?.open(photo);
  };

  private add = (photo: Photo) => {
    addToCameraRoll([photo]);
    this.setState(({ photos }) => ({ photos: [photo, ...photos] }));
  };

  /**
   * A missing limit, 0 or one that is no number becomes 1. Photos are compared by identity, so
   * they must not be copied between grid and selection. With a limit of 2, a third photo leaves
   * the selection as it is and opens the warning; deselecting works even at the limit.
   */
  private select(photo: Photo, wanted: boolean): void {
    const { selected } = this.state;
    const limit = Number(this.props.limit) || 1;
    if (!wanted) this.setState({ selected: selected.filter((other) => other !== photo) });
    else if (selected.length < limit) this.setState({ selected: [...selected, photo] });
    else this.warning.current?.open(`只能选择${selected.length}张图`);
  }

  /**
   * Hands over the selection before closing. With nothing selected, that is an empty list.
   */
  private use = () => {
    callGiven(this.props.confirm, this.state.selected);
    this.closeScene();
  };

  private cell = (photo: Photo) => (
    <SelectableThumbnail
      key={photo.uri}
      image={photo}
      style={look.cell}
      selected={this.state.selected.includes(photo)}
      onSelect={(wanted) => this.select(photo, wanted)}
      onPress={() => openScene("Preview", { images: [photo] })}
    />
  );

  override render() {
    const { photos, selected } = this.state;
    return (
      <TitledPage title="选择图片" rightButton={<TextButton text="使用" onPress={this.use} />}>
        <Scroll contentStyle={look.grid} onEndReached={this.readMore}>
          <Touch
            style={[look.cell, look.camera]}
            label="添加图片"
            onPress={() => this.sources.current?.show(["拍照选择", "从相册选择"])}
          >
            <Icon source={icons.camera} size={36} color={ink.onColour} />
          </Touch>
          {photos.map(this.cell)}
        </Scroll>
        <Box style={[CommonStyle.row, look.bar]}>
          <Text style={rowText.fact}>{"所有图片 >"}</Text>
          <TextButton text="预览" onPress={() => openScene("Preview", { images: selected })} />
        </Box>
        <BottomChoiceSheet ref={this.sources} title="选择图片" touchMapApp={this.pick} />
        <PhotoCropper ref={this.cropper} width={SIDE} height={SIDE} onCut={this.add} />
        <ConfirmModal ref={this.warning} />
      </TitledPage>
    );
  }
}

const look = styles({
  grid: {
    padding: 3,
    display: "grid",
    gridTemplateColumns: "repeat(3, 1fr)",
    alignContent: "flex-start",
    gap: 3,
  },
  cell: { position: "relative", aspectRatio: "1" },
  camera: { ...centred, background: ground.dark },
  bar: { paddingRight: 0, paddingBottom: phoneBars.bottom, justifyContent: "space-between" },
});
