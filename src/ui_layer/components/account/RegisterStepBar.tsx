/*
 * Draws the three steps of a registration side by side, with the current one in the theme colour
 * and an arrow after each but the last.
 */
import { icons } from "@assets/icons";
import { f48, globalstyles, scale, themeColor } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

const steps = ["1.输入手机号", "2.输入验证码", "3.设置密码"];

/** Shows how far a registration has come. */
export function RegisterStepBar({ step }: { step: 1 | 2 | 3 }) {
  return (
    <Box style={look.bar}>
      {steps.map((text, place) => {
        // step counts from 1 and place from 0, so step 2 lights the entry at place 1. Steps
        // already done look the same as those to come.
        const colour = place + 1 === step ? look.current : look.other;
        return (
          <Box key={text} style={[look.step, colour]}>
            <Text style={look.text}>{text}</Text>
            {place < steps.length - 1 && <Icon source={icons.next} size={scale(56)} style={look.arrow} />}
          </Box>
        );
      })}
    </Box>
  );
}

const look = styles({
  bar: { height: scale(150), flexDirection: "row", backgroundColor: "#ffffff" },
  step: { flex: 1, ...centred },
  current: { color: themeColor },
  other: { color: globalstyles.fColorUnable },
  text: { fontSize: f48 },
  arrow: { position: "absolute", right: 0 },
});
