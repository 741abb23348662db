/*
 * Tests the path from the confirm form to the launch request: which check speaks first, which
 * plates pass, how many pieces may be chosen and where an invoice is sent. The form tests start
 * from the sound entries in `SOUND` and change a few fields, so the expected message comes from
 * those fields alone. The request tests go through `requestOf`, which builds the goods and the
 * choice around the given confirm info.
 */
import { firstFailure } from "@components/forms/checks";
import { expect, test } from "vitest";
import { askedFor, type ConfirmEntries, checksFor, type HelpConfirmInfo, hasValidPlate } from "./confirmInfo";
import { ceilingOf } from "./helpGoods";
import { launchRequestOf } from "./launchRequest";

const address = { name: "陈伟", mobile: "13800138000", county: "天河区", postcode: "510000" };
const SOUND: ConfirmEntries = {
  contact: "陈伟",
  phoneNum: "13800138000",
  plateNumP: "粤",
  plateNumC: "A",
  plateNum: "12345",
  address,
  myCar: { carModelName: "青羽" },
  mile: "0",
  invoice: {},
};

// The rows with two faults pin the order of the checks: a space in the contact is reported before
// the empty phone, and the empty plate before the missing address. The first row has a full-width
// space, which passes because the check looks for the ordinary one.
test.each<[Partial<ConfirmEntries>, string | undefined]>([
  [{ contact: "陈　伟" }, undefined],
  [{ contact: "陈 伟", phoneNum: "" }, "输入内容不能有空格"],
  [{ contact: "陈😀" }, "联系人包含非法表情，请重新输入！"],
  [{ phoneNum: "23800138000" }, "请输入正确的手机号"],
  [{ plateNum: "", address: {} }, "请输入车牌号"],
  [{ address: {}, myCar: {} }, "请设置地址"],
  [{ myCar: { name: "甲", carModelName: "乙" } }, "请选择车辆"],
  [{ mile: "" }, "请填写行驶里程"],
  [{ mile: "007" }, "里程数必须为整数"],
])("a service with %j: %s", (entries, message) => {
  // The codes are out of order on purpose of the case: messages must follow the list of checks,
  // not `showType`.
  const checks = checksFor(askedFor({ isService: true, showType: "3,4,5,2,1" }));
  expect(firstFailure(checks, { ...SOUND, ...entries })).toBe(message);
});

test("a plate has five or six signs behind its letter", () => {
  const plates = ["1234", "12345", "d12345", "1234学", "学1234", "12 345"];
  // "d12345" passes because case is ignored, and "12 345" because its space is taken out first.
  // "学1234" fails since that sign may stand only at the end.
  expect(plates.filter((plateNum) => !hasValidPlate({ ...SOUND, plateNum }))).toEqual(["1234", "学1234"]);
});

// The stock is 9 throughout. With equal numbers the limit gives the message, and a limit of 0
// falls back to the stock, hence 9 in the last row.
test.each([
  [2, 5, 2, "超过限购数量"],
  [5, 2, 2, "库存不足"],
  [2, 2, 2, "超过限购数量"],
  [0, 2, 9, "库存不足"],
])("a limit of %i with %i left allows %i", (limit, remainCount, most, message) => {
  expect(ceilingOf({ id: 1, stock: 9, remainCount }, limit)).toEqual({ most, message });
});

/**
 * An address in `info` makes the choice a delivery; without one it is a service, the same split
 * that `confirmInfoOf` makes.
 */
function requestOf(shoppingType: number | undefined, info: HelpConfirmInfo) {
  const skuData = { id: 2 };
  const choice = { skuData, shopData: {}, count: 1, merchantType: 6, showType: "" };
  // `satisfies [unknown]` keeps the list typed as a tuple, which `HelpGoods` needs for its list of
  // at least one SKU.
  const goods = { goodsDetailVo: { id: 1, shoppingType, goodsSku: [skuData] satisfies [unknown] } };
  return launchRequestOf(
    { applyId: 3, merchantId: 4, goods, choice: { ...choice, isService: !info.address, isBuyNow: false } },
    info,
  );
}

test("goods without a type carry their address, and so does their paper invoice", () => {
  const mailing = { contacts: "陈伟", mobileNum: "13800138000", countyName: "天河区", postcode: "510000" };
  expect(requestOf(undefined, { address, invoiceInfo: { title: "个人", invoiceType: 0 } })).toMatchObject({
    shoppingType: 1,
    isInvoice: true,
    deliveryInfo: mailing,
    invoiceInfo: mailing,
  });
});

test("a service's paper invoice goes to its own address; an electronic one to none", () => {
  // The county and the street are under `country` and `cityname` here, and have to come out as
  // `countyName` and `streetName`.
  const invoice = {
    title: "个人",
    payeeName: "林芳",
    userPhone: "139",
    country: "越秀区",
    cityname: "东山街道",
  };
  const sent = (invoiceType: 0 | 1) =>
    requestOf(10, { userInfo: {}, invoiceInfo: { ...invoice, invoiceType } }).invoiceInfo;
  expect(sent(0)).toMatchObject({
    contacts: "林芳",
    countyName: "越秀区",
    streetName: "东山街道",
    postcode: "",
  });
  expect(sent(1)).toMatchObject({ mobileNum: "139" });
  // `toMatchObject` ignores extra keys, so the absence of a receiver needs its own check.
  expect(sent(1)).not.toHaveProperty("contacts");
});
