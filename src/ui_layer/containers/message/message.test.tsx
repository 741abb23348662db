/*
 * Runs the message scenes against the simulated service and checks what they draw, what they send
 * and what the service keeps. A test usually bends or holds an answer, draws a scene, acts on it
 * through taps or raw events, and then waits for text or rows. `hold` keeps an answer back until
 * its release is called, which is how the tests about overlapping actions fix their order. Each
 * test starts with the demo user signed in, and spies are restored after it.
 */
import { SessionStore } from "@network/SessionStore";
import { clock } from "@platform/clock";
import { events } from "@platform/events";
import { router } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { messagesOf } from "@service/data/messages/messages";
import { signIn, state } from "@service/state";
import { refuse } from "@service/types";
import { settle, write } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { bodiesTo, watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { afterEach, beforeEach, describe, expect, it, vi } from "vitest";
import { linesOf, messageTime } from "./texts";

/**
 * A refusal by the service with a code and words, in contrast to the bare status 500 used further
 * down.
 */
const BUSY = refuse("9999", "系统繁忙");
/**
 * Leaves out scenes marked `inert`, so that rows of a scene lying under the shown one are not
 * counted.
 */
const rows = () => [...document.querySelectorAll<HTMLElement>("[data-scene]:not([inert]) .row")];
const rowTexts = () => rows().map((row) => row.textContent);
/**
 * Announces a pushed message, on which the centre loads its rows again.
 */
const push = () => settle(() => events.emit("YJ_USER_MSG_PUSH_RECEIVE", { msg: {}, type: 1 }));
/**
 * Reads what the service holds at this moment, over all its users. Take the expected messages
 * before an action and call it again afterwards to see the effect.
 */
const kept = (kind: number) => state.users.flatMap(messagesOf).filter((message) => message.kind === kind);

beforeEach(signInDemoUser);
afterEach(() => void vi.restoreAllMocks());

// The clock stands at 20:00 on 8 September 2016, so the first time falls on the same day and loses
// its date, and the second keeps it. Unreadable and missing times give an empty text.
it.each([
  ["2016-09-08 09:05:30", "今天 9:05"],
  ["2016-03-05 14:30:00", "2016年3月5日14:30"],
  ["soon", ""],
  [null, ""],
])("tells the time %s as %s", (time, text) => {
  vi.spyOn(clock, "now").mockReturnValue(Date.parse("2016-09-08T20:00+08:00"));
  expect(messageTime(time)).toBe(text);
});

// 53 letters still fit one line, while 60 Chinese characters count as 120 letters and need three.
it("counts a Chinese character as two letters", () => {
  expect(["", "a".repeat(53), "车".repeat(60)].map(linesOf)).toEqual([0, 1, 3]);
});

describe("the centre", () => {
  it("draws the known kinds, and takes a badge off until the next answer", async () => {
    // Nineteen characters, one more than the centre shows of a comment before it adds dots; a
    // promotion's text stays whole.
    const long = "一二三四五六七八九十一二三四五六七八九";
    // Covers a kind sent as a string, a count above the badge's limit of 99, a kind 9 that gets no
    // row, and a kind 8 without text that falls back to "no messages".
    const data = [
      { type: "0", unreadNum: 150, context: long },
      { type: 9 },
      { type: 7, context: long },
      { type: 8 },
    ];
    bend({ path: "messageCenter", data });
    const { tap, shows } = await drawScene("MsgList");
    await shows("我的消息");
    expect(rowTexts()).toEqual([
      `99优惠促销${long}`,
      `文章评论${long.slice(0, 18)}...`,
      "交易物流暂无消息！",
    ]);

    // Opening the list clears the badge without a new answer. The bent answer still says 150, so
    // the next load brings the 99 back.
    await tap("优惠促销");
    await shows("查看详情");
    await settle(() => router.pop());
    await vi.waitFor(() => expect(rowTexts()[0]).toBe(`优惠促销${long}`));
    await push();
    await shows("99优惠促销");
  });

  it("tells a failure from nothing, and keeps its rows when a later load fails", async () => {
    // `times: 1` spoils a single request, so the load after the push below gets the ordinary
    // answer.
    bend({ path: "messageCenter", refuse: BUSY, times: 1 });
    const { text, shows } = await drawScene("MsgList");
    await shows("系统繁忙");
    expect(text()).not.toContain("暂无消息");

    await push();
    await shows("交易物流");
    // This failure meets a centre that already has rows, and they must survive it. The first one
    // had nothing to keep and showed the error's words.
    bend({ path: "messageCenter", refuse: BUSY, times: 1 });
    await push();
    expect(text()).toContain("交易物流");

    bend({ path: "messageCenter", data: [] });
    await push();
    await shows("暂无消息");
  });
});

describe("a list", () => {
  // Acts out a long press without waiting: the spy on `clock.after` must be in place before the
  // pointer goes down, because the callback of the latest timer is then called by hand. Lifting
  // the pointer ends the press.
  async function holdRow(place: number) {
    const touch = rows()[place]?.querySelector("[role=button]");
    const after = vi.spyOn(clock, "after");
    await settle(() => touch?.dispatchEvent(new PointerEvent("pointerdown", { bubbles: true })));
    await settle(() => after.mock.lastCall?.[1]());
    await settle(() => touch?.dispatchEvent(new PointerEvent("pointerup", { bubbles: true })));
  }
  // Drags the list down by 400 to ask for a refresh. The entries run in the order written, so the
  // touch starts, moves and ends.
  const pullDown = () =>
    settle(() => {
      const list = rows()[0]?.closest(".scroll");
      // A plain `Event` has no `touches`, so they are attached to it by hand.
      for (const [name, clientY] of Object.entries({ touchstart: 0, touchmove: 400, touchend: 400 })) {
        list?.dispatchEvent(Object.assign(new Event(name), { touches: [{ clientY }] }));
      }
    });
  const scrollToEnd = () =>
    settle(() => {
      // With both heights set to 800 nothing remains below the visible part, and the scroll event
      // counts as reaching the end.
      const list = rows()[0]?.closest(".scroll");
      for (const name of ["clientHeight", "scrollHeight"]) {
        Object.defineProperty(list, name, { value: 800, configurable: true });
      }
      list?.dispatchEvent(new Event("scroll"));
    });

  it("deletes the chosen message, skips none of the others, and tells the centre", async () => {
    const callBack = vi.fn();
    // The third message in the service's order, which is the row at place 2. `others` is found by
    // comparing objects, so it relies on `kept` giving the same ones again.
    const [, , chosen] = kept(0);
    const others = kept(0).filter((message) => message !== chosen);
    const { tap, shows } = await drawScene("PromotionalInformation", { parms: { callBack } });
    await shows("查看详情");
    await holdRow(2);
    await tap("确定");
    // The first page of ten has lost one row, and the next page is not yet loaded.
    await vi.waitFor(() => expect(rows()).toHaveLength(9));

    // After the deletion, later messages stand one place earlier in the service. A next page
    // counted from the old places would skip one, so the full list of the others is compared, in
    // order.
    await scrollToEnd();
    await vi.waitFor(() =>
      expect(rowTexts()).toEqual(others.map(({ title }) => expect.stringContaining(title ?? ""))),
    );
    expect(kept(0)).toEqual(others);
    await tap("返回");
    // The caller hears of it on the way back, and just once.
    await vi.waitFor(() => expect(callBack).toHaveBeenCalledOnce());
  });

  it("deletes the chosen message, though a refresh moves the rows while the question stands", async () => {
    const sent = watchRequests();
    const messages = (...ids: number[]) => ids.map((id) => ({ id, title: `消息${id}` }));
    // The first answer puts message 2 at the top; the refresh, held back below, will put message 3
    // there.
    bend({ path: "messageList", data: messages(2, 1), times: 1 });
    const { tap, shows } = await drawScene("SystemInformation");
    await shows("消息2");
    const release = hold({ path: "messageList", data: messages(3, 2, 1) });
    await pullDown();
    // The press chooses message 2 at place 0. Releasing the answer then moves it to place 1 while
    // the question is open, so deleting by place would hit message 3.
    await holdRow(0);
    release();
    await shows("消息3");
    bend({ path: "delMsgs", data: true });
    await tap("确定");
    await vi.waitFor(() => expect(rowTexts()).toEqual(["消息3", "消息1"]));
    expect(sent.filter(({ url }) => url.includes("delMsgs"))).toMatchObject([
      { url: expect.stringMatching(/id=2$/) },
    ]);
  });

  it("deletes a message once, though it is chosen again before the answer", async () => {
    const sent = watchRequests();
    // The first deletion stays unanswered while the same row is held and confirmed a second time.
    const release = hold({ path: "delMsgs" });
    const { tap, shows } = await drawScene("SystemInformation");
    await shows("保养提醒");
    for (const _ of [1, 2]) {
      await holdRow(0);
      await tap("确定");
    }
    await settle(release);
    expect(sent.filter(({ url }) => url.includes("delMsgs"))).toHaveLength(1);
  });

  // A status 500 leaves open whether the message is gone, while `false` is a clear no. The words
  // differ, but the ten rows stay in both cases.
  it.each([
    [{ status: 500 }, "暂时无法确认"],
    [{ data: false }, "删除失败"],
  ])("keeps a message whose deletion ends in %o: %s", async (outcome, message) => {
    bend({ path: "delMsgs", ...outcome });
    const { tap, shows, told } = await drawScene("SystemInformation");
    await shows("保养提醒");
    await holdRow(0);
    await tap("确定");
    expect(await told()).toContain(message);
    expect(rows()).toHaveLength(10);
  });

  it("shows no message any more whose deletion was made, though its answer was lost", async () => {
    // The service carries the deletion out and then answers with a failure, so the list can learn
    // the truth only from the service.
    bend({ path: "delMsgs", actsFirst: true, status: 500 });
    const { tap, shows, told } = await drawScene("SystemInformation");
    await shows("保养提醒");
    // Taken before the deletion: the ten messages after the first, which should fill the page once
    // that one is gone.
    const others = kept(1).slice(1, 11);
    await holdRow(0);
    await tap("确定");
    await told();
    await vi.waitFor(() =>
      expect(rowTexts()).toEqual(others.map(({ title }) => expect.stringContaining(title ?? ""))),
    );
  });

  // Showing the list marks its messages as read in the service, with no tap needed.
  it("reads its kind, and shows the next user nothing of it", async () => {
    expect(kept(8).some(({ read }) => !read)).toBe(true);
    const { shows } = await drawScene("TransactionLogistics");
    await shows("待商户处理");
    expect(kept(8).some(({ read }) => !read)).toBe(false);

    const next = { id: "10002", mobile: "13900139000", password: "", nickname: "新车主" };
    state.users.push(next);
    // The new session must be saved before the event goes out, since the list loads again in
    // answer to it.
    SessionStore.saveLoginInfo(signIn(next));
    await settle(() => events.emit("userChanged", { signedIn: true }));
    await shows("暂无消息");
    expect(rows()).toEqual([]);
  });

  // Each case is a scene, the fields of its one message and the scene shown after a tap. Where the
  // target equals the start, the tap must lead nowhere: a transaction that is no refund notice,
  // and a notice without a `url`.
  it.each([
    ["TransactionLogistics", { params: { type: 1, id: 730001 } }, "CarLifeGoodsCancelDetail"],
    ["TransactionLogistics", { params: { type: 2, id: 730001 } }, "TransactionLogistics"],
    ["PlatformInformation", { id: 4 }, "PlatformInfoDetail"],
    ["SystemInformation", { url: '{"pageId":"7001"}' }, "CarLifeGoodsCancelList"],
    ["SystemInformation", {}, "SystemInformation"],
  ])("leads from %s with %j to %s", async (key, message, target) => {
    bend({ path: "messageList", data: [{ title: "一条消息", ...message }] });
    const { tap, shows } = await drawScene(key);
    await shows("一条消息");
    await tap("一条消息");
    expect(router.shown?.key).toBe(target);
  });

  it("leads from the warning about a coupon's end to that coupon", async () => {
    const { tap, shows } = await drawScene("SystemInformation");
    await shows("优惠券即将到期");
    await tap("优惠券即将到期");
    await shows("张优惠券即将到期!");
  });

  it("says so when a target can't be read", async () => {
    // A lone brace is not valid JSON, so no jump record can come of it.
    bend({ path: "messageList", data: [{ title: "一条消息", url: "{" }] });
    const { tap, shows, told } = await drawScene("SystemInformation");
    await shows("一条消息");
    await tap("一条消息");
    expect(await told()).toBe("数据错误");
  });
});

describe("the comment history", () => {
  // Fails at once with a clear error if the reply field is not open.
  const field = () =>
    document.querySelector<HTMLInputElement>("[aria-label=评论内容]") ?? expect.unreachable();
  // Presses the last button in the row, which opens the reply field.
  const answerRow = (place: number) =>
    settle(() => [...(rows()[place]?.querySelectorAll<HTMLElement>("[role=button]") ?? [])].at(-1)?.click());

  // A first page that fails must offer a retry, and the tap on it gets the ordinary answer.
  it("offers a failed first page again", async () => {
    bend({ path: "findCustomerCommentHistoryMsg", refuse: BUSY, times: 1 });
    const { tap, shows } = await drawScene("CommentListInfo");
    await shows("网络错误，点击重试");
    await tap("网络错误，点击重试");
    await shows("海岛上的慢充一晚上能充满吗？");
  });

  it("sends a reply once, and leaves alone what was typed for another row meanwhile", async () => {
    const sent = watchRequests();
    const [first, second] = kept(7);
    const { tap, shows } = await drawScene("CommentListInfo");
    await shows("我的评论");
    // With the first reply unanswered, a second tap on send must add no request. The field is then
    // closed and opened for another row before the answer arrives.
    const release = hold({ path: "newAddComment" });
    await answerRow(0);
    await write(field(), "谢谢");
    await tap("发送");
    await tap("发送");
    await tap("取消");
    await answerRow(1);
    await write(field(), "好的");
    release();
    await shows("提交成功！");

    // Sending without typing again proves that the late success did not empty the field. Each body
    // must name the comment of its own row.
    await tap("发送");
    expect(bodiesTo(sent, "newAddComment")).toMatchObject([
      { comment: "谢谢", replyId: first?.id },
      { comment: "好的", replyId: second?.id },
    ]);
  });
});

it.each([
  ["example.com:8080/sale", "http://example.com:8080/sale"],
  ["https://example.com/sale", "https://example.com/sale"],
  ["javascript:alert(1)//http://", undefined],
])("a promotion at %s loads %s", async (url, loaded) => {
  const { place } = await drawScene("PromoInfoDetail", { url });
  expect(place.querySelector("iframe")?.getAttribute("src")).toBe(loaded);
});

it("the search hands a word back, and keeps every word once until it is cleared", async () => {
  const callBack = vi.fn();
  // Eleven words, then "c" once more: the repeat moves it to the front instead of adding a
  // twelfth, which gives ckjihgfedba.
  const words = [..."abcdefghijk"];
  const { tap, type, shows, text } = await drawScene("Opener");
  // The scene is prepared before it is pushed, and this runs anew for each word because a search
  // closes the scene.
  const open = async () => {
    await router.prepare("MsgSearchReact");
    await settle(() => router.push("MsgSearchReact", { callBack }));
  };
  for (const word of [...words, "c"]) {
    await open();
    await type(` ${word} `);
    await tap("搜索");
    await vi.waitFor(() => expect(text()).toBe(""));
    expect(callBack).toHaveBeenLastCalledWith(word);
  }
  await open();
  await shows("搜索历史:ckjihgfedba");
  await tap("清空搜索历史");
  // A blank word is no search: the scene stays open, and its button is the sole text left after
  // clearing.
  await type(" ");
  await tap("搜索");
  expect(text()).toBe("搜索");
});

// The detail scene takes a single object and the list an array; with null for the words, both must
// show a text of their own.
it.each([
  ["PlatformInfoDetail", { title: null, content: null }, "平台公告暂无消息"],
  ["SystemInformation", [{ id: 1, title: null, context: null }], "暂无内容"],
] as const)("%s says so when a message has no words", async (key, data, text) => {
  bend({ path: "", data });
  await (await drawScene(key, {})).shows(text);
});
