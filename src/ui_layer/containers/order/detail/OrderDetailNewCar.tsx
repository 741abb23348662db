/*
 * Draws the page of a new-car order: status and store, code, registrant, car, way of buying,
 * numbers and total. It also rules on the deposit: refundButtonOf settles whether it may be asked
 * back, and onPressRefund whether that goes through a cancellation or the hotline. Both depend on
 * isGenEContract, so a change to one has to be weighed against the other. The sums come from the
 * loan or from fullPaymentOf.
 */
import { openAddress } from "@app/services/openAddress";
import type { OrderDetail } from "@app/services/order/OrderDetail";
import { isOneOf, OrderType, operations, orderStatus } from "@app/services/order/OrderModel";
import { OrderIcons } from "@assets/order";
import { BaseOrderDetailPage } from "@components/order/BaseOrderDetailPage";
import { ContactCallRow } from "@components/order/contactButtons";
import {
  ArrowRow,
  DetailBlock,
  InfoTextRows,
  PriceInfoRows,
  SectionTitleCell,
} from "@components/order/detailRows";
import { OrderGoodsItemRow } from "@components/order/OrderGoodsItemRow";
import { TotalLine } from "@components/order/PriceSummary";
import { codeOf, reducedBy } from "@globals";
import { contractOf, loanSumsOf, offerHotline, registrantOf, wayOfBuying } from "./newCar";
import {
  CodeSection,
  chatSubjectOf,
  firstLineOf,
  InvoiceRows,
  isDue,
  isHandedOver,
  NumberSection,
  type OfOrder,
  SERVICE_DUE,
  StatusSection,
  StoreCell,
  totalLabelOf,
} from "./sections";

const { NEW_CAR_FLOOR_PRICE, NEW_CAR_FIX_PRICE } = OrderType;
const { WAIT_REFUND, WAIT_DELIVER_CAR, WAIT_SING, WAIT_SIGN_CONTRACT } = orderStatus;

/** Which deposits may be asked back, by whether the contract is electronic. Where that is not known, none. */
const REFUNDABLE = new Map<unknown, { types: number[]; statuses: number[] }>([
  [true, { types: [NEW_CAR_FIX_PRICE], statuses: [WAIT_REFUND] }],
  [
    false,
    {
      types: [NEW_CAR_FLOOR_PRICE, NEW_CAR_FIX_PRICE],
      statuses: [WAIT_REFUND, WAIT_DELIVER_CAR, WAIT_SING, WAIT_SIGN_CONTRACT],
    },
  ],
]);

/** A new car: who registers it, how it is paid, and where it is handed over. */
export default class OrderDetailNewCar extends BaseOrderDetailPage {
  protected override readonly logTitle = "==== 新车订单详情页";

  protected override refundButtonOf({ canceling, isGenEContract, type, status }: OrderDetail) {
    // A Map finds keys without converting them, so an isGenEContract that is missing, or is 1
    // instead of true, finds no entry. Both lists are then empty and no button is given.
    const { types = [], statuses = [] } = REFUNDABLE.get(isGenEContract) ?? {};
    // The three conditions must hold together. A NEW_CAR_FLOOR_PRICE order in WAIT_REFUND gets the
    // button when isGenEContract is false, but not when it is true, as that entry lists the fixed
    // price alone.
    return codeOf(canceling) === 0 && isOneOf(types, type) && isOneOf(statuses, status)
      ? operations.REFUND
      : undefined;
  }

  protected override onPressRefund(order: OrderDetail) {
    // The button is given for true and false alone, so the hotline serves the orders whose
    // contract is not electronic. If the operations aren't mounted, the press does nothing.
    if (order.isGenEContract) this.operations.current?.cancel(order);
    else offerHotline();
  }

  /**
   * The store is drawn only when the order names a performing merchant, and the code only until
   * the car is handed over.
   */
  protected renderDetail(order: OrderDetail) {
    // The total's label is derived from the same SERVICE_DUE, so both must use one set of
    // statuses, or the label would speak of a sum due above the amount paid.
    const amount = isDue(order, SERVICE_DUE) ? order.orderAmount : order.paidAmount;
    return (
      <>
        <StatusSection order={order}>
          {order.performMerchant && <StoreCell order={order} unknownDistance="" />}
        </StatusSection>
        {!isHandedOver(order) && <CodeSection order={order} />}
        <Registrant order={order} />
        <Car order={order} />
        <WayOfBuying order={order} />
        <NumberSection number={order.id}>
          <InvoiceRows order={order} onlyWhole />
        </NumberSection>
        <DetailBlock>
          <TotalLine label={totalLabelOf(order, SERVICE_DUE)} amount={amount} size={42} height={150} />
        </DetailBlock>
      </>
    );
  }
}

function Registrant({ order }: OfOrder) {
  // The block is drawn even when details are missing; those are handed on as undefined.
  const registrant = registrantOf(order);
  return (
    <DetailBlock>
      <SectionTitleCell icon={OrderIcons.registrant} title="上牌人信息" />
      <InfoTextRows
        infoMap={{
          姓名: registrant.name,
          电话: registrant.phone,
          证件类型: registrant.certificate,
          证件号码: registrant.certificateNumber,
          经办人姓名: registrant.agentName,
          经办人电话: registrant.agentPhone,
        }}
      />
    </DetailBlock>
  );
}

function Car({ order }: OfOrder) {
  // Without a line the car's row is left out, but the contact row stays, so the merchant can still
  // be reached.
  const car = firstLineOf(order);
  return (
    <DetailBlock>
      <SectionTitleCell icon={OrderIcons.car} title="车辆信息" />
      {car && <OrderGoodsItemRow item={car} orderType={order.type} />}
      <ContactCallRow {...chatSubjectOf(order)} phoneNumber={order.performMerchant?.phone} />
    </DetailBlock>
  );
}

/**
 * An order that doesn't say whether there is a loan is shown as paid in full. The contract row
 * appears only if contractOf finds one, as the press needs its address.
 */
function WayOfBuying({ order }: OfOrder) {
  const contract = contractOf(order);
  return (
    <DetailBlock>
      <SectionTitleCell title="购车方式" rightButton={wayOfBuying(order)} />
      <PriceInfoRows infoMap={order.orderExtendInfo?.isLoan ? loanSumsOf(order) : fullPaymentOf(order)} />
      {contract && <ArrowRow status="davo购车合同" onItemPress={() => openAddress(contract.url)} />}
    </DetailBlock>
  );
}

/**
 * Builds the rows as labels with amounts; an object keeps text keys in the order they were added,
 * so the total comes first and the balance last.
 */
function fullPaymentOf(order: OrderDetail) {
  const { prepaidAmount, statusName } = order;
  const total = firstLineOf(order)?.dealAmount;
  // The deposit's label carries the order's state where there is one: a statusName of 已支付 gives
  // 定金（已支付）. With a deposit that is null or undefined the balance is 0, while a deposit of 0 still
  // goes through reducedBy with the total.
  return {
    总价: total,
    [statusName ? `定金（${statusName}）` : "定金"]: prepaidAmount,
    "尾款（请到店支付尾款）": prepaidAmount == null ? 0 : reducedBy(total, prepaidAmount),
  };
}
