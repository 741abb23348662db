// The page of a group's car: the buyer invites from it, and each friend takes something off the price.
const ADDRESS = "/ncar-main-mapp/groupbuy-mapi/bargain";
const LOOK_AGAIN_MS = 3000;
const RUNNING = 7;

const {
  activityApplyId = "",
  goodsSkuId = "",
  token,
} = Object.fromEntries(new URLSearchParams(location.search));
const query = new URLSearchParams({ activityApplyId, goodsSkuId, visitor: visitorId() });
/**
 * Under a `product_details` address the page sells instead of bargaining: `draw` hides the cut
 * button there, and `offerBooking` may show the booking one.
 */
const bargains = !location.pathname.includes("product_details");
const invites = bargains && Boolean(window.APP_PARAMS);

const part = (id) => document.getElementById(id);
const yuan = (amount) => `¥${amount.toLocaleString("zh-CN")}`;
let lastAsked = 0;

/**
 * The first id stored in a browser wins, so a reload counts as the same visitor. Where storage
 * throws, the fresh id still holds for this page load, because `query` is built once.
 */
function visitorId() {
  const id = Math.random().toString(36).slice(2);
  try {
    localStorage.visitor ??= id;
    return localStorage.visitor;
  } catch {
    return id;
  }
}

/** Draws the answer, unless a newer one is on its way. Answers what went wrong. */
async function ask(method) {
  // Numbers the requests so that a slow answer can't overwrite a newer one: if GET 4 is still
  // under way when the click sends POST 5, the answer to 4 is dropped.
  const asked = ++lastAsked;
  const answer = await fetch(`${ADDRESS}?${query}`, { method, headers: token ? { token } : {} })
    .then((response) => response.json())
    .catch(() => ({ msg: "网络异常，请稍后重试" }));
  if (!answer.success) return answer.msg;
  if (asked === lastAsked) draw(answer.data);
}

/**
 * The order of the tests decides who sees what: in the app `closed` replaces the invitation, while
 * a friend who has cut is thanked even after the bargain is closed.
 */
function headline({ ownCut, closed }) {
  if (!bargains) return "新车一起团，好友帮砍价";
  if (invites) return closed ?? "参团成功，喊好友来砍价";
  return ownCut ? "砍价成功，多谢相助" : (closed ?? "我在拼团买车，快来帮我一把");
}

/**
 * Started hours are rounded up before they are split into days: 90,000 seconds are 25 hours,
 * written 1天1小时. At zero seconds or below the text is 已结束.
 */
function stateOf({ groupNumber, remainNumber, activityEndTimeSec: seconds }) {
  const size = `${groupNumber}人团，${remainNumber > 0 ? `还差${remainNumber}人` : "已成团"}`;
  const hours = Math.ceil(seconds / 3600);
  return `${size} · ${seconds > 0 ? `${Math.floor(hours / 24)}天${hours % 24}小时后结束` : "已结束"}`;
}

function rowOf({ name, yuan: amount }) {
  const row = document.createElement("li");
  // Spreading the name splits it by code points, so an emoji at its start isn't cut in half.
  row.dataset.initial = [...name][0];
  row.append(name, Object.assign(document.createElement("b"), { textContent: `砍掉${amount}元` }));
  return row;
}

function offerBooking({ status, remainNumber, merchantId }) {
  const params = { buytype: 10, activityApplyId, skuId: goodsSkuId, merchantId, selectPayIndex: 0 };
  part("book").dataset.ask = JSON.stringify({ actionName: "normalSelectCity", params });
  part("book").hidden = bargains || status !== RUNNING || remainNumber < 1;
}

function draw(bargaining) {
  const { activity, cuts, ownCut, closed } = bargaining;
  const { actPrice, bargainPrice, subtract, activitySku, goodImages } = activity;
  // The keys are element ids in the page. With `actPrice` 100000, `bargainPrice` 300 and
  // `subtract` 1000 the price reads ¥99,700 and 700元 can still go. `news` is set only after an own
  // cut, so otherwise a redraw leaves a failure message standing.
  const texts = {
    name: activitySku.goodsName,
    price: yuan(actPrice - bargainPrice),
    before: bargainPrice > 0 ? yuan(actPrice) : "",
    off: `已砍${bargainPrice}元`,
    left: `还可砍${subtract - bargainPrice}元`,
    state: stateOf(activity),
    cut: invites ? "自己砍一刀" : "帮TA砍一刀",
    ...(ownCut && { news: `您砍掉了${ownCut}元` }),
  };
  for (const [id, text] of Object.entries(texts)) part(id).textContent = text;
  document.querySelector("h1").textContent = headline(bargaining);
  part("car").src = goodImages[0];
  Object.assign(part("progress"), { max: subtract, value: bargainPrice });
  // Turned round in a copy, because `reverse` works in place and would reorder the answer's own
  // list.
  part("cuts").replaceChildren(...[...cuts].reverse().map(rowOf));
  part("cut").hidden = Boolean(!bargains || ownCut || closed);
  part("invite").hidden = Boolean(!invites || closed);
  part("join").hidden = invites;
  offerBooking(activity);
  part("group").hidden = false;
}

/**
 * The next look is timed after the answer has come, so looks don't pile up on a slow network. A
 * hidden tab, or a cut being sent, skips the request but keeps the timer going.
 */
async function look() {
  const failure = !document.hidden && !part("cut").disabled && (await ask("GET"));
  // Once the group has been drawn, a failed look passes silently and the last good picture stays.
  if (failure && part("group").hidden) document.querySelector("h1").textContent = failure;
  setTimeout(look, LOOK_AGAIN_MS);
}

part("join").dataset.ask = JSON.stringify({
  actionName: "pageJump",
  jump: { pageId: "1303", activityApplyId, goodsSkuId },
});
part("cut").addEventListener("click", async ({ target }) => {
  // Prevents a second click and also pauses `look`, which checks this flag, until the POST is
  // answered.
  target.disabled = true;
  const failure = await ask("POST");
  if (failure) part("news").textContent = failure;
  target.disabled = false;
});
look();
