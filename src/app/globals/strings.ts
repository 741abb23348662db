/**
 * Looks up fixed labels by key.
 */
const labels: Readonly<Record<string, string>> = {
  mine: "我的",
  che: "车",
  carpk: "车型对比",
  orderdetal: "订单详情",
  startpk: "开始对比",
  orderFallow: "订单跟踪",
};

/**
 * `Object.hasOwn` keeps inherited names such as "toString" out; unknown keys give empty text.
 */
export const strings = (key: string): string => (Object.hasOwn(labels, key) ? (labels[key] ?? "") : "");
