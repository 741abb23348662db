/*
 * Draws the top of the profile page: a background picture with a transparent title bar, the head
 * picture with a camera badge, and the name and car below. It holds no state. Pressing the head
 * picture just calls the given handler, so choosing and uploading a photo stay with the caller.
 */
import { userIcons, userPictures } from "@assets/user";
import { TitleBar } from "@components/bars/TitleBar";
import { f40, scale, themeColor } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Picture } from "@platform/view/Picture";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { HeadPicture } from "../HeadPicture";

interface ProfileHeaderProps {
  /**
   * May be undefined, and goes on to HeadPicture unchanged.
   */
  picture: string | undefined;
  name: string | undefined;
  /**
   * Ready-made text; the caller has already put the car's name together.
   */
  car: string;
  onPicture: () => void;
}

export const ProfileHeader = ({ picture, name, car, onPicture }: ProfileHeaderProps) => (
  <Picture source={userPictures.header} style={look.header}>
    <TitleBar title="个人资料" bgTransparent noLine />
    <Touch style={look.head} label="更换头像" onPress={onPicture}>
      <HeadPicture source={picture} />
      <Box style={look.camera}>
        <Icon source={userIcons.camera} size={scale(44)} color={themeColor} />
      </Box>
    </Touch>
    <Text style={look.name} lines={1}>
      {name}
    </Text>
    <Text style={look.car} lines={1}>
      {car}
    </Text>
  </Picture>
);

/**
 * The badge is placed absolutely, so it lies over the corner of the head picture and does not push
 * the name down. The name and the car are held to one line and 80% of the width, so a long text
 * cannot outgrow the fixed height of the header.
 */
const look = styles({
  header: { height: scale(800), alignItems: "center" },
  head: { marginTop: scale(70) },
  camera: {
    position: "absolute",
    right: 0,
    bottom: 0,
    width: scale(76),
    height: scale(76),
    ...centred,
    borderRadius: "50%",
    background: "#fff",
  },
  name: { maxWidth: "80%", marginTop: scale(40), fontSize: scale(58), fontWeight: "bold", color: "#fff" },
  car: { maxWidth: "80%", marginTop: scale(14), fontSize: f40, color: "rgba(255,255,255,.85)" },
});
