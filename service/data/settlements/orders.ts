// How a settlement of the shop's goods becomes orders: one for each merchant, paid together.

import type { OrderExtendInfo } from "@app/services/order/OrderDetail";
import { OrderType, orderStatus } from "@app/services/order/OrderModel";
import { ShoppingType } from "@app/services/order/ShoppingType";
import type { OrderPayRequest } from "@components/checkout/ordering";
import { centsOf, toCent, totalOf } from "../../money";
import type { User } from "../../state";
import { type Envelope, ok, refuse } from "../../types";
import { goodsBySku, returnStock, takeStock } from "../goods/goods";
import { placeOrders } from "../orders/orders";
import { goodsLine, type OrderDraft, sellerOf, sharesOf } from "../orders/record";
import { type CouponShare, couponShare } from "../wallet/pricing";
import { giveBack, markUsed } from "../wallet/wallet";
import { invoiceInfoOf, rememberInvoice } from "./invoices";
import type { MerchantPart } from "./pricing";
import {
  deliveryOf,
  merchantPartsOf,
  nothingToSettle,
  type OrderRequest,
  purchaseOf,
  settlementOf,
} from "./settlements";

type Sent = Partial<OrderPayRequest>;
/**
 * The blocks are kept apart from the other fields because draftOf merges them with the invoice,
 * while the rest is spread straight into the draft.
 */
type Kind = Pick<OrderDraft, "type" | "performMerchant"> & { blocks: OrderExtendInfo };

/** What kind of order it is, and where it goes; or what is missing for that. */
function kindOf(user: User, shoppingType: number, sent: Sent): Kind | string {
  // Goods to be delivered need an address from the settlement; the two service types need contact
  // details from the request instead. A string in place of a kind is the reason to refuse.
  if (shoppingType !== ShoppingType.AT_STORE && shoppingType !== ShoppingType.VIRTUAL) {
    const deliveryInfo = deliveryOf(user, settlementOf(user, shoppingType));
    return deliveryInfo
      ? { type: OrderType.CAR_LIFE_ACTUAL_GOODS, blocks: { deliveryInfo } }
      : "请选择收货地址";
  }
  return serviceKindOf(shoppingType, sent);
}

export function serviceKindOf(shoppingType: number, { reserveInfo, customerInfo }: Sent): Kind | string {
  if (!reserveInfo?.contactPhone) return "请填写联系电话";
  const { merchantId, merchantName = "", merchantMobile = "", merchantAddress = "" } = reserveInfo;
  const blocks = {
    reserveInfo: {
      contactName: reserveInfo.contactName ?? "",
      contactPhone: reserveInfo.contactPhone,
      merchantName,
    },
    customerInfoModel: {
      ...customerInfo,
      prevMaintailMileage: String(customerInfo?.prevMaintailMileage ?? ""),
    },
  };
  // Returned before the store is checked, since a virtual order names no store to perform it.
  if (shoppingType === ShoppingType.VIRTUAL) return { type: OrderType.CAR_LIFE_MESSAGE, blocks };
  if (!merchantId) return "请选择服务门店";
  const store = { id: merchantId, name: merchantName, phone: merchantMobile };
  return {
    type: OrderType.CAR_LIFE_COUPON,
    performMerchant: { ...store, address: { address: merchantAddress } },
    blocks,
  };
}

/** A shop bears its own coupon; the platform's is spread by what is left to pay at each. */
function discountsOf(
  parts: readonly MerchantPart[],
  { availableCoupons, couponAmount }: CouponShare,
): number[] {
  // Counts selected coupons that carry this merchant's id. Whatever part of couponAmount remains
  // after these is the platform's.
  const own = parts.map(({ merchant }) =>
    totalOf(availableCoupons, ({ selected, merchantId, favAmount = 0 }) =>
      selected && merchantId === merchant.merchantId ? favAmount : 0,
    ),
  );
  const taken = parts.map(({ promotionAmount }, place) => promotionAmount + (own[place] ?? 0));
  // Shares are worked out in cents and weighted by the goods amount less promotions and own
  // coupons. Take goods of 120 and 300, an own coupon of 20 at the first shop and 60 in coupons
  // altogether: 40 is spread over 100 and 300 as 10 and 30, so each shop's discount is 30.
  const spread = sharesOf(
    centsOf(couponAmount - totalOf(own, Number)),
    parts.map(({ goodsAmount }, place) => goodsAmount - (taken[place] ?? 0)),
  );
  return taken.map((amount, place) => toCent(amount + (spread[place] ?? 0) / 100));
}

