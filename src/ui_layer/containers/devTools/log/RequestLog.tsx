/*
 * Lists the logged requests, newest first, and opens one in full when its row is tapped. The log
 * is read once, when the screen is idle after mounting; `state.data` then decides between the
 * waiting text and the list. Clearing empties the store and then the state.
 */
import { TitledPage } from "@components/bars/TitledPage";
import { TextButton } from "@components/buttons/TextButton";
import { HelperUtils, openScene } from "@globals";
import { type RequestLogRecord, RequestLogStore } from "@network/RequestLogStore";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { List } from "@platform/view/List";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { common } from "../looks";
import { RequestLogRow } from "./RequestLogRow";

interface State {
  /** Newest first; missing until the log has been read. */
  data?: RequestLogRecord[];
}

/**
 * Hands over the record itself, so the details page needn't read the log again.
 */
const selectIndex = (data: RequestLogRecord) => openScene("RequestLogDetails", { data });

/** The requests that the app had made when this screen opened. */
export default class RequestLog extends Screen<object, State> {
  override state: State = {};

  override componentDidMount() {
    this.whenIdle(this.read);
  }

  private read = async () => {
    try {
      const stored = await this.latest("log", RequestLogStore.getAllRequestData());
      // `reverse` works in place, so a copy is turned and the array from the store keeps its
      // order.
      this.setState({ data: [...stored].reverse() });
    } catch {
      HelperUtils.alert("获取本地日志失败");
      // An empty list replaces the waiting text, which would otherwise stay after a failed read.
      this.setState({ data: [] });
    }
  };

  private touchClearButton = this.once(async () => {
    // Stops both before the log has been read and when it is empty, so no message claims that
    // something was cleared.
    if (!this.state.data?.length) return;
    const cleared = RequestLogStore.clearAllRequestInfo();
    HelperUtils.alert("清空成功");
    await this.answer(cleared);
    this.setState({ data: [] });
  });

  override render() {
    const { data } = this.state;
    if (!data)
      return (
        <Box style={[common.page, look.waiting]}>
          <Text style={common.text}>加载数据中</Text>
        </Box>
      );
    return (
      <TitledPage
        title="网络请求记录"
        rightButton={<TextButton text="清空" onPress={this.touchClearButton} />}
        white
      >
        <List
          items={data}
          watch={[]}
          rowHeight={240}
          rowKey={(_record, place) => place}
          row={(record) => <RequestLogRow data={record} buttonAction={selectIndex} />}
        />
      </TitledPage>
    );
  }
}

const look = styles({ waiting: centred });
