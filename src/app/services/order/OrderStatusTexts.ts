/*
 * Turns an order's status code into the Chinese words that the user reads. Codes pass through
 * `codeOf` before the table is searched, and a code without an entry gets a general phrase. A
 * refund that was asked for takes precedence over the status.
 */
import { codeOf } from "@app/globals/given";

/**
 * Codes 3 and 201 share this one object, so a change to it shows under both.
 */
const CANCELLED = { name: "已取消", message: "您已取消订单" };

/** By status: its short name, and what the status row of a detail screen says. 150 to 157 are refunds. */
export const OrderStatusTexts: Partial<Record<number, { name: string; message: string }>> = {
  1: { name: "待支付", message: "您已提交订单，请尽快完成付款" },
  2: { name: "支付待确认", message: "支付待确认，请您耐心等待" },
  3: CANCELLED,
  4: { name: "已退款", message: "您的订单已退款" },
  30: { name: "待发货", message: "等待商户发货" },
  31: { name: "待签收", message: "商户已发货，请您等待收货" },
  60: { name: "待到店", message: "付款成功，等待您到店光临" },
  61: { name: "待服务", message: "请您等待商家服务" },
  62: { name: "服务中", message: "商家正在为您服务" },
  63: { name: "服务完成", message: "服务已完成，感谢您使用davo" },
  100: { name: "待接车", message: "等待商户接车" },
  101: { name: "待签到", message: "等待您到店签到" },
  102: { name: "待签约", message: "等待您到店签约" },
  103: { name: "待交车", message: "请您等待商家交车" },
  104: { name: "已交车", message: "商家已交车" },
  150: { name: "待商户处理", message: "您已经提交退款申请，等待商户做出相应处理" },
  152: { name: "待退货", message: "商家已经同意您的退款申请，请您将商品寄回商家" },
  153: { name: "待入库", message: "请等待商家确认商品寄回入库" },
  155: { name: "待退款", message: "商户同意退款，款项将原路返回到您的支付账户" },
  156: { name: "待客户处理", message: "商户拒绝了您的退款申请，您可以继续与商户沟通或者选择申请运营仲裁" },
  157: { name: "待平台仲裁", message: "您已经申请平台仲裁，请耐心等待平台处理结果" },
  200: { name: "交易完成", message: "交易完成，感谢您使用davo" },
  201: CANCELLED,
  202: { name: "已关闭", message: "您已关闭订单" },
  203: { name: "退款成功", message: "订单已关闭" },
};

/**
 * 161, for example, has no entry and gives the general words, never undefined.
 */
export const getTrackingMessage = (status?: number | string): string =>
  OrderStatusTexts[codeOf(status)]?.message ?? "订单跟踪状态";

/**
 * With `canceling` 1 and status 30 the answer speaks of the refund, not of the dispatch. The
 * comparison is strict: "1" as text falls through to the status.
 */
export const getStatusMessage = (canceling: unknown, status?: number | string): string =>
  canceling === 1 ? "您的退款申请已提交。" : getTrackingMessage(status);
