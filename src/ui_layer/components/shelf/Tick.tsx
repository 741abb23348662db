/*
 * Shows one of two pictures by `on`, and takes no presses itself: the `Touch` around it must do
 * that and pass `on` back.
 */
import { widgetPictures } from "@assets/widgets";
import { scale } from "@globals";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";

export const Tick = ({ on, small }: { on: boolean; small?: boolean }) => (
  <Picture
    source={on ? widgetPictures.checked : widgetPictures.unchecked}
    style={small ? look.small : look.tick}
  />
);

const look = styles({ tick: { width: scale(66), height: scale(66) }, small: { width: 12, height: 12 } });
