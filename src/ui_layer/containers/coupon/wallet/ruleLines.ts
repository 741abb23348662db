/*
 * Turns a coupon's rule into five labelled lines, each a shortened list or a word for "no limit".
 */
import type { CouponRule } from "@app/services/coupon/coupons";

const NAMED = 4;
const ALL = 0;
const ONLY = 1;

/**
 * Four entries already bring the count: [1, 2, 3] gives "1、2、3", but [1, 2, 3, 4] gives
 * "1、2、3、4等4个地区".
 */
const listing = (list: readonly unknown[], counted: string): string =>
  list.slice(0, NAMED).join("、") + (list.length >= NAMED ? `等${list.length}${counted}` : "");

const limit = (list: unknown, counted: string, all: string): string =>
  Array.isArray(list) && list.length > 0 ? listing(list, counted) : all;

/**
 * `ALL` wins over a filled list. Type 2 names exceptions: [1, 2] gives "1、2除外".
 */
const range = (type: unknown, list: unknown, counted: string, all: string): string =>
  type === ALL || !Array.isArray(list) ? all : listing(list, counted) + (type === ONLY ? "" : "除外");

/** Where a coupon serves, in words. */
export const ruleLines = (rule: CouponRule): [label: string, value: string][] => [
  ["使用渠道", limit(rule.channel, "个渠道", "全渠道")],
  ["地区限制", limit(rule.areaRange, "个地区", "不限制")],
  ["品牌范围", range(rule.brandRangeType, rule.brandRange, "个品牌", "全品牌")],
  ["品类范围", range(rule.catRangeType, rule.catRange, "等品类", "全品类")],
  ["商户类型", limit(rule.merchantType, "个类型", "全类型")],
];
