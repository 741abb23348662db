import type { Id } from "@globals";

/** One order: the answer of the detail, and a child order of the list. Amounts are yuan. */
export interface OrderDetail {
  id?: string;
  /** An `OrderChannel`. */
  mallType?: string;
  /** An `OrderType`. */
  type?: number;
  /** An `orderStatus`, or one of the refund and closing codes. */
  status?: number;
  statusName?: string;
  /** The progress of a new car that was signed for electronically. */
  ncarStatusName?: string;
  /** 0: nothing pending; 1: a refund was asked for; 3: the order may not be deleted. */
  canceling?: number;
  createTime?: string;
  /** Where it was ordered; a refund application sends it back. */
  channel?: Id;

  orderAmount?: number;
  productsAmount?: number;
  freight?: number;
  discountAmount?: number;
  pointAmount?: number;
  /** The deposit of a new car. */
  prepaidAmount?: number;
  paidAmount?: number;
  /** What a row of the list pays for a car-life order. */
  cashAmount?: number;
  /** Stands in for a missing `id` in a payment or cancellation. */
  tradeCode?: string;
  /** Seconds left to pay, counted from the answer. */
  payEndAtSec?: number;
  /** On a maintenance order 8 marks the small package. */
  paymentMethodId?: number;

  /** Anything but 0: reviewed. */
  commentStatus?: number;
  /** What the store checks. */
  verifyCode?: string;
  /** Whether the operation bar shows, on the screens that ask. */
  isVisibled?: boolean;
  isGenEContract?: boolean;
  isCanApplyRefund?: boolean;
  isCanApplyAfterSale?: boolean;
  hasGift?: boolean;

  items?: OrderItem[];
  refundableItems?: OrderItem[];
  totalQuantity?: number;
  /** The picture of a service order as a whole. */
  itemExtendinfo?: OrderItem["itemExtendinfo"];
  /** The seller. */
  merchant?: { id?: Id; name?: string };
  performMerchant?: OrderStore;
  orderExtendInfo?: OrderExtendInfo;
  orderReceiverModel?: { receiverId?: Id };
  /** The buyer's message. */
  remark?: string;
  orderLog?: { desc: string; time: string }[];
}

/** A row of the order list: the orders that were placed, and are paid, together. */
export interface ParentOrderRecord extends OrderDetail {
  childOrderList?: OrderDetail[];
}

export interface OrderItem {
  id?: Id;
  orderId?: string;
  skuId?: Id;
  spuId?: Id;
  skuName?: string;
  quantity?: number;
  /** Of one piece. */
  salePrice?: number;
  /** Paid for the whole line, after reductions; the agreed price of a new car. */
  dealAmount?: number;
  /** The line's part of the order's freight. */
  freight?: number;
  /** On a maintenance order: a `MaintainLine`. */
  type?: number;
  /** The plate of a traffic fine. */
  carNumber?: string;
  itemExtendinfo?: {
    /** The goods as they were ordered. */
    snapshootInfo?: { imgUrl?: string; spuName?: string; attrs?: Record<string, unknown> };
    activityModel?: { id?: Id; applyId?: Id };
  };
  goodsCanApplyRefund?: boolean;
  goodsCanApplyReturn?: boolean;
  /** Pieces that may still be refunded. */
  canReturnquantity?: number;
  /** Sums up the line's refunds; empty without any. */
  returnDesc?: string;
  returnIds?: Id[];
}

/** The store that does the work or hands the car over. */
export interface OrderStore {
  id?: Id;
  name?: string;
  phone?: string;
  /** `distance`: kilometres from the user. */
  address?: { address?: string; distance?: number };
}

/** What only some kinds of order have. */
export interface OrderExtendInfo {
  /** `invoiceType` "0" is on paper, any other electronic. */
  invoiceInfo?: { invoiceType?: string; invoiceTitle?: string; invoiceDetail?: string };
  /** Who comes to the store, or registers the car. */
  reserveInfo?: {
    contactName?: string;
    contactPhone?: string;
    reserveTime?: string;
    merchantName?: string;
    merchantMobile?: string;
    merchantAddress?: string;
  };
  /** The car of a service that a card has paid for. */
  annualCarModel?: { brandName?: string; carModelName?: string; plateNumber?: string };
  deliveryInfo?: {
    contacts?: string;
    mobileNum?: string;
    provinceName?: string;
    cityName?: string;
    countyName?: string;
    streetName?: string;
    address?: string;
  };
  /** What the buyer of virtual goods has told. */
  customerInfoModel?: {
    customerName?: string;
    mobile?: string;
    address?: string;
    carModelName?: string;
    prevMaintailMileage?: string;
  };
  isLoan?: boolean;
  /** `loanRate`: the down payment in percent; `loanTerm`: years. */
  loanModel?: { loanRate?: number; loanTerm?: number; firstAmount?: number; monthlyAmount?: number };
  /** `customerType` 1 is a person, 2 a company. */
  financeContract?: { url?: string; agentName?: string; agentMobile?: string; customerType?: Id };
  /** `carCode`: the number of the ID card or business licence. */
  elecContractModel?: { customerType?: Id; carCode?: string };
}

/** The admission ticket that comes with some goods. */
export interface OrderTicket {
  hasTicket?: boolean;
  ticket?: string;
  invitationUrl?: string;
}

/** One entry of a list of reasons: its code and its words. */
export interface CancelReason {
  key: string;
  value: string;
}

/** The refunds of an order, as they bear on its receipt. */
export interface ReceiptRefundStatus {
  /** 1: one for the whole order; 2: one for a part; 3 and 4: several. */
  returnType?: number;
  /** `status` 1: with the shop, 2: granted, 3: refused, 4: in arbitration, 5: granted by it, 6: over. */
  returnList?: ({ id?: Id; status?: number } | undefined)[];
  /** False: with these refunds the goods can't be received. */
  isReceipt?: boolean;
}
