/*
 * Draws the two time slots as tabs and lets a tap mark one. The mark is a single boolean that each
 * slot compares with its own morning flag, so exactly one is chosen. It starts on the first slot
 * whatever the hour.
 */
import { TitledPage } from "@components/bars/TitledPage";
import { ink, scale, themeColor } from "@globals";
import { Box } from "@platform/view/Box";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { useState } from "react";

/**
 * The time is also the React key, so it must differ between slots. A third slot would share its
 * mark with one of these, as a boolean tells only two apart.
 */
const SLOTS = [
  { morning: true, time: "10:00", name: "上半场" },
  { morning: false, time: "16:00", name: "下半场" },
];

/** The head of the daily flash sale: its two time slots. */
export default function SecKillChannel() {
  const [isAM, setIsAM] = useState(true);
  return (
    <TitledPage title="天天秒杀">
      <Box role="tablist" style={look.slots}>
        {SLOTS.map(({ morning, time, name }) => (
          <Touch
            key={time}
            role="tab"
            checked={morning === isAM}
            style={[look.slot, morning === isAM && look.chosen]}
            onPress={() => setIsAM(morning)}
          >
            <Text style={look.time}>{time}</Text>
            <Text style={look.name}>{name}</Text>
          </Touch>
        ))}
      </Box>
    </TitledPage>
  );
}

const look = styles({
  slots: { minHeight: scale(130), flexDirection: "row" },
  slot: { flex: 1, ...centred, background: "#2a3846", color: "#aab1ba" },
  chosen: { background: themeColor, color: ink.onColour },
  time: { fontSize: scale(52), lineHeight: scale(62), fontWeight: "bold", color: "inherit" },
  name: { fontSize: scale(36), color: "inherit" },
});
