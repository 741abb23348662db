// What the plans of a purchase hand to the options sheet and to the application.
import type { NewCarCoupon } from "@app/services/coupon/couponUse";
import type { NewCarOrderDraft } from "@components/booking/draft";
import type { BuyOptionsParams, BuyOptionsSelection } from "@components/buyOptions/BuyOptions";
import { skuAt } from "@components/buyOptions/colors";
import { givenText, type Id, reducedBy } from "@globals";
import type { CommitLoanReqOldParams } from "../../apply/purchase";
import { LoanApplyType } from "../../LoanApplyType";
import type { LoanCompany, Wish } from "./plans";

/**
 * `callback` and `goloan` are left out because the page supplies its own when it opens the sheet.
 */
export interface CommonLoanPageOldParams
  extends Omit<BuyOptionsParams, "callback" | "goloan" | "jumpToBook"> {
  /** The store is still to be chosen. */
  fromDetail?: boolean;
  /**
   * Decides how colours are treated, which application id is used and whether the page asks for
   * coupons.
   */
  applyType?: LoanApplyType;
  brandId?: Id | undefined;
  orderData?: NewCarOrderDraft;
  coupons?: NewCarCoupon[];
}

/** The plan that the buyer has read. */
export interface ChosenLoan extends Pick<Wish, "rate" | "year"> {
  /**
   * Undefined while none is ticked; the application then gets no `loanStr` and null as `platform`.
   */
  company: LoanCompany | undefined;
}

/**
 * Picks the fields by name, so the order, the coupons and the kind of application don't travel to
 * the sheet.
 */
export function optionsOf(params: CommonLoanPageOldParams): BuyOptionsParams {
  const { carInfo, buytype, merchantId, selectPayIndex, currentCityId, currentShop, price } = params;
  const { exteriorColorIndex, interiorsColorIndex, specifications, skus } = params;
  return {
    carInfo,
    buytype,
    merchantId,
    selectPayIndex,
    currentCityId,
    currentShop,
    price,
    exteriorColorIndex,
    interiorsColorIndex,
    specifications,
    skus,
  };
}

/**
 * The result is spread over the draft. An empty object leaves the draft's colours alone, while
 * undefined means that no car fits and stops the hand-over.
 */
function colorsOf(params: CommonLoanPageOldParams, chosen: BuyOptionsSelection | undefined) {
  const { applyType, orderData = {} } = params;
  // Blank texts, not missing ones, so they overwrite colours that the draft may hold.
  if (applyType === LoanApplyType.GROUP_BUY) return { selectCarColor: "", selectCarPrColor: "" };
  if (applyType !== LoanApplyType.FIXED_PRICE) return {};
  // The sheet's choice wins over the page's parameters, and -1 stands for a colour that neither
  // has set.
  const { exteriorColorIndex = -1, interiorsColorIndex = -1 } = { ...params, ...chosen };
  const sku = skuAt(params, { exteriorColorIndex, interiorsColorIndex });
  return (
    sku && {
      goodsSkuId: sku.goodsSkuId,
      selectCarColor: chosen?.exteriorColor?.displayName ?? orderData.selectCarColor,
      selectCarPrColor: chosen?.interiorsColor?.displayName ?? orderData.selectCarPrColor,
    }
  );
}

/** The draft with what was chosen in the sheet. Nothing where a fixed price has no car in those colours. */
export function draftAfter(
  params: CommonLoanPageOldParams,
  chosen: BuyOptionsSelection | undefined,
): NewCarOrderDraft | undefined {
  const { orderData: draft = {}, applyType } = params;
  const colors = colorsOf(params, chosen);
  if (!colors) return undefined;
  // Later entries win, so the spreads have to come first. Store and address fall back to the draft
  // one by one, but the city comes from the sheet alone once it has reported, and is "" if it
  // named none. With 146800.9 and 999 paid, `endPrice` is 145801.9.
  return {
    ...draft,
    ...colors,
    name: draft.name || "",
    image: draft.image || "",
    addressObj: chosen?.shop ?? draft.addressObj,
    merchantShopId: chosen?.shop?.id ?? draft.merchantShopId,
    cityId: (chosen ?? params).currentCityId || "",
    totalPrice: draft.totalPrice || 0,
    orderPrice: draft.orderPrice || 0,
    endPrice: reducedBy(draft.totalPrice, draft.orderPrice),
    applyId: applyType === LoanApplyType.GROUP_BUY ? draft.groupBuyApplyId : draft.applyId,
    isLoan: true,
  };
}

export function applicationOf(
  params: CommonLoanPageOldParams,
  { rate, year, company }: ChosenLoan,
  orderData: NewCarOrderDraft,
  fetched?: NewCarCoupon[],
): CommitLoanReqOldParams {
  // Coupons that came with the page win over the fetched ones.
  const { merchantId, applyType, brandId, coupons } = params;
  // Rate 20, year 3 and a company give "首付20%3年还款（…）" with its name in the brackets. The picture
  // comes from the page's own order, whereas name, price and `payprice` come from the draft passed
  // in.
  return {
    showData: {
      imgUrl: params.orderData?.image,
      loanStr: company && `首付${rate}%${year}年还款（${company.name}）`,
      carStr: `${givenText(orderData.name) ?? ""}（${givenText(orderData.totalPrice) ?? "--"}）`,
    },
    loanData: {
      platform: company?.id ?? null,
      merchantId,
      applyType,
      payprice: orderData.orderPrice,
      year,
      rate,
    },
    brandId,
    orderData,
    coupons: coupons ?? fetched,
  };
}
