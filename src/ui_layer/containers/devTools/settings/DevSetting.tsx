/*
 * Lets a developer edit the app's server addresses, use them at once and keep them in storage. The
 * block read on opening is the only copy: the fields write into it, and submitting passes that
 * same object on to `setCnf` and to storage. Clearing removes what was stored but leaves the
 * running servers alone, which is why its message asks for a restart.
 */
import { TitledPage } from "@components/bars/TitledPage";
import { MainButton } from "@components/buttons/MainButton";
import { ground, HelperUtils, ink, type ServerConfig, scale, setCnf, space } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { TextField } from "@platform/view/TextField";
import { common } from "../looks";
import { clearOverride, logOverrideError, readServers, storeOverride } from "./serverOverride";

const NOTES = [
  "以上表格内容默认读取app.json数据。",
  "提交修改开始，访问的URL都是以修改的URL为准。",
  "如果某些URL并非已修改的头开始，则该代码不否和规范，可以bug。",
  "清空本地后，请重新打开app后，方可生效。",
];

/** Points the app at other servers. */
export default class DevSetting extends Screen {
  /**
   * A failed read is logged and ends as `undefined`: the page then opens with its buttons and
   * notes but without fields.
   */
  private readonly servers = this.opensWith(() =>
    readServers().catch((error) => {
      logOverrideError(error);
      return undefined;
    }),
  );

  private submit = () => {
    const edited = this.servers.data;
    // Without a block that was read there is nothing to apply, and neither the running servers nor
    // the stored ones are touched.
    if (!edited) return;
    // No copy: from here on typing changes the running servers at once.
    setCnf(edited);
    storeOverride(edited);
    HelperUtils.alert("修改成功");
  };

  private clear = () => {
    // Only the stored block goes; the fields keep what was typed.
    clearOverride();
    HelperUtils.alert("清空成功，请重新打开app");
  };

  override render() {
    const { data } = this.servers;
    return (
      <TitledPage title="开发调试设置" white>
        <Scroll contentStyle={common.content}>
          {data && <ServerRows edited={data} />}
          <MainButton text="提交修改" style={common.button} onPress={this.submit} />
          <MainButton text="清空本地" style={[common.button, look.clear]} onPress={this.clear} />
          <Box>
            {NOTES.map((note) => (
              <Text key={note} style={look.note}>{`  ${note}`}</Text>
            ))}
          </Box>
        </Scroll>
      </TitledPage>
    );
  }
}

/** The fields write into the block itself. */
const ServerRows = ({ edited }: { edited: ServerConfig }) =>
  Object.entries(edited).map(([key, value]) => (
    <Box key={key} style={look.row}>
      <Text style={common.text}>{key}</Text>
      <TextField
        label={key}
        placeholder="请输入Http请求地址端口号"
        keyboard="number"
        startText={String(value)}
        style={common.field}
        onChangeText={(text) => Object.assign(edited, { [key]: text })}
      />
    </Box>
  ));

const look = styles({
  row: { gap: space.tight },
  clear: { background: ground.dark },
  note: { fontSize: scale(38), color: ink.note },
});
