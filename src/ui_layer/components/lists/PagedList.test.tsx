/*
 * Tests the paged list with a `load` that leaves each question open until the test answers it, so
 * answers can come late or in another order. `asked` collects the page numbers in the order they
 * were asked. `answer` takes the place of a question in that order, counted from 0, and not its
 * page: after a reload, question 2 may well ask for page 1. Heights are faked, and scrolling means
 * setting an offset and sending the event.
 */
import type { ApiEnvelope } from "@network/envelope";
import { RootLayer } from "@platform/overlay/rootLayer";
import { draw, settle } from "@test/draw";
import { signInDemoUser } from "@test/signIn";
import { pass, stopTimers } from "@test/time";
import { createRef } from "react";
import { beforeEach, expect, it, vi } from "vitest";
import { PagedList, type StoredRows } from "./PagedList";

interface Orders {
  orders?: { name: string }[];
  pages?: number;
}
type Answer = ApiEnvelope<Orders>;

const ROW = 100;
/**
 * Three rows fill the window, so seven rows, 700 high, reach their end at offset 400.
 */
const WINDOW = 300;

/** Without a layout of its own, the list is given rows of one height in a small window. */
beforeEach(() => {
  vi.spyOn(HTMLElement.prototype, "clientHeight", "get").mockReturnValue(WINDOW);
  // Counts the rows inside the element at each reading, so the height grows with the list; like
  // real content it is never less than the window.
  vi.spyOn(HTMLElement.prototype, "scrollHeight", "get").mockImplementation(function (this: HTMLElement) {
    return Math.max(WINDOW, this.querySelectorAll("[data-row]").length * ROW);
  });
});

/** A list whose questions wait until the test answers them, by their place. */
async function open(
  more: {
    askAgain?: boolean;
    ofUser?: boolean;
    columns?: number;
    end?: string;
    stored?: StoredRows<{ name: string }>;
  } = {},
) {
  const asked: number[] = [];
  const answers: ((answer: Answer) => void)[] = [];
  // Both arrays grow together, which lets one index name a question's page and its answer.
  const load = (page: number) => {
    asked.push(page);
    return new Promise<Answer>((answer) => answers.push(answer));
  };
  const list = createRef<PagedList<{ name: string }, Orders>>();
  const view = await draw(
    <>
      <PagedList
        ref={list}
        {...more}
        load={load}
        rows={(data) => data.orders}
        isLast={(data, page) => page === data.pages}
        rowKey={({ name }) => name}
        row={({ name }) => <i data-row>{name}</i>}
      />
      <RootLayer />
    </>,
  );
  return {
    ...view,
    asked,
    rows: () => [...view.place.querySelectorAll("[data-row]")].map((row) => row.textContent).join(" "),
    answer: (question: number, answer: Answer) => settle(() => answers[question]?.(answer)),
    reload: () => settle(() => list.current?.reload()),
    remove: (name: string, isSure?: boolean) => settle(() => list.current?.remove(name, isSure)),
    scroll: (offset: number) =>
      settle(() => {
        const area = view.place.querySelector(".scroll");
        if (!area) throw new Error("there is no list");
        area.scrollTop = offset;
        area.dispatchEvent(new Event("scroll"));
      }),
  };
}

/**
 * Without `pages`, `isLast` compares the page with undefined and is never true, so the list has to
 * find the end in another way.
 */
const orders = (names: string, pages?: number): Answer => ({
  code: "0000",
  data: { orders: names.split(" ").map((name) => ({ name })), ...(pages && { pages }) },
});
const none: Answer = { code: "0000", data: {} };
const failure: Answer = { code: -1, errmsg: "offline" };

it("asks for each page once, near the end, until one is empty", async () => {
  const { asked, answer, scroll, rows, text } = await open();
  await answer(0, orders("a1 a2 a3 a4 a5 a6 a7"));
  // Offset 50 leaves 350 of the 700 below the window, too far from the end to ask. Offset 350
  // leaves 50 and asks for page 2; 380 comes while that is still open and asks nothing.
  await scroll(50);
  expect(asked).toEqual([1]);
  await scroll(350);
  await scroll(380);
  expect(asked).toEqual([1, 2]);
  await answer(1, orders("b1 b2 b3 b4"));
  await scroll(800);
  await answer(2, none);
  await scroll(790);
  expect(asked).toEqual([1, 2, 3]);
  expect(rows()).toBe("a1 a2 a3 a4 a5 a6 a7 b1 b2 b3 b4");
  expect(text()).toContain("抱歉没有更多内容");
});

