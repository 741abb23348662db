/*
 * Turns the buyer's entries and the car into the query of the contract preview page. Two mappers,
 * one for a booked car and one for a group buy, return the same field names, so contractAddress
 * can spread either result into one query. Missing values are mostly written as BLANK rather than
 * left out.
 */
import { StringUtil } from "@components/basics/StringUtil";
import {
  BLANK,
  type BookingCarInfo,
  type ContractPreviewParams,
  type GroupBuyCarInfo,
} from "@components/booking/registrant/contractPreview";
import { COMPANY } from "@components/booking/registrant/values";
import { Cnf, givenText } from "@globals";
import { addressOf } from "@network/address";
import { maskIdCard } from "@network/secrets";
import { clock } from "@platform/clock";

const PREVIEW_PAGE = `${Cnf.SHARE_DOMAIN}/submit_order/preview_contract.html`;

const text = (value: unknown): string => givenText(value) || BLANK;
/**
 * Numbers get the locale's digit grouping and 0 stays "0"; anything else goes through text, which
 * turns an empty value into BLANK.
 */
const amount = (value: unknown): string => (typeof value === "number" ? value.toLocaleString() : text(value));
/** A group buy's draft holds 0 for what it doesn't know. */
const known = (value: unknown): string => text(value || "");

/**
 * Unlike the other fields, a missing shop address stays an empty string here.
 */
const bookedCar = ({ orderData: draft, orderCarType, buyTpye }: BookingCarInfo) => ({
  goodsName: text(draft?.name),
  outColor: text(draft?.selectCarColor),
  inColor: text(draft?.selectCarPrColor),
  fixedPrice: amount(draft?.totalPrice),
  amount: amount(draft?.orderPrice),
  retainage: amount(draft?.endPrice),
  payType: text(orderCarType),
  shopCity: givenText(draft?.addressObj?.address?.address) ?? "",
  inFull: buyTpye === 0,
});

/**
 * No buyTpye is read for a group buy, so the wording of buyWay decides whether it is paid in full.
 */
const groupBuyCar = ({ carInfo, ...draft }: GroupBuyCarInfo) => ({
  goodsName: known(carInfo?.carName),
  outColor: known(carInfo?.appearance),
  inColor: known(carInfo?.interior),
  fixedPrice: known(draft.totalPrice),
  amount: known(draft.deposit),
  retainage: known(draft.payment),
  payType: known(draft.buyWay),
  shopCity: known(draft.address),
  inFull: draft.buyWay === "全款",
});

/** Servers log their addresses, so that of a person holds no whole ID-card number. */
export function contractAddress({ carInfo, ...buyer }: ContractPreviewParams): string {
  // Only isGroup === false selects the booked car. Without any car the group mapper gets an empty
  // object and yields blanks. inFull is taken out because the page receives it as payTypeStatus.
  const { inFull, ...car } = carInfo?.isGroup === false ? bookedCar(carInfo) : groupBuyCar(carInfo ?? {});
  // Only COMPANY skips the mask, so a buyer whose kind is not set is masked too.
  return addressOf(PREVIEW_PAGE, {
    orderDate: StringUtil.format(new Date(clock.trueNow()), "yyyy年MM月dd日"),
    userName: text(buyer.userName),
    userPhone: text(buyer.mobile),
    userCard: buyer.selectPersonage === COMPANY ? text(buyer.idCard) : maskIdCard(text(buyer.idCard)),
    signUserName: text(buyer.signName),
    signUserPhone: text(buyer.signMobile),
    ...car,
    isPersonal: givenText(buyer.selectPersonage) ?? "0",
    payTypeStatus: inFull,
  });
}
