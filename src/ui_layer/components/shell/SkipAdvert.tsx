import { Picture, type PictureSource } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import { SkipButton } from "./SkipButton";

interface SkipAdvertProps {
  picture: PictureSource;
  seconds: number;
  /** The letter behind the seconds. */
  unit: "s" | "S";
  onPress: () => void;
  onSkip: () => void;
  onLoadEnd?: () => void;
}

/** An advert over the whole screen, with the time it has left. Its owner keeps the time. */
export function SkipAdvert({ picture, seconds, unit, onPress, onSkip, onLoadEnd }: SkipAdvertProps) {
  return (
    <Touch style={look.page} feedback="none" label="广告" onPress={onPress}>
      <Picture source={picture} style={look.picture} onLoadEnd={onLoadEnd} />
      <SkipButton left={{ seconds, unit }} onPress={onSkip} />
    </Touch>
  );
}

const look = styles({
  page: { position: "absolute", inset: 0, background: "#fff" },
  picture: { width: "100%", height: "100%" },
});
