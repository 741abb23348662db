/*
 * Lays out touch areas at fixed tops and heights and appends the name of the pressed one to a text
 * labelled taps, so it can be read which area took a touch and in what order.
 */
import { Box } from "@platform/view/Box";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { useState } from "react";

/** Small touch areas and tight texts, at known places. */
export default function LooksScreen() {
  const [taps, setTaps] = useState("");
  // beside starts at 160, where large ends, so its slop of 12 reaches over large up to 148.
  // covered, from 400 to 420, lies under the later box from 380 to 440. inner replaces the style
  // given here, so its margin puts it 40 into row.
  const area = (name: string, top: number, height: number) => ({
    label: name,
    style: { position: "absolute", top, left: 100, width: 100, height } as const,
    onPress: () => setTaps((before) => `${before}${name} `),
  });
  return (
    <Box style={{ flex: 1, justifyContent: "flex-end" }}>
      <Touch {...area("alone", 40, 20)} />
      <Touch {...area("large", 100, 60)} />
      <Touch {...area("beside", 160, 20)} hitSlop={12} />
      <Touch {...area("row", 240, 100)}>
        <Touch {...area("inner", 40, 20)} style={{ marginTop: 40, height: 20 }} />
      </Touch>
      <Touch {...area("covered", 400, 20)} />
      <Box style={{ position: "absolute", top: 380, width: "100%", height: 60 }} />
      <Text lines={1} style={{ width: 100, fontSize: 20 }}>
        <Text>热门 头条 新闻 很长</Text>的一行
      </Text>
      <Text style={{ width: 200, fontSize: 20 }}>完善爱车信息可获得服务</Text>
      <Box label="taps">{taps}</Box>
    </Box>
  );
}
