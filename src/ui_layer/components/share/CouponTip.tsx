/*
 * Draws a strip with a text about the share coupon and one button. The button does nothing itself
 * but emit handleShare, with the same empty payload whether the user is signed in or not, so the
 * listener has to tell the two cases apart.
 */
import { f40, fc1, globalstyles, HelperUtils, scale, themeColor } from "@globals";
import { events } from "@platform/events";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

declare module "@platform/events" {
  interface EventPayloads {
    /** The button of the coupon tip was tapped: the host shows the rules, or the sign-in first. */
    handleShare: object;
  }
}

/** Tells that a share earns a coupon. */
export function CouponTip() {
  // The sign-in is looked up while drawing, so the button's words change with the next draw and
  // not at the moment of signing in.
  return (
    <Box style={look.row}>
      <Text style={look.text}>分享给好友立得vu红包，别犹豫了</Text>
      <Touch style={look.button} hitSlop={8} onPress={() => events.emit("handleShare", {})}>
        <Text style={look.buttonText}>{HelperUtils.isLogin() ? "活动规则" : "立即登录"}</Text>
      </Touch>
    </Box>
  );
}

const { sc5 } = globalstyles;
/**
 * The button's radius is half its height, 45 against 90, which rounds its ends fully.
 */
const look = styles({
  row: {
    flexDirection: "row",
    height: scale(185),
    padding: `0 ${scale(50)}px`,
    alignItems: "center",
    justifyContent: "space-between",
    gap: scale(30),
    backgroundColor: sc5,
  },
  text: { fontSize: f40, color: fc1 },
  button: {
    height: scale(90),
    padding: `0 ${scale(36)}px`,
    justifyContent: "center",
    borderRadius: scale(45),
    backgroundColor: themeColor,
  },
  buttonText: { fontSize: f40, color: "#fff" },
});
