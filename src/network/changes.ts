import { clock } from "@platform/clock";
import { inTime } from "@platform/patience";

/** Something of the user's that several screens show and change. */
interface Thing {
  changes: RegExp;
  readings: RegExp;
  /** The service takes whole records: a change that overtook the one before it would be undone. */
  inOrder?: true;
  /** The changes on their way. It never fails. */
  pending?: Promise<unknown> | undefined;
  /** How many changes have begun or ended. */
  steps?: number;
}

const PROFILE = /\/custinfo-mapi\/custInfo|\/custcenter-mapi\/info/;
const THINGS: Thing[] = [
  {
    changes: /\/mycar-mapi\/(setDefault|add|update|delete)/,
    readings: /\/mycar-mapi\/(list|detail|my)|\/custcenter-mapi\/info/,
    inOrder: true,
  },
  {
    changes: /\/address-mapi\/(setDefault|create|update|delete)/,
    readings: /\/address-mapi\/list/,
    inOrder: true,
  },
  { changes: /\/custinfo-mapi\/update/, readings: PROFILE, inOrder: true },
  { changes: /\/custinfo-mapi\/upload/, readings: PROFILE, inOrder: true },
  { changes: /\/cart-mapi\/(add|update|delete|order)/, readings: /\/cart-mapi\/(cartInfoView|cartCount)/ },
  {
    changes: /\/(coupon-mapi\/issueCouponCode|custcenter-mapi\/(exchangeCoupon|getCouponCodes))/,
    readings: /\/coupon-mapi\/(list|availableCoupons)|\/custcenter-mapi\/info/,
  },
  { changes: /\/favorite-mapi\/(add|remove)/, readings: /\/favorite-mapi\/check|\/custcenter-mapi\/info/ },
  { changes: /\/headlines-mapi\/ilike/, readings: /\/headlines-mapi\/(getCommentLikeVisits|isMyLike)/ },
  { changes: /\/followApi\/(follow|unFollow)/, readings: /\/getBrandAreaFollowInfo/ },
  {
    changes: /\/((my)?order-mapi\/(cancelOrder|deleteOrder|checkReceipt)|customerOrder-mapi\/updateStatus)/,
    readings: /\/myorder-mapi\/order(list|Detail)/,
  },
];

/**
 * Sends a request so that its answer holds what the user has done: changes of one thing go out in order where
 * that matters, and a reading that a change has overtaken is asked again.
 */
export async function upToDate<T>(url: string, send: () => Promise<T>): Promise<T> {
  const changed = THINGS.filter(({ changes }) => changes.test(url));
  if (changed.length > 0) return inTurn(changed, send);
  const read = THINGS.filter(({ readings }) => readings.test(url));
  const stepsOf = () => read.reduce((sum, { steps = 0 }) => sum + steps, 0);
  for (;;) {
    // A change that hangs keeps nobody from what is there.
    if (read.some(({ pending }) => pending)) await inTime(allOf(read)).catch(() => {});
    const known = stepsOf();
    const answer = await send();
    if (stepsOf() === known) return answer;
  }
}

const allOf = (things: Thing[]) => Promise.all(things.map(({ pending }) => pending));

function inTurn<T>(things: Thing[], send: () => Promise<T>): Promise<T> {
  const step = () => {
    for (const thing of things) thing.steps = (thing.steps ?? 0) + 1;
  };
  const queued = things.filter(({ inOrder, pending }) => inOrder && pending);
  // Whoever made the change before hears its answer first: this one may build on that.
  const turn = () => allOf(queued).then(() => clock.wait(0));
  const sent = queued.length > 0 ? turn().then(send) : send();
  const ended = Promise.all([allOf(things), sent.then(step)]).then(() => {
    for (const thing of things) if (thing.pending === ended) thing.pending = undefined;
  });
  step();
  for (const thing of things) thing.pending = ended;
  return sent;
}
