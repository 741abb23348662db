import { openScene } from "@globals";
import { showAlert } from "@platform/overlay/alert";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { List } from "@platform/view/List";
import { Picture } from "@platform/view/Picture";
import { Text } from "@platform/view/Text";
import { TextField } from "@platform/view/TextField";
import { Touch } from "@platform/view/Touch";

export default class MainScreen extends Screen<{ n?: number }> {
  override render() {
    return (
      <Box style={{ flex: 1 }}>
        <Text lines={1}>第{this.props.n ?? 0}页 云聚车服 是面向中国大陆车主和购车用户的手机应用</Text>
        <TextField placeholder="输入" maxLength={5} />
        <Picture source="/pictures/cars/blue/sedan_400_400.svg" style={{ width: 200, height: 100 }} />
        <Touch onPress={() => openScene("MainScreen", { n: (this.props.n ?? 0) + 1 })}>
          <Text>打开</Text>
        </Touch>
        <Touch
          onPress={() =>
            showAlert({
              title: "提示",
              message: "davo定位到你在深圳市,是否切换到深圳市?",
              buttons: [{ text: "取消" }, { text: "确定", onPress: () => showToast("好") }],
            })
          }
        >
          <Text>问</Text>
        </Touch>
        <List
          items={Array.from({ length: 1000 }, (_, i) => i)}
          rowKey={(i) => i}
          row={(i) => (
            <Box style={{ height: 50 }}>
              <Text>行{i}</Text>
            </Box>
          )}
          rowHeight={50}
          onRefresh={() => {}}
        />
      </Box>
    );
  }
}
