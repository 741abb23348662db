import { clock } from "@platform/clock";
import { inTime } from "@platform/patience";

/** Something of the user's that several screens show and change. */
interface Thing {
  changes: RegExp;
  readings: RegExp;
  /** The service takes whole records: a change that overtook the one before it would be undone. */
  inOrder: boolean;
  /** The changes on their way. It never fails. */
  pending?: Promise<unknown> | undefined;
  /** How many changes have begun or ended. */
  steps: number;
}

const thing = (changes: RegExp, readings: RegExp, inOrder = false): Thing => ({
  changes,
  readings,
  inOrder,
  steps: 0,
});
/** Tells of all things. */
const SUMMARY = "custcenter-mapi/info";
export const THINGS = [
  thing(/mycar-mapi.(setDefault|add|update|delete)/, /mycar-mapi.(list|detail|my)/, true),
  thing(/address-mapi.(setDefault|create|update|delete)/, /address-mapi.list/, true),
  thing(/custinfo-mapi.update/, /custinfo-mapi.custInfo/, true),
  thing(/custinfo-mapi.upload/, /custinfo-mapi.custInfo/, true),
  thing(/cart-mapi.(add|update|delete|order)/, /cart-mapi.cart/),
  thing(/coupon-mapi.issue|custcenter-mapi.(exchangeC|getC)oupon/, /coupon-mapi.(list|available)/),
  thing(/favorite-mapi.(add|remove)/, /favorite-mapi.check/),
  thing(/headlines-mapi.ilike/, /headlines-mapi.(getCommentLike|isMyLike)/),
  thing(/followApi.(f|unF)ollow/, /getBrandAreaFollowInfo/),
  thing(/order-mapi.(cancelO|delete|checkReceipt)|customerOrder-mapi.update/, /myorder-mapi.order/),
];

/** Whether the address changes something that others read, by whatever method. */
export const isChange = (url: string): boolean => THINGS.some(({ changes }) => changes.test(url));

/**
 * Sends a request so that its answer holds what the user has done: changes of one thing go out in order where
 * that matters, and a reading that a change has overtaken is asked again.
 */
export async function upToDate<T>(url: string, send: () => Promise<T>): Promise<T> {
  const changed = THINGS.filter(({ changes }) => changes.test(url));
  if (changed.length > 0) return inTurn(changed, send);
  const read = THINGS.filter(({ readings }) => url.includes(SUMMARY) || readings.test(url));
  const stepsOf = () => read.reduce((sum, { steps }) => sum + steps, 0);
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
    for (const one of things) one.steps += 1;
  };
  const queued = things.filter(({ inOrder, pending }) => inOrder && pending);
  // Whoever made the change before hears its answer first: this one may build on that.
  const turn = () => allOf(queued).then(() => clock.wait(0));
  const sent = queued.length > 0 ? turn().then(send) : send();
  const ended = Promise.all([allOf(things), sent.then(step)]).then(() => {
    for (const one of things) if (one.pending === ended) one.pending = undefined;
  });
  step();
  for (const one of things) one.pending = ended;
  return sent;
}
