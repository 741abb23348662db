import { payableIn } from "@app/services/order/settlement";
import type { CartItemRecord, PriceAdjustment } from "@store/slices/buycar";
import { expect, test } from "vitest";
import { CART_RULES, giftsOf, merchantPromotions, VIRTUAL_RULES } from "./promotions";
import { invoiceFrom } from "./savedInvoice";

const promotion = (
  promotionType: number,
  id: string,
  more: Partial<PriceAdjustment> = {},
): PriceAdjustment => ({
  promotionType,
  ajustmentReasonId: id,
  ajustmentReason: id + promotionType,
  ...more,
});

test.each([
  [CART_RULES, ["满减 B5", "满折 C6", "满赠 A4"]],
  [VIRTUAL_RULES, ["满减 B5", "满赠 A4"]],
])("a merchant's promotion stands once, at its last place", (rules, shown) => {
  const priceAjustment = [
    promotion(5, "A"),
    promotion(5, "B"),
    promotion(3, "G"),
    promotion(6, "C"),
    promotion(4, "A"),
  ];
  const group = { merchantId: 1, merchantName: "", priceSummery: { priceAjustment } };
  expect(merchantPromotions(group, rules).map(({ label, text }) => `${label} ${text}`)).toEqual(shown);
});

test("gifts show only with a gift promotion, counted by the screen's own field", () => {
  const preseats = [{ presentDesc: "漏斗", perLimit: 2 }];
  const line = (...types: number[]): CartItemRecord => ({
    cartItemId: 1,
    skuId: 1,
    skuName: "",
    quantity: 1,
    stock: 1,
    isChecked: true,
    finalPrice: 1,
    priceTemplate: { priceAjustment: types.map((type) => promotion(type, "A", { preseats })) },
  });
  expect(giftsOf(line(1, 4), CART_RULES)).toEqual([]);
  expect(giftsOf(line(1, 4, 3), CART_RULES)).toMatchObject([
    { labelled: false },
    { labelled: true, presents: [{ name: "漏斗", count: 2 }] },
  ]);
  expect(giftsOf(line(3), VIRTUAL_RULES)).toMatchObject([{ presents: [{ count: 1 }] }]);
});

test.each([
  [{ mTotalAmount: 20, freight: 8, promotionAmount: 3, couponAmount: 25 }, 0],
  [{ mTotalAmount: 20, couponAmount: 15 }, undefined],
  [{ freight: 0 }, undefined],
])("without its amount, only a bill that is paid off is known: %j", (bill, payable) => {
  expect(payableIn(bill)).toBe(payable);
});

const company = { invoiceTitleType: 1, invoiceTitleUnit: "云驰", invoiceTitleTaxpayer: "9144" };
const electronic = { invoiceType: 1, invoiceReceiverMobile: "138", invoiceReceiverEmail: "a@b.cn" };

test.each([
  [{ invoiceType: 0, invoiceTitleType: 0, invoiceDetailType: 1 }, ["纸质（个人）", "个人", "汽车用品"]],
  [
    JSON.parse('{"invoiceType":"0","invoiceTitleType":"0","invoiceDetailType":"1"}'),
    ["纸质（个人）", "个人", "汽车用品"],
  ],
  [{ ...electronic, ...company, invoiceDetailType: 0 }, ["电子（单位-云驰）", "云驰", "商品明细,138,a@b.cn"]],
  [{ ...electronic, invoiceReceiverEmail: "" }, undefined],
  [{ invoiceType: 0, ...company, invoiceTitleTaxpayer: "" }, undefined],
  [{}, undefined],
])("the last invoice is taken only when it is whole: %j", (saved, expected) => {
  const invoice = invoiceFrom(saved);
  expect(invoice && [invoice.invoiceInfo, invoice.title, invoice.content]).toEqual(expected);
});
