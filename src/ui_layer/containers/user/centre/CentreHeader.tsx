/*
 * Draws the top of the user centre: the shortcuts, the head picture, the name and the member
 * badge, all from one summary. The whole user area is a single touch that leads to
 * `targets.profile`, for guests as well.
 */
import type { UserCentreSummary } from "@app/services/user/summary";
import { userPictures } from "@assets/user";
import { HelperUtils, phoneBars, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { HeadPicture } from "../HeadPicture";
import { CentreShortcuts } from "./CentreShortcuts";
import { limitNickNameNum } from "./limitNickNameNum";
import { MemberBadge } from "./MemberBadge";
import { targets } from "./targets";

/** Who the user is. A guest is invited to sign in. */
export function CentreHeader({ summary }: { summary: UserCentreSummary }) {
  const { customerImgUrl, customerName, customerMemberType, messageCount } = summary;
  // Signed in but with no name yet means that the summary is still to come. The name then stays
  // blank, so a signed-in user isn't briefly asked to sign in. A guest's undefined name becomes
  // \"\" and then the invitation.
  const isOnItsWay = HelperUtils.isLogin() && customerName === undefined;
  const name = isOnItsWay ? "" : limitNickNameNum(customerName ?? "") || "登录/注册";
  return (
    <Picture source={userPictures.header} style={look.header}>
      <CentreShortcuts messageCount={messageCount} />
      <Touch style={look.user} label={name || "个人资料"} onPress={targets.profile}>
        <HeadPicture source={customerImgUrl} />
        <Box style={look.name}>
          <Text style={look.nameText} lines={2}>
            {name}
          </Text>
          <MemberBadge type={customerMemberType} />
        </Box>
      </Touch>
    </Picture>
  );
}

/**
 * The status bar's height is added both to the header's height and to its top padding, so the
 * picture reaches behind the bar while the user area starts below it.
 */
const look = styles({
  header: { height: `calc(${scale(540)}px + ${phoneBars.status})`, paddingTop: phoneBars.status },
  user: {
    marginTop: scale(190),
    marginLeft: scale(56),
    ...inRow,
    gap: scale(44),
    alignSelf: "flex-start",
  },
  name: { maxWidth: scale(760), ...inRow, gap: scale(24) },
  nameText: { fontSize: scale(62), fontWeight: "bold", color: "#fff" },
});
