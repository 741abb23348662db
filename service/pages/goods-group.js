/*
 * Follows one group purchase until it fills or fails. `load` runs at once, every three seconds and
 * after a login or logout; it sets the clock anew each time but redraws only if the group or the
 * token has changed. `stateOf` picks the title, line and button, and `joining` builds the checkout
 * request for a visitor with a token. `token` and `shown` are the state that the runs share.
 */
import { ask, countdown, goodsCard, groupGoodsOf, seats, show, showRefusal, toOffer } from "/goods-sale.js";
import { button, element, fields } from "/parts.js";

const [WAITING, FULL] = [2, 5];
const ASK_EVERY_MS = 3000;

let token = window.APP_PARAMS?.token ?? fields.token;
let shown;
const { clock, countDown } = countdown();

/** The checkout in the form for web pages. */
function joining({ sku, activityApplyId, activityId, goodsSpuId }) {
  // The first specification is taken as the colour and the rest are joined: 红, 大, 棉 give "红" and
  // "大 棉". This leans on the order of the keys in `specificationMap`.
  const [specsColor, ...others] = Object.values(sku.specificationMap).map(({ displayName }) => displayName);
  return {
    actionName: "RealgoodsSettlement",
    isCarLiveGroupPurchase: true,
    isFromH5: true,
    groupCode: fields.groupCode,
    activityApplyId,
    activityId,
    goodsSpuId,
    carLiveGroupPurchaseSku: { sku, specsColor, specsSpecifications: others.join(" ") },
    carLiveGroupPurchaseAmount: 1,
  };
}

/** A title, a line below it, and the way on. */
function stateOf(group) {
  const { status, isMember, groupNumber, members } = group;
  // The way out for whoever can't join: it serves both a full group seen by a stranger and a
  // failed one.
  const openOwn = button("我来开个团", toOffer(fields));
  if (status === FULL) {
    if (!isMember) return ["该团已满员", ["来晚了一步，自己开个团也很快"], openOwn];
    return ["拼团成功", ["商家正在为您备货"], button("查看我的订单", { actionName: "MyCarOrderPage" })];
  }
  // Any status other than 2 and 5 counts as failed, so a new status needs its own branch above
  // this line.
  if (status !== WAITING) return ["拼团失败", ["人数不足，已付款项将原路退回"], openOwn];
  const title = `还差${groupNumber - members.length}人成团`;
  // `clock` is the live element itself, so it goes on ticking between redraws.
  const left = ["剩余 ", clock, " 结束"];
  if (isMember) return [title, left, button("邀请好友参团", { actionName: "share" })];
  return [title, left, button("我要参团", token ? joining(group) : { actionName: "UserLogin" })];
}

async function load() {
  // An answer asked for under an earlier token is dropped, since `isMember` may differ for the new
  // user; the login handler has already started another `load`.
  const askedAs = token;
  const answer = await ask("lifegroupbuy-mapi/groupDetail", { groupCode: fields.groupCode }, token);
  if (askedAs !== token) return;
  // A refusal is shown only while nothing has been drawn; later failures leave the last group on
  // the page.
  if (!answer.data) return shown ?? showRefusal(answer);
  // The end time counts the milliseconds left and shrinks with every answer. Left in `group`, it
  // would make each comparison below differ and force a redraw.
  const { groupEndTime, ...group } = answer.data;
  countDown(groupEndTime);
  // Drawn anew without need, the button would slip from under a finger.
  const picture = JSON.stringify([group, token]);
  if (picture === shown) return;
  shown = picture;
  const [title, line, action] = stateOf(group);
  show(
    goodsCard(groupGoodsOf(group.sku, group)),
    element(
      "section",
      { className: "group" },
      fields.canshare === "1" &&
        group.status === WAITING &&
        element("p", { className: "paid" }, "支付成功，邀请好友成团更快"),
      element("h2", {}, title),
      element("p", { className: "about" }, ...line),
      seats(group.members, group.groupNumber, "团长"),
      action,
    ),
    element("p", { className: "about steps" }, "付款开团或参团 › 邀请好友 › 人满发货，不满退款"),
  );
}

window.addEventListener("message", ({ data }) => {
  if (typeof data !== "string" || !data.startsWith("{")) return;
  const notice = JSON.parse(data);
  if (notice.actionName !== "LoginSucc" && notice.actionName !== "LogoutSucc") return;
  token = notice.token;
  load();
});

setInterval(load, ASK_EVERY_MS);
load();
