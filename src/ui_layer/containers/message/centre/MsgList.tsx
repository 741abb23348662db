/*
 * Loads the summaries of the user's messages and lists those whose type has an entry in `kindOf`.
 * Each summary becomes the inputs of a row, which travel on to the screen that the row opens. The
 * summaries load again on a pull, on a push event, or when an opened screen calls the `callBack`
 * it was handed. Opening a row sets its count to 0 locally, without asking the service.
 */
import type { MessageKindSummary } from "@app/services/message/messages";
import { TitledPage } from "@components/bars/TitledPage";
import { Loaded } from "@components/states/Loaded";
import { givenText } from "@globals";
import { Screen } from "@platform/Screen";
import { List } from "@platform/view/List";
import { MessageApi } from "../MessageApi";
import { NoMessages } from "../parts";
import { type KindInputs, kindOf } from "./kinds";
import { MessageKindRow } from "./MessageKindRow";

/**
 * Also the key of a row, which relies on one summary for each type. A missing type gives "", and
 * `kindOf` finds nothing for it, so the row is left out.
 */
const typeOf = ({ type }: MessageKindSummary): string => givenText(type) ?? "";

/** The message centre: a row for each kind that the service reports. */
export default class MsgList extends Screen {
  // A later load that fails leaves the rows, and says nothing.
  private readonly summaries = this.opensWith(MessageApi.summaries, { ofUser: true, onFailure: () => {} });

  override componentDidMount() {
    this.followClock();
    this.listen("YJ_USER_MSG_PUSH_RECEIVE", this.summaries.load);
  }

  private refresh = () => {
    // A pull during a running refresh starts no second one.
    if (!this.summaries.refreshing) this.summaries.refresh();
  };

  private takeBadgeOff(opened: MessageKindSummary): void {
    // Compares by identity, so `opened` must be the very object in the loaded data. If a reload
    // has replaced it meanwhile, nothing changes and the fresh count stands.
    this.summaries.change((all) => all.map((one) => (one === opened ? { ...one, unreadNum: 0 } : one)));
  }

  /**
   * A count that is missing or no number turns into 0: "3" gives 3, while undefined gives NaN and
   * so 0.
   */
  private inputsOf = (summary: MessageKindSummary): KindInputs => ({
    rowData: summary,
    callBack: this.summaries.load,
    type: typeOf(summary),
    number: Number(summary.unreadNum) || 0,
    date: givenText(summary.createTime) ?? "",
    content: givenText(summary.context) ?? "暂无消息！",
    jump: true,
  });

  override render() {
    const { data, failure, refreshing } = this.summaries;
    return (
      <TitledPage title={data || failure ? "我的消息" : "正在加载"}>
        <Loaded from={this.summaries}>
          {(summaries) => (
            <List
              items={summaries.filter((summary) => kindOf(typeOf(summary)))}
              rowKey={typeOf}
              row={(summary) => (
                <MessageKindRow inputs={this.inputsOf(summary)} onOpened={() => this.takeBadgeOff(summary)} />
              )}
              empty={<NoMessages />}
              refreshing={refreshing}
              onRefresh={this.refresh}
            />
          )}
        </Loaded>
      </TitledPage>
    );
  }
}
