/*
 * Draws the first item as a large picture and the others as smaller ones in a sideways strip below
 * it, in one of two looks. The floor's height is added up from constants apart from the drawing,
 * so a distance that changes in the styles must change in that sum too. A short strip is filled
 * with empty items, and in one look its last place becomes a button for more.
 */
import { icons } from "@assets/icons";
import { DESIGN_WIDTH, f36, fc3, ink, sc9, scale } from "@globals";
import { Icon } from "@platform/view/Icon";
import { Scroll } from "@platform/view/Scroll";
import { centred, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { FloorEntry, FloorProps } from "./CmsPage";
import { FloorCell } from "./FloorCell";
import { FloorFrame, TITLE_HEIGHT } from "./FloorFrame";
import { type Tapped, tapFloor } from "./tapFloor";

interface Strip {
  /** The large picture above. */
  margin: number;
  /** The strip's own pictures. */
  size: readonly [width: number, height: number];
  look: Style;
  /** The last item has no picture: it stands for all that are not shown. */
  more?: true;
  /** The place in the strip that its first picture reports. */
  first: number;
}

const LARGE_HEIGHT = 380;
const ABOVE = 30;
const BELOW = 40;
/** A strip has at least three places. */
const FILLERS: readonly Tapped[] = [{}, {}, {}];

/**
 * In `plain`, three pictures of 367 and two equal gaps fill the width between the side paddings of
 * 50. The 367 is repeated from `strips`, so both must change together.
 */
const look = styles({
  floor: { paddingBottom: scale(BELOW) },
  inset: { margin: `${scale(10)}px ${scale(50)}px 0` },
  strip: { marginTop: scale(ABOVE) },
  plain: { padding: `0 ${scale(50)}px`, gap: scale((DESIGN_WIDTH - 100 - 3 * 367) / 2) },
  band: { padding: `0 ${scale(40)}px`, gap: scale(20), background: sc9 },
  cell: { background: "#fff" },
  more: { marginLeft: scale(16), ...centred, gap: scale(10) },
  words: { width: "1em", fontSize: f36, lineHeight: scale(46), color: ink.note },
});

/**
 * A margin above 0 also brings in `look.inset`, whose sides are fixed at 50; a different margin
 * would need a style to match.
 */
const strips = {
  OneListFloor2: { margin: 50, size: [367, 410], look: look.plain, more: true, first: 1 },
  OneListFloor3: { margin: 0, size: [440, 600], look: look.band, first: 0 },
} satisfies Record<string, Strip>;

/** A large picture over a strip of others that a finger moves sideways. */
export function stripFloor(name: keyof typeof strips): FloorEntry {
  // The wider type lets `more` be read for a strip that doesn't declare it.
  const strip: Strip = strips[name];
  const { margin, size } = strip;
  // The 10 is the top margin in `look.inset`. Below the title this makes 10 + 380 + 40 = 430 for
  // `OneListFloor2` and 420 for `OneListFloor3`.
  const large = TITLE_HEIGHT + (margin > 0 ? 10 : 0) + LARGE_HEIGHT + BELOW;
  return {
    // Follows what `StripFloor` draws: nothing without items, no strip for a single one, and from
    // two on a strip that adds 30 + 410 = 440 or 30 + 600 = 630.
    height: ({ data }) => (data.length === 0 ? 0 : data.length === 1 ? large : large + ABOVE + size[1]),
    view: (floor) => <StripFloor floor={floor} strip={strip} />,
  };
}

function StripFloor({ floor, strip }: { floor: FloorProps; strip: Strip }) {
  const [first, ...others] = floor.data;
  if (!first) return null;
  // One other item gets two fillers, and three or more get none because the slice is then empty.
  // Without others there is no strip at all.
  const rest: readonly Tapped[] = others.length > 0 ? [...others, ...FILLERS.slice(others.length)] : [];
  // Cut after filling, so the button takes one of the filled places. Of five others four are
  // shown; a lone one is shown with one filler, and the button gets the other filler.
  const shown = strip.more ? rest.slice(0, -1) : rest;
  const last = strip.more && rest.at(-1);
  return (
    <FloorFrame floor={floor} title={TITLE_HEIGHT} style={look.floor}>
      <FloorCell
        floor={floor}
        item={first}
        place={0}
        size={[DESIGN_WIDTH - 2 * strip.margin, LARGE_HEIGHT]}
        style={strip.margin > 0 && look.inset}
      />
      {shown.length > 0 && (
        <Scroll horizontal style={look.strip} contentStyle={strip.look}>
          {shown.map((item, place) => (
            <FloorCell
              key={place}
              floor={floor}
              item={item}
              place={place + strip.first}
              size={strip.size}
              style={look.cell}
            />
          ))}
          {last && (
            <Touch
              style={look.more}
              label="查看更多"
              onPress={() => tapFloor(floor, last, shown.length - 1 + strip.first)}
            >
              <Text style={look.words}>查看更多</Text>
              <Icon source={icons.next} size={scale(36)} color={fc3} />
            </Touch>
          )}
        </Scroll>
      )}
    </FloorFrame>
  );
}
