// The order of a new car, as the order book takes it.
import type { OrderItem } from "@app/services/order/OrderDetail";
import type { ContractModel } from "@components/booking/registrant/values";
import { maskedIdCard } from "../../masks";
import { webAddress } from "../../webAddresses";
import type { OrderDraft } from "../orders/record";
import type { Dealer } from "../places/dealers";
import { instalmentsOf } from "./costs";
import type { CarSku, Offer } from "./offers";

export interface CarSale {
  /** An `OrderType`. */
  type: number;
  /** With the price and the deposit that hold for this buyer. */
  offer: Offer;
  sku: CarSku;
  /** Of a flash sale, a group buy or an auction: the way back to its page. */
  activityModel?: NonNullable<OrderItem["itemExtendinfo"]>["activityModel"];
}

export interface CarBuyer {
  seller: Dealer;
  store: Dealer;
  contract: Partial<ContractModel>;
  couponAmount?: number;
  /** True: the plan is agreed at the store. */
  loan?: boolean | { rate: number; years: number; yearlyInterest?: number };
}

function loanModelOf(price: number, loan: CarBuyer["loan"]) {
  if (typeof loan !== "object") return undefined;
  const { downPayment, monthlyPay } = instalmentsOf(price, loan.rate, loan.years, loan.yearlyInterest);
  return { loanRate: loan.rate, loanTerm: loan.years, firstAmount: downPayment, monthlyAmount: monthlyPay };
}

/** A coupon lowers the price and the deposit alike, so the balance stays. */
export function carOrderOf({ type, offer, sku, activityModel }: CarSale, buyer: CarBuyer): OrderDraft {
  const { seller, store, contract, couponAmount = 0, loan } = buyer;
  const { customerType, agentName, agentMobile, isGenEContract } = contract;
  const { name } = offer.model;
  const snapshootInfo = {
    imgUrl: sku.image,
    spuName: name,
    attrs: { 外观颜色: sku.exterior, 内饰颜色: sku.interior },
  };
  return {
    type,
    merchant: { id: seller.id, name: seller.name },
    performMerchant: {
      id: store.id,
      name: store.name,
      phone: store.phone,
      address: { address: store.city.name + store.address },
    },
    items: [
      {
        skuId: sku.id,
        spuId: offer.id,
        skuName: name,
        salePrice: offer.price,
        quantity: 1,
        itemExtendinfo: { snapshootInfo, activityModel },
      },
    ],
    discountAmount: couponAmount,
    prepaidAmount: offer.deposit - couponAmount,
    isGenEContract,
    orderExtendInfo: {
      reserveInfo: { contactName: contract.linkman, contactPhone: contract.mobile },
      elecContractModel: { customerType, carCode: maskedIdCard(contract.carCode) },
      isLoan: Boolean(loan),
      loanModel: loanModelOf(offer.price, loan),
      financeContract: isGenEContract
        ? { url: webAddress("/staticpage/contract.html"), customerType, agentName, agentMobile }
        : undefined,
    },
  };
}
