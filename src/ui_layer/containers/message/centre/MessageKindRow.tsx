/*
 * Draws one row of the message centre from its inputs and from the entry that `kindOf` finds for
 * their type. The entry gives the look, the title and the way to open the kind; the inputs give
 * count, date and latest text. A press opens the kind and then tells the parent, which can take
 * the badge off.
 */
import { cutText } from "@app/services/discover/texts";
import { Badge } from "@components/basics/Badge";
import { ground, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { centred, inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { layout, type } from "../parts";
import { messageTime } from "../texts";
import { type KindInputs, kindOf } from "./kinds";

const MOST_SHOWN = 99;

/** A kind of messages: how many are new, and the latest one. */
export function MessageKindRow({ inputs, onOpened }: { inputs: KindInputs; onOpened: () => void }) {
  const kind = kindOf(inputs.type);
  // A type without an entry draws nothing, and the code below can rely on `kind`.
  if (!kind) return null;
  // A count of 7 stays 7, and 250 becomes 99. Zero or less shows no badge.
  const unread = Math.min(inputs.number, MOST_SHOWN);
  // The inputs are handed over before `onOpened` runs, so the opened screen still gets the unread
  // number as it was.
  const open = () => {
    kind.open(inputs);
    onOpened();
  };
  // The badge is keyed by its count, so a changed number mounts a new one. Going from 120 to 130
  // keeps it, since both show 99.
  return (
    <Touch style={look.row} feedback="underlay" onPress={open}>
      <Box style={[look.disc, { background: kind.colour }]}>
        <Icon source={kind.icon} size={scale(80)} color={ink.onColour} />
        {unread > 0 && (
          <Badge
            key={unread}
            count={unread}
            extraPaddingHorizontal={2}
            minWidth={BADGE}
            minHeight={BADGE}
            style={look.badge}
            textStyle={look.count}
          />
        )}
      </Box>
      <Box style={layout.words}>
        <Box style={layout.line}>
          <Text style={[type.title, layout.wide]}>{kind.title}</Text>
          <Text style={type.note}>{messageTime(inputs.date)}</Text>
        </Box>
        <Text lines={2} style={type.text}>
          {kind.longest ? cutText(inputs.content, kind.longest) : inputs.content}
        </Text>
      </Box>
    </Touch>
  );
}

/**
 * The component above reads this and `look` only when it renders, after the module has run, so
 * standing below it is no problem.
 */
const BADGE = scale(60);
const look = styles({
  row: {
    minHeight: scale(240),
    padding: `${space.block}px ${space.edge}px`,
    ...inRow,
    gap: scale(60),
    borderBottom: `1px solid ${stroke.divider}`,
    background: ground.card,
  },
  disc: { width: scale(140), height: scale(140), ...centred, borderRadius: "50%" },
  badge: {
    position: "absolute",
    top: -scale(14),
    right: -scale(18),
    boxShadow: `0 0 0 1.5px ${ground.card}`,
  },
  count: { padding: "0 2px", fontSize: scale(36) },
});
