// What a refund shows and offers. The list and the detail only draw it.
import { OrderType } from "@app/services/order/OrderModel";
import { type RefundGoodsInfo, type RefundRecord, RefundStatus } from "@app/services/order/RefundModel";
import { servicePictures } from "@assets/order";
import { type Amount, isRecord, sumOf } from "@globals";
import { listOf, textsOf } from "@network/read";
import type { GoodsFace } from "../GoodsLine";

export type RefundAction = "arbitrate" | "withdraw" | "sendBack";

/**
 * The order in a list is the order of the buttons, and a status without an entry offers nothing.
 * change() in refundApi reads this table too, to see whether a change went through: an action that
 * is no longer offered counts as done. Adding an action to a status therefore alters that test as
 * well.
 */
const ACTIONS: Partial<Record<number, readonly RefundAction[]>> = {
  [RefundStatus.WITH_SHOP]: ["withdraw"],
  [RefundStatus.TO_SEND_BACK]: ["sendBack"],
  [RefundStatus.REFUSED]: ["arbitrate", "withdraw"],
  [RefundStatus.WITH_SHOP_AGAIN]: ["withdraw"],
  [RefundStatus.REFUSED_AGAIN]: ["arbitrate", "withdraw"],
};

export const actionsOf = ({ returnStatus = 0 }: RefundRecord): readonly RefundAction[] =>
  ACTIONS[returnStatus] ?? [];

/** Nothing where the text is no JSON. */
function specValuesOf(goods: RefundGoodsInfo | undefined): string | undefined {
  // {"颜色":"黑","尺码":"L"} becomes 黑-L. Missing specs, or JSON that is no record, give an empty text,
  // which callers can tell from the undefined of a broken one.
  try {
    const specs: Record<string, string> = JSON.parse(goods?.goodsAttr ?? "{}");
    return textsOf(isRecord(specs) ? Object.values(specs) : []).join("-");
  } catch {
    return undefined;
  }
}

/**
 * The note gets all goods of the refund, so it can count them or read the first.
 */
type ServiceFace = [picture: string, name: string, note: (goods: RefundGoodsInfo[]) => string | undefined];

const T = OrderType;
const { wash_car, maintain, spray, gasoline_card, chajiao } = servicePictures;
const SERVICES: Partial<Record<number, ServiceFace>> = {
  [T.CAR_LIFE_WASH_CAR]: [wash_car, "美容洗车服务", ([first]) => first?.skuName],
  [T.CAR_LIFE_MAINTAIN]: [maintain, "保养服务", ({ length }) => `项目数：${length}`],
  [T.CAR_LIFE_SPRAY]: [spray, "钣喷服务", ({ length }) => `部位数：${length}`],
  [T.CAR_LIFE_GASOLINE_CARD]: [
    gasoline_card,
    "中石化加油卡代充值",
    ([first]) => `油卡充值金额：${specValuesOf(first) ?? ""}`,
  ],
  [T.CAR_LIFE_PUNISHMENT]: [chajiao, "违章代缴", ({ length }) => `次数：${length}`],
};

export interface RefundLine extends GoodsFace {
  /**
   * For goods, the item's own salePrice; for a service, the sum over its parts.
   */
  price: Amount;
  quantity: number;
}

function goodsLineOf(goods: RefundGoodsInfo): RefundLine {
  const specs = specValuesOf(goods);
  return {
    picture: { uri: goods.goodsImgUrl },
    name: goods.skuName,
    note: specs === undefined ? undefined : `规格：${specs}`,
    price: goods.salePrice,
    quantity: goods.quantity || 1,
  };
}

/** A service is one line, however many parts it has. */
export function linesOf({ orderType = 0, returnGoodsInfos }: RefundRecord): RefundLine[] {
  const goods = listOf(returnGoodsInfos);
  const service = SERVICES[orderType];
  // An empty list of goods gives no line here, whereas a service below still gets its one.
  if (!service) return goods.map(goodsLineOf);
  const [picture, name, noteOf] = service;
  const price = sumOf(goods.map(({ salePrice }) => salePrice));
  // Parts at "30" and 20 make one line at 50. The quantity is the first part's, and a missing one
  // or 0 counts as 1.
  return [{ picture, name, note: noteOf(goods), price, quantity: goods[0]?.quantity || 1 }];
}
