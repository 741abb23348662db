/*
 * Draws the settings and messages buttons and works out one unread number, which feeds the badge,
 * the spoken label and the event for the rest of the app.
 */
import { userIcons } from "@assets/user";
import { Badge } from "@components/basics/Badge";
import { HelperUtils, phoneBars, scale, themeColor } from "@globals";
import { events } from "@platform/events";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import { useEffect } from "react";
import { targets } from "./targets";

/**
 * Caps only the number given to the badge: with 120 unread the badge gets 99, while the label and
 * the event still carry 120.
 */
const MOST = 99;

/** The way to the settings and to the messages. It also tells the tab bar how many of them are unread. */
export function CentreShortcuts({ messageCount = 0 }: { messageCount: number | undefined }) {
  // A guest has 0 unread even if the summary still holds a count.
  const unread = HelperUtils.isLogin() ? messageCount : 0;
  // Without a dependency list this is sent after every render, also when the number is unchanged,
  // so listeners must bear repeats. A guest's 0 is sent too.
  useEffect(() => events.emit("YJ_UNREDCOUNT_NOTICE", unread));
  return (
    <Box style={look.row}>
      <Touch label="设置" hitSlop={8} onPress={targets.settings}>
        <Icon source={userIcons.settings} size={ICON} color="#fff" />
      </Touch>
      <Touch label={unread > 0 ? `消息，${unread}条未读` : "消息"} hitSlop={8} onPress={targets.messages}>
        <Icon source={userIcons.messages} size={ICON} color="#fff" />
        {unread > 0 && (
          <Badge
            key={unread}
            count={Math.min(unread, MOST)}
            extraPaddingHorizontal={2}
            style={look.badge}
            textStyle={look.count}
          />
        )}
      </Touch>
    </Box>
  );
}

/**
 * Stands below the component that uses it, which works because it is read only when the component
 * draws, after the module has run.
 */
const ICON = scale(78);
const look = styles({
  row: {
    position: "absolute",
    right: scale(56),
    top: `calc(${scale(44)}px + ${phoneBars.status})`,
    flexDirection: "row",
    gap: scale(60),
  },
  badge: { position: "absolute", left: "70%", bottom: "62%", background: "#fff" },
  count: {
    padding: "0 3px",
    fontSize: scale(36),
    lineHeight: 14,
    fontWeight: "bold",
    color: themeColor,
  },
});