/**
 * Presents can hang on the merchant's promotions or on those of a single bought line, so both are
 * searched. An adjustment with an empty list of presents does not count.
 */
const hasGift = ({ group, bought }: MerchantPart): boolean =>
  [group.priceSummery, ...bought.map(({ priceTemplate }) => priceTemplate)].some((prices) =>
    prices?.priceAjustment?.some(({ preseats }) => preseats?.length),
  );

function draftOf(part: MerchantPart, { blocks, ...kind }: Kind, { invoiceTemplate, cartRemarks }: Sent) {
  const merchant = sellerOf(part.merchant.merchantId);
  const invoiceInfo = invoiceInfoOf(invoiceTemplate ?? {});
  // The kind is spread after performMerchant, so a chosen store replaces the seller as the one who
  // performs the order. Without such a store the seller stays.
  return {
    merchant,
    performMerchant: merchant,
    ...kind,
    items: part.bought.flatMap(({ skuId, quantity, finalPrice }) => {
      const goods = goodsBySku(skuId);
      return goods ? [goodsLine(goods, quantity, finalPrice)] : [];
    }),
    freight: part.freight,
    hasGift: hasGift(part),
    remark: cartRemarks?.find(({ merchantId }) => Number(merchantId) === merchant.id)?.remark ?? "",
    orderExtendInfo: { ...blocks, ...(invoiceTemplate && { invoiceInfo }) },
  } satisfies OrderDraft;
}

/** Takes the checked lines out of the settlement and the stock, and uses the coupons up. */
export function orderGoods({ user, shoppingType, body }: OrderRequest): Envelope {
  const sent: Sent = body;
  const settlement = settlementOf(user, shoppingType);
  // These are the settlement's own line objects, which the removal at the end finds again by
  // identity.
  const bought = settlement.lines.filter(({ isChecked }) => isChecked);
  if (bought.length === 0) return nothingToSettle();
  const kind = kindOf(user, shoppingType, sent);
  if (typeof kind === "string") return refuse("ORDER0002", kind);

  // Merchants with nothing checked would otherwise get an empty order. The discounts are matched
  // to these parts by place, so both must come from the same list.
  const parts = merchantPartsOf(user, shoppingType).filter((part) => part.bought.length > 0);
  const coupons = couponShare(user, purchaseOf(user, shoppingType), settlement.couponCodes);
  // The last step that can refuse. Taking stock any earlier would leave it taken when an address
  // or phone number is missing.
  if (!takeStock(bought)) return refuse("CART0001", "商品库存不足");

  const discounts = discountsOf(parts, coupons);
  const { orders, targetId } = placeOrders(
    user,
    parts.map((part, place) => ({
      ...draftOf(part, kind, sent),
      discountAmount: discounts[place] ?? 0,
      // Reads the orders that this very placeOrders call returns, so it may run only after that
      // call has finished. Each order returns its own stock, but the coupons were shared by all of
      // them and go back once the last one is cancelled. The order's status must already be
      // DONE_CANCEL by then.
      onCancelled() {
        returnStock(part.bought);
        if (orders.every(({ status }) => status === orderStatus.DONE_CANCEL))
          giveBack(user, coupons.usedCouponCodes);
      },
    })),
  );
  markUsed(user, coupons.usedCouponCodes);
  if (sent.invoiceTemplate) rememberInvoice(user, sent.invoiceTemplate);
  // Unchecked lines stay for a later checkout. Parts and coupons are priced from these lines, so
  // they must not be removed before that is done.
  settlement.lines = settlement.lines.filter((line) => !bought.includes(line));
  settlement.couponCodes = [];
  return ok(targetId);
}
