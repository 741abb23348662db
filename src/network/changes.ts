import { inTime } from "@platform/patience";

/** Something of the user's that several screens show and change. */
interface Thing {
  changes: RegExp;
  readings: RegExp;
  /** The service takes whole records: a change that overtook the one before it would be undone. */
  inOrder?: true;
  /** The newest change. It never fails. */
  last?: Promise<unknown>;
}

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
  {
    changes: /\/custinfo-mapi\/update/,
    readings: /\/custinfo-mapi\/custInfo|\/custcenter-mapi\/info/,
    inOrder: true,
  },
  { changes: /\/cart-mapi\/(add|update|delete|order)/, readings: /\/cart-mapi\/(cartInfoView|cartCount)/ },
  {
    changes: /\/(coupon-mapi\/issueCouponCode|custcenter-mapi\/(exchangeCoupon|getCouponCodes))/,
    readings: /\/coupon-mapi\/(list|availableCoupons)|\/custcenter-mapi\/info/,
  },
  { changes: /\/favorite-mapi\/(add|remove)/, readings: /\/favorite-mapi\/check|\/custcenter-mapi\/info/ },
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
  for (;;) {
    const known = read.map(({ last }) => last);
    // A change that hangs keeps nobody from what is there.
    if (known.some(Boolean)) await inTime(Promise.all(known)).catch(() => {});
    const answer = await send();
    if (read.every(({ last }, place) => last === known[place])) return answer;
  }
}

function inTurn<T>(things: Thing[], send: () => Promise<T>): Promise<T> {
  const former = things.filter(({ inOrder }) => inOrder).flatMap(({ last }) => last ?? []);
  const sent = former.length > 0 ? Promise.all(former).then(send) : send();
  for (const thing of things) {
    thing.last = Promise.all([thing.last, sent]).then(() => {});
  }
  return sent;
}
