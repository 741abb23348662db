// What the shared pages of car goods on sale are made of.
import { askService, element } from "/parts.js";

/**
 * Replaces everything in `main`. Falsy parts are dropped, so a caller may write `condition &&
 * element(...)`.
 */
export const show = (...parts) => document.querySelector("main").replaceChildren(...parts.filter(Boolean));

export const ask = (path, query, token) => askService(`/life-main-mapp/${path}`, query, token);

/**
 * Takes the whole answer, so a page can pass on what `ask` gave it without unpacking.
 */
export const showRefusal = ({ msg }) => show(element("p", { className: "refusal" }, msg));

/**
 * `price` must be a number because of `toFixed`, and 5 is written ¥5.00; `former` is printed just
 * as it comes.
 */
export const goodsCard = ({ picture, name, note, tag, price, former }, className = "goods") =>
  element(
    "section",
    { className },
    element("img", { src: picture, alt: "" }),
    element(
      "div",
      {},
      element("h1", {}, name),
      element("p", { className: "about" }, note),
      element(
        "p",
        { className: "prices" },
        element("mark", {}, tag),
        element("b", {}, `¥${price.toFixed(2)}`),
        element("s", {}, `¥${former}`),
      ),
    ),
  );

/** An element that shows the time left, and the way to set it. */
export function countdown() {
  const clock = element("b");
  // Until `countDown` is called the end lies in the past, and the `Math.max` in `tick` holds the
  // clock at 00:00:00 instead of going negative.
  let endsAt = 0;
  function tick() {
    const left = Math.max(0, Math.floor((endsAt - Date.now()) / 1000));
    // 3725 seconds become 1, 2 and 5, shown as 01:02:05. The hours aren't split into days and may
    // pass 24.
    const figures = [Math.floor(left / 3600), Math.floor(left / 60) % 60, left % 60];
    clock.textContent = figures.map((figure) => String(figure).padStart(2, "0")).join(":");
  }
  // This timer is never cleared, so a page should call `countdown` once and keep the pair.
  setInterval(tick, 1000);
  function countDown(ms) {
    // Takes a duration, not a date, so a device clock that is set wrong doesn't alter the time
    // left.
    endsAt = Date.now() + ms;
    tick();
  }
  return { clock, countDown };
}

/** So many places, the first ones taken by these people. */
export const seats = (people, length, markOfFirst) =>
  element(
    "ul",
    { className: "seats" },
    ...Array.from({ length }, (_, place) => {
      // A place beyond the end of `people` falls back to an empty object and is drawn as a free
      // seat.
      const { name, picture } = people[place] ?? {};
      return element(
        "li",
        {},
        name ? element("img", { src: picture, alt: "" }) : element("i", {}, "?"),
        place === 0 && markOfFirst && element("mark", {}, markOfFirst),
        element("span", {}, name ?? "虚位以待"),
      );
    }),
  );

/**
 * The second argument may be a group or an offer, as long as it has `promotion` and `groupNumber`.
 */
export const groupGoodsOf = (sku, { promotion, groupNumber }) => ({
  picture: sku.imageList[0].url,
  name: sku.name,
  note: promotion,
  tag: `${groupNumber}人团`,
  price: sku.salePrice,
  former: sku.priceMap.carLivingEntityMerchantPrice,
});

/** Opens the offer in the app. */
export const toOffer = ({ activityApplyId, activityId, goodsSkuId, goodsSpuId, merchantId }) => ({
  actionName: "CarLiveGroupPurchaseDetail",
  activityApplyId,
  activityId,
  goodsSkuId,
  goodsSpuId,
  merchantId,
});
