/*
 * Drives the dialogs as a user would, by tapping captions and reading the drawn text, and checks
 * which callbacks ran. Most dialogs are opened through a reference; one is opened by its host's
 * state, and some by the global helpers. Time is faked throughout, so a test has to let the timers
 * run before it looks at what a closing leaves behind.
 */
import { HelperUtils } from "@globals";
import { pressBack } from "@platform/backKey";
import { events } from "@platform/events";
import { draw, settle } from "@test/draw";
import { drawScreen } from "@test/drawScreen";
import { Component, createRef } from "react";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { MainButton } from "../buttons/MainButton";
import { BottomChoiceSheet } from "./BottomChoiceSheet";
import { ConfirmModal } from "./ConfirmModal";
import { ConfirmPop } from "./ConfirmPop";
import { CustomAlert } from "./CustomAlert";
import { PopupMenuModal } from "./PopupMenuModal";

beforeEach(() => {
  vi.useFakeTimers();
});
// Real timers come back after each test, also after a failed one.
afterEach(() => vi.useRealTimers());

/**
 * Runs the pending fake timers inside settle, so that closings and the redraws they cause are
 * finished before the next check.
 */
const rest = () => settle(() => vi.runAllTimers());

it("closes a question before its right answer, so that the answer may ask again", async () => {
  const dialog = createRef<ConfirmModal>();
  // Given for both answers. The right one must end with the second question on show, while
  // cancelling must end with nothing, although its callback opens the dialog too.
  const again = () => dialog.current?.open("真的删除吗？");
  const { text, tap } = await draw(<ConfirmModal ref={dialog} confirm={again} dismiss={again} />);
  await settle(() => dialog.current?.open("确定删除吗？"));
  await tap("确定");
  await rest();
  expect(text()).toContain("真的删除吗？");
  await tap("取消");
  await rest();
  expect(text()).toBe("");
});

const newUser = { signedIn: true, formerLeft: true, elsewhere: true } as const;
// Each row holds a name, a way to ask that calls goOn when the dialog is done with, and a way to
// close it without pressing its buttons.
it.each<[string, (goOn: () => void) => void, () => unknown]>([
  ["a message, by the back key", (goOn) => HelperUtils.alert("已提交", goOn), pressBack],
  ["a question, by the back key", (goOn) => HelperUtils.alert("提交吗？", () => {}, goOn), pressBack],
  [
    "a question about the page, when its user leaves",
    (goOn) => HelperUtils.confirmToLeave({ cancleAction: goOn }),
    () => events.emit("userChanged", newUser),
  ],
])("frees a button that awaits %s", async (_, ask, close) => {
  // The press returns a promise that goOn alone resolves, so the button stays busy for as long as
  // the dialog fails to report its end.
  const { place, tap } = await drawScreen(<MainButton text="支付" onPress={() => new Promise<void>(ask)} />);
  const isBusy = () => place.querySelector("[role=progressbar]") !== null;
  await tap("支付");
  expect(isBusy()).toBe(true);
  await settle(close);
  expect(isBusy()).toBe(false);
  // A second round shows that the button can be pressed again, and that closing by the dialog's
  // own control frees it as well.
  await tap("支付");
  await tap("关闭");
  expect(isBusy()).toBe(false);
});

it("starts each showing of an alert from its defaults", async () => {
  const alert = createRef<CustomAlert>();
  const [submit, cancel, earlier] = [vi.fn(), vi.fn(), vi.fn()];
  const { text, tap } = await draw(
    <CustomAlert ref={alert} context="确定删除？" submit={submit} cancel={cancel} />,
  );
  // This showing overrides both texts and the cancel callback; the next must fall back to the
  // props for whatever it leaves out.
  await settle(() =>
    alert.current?.showWithParams({ context: "确认收货？", subContext: "退款将撤销", cancel: earlier }),
  );
  expect(text()).toBe("确认收货？退款将撤销取消确定");
  await tap("取消");
  await settle(() => alert.current?.showWithParams({ subContext: "", rightButtonTitle: "删除" }));
  expect(text()).toBe("确定删除？取消删除");
  await tap("取消");
  // One call each: the first cancel went to the callback of that showing, the second to the one
  // from the props.
  expect([earlier.mock.calls.length, cancel.mock.calls.length]).toEqual([1, 1]);
  // The right button is found by its default caption again, so the title of the showing before is
  // gone.
  await settle(() => alert.current?.show());
  await tap("确定");
  await rest();
  expect([submit.mock.calls.length, text()]).toEqual([1, ""]);
});

/**
 * A host that opens the question through its state from the first drawing and takes it away when
 * told of the dismissal.
 */
class Records extends Component<{ say: (what: string) => void }, { asks: boolean }> {
  override state = { asks: true };
  override render() {
    const { say } = this.props;
    return (
      <ConfirmPop
        showSharePop={this.state.asks}
        commit={() => say("commit")}
        onClickOk={() => say("ok")}
        dismissSharePop={() => {
          say("dismiss");
          this.setState({ asks: false });
        }}
      />
    );
  }
}

it("answers a question that its host opens, in order", async () => {
  const said: string[] = [];
  const { text, tap } = await draw(<Records say={(what) => said.push(what)} />);
  await tap("确定");
  await rest();
  // The dismissal is expected twice for one answer, so a host's handler must bear being called
  // again; here it merely sets the same state.
  expect([said, text()]).toEqual([["commit", "ok", "dismiss", "dismiss"], ""]);
});

it("hands a menu's entry the item it was opened about", async () => {
  const menu = createRef<PopupMenuModal<string>>();
  const onPress = vi.fn();
  const { text, tap } = await draw(<PopupMenuModal ref={menu} items={[{ text: "删除", onPress }]} />);
  await settle(() => menu.current?.open("机油"));
  await tap("删除");
  await rest();
  expect([onPress.mock.calls, text()]).toEqual([[["机油"]], ""]);
});

it("reports the chosen line once the sheet closes", async () => {
  const sheet = createRef<BottomChoiceSheet>();
  const chosen = vi.fn();
  const { text, tap } = await draw(<BottomChoiceSheet ref={sheet} touchMapApp={chosen} />);
  await settle(() => sheet.current?.show(["甲地图", "乙地图"]));
  await tap("乙地图");
  await rest();
  await settle(() => sheet.current?.show());
  // Lines are reported by their index from 0, so the second gives 1. Shown without a list, the
  // sheet has just its cancel button and none of the earlier lines.
  expect([chosen.mock.calls, text()]).toEqual([[[1]], "取消"]);
});
