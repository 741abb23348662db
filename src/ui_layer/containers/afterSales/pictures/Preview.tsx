/*
 * Shows the given pictures one to a page, with buttons to turn back and forth. The pager does the
 * turning and reports the page through `onPage`; `shown` merely follows it and decides which
 * buttons appear.
 */
import { icons } from "@assets/icons";
import { TitledPage } from "@components/bars/TitledPage";
import { EmptyListView } from "@components/states/EmptyListView";
import { givenList, space } from "@globals";
import { Pager } from "@platform/view/Pager";
import { styles } from "@platform/view/styles";
import { useRef, useState } from "react";
import { RoundButton } from "../RoundButton";
import { type RollPicture, SelectableThumbnail } from "./SelectableThumbnail";

/** Pages through pictures of the camera roll. */
export default function Preview({ images }: { images?: readonly RollPicture[] }) {
  const pictures = givenList(images);
  const pager = useRef<Pager>(null);
  const [shown, setShown] = useState(0);
  // Makes a handler for one step. It asks the pager to move and leaves `shown` alone, so that
  // swiping and tapping update it in the same way.
  const turn = (step: number) => () => pager.current?.goToPage(shown + step);
  return (
    <TitledPage title="选择图片">
      {pictures.length === 0 && <EmptyListView contextText="还没有选择图片" />}
      <Pager ref={pager} onPage={setShown}>
        {pictures.map((image) => (
          <SelectableThumbnail key={image.uri} image={image} fit="contain" style={look.page} />
        ))}
      </Pager>
      {shown > 0 && <RoundButton icon={icons.previous} label="上一张" style={look.left} onPress={turn(-1)} />}
      {shown < pictures.length - 1 && (
        <RoundButton icon={icons.next} label="下一张" style={look.right} onPress={turn(1)} />
      )}
    </TitledPage>
  );
}

/**
 * Each page is `relative` because the thumbnail places its parts absolutely inside it. With three
 * pictures, the first page has only the next button, the second both, the third only the previous
 * one.
 */
const look = styles({
  page: { position: "relative", flex: 1 },
  left: { position: "absolute", top: "50%", left: space.block },
  right: { position: "absolute", top: "50%", right: space.block },
});
