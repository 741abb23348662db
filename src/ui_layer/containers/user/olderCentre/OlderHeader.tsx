/*
 * Draws the head of the user centre: the shortcuts with the message count, and below them the
 * user's picture, name and member badge as one button to the profile. It holds no state and takes
 * its data from the summary, apart from the check for sign-in.
 */
import type { UserCentreSummary } from "@app/services/user/summary";
import { userPictures } from "@assets/user";
import { HelperUtils, phoneBars, scale } from "@globals";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { CentreShortcuts } from "../centre/CentreShortcuts";
import { MemberBadge } from "../centre/MemberBadge";
import { targets } from "../centre/targets";
import { HeadPicture } from "../HeadPicture";

export function OlderHeader({ summary }: { summary: UserCentreSummary }) {
  const { customerImgUrl, customerName = "", customerMemberType, messageCount } = summary;
  // A guest gets the words for signing in even if the summary still has a name. For a signed-in
  // user without one the text is empty, and the button's label falls back to 个人资料.
  const name = HelperUtils.isLogin() ? customerName : "登录 / 注册";
  return (
    <Picture source={userPictures.header} style={look.header}>
      <CentreShortcuts messageCount={messageCount} />
      <Touch style={look.user} label={name || "个人资料"} onPress={targets.profile}>
        <HeadPicture source={customerImgUrl} />
        <Text style={look.name}>{name}</Text>
        <MemberBadge type={customerMemberType} />
      </Touch>
    </Picture>
  );
}

/**
 * The status bar is in both the height and the top padding, so the picture reaches behind it while
 * the content starts below.
 */
const look = styles({
  header: {
    height: `calc(${scale(620)}px + ${phoneBars.status})`,
    paddingTop: phoneBars.status,
    alignItems: "center",
  },
  user: { maxWidth: "80%", marginTop: scale(90), alignItems: "center", gap: scale(20) },
  name: { fontSize: scale(58), fontWeight: "bold", color: "#fff" },
});
