import { accountPictures } from "@assets/account";
import { TitleBar } from "@components/bars/TitleBar";
import { f40, f50, fc2, fc3, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

/** Tells a merchant that the web site comes first. */
export default function LoginFail() {
  return (
    <Box style={look.page}>
      <TitleBar title="登录" />
      <Picture source={accountPictures.loginFail} fit="contain" style={look.picture} />
      <Text style={look.title}>亲,您还没有完成入驻哦!</Text>
      <Text style={look.advice}>请到网页端完成入驻后再来登录哦!</Text>
    </Box>
  );
}

const look = styles({
  page: { flex: 1, alignItems: "center", backgroundColor: "#ffffff" },
  picture: { marginTop: scale(560), height: scale(310) },
  title: { marginTop: scale(120), fontSize: f50, fontWeight: 300, color: fc2 },
  // biome-ignore lint/plugin: this pale grey is a part of its design
  advice: { marginTop: scale(80), fontSize: f40, color: fc3 },
});