it("goes on within its copy page by page, and keeps the reader's place there when the first page comes", async () => {
  const names = (from: number, to: number) =>
    Array.from({ length: to - from + 1 }, (_, place) => `a${from + place}`).join(" ");
  const copy = names(1, 90).split(" ");
  const stored = { read: async () => copy.map((name) => ({ name })), save: vi.fn() };
  const { asked, answer, scroll, rows, reload } = await open({ stored });
  expect(rows()).toBe(names(1, 20));
  // 1700 is the end of the 20 rows shown. The next 20 come out of the copy, so no page is asked
  // for beyond the first.
  await scroll(1700);
  expect([asked, rows()]).toEqual([[1], names(1, 40)]);

  // `new` pushes a20 off the first page. The 40 rows already shown stay below it, which makes 41
  // and puts their end at 3800.
  await answer(0, orders(`new ${names(1, 19)}`));
  expect(rows()).toBe(`new ${names(1, 40)}`);
  await scroll(3800);
  // a20 to a39 are all on show already, so page 3 is asked for without another scroll, and it adds
  // the rows up to a59.
  await answer(1, orders(names(20, 39)));
  await answer(2, orders(names(40, 59)));
  expect([asked, rows()]).toEqual([[1, 2, 3], `new ${names(1, 59)}`]);
  await reload();
  // The refresh then replaces everything: rows from the copy and from later pages go.
  await answer(3, orders(names(1, 20)));
  expect(rows()).toBe(names(1, 20));
});

// One row of 100 leaves the window of 300 unfilled, so page 2 follows without a scroll. Two rows
// don't fill it either, but `pages` is 2 and no third question comes.
it("fills a window that the first page leaves half empty, and stops where the service says", async () => {
  const { asked, answer, rows } = await open();
  await answer(0, orders("a1", 2));
  await answer(1, orders("b1", 2));
  expect([asked, rows()]).toEqual([[1, 2], "a1 b1"]);
});

it("drops a page that is older than the refresh, and asks for it again", async () => {
  const { asked, answer, reload, rows } = await open();
  await answer(0, orders("a1 a2"));
  // Page 2 is already open as question 1, since two rows don't fill the window. The reload is
  // question 2; the late b1 and b2 never show, and question 3 asks for page 2 anew.
  await reload();
  await answer(2, orders("new1 new2"));
  await answer(1, orders("b1 b2"));
  expect([asked, rows()]).toEqual([[1, 2, 1, 2], "new1 new2"]);
  await answer(3, orders("new3 new4 new5 new6"));
  expect(rows()).toBe("new1 new2 new3 new4 new5 new6");
});

it("keeps the rows and the place when a refresh fails, and says so", async () => {
  const { asked, answer, reload, scroll, rows, text } = await open();
  await answer(0, orders("a1 a2 a3 a4 a5 a6"));
  await reload();
  await answer(1, failure);
  expect(rows()).toBe("a1 a2 a3 a4 a5 a6");
  expect(text()).toContain("网络异常");
  // The failed refresh hasn't moved the count of pages: the end of the six old rows still leads to
  // page 2.
  await scroll(300);
  expect(asked).toEqual([1, 1, 2]);
});

it("goes on with the second page again when a refresh has brought back the first alone", async () => {
  const { asked, answer, reload, scroll } = await open();
  await answer(0, orders("a1 a2 a3 a4 a5 a6 a7"));
  await scroll(400);
  await answer(1, orders("b1 b2 b3 b4 b5 b6 b7"));
  // Back at the top, the seven refreshed rows leave 400 below the window, so page 2 waits for the
  // next scroll.
  await scroll(0);
  await reload();
  await answer(2, orders("a1 a2 a3 a4 a5 a6 a7"));
  await scroll(400);
  expect(asked).toEqual([1, 2, 1, 2]);
});

it("asks again for a page that failed when it is tapped, not by itself", async () => {
  const { asked, answer, scroll, tap, rows } = await open();
  await scroll(0);
  await answer(0, failure);
  await tap("重新加载");
  // Two rows leave room, so page 2 is asked for by itself as question 2. After its failure the
  // scroll adds no question; only the tap does.
  await answer(1, orders("a1 a2"));
  await answer(2, failure);
  await scroll(0);
  expect(asked).toEqual([1, 1, 2]);
  await tap("加载出错，点击重试");
  await answer(3, orders("b1 b2"));
  expect(rows()).toBe("a1 a2 b1 b2");
});

