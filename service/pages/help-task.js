/*
 * Lets a friend help someone win an article and follows the task while the page is open. `load`
 * runs at once, every three seconds and after each `assist`; it resets the clock every time but
 * rebuilds the page only when the task differs from `shown`. `stateOf` chooses between the help
 * button and an invitation to start one's own.
 */
import { ask, countdown, goodsCard, seats, show, showRefusal } from "/goods-sale.js";
import { button, element, fields } from "/parts.js";

const GOING = 1;
const ASK_EVERY_MS = 3000;

const { taskId } = fields;
const token = window.APP_PARAMS?.token ?? "";
const { clock, countDown } = countdown();
/**
 * Made once and placed in every redraw, so the outcome of a click survives the rebuilding of the
 * page.
 */
const said = element("p", { className: "said", role: "status" });
let shown;

/** A friend needs no account: he is known by his browser. */
function visitorId() {
  const fresh = Math.random().toString(36).slice(2);
  try {
    // An id already stored is kept, so a returning browser is recognised; if storage throws, the
    // fresh one serves for this visit.
    localStorage.helpVisitor ??= fresh;
    return localStorage.helpVisitor;
  } catch {
    return fresh;
  }
}
/**
 * Fixed once for the page, so `load` asks about the same visitor whom `assist` sends.
 */
const visitor = visitorId();

async function assist({ target }) {
  target.disabled = true;
  const answer = await fetch("/life-main-mapp/salesHelp-mapi/assist", {
    method: "POST",
    headers: { "Content-Type": "application/json", token },
    body: JSON.stringify({ taskId, visitor }),
  })
    .then((response) => response.json())
    .catch(() => ({ msg: "助力失败，请稍后重试" }));
  said.textContent = answer.success ? "助力成功，谢谢你！" : answer.msg;
  // Fetches the task again, so that `hasHelped` can swap the button without waiting for the timer.
  // After a failure the old button may still be on the page, hence the unlocking below.
  await load();
  target.disabled = false;
}

/** A title, a line below it, and the way on. */
function stateOf({ status, isWon, owner, friends, needHelpNum, hasHelped }) {
  const joinIn = button("我也要0元领", { actionName: "ActHelpMainScroll" });
  // Asked before the status, so a task that is won is announced as won whatever its status says.
  if (isWon) return ["助力已集齐", [`${owner}领到了这件好物`], joinIn];
  if (status !== GOING) return ["助力已结束", ["还有更多好物等你来领"], joinIn];
  const help = element("button", { className: "main", onclick: assist }, "帮TA助力");
  // With 5 helpers needed and 3 friends listed, the title says 还差2位好友.
  return [`还差${needHelpNum - friends.length}位好友`, ["剩余 ", clock, " 结束"], hasHelped ? joinIn : help];
}

async function load() {
  const answer = await ask("salesHelp-mapi/getTask", { taskId, visitor });
  if (!answer.data) return shown ?? showRefusal(answer);
  // Left in the task, the shrinking `timeLeft` would make every answer look new and rebuild the
  // page each time.
  const { timeLeft, ...task } = answer.data;
  countDown(timeLeft);
  // Drawn anew without need, the button would slip from under a finger.
  if (JSON.stringify(task) === shown) return;
  shown = JSON.stringify(task);
  const [title, line, action] = stateOf(task);
  show(
    goodsCard({
      picture: task.goodsSkuImg,
      name: task.goodsSkuName,
      note: `${task.owner}想领这件好物`,
      tag: `${task.needHelpNum}人助力`,
      price: task.finalAmount,
      former: task.amount,
    }),
    element(
      "section",
      { className: "group" },
      element("h2", {}, title),
      element("p", { className: "about" }, ...line),
      seats(task.friends, task.needHelpNum),
      action,
      said,
    ),
  );
}

setInterval(load, ASK_EVERY_MS);
load();
