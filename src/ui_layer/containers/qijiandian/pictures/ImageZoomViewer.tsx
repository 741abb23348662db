/*
 * Shows the pictures of all groups full screen in one swipeable run and offers to save the one on
 * show. The groups are flattened once per render, the pager reports each page it reaches, and that
 * number picks both the title and the address to be saved.
 */
import { FileUtils } from "@app/services/FileUtils";
import { TitleBar } from "@components/bars/TitleBar";
import { BottomChoiceSheet } from "@components/dialogs/BottomChoiceSheet";
import { ZoomPager } from "@components/pictures/ZoomPager";
import { givenList, givenText, ink, scale } from "@globals";
import { showToast } from "@platform/overlay/toast";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { useRef, useState } from "react";
import { addressesOf, type PictureGroup } from "./seriesPictures";

interface ImageZoomViewerParams {
  datas?: readonly PictureGroup[];
  /** The first picture to show, counted through all groups. */
  index?: number;
}

/**
 * Both outcomes end in a toast, so a failed save does not leave a rejected promise behind.
 */
const save = (address: string) =>
  FileUtils.saveImageToCameraRoll(address).then(
    () => showToast("保存成功"),
    () => showToast("保存失败"),
  );

/** The pictures of all groups in one run, under the title of the shown one's group. */
export default function ImageZoomViewer({
  datas = [{ title: "外观", urls: [] }],
  index,
}: ImageZoomViewerParams) {
  const groups = givenList(datas);
  // Each picture takes its group's title along, so the title changes by itself when a swipe
  // crosses into another group. Empty groups add nothing.
  const pictures = groups.flatMap((group) => addressesOf(group).map((uri) => ({ uri, title: group.title })));
  // A missing, malformed or too large index finds no picture and falls back to the first.
  const first = pictures[Number(index)] ? Number(index) : 0;
  const [shown, setShown] = useState(first);
  const sheet = useRef<BottomChoiceSheet>(null);
  // Undefined when there are no pictures at all; the title then comes from the first group, and a
  // note replaces the pager.
  const picture = pictures[shown];
  return (
    <Box style={look.page}>
      <TitleBar title={givenText((picture ?? groups[0])?.title) ?? "图片"} bgTransparent noLine />
      {!picture && <Text style={look.none}>暂无图片</Text>}
      {picture && (
        <>
          <ZoomPager
            images={pictures.map(({ uri }) => uri)}
            firstPage={first}
            onPage={setShown}
            onLongPress={() => sheet.current?.show(["保存图片"])}
            indicator={(place) => <Text style={look.indicator}>{`${place + 1}/${pictures.length}`}</Text>}
          />
          <BottomChoiceSheet ref={sheet} touchMapApp={() => save(picture.uri)} />
        </>
      )}
    </Box>
  );
}

const look = styles({
  page: { flex: 1, background: "#000" },
  none: { margin: "auto", fontSize: scale(48), color: ink.onColour },
  indicator: {
    position: "absolute",
    bottom: scale(180),
    alignSelf: "center",
    fontSize: scale(60),
    fontWeight: "bold",
    color: ink.onColour,
    pointerEvents: "none",
  },
});