it("keeps an empty list apart from a failed one", async () => {
  const { answer, text, reload } = await open();
  await answer(0, none);
  expect(text()).toContain("暂无内容");
  await reload();
  await answer(1, { code: "5001", msg: "服务繁忙" });
  // The text for an empty list stays, and the service's message appears besides.
  expect(text()).toMatch(/暂无内容.*服务繁忙/);
});

it("shows a row once, and goes on past a page of known ones, until the service repeats itself", async () => {
  const { asked, answer, rows } = await open();
  // The doubled a1 shows once. Page 2 brings nothing new, yet page 3 is asked for and adds b1.
  // Page 5 equals page 4, and there the list stops, though its three rows just fill the window.
  await answer(0, orders("a1 a1 a2"));
  await answer(1, orders("a1 a2"));
  await answer(2, orders("a2 b1"));
  await answer(3, orders("b1"));
  await answer(4, orders("b1"));
  expect([asked, rows()]).toEqual([[1, 2, 3, 4, 5], "a1 a2 b1"]);
});

it("reads the page again that a deletion has moved unseen rows into, also if its answer was lost", async () => {
  const { asked, answer, remove, rows } = await open();
  await answer(0, orders("a1 a2"));
  await answer(1, orders("b1 b2"));
  // With a1 gone, the service's second page is b2 and c1, so page 2 must be read again or c1 would
  // be missed. The open question for page 3 is given up.
  await remove("a1");
  // `false` says that the deletion isn't certain: a2 stays on show, but page 2 is still asked for
  // again, as question 4. Its b2 isn't doubled, and page 3 follows.
  await remove("a2", false);
  await answer(4, orders("b2 c1"));
  expect([asked, rows()]).toEqual([[1, 2, 3, 2, 2, 3], "a2 b1 b2 c1"]);
});

it("gives the footer of a grid a whole line", async () => {
  const { answer, place } = await open({ columns: 2, end: "没有更多" });
  // The only page is also the last, so the end text stands below three items in two columns.
  await answer(0, orders("a1 a2 a3", 1));
  const cells = [...place.querySelectorAll(".scroll *")];
  const footer = cells.find(({ textContent }) => textContent === "没有更多");
  expect(footer && getComputedStyle(footer).width).toBe("100%");
});

it("asks for an empty page again with the next scroll to the end, if it is told to", async () => {
  const { asked, answer, scroll, rows } = await open({ askAgain: true });
  stopTimers();
  // Timers are stopped, so each scroll is given 40 ms for whatever waits on one.
  const scrollTo = (offset: number) => scroll(offset).then(() => pass(40));
  await answer(0, orders("a1 a2 a3 a4 a5 a6 a7"));
  await scrollTo(400);
  // Page 2 of 2 is empty. Moving to 390 stays near the end and asks nothing; going up to 0 and
  // back to 400 asks for page 2 again, although `isLast` holds for it.
  await answer(1, { code: "0000", data: { orders: [], pages: 2 } });
  await scrollTo(390);
  expect(asked).toEqual([1, 2]);
  await scrollTo(0);
  await scrollTo(400);
  await answer(2, orders("b1 b2 b3 b4"));
  expect([asked, rows()]).toEqual([[1, 2, 2], "a1 a2 a3 a4 a5 a6 a7 b1 b2 b3 b4"]);
});

it("asks for a failed page again in the same way", async () => {
  const { asked, answer, scroll } = await open({ askAgain: true });
  stopTimers();
  const scrollTo = (offset: number) => scroll(offset).then(() => pass(40));
  await answer(0, orders("a1 a2 a3 a4 a5 a6 a7"));
  await scrollTo(400);
  await answer(1, { code: "9999", msg: "系统繁忙" });
  // Leaving the end and coming back is enough here; the failed page needs no tap.
  await scrollTo(0);
  await scrollTo(400);
  expect(asked).toEqual([1, 2, 2]);
});

it("starts from empty for the next user, and fails on rows that are no list", async () => {
  signInDemoUser();
  const { answer, rows, text } = await open({ ofUser: true });
  await answer(0, orders("a1"));
  // Question 1 is page 2 of the user before, asked because one row doesn't fill the window. Its
  // answer comes after the sign-in and must not show.
  await settle(signInDemoUser);
  await answer(1, orders("b1"));
  expect(rows()).toBe("");
  // `JSON.parse` gets a text past the type check where a list of orders belongs.
  await answer(2, { code: "0000", data: JSON.parse('{"orders":"a1"}') });
  expect(text()).toContain("数据异常");
});
