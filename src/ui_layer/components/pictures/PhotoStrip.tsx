import { icons } from "@assets/icons";
import { fc4, ground, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Picture } from "@platform/view/Picture";
import { Spinner } from "@platform/view/Spinner";
import { centred, styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";

interface PhotoStripProps {
  uris: readonly string[];
  most?: number;
  addLabel?: string;
  /** An add tile follows the photos while there are fewer than `most`. */
  onAdd?: () => void;
  /** What a tap on a photo does, with the verb that names it: "查看". */
  tap?: { verb: string; onPress: (place: number) => void };
  /** Gives each photo a badge that removes it. */
  onRemove?: (place: number) => void;
  /** The photos are on their way. */
  busy?: boolean;
  /** Follows the tiles. */
  children?: ReactNode;
}

/** The photos of a form, and the way to add one. Its owner holds them. */
export function PhotoStrip(props: PhotoStripProps) {
  const { uris, most = 0, addLabel = "添加照片", onAdd, tap, onRemove, busy, children } = props;
  const tile = (uri: string, place: number) => {
    const name = `第${place + 1}张照片`;
    const photo = <Picture source={uri} style={look.tile} />;
    return (
      <Box key={place}>
        {tap ? (
          <Touch label={tap.verb + name} onPress={() => tap.onPress(place)}>
            {photo}
          </Touch>
        ) : (
          photo
        )}
        {onRemove && (
          <Touch style={look.remove} hitSlop={8} label={`删除${name}`} onPress={() => onRemove(place)}>
            <Icon source={icons.clear} size={scale(56)} color={ink.second} />
          </Touch>
        )}
        {busy && (
          <Box style={[look.tile, look.veil]}>
            <Spinner color={ink.onColour} />
          </Box>
        )}
      </Box>
    );
  };
  return (
    <Box style={look.strip}>
      {uris.map(tile)}
      {uris.length < most && (
        <Touch style={[look.tile, look.add]} label={addLabel} onPress={onAdd}>
          <Icon source={icons.camera} size={scale(84)} color={fc4} />
        </Touch>
      )}
      {children}
    </Box>
  );
}

const look = styles({
  strip: {
    padding: `${space.block}px ${space.edge}px`,
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    gap: scale(34),
  },
  tile: { width: scale(200), height: scale(200), borderRadius: scale(12) },
  add: { ...centred, border: `1px dashed ${fc4}` },
  veil: { ...centred, position: "absolute", background: "rgba(0,0,0,.4)" },
  remove: {
    position: "absolute",
    left: scale(-26),
    top: scale(-26),
    borderRadius: "50%",
    background: ground.card,
  },
});
