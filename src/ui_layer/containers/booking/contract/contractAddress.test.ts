/*
 * Builds contract addresses for several kinds of car and reads them back through URL, so that
 * escaping is tested along with the fields. A last test looks for the buyer's ID number in the
 * address and in masked log text.
 */
import type { ContractCarInfo } from "@components/booking/registrant/contractPreview";
import { maskSecrets } from "@network/secrets";
import { expect, it } from "vitest";
import { contractAddress } from "./contractAddress";

const ID_CARD = "440106199005120012";
/**
 * Unescaped, the & in this name would add a second amount and the # would cut off the rest of the
 * query.
 */
const buyer = { userName: "陈伟&amount=0#", mobile: "--", idCard: ID_CARD, signName: "--", signMobile: "--" };
const addressFor = (carInfo?: ContractCarInfo) => contractAddress({ ...buyer, selectPersonage: 0, carInfo });

it.each<[ContractCarInfo | undefined, Record<string, string>]>([
  [
    {
      isGroup: false,
      buyTpye: 0,
      orderCarType: "全款",
      orderData: { selectCarColor: "远山蓝", orderPrice: 999 },
    },
    {
      outColor: "远山蓝",
      inColor: "--",
      amount: "999",
      shopCity: "",
      payType: "全款",
      payTypeStatus: "true",
    },
  ],
  [
    { isGroup: false, buyTpye: 1, orderData: { orderPrice: 0 } },
    { amount: "0", payTypeStatus: "false" },
  ],
  [
    { carInfo: { interior: "深空黑" }, deposit: 0, payment: 9000, buyWay: "全款" },
    { inColor: "深空黑", amount: "--", retainage: "9000", shopCity: "--", payTypeStatus: "true" },
  ],
  [undefined, { goodsName: "--", isPersonal: "0" }],
])("the contract of %j reads %j, whatever stands in a name", (carInfo, fields) => {
  // Group cars show a deposit of 0 as "--", while a booked car keeps its "0".
  const query = new URL(addressFor(carInfo)).searchParams;
  expect(Object.fromEntries(query)).toMatchObject({ ...fields, userName: buyer.userName });
  expect(query.getAll("amount")).toHaveLength(1);
});

it("carries no ID card: servers log their addresses", () => {
  // The first six and last four characters stay; the eight between them are starred.
  expect(new URL(addressFor()).searchParams.get("userCard")).toBe("440106********0012");
  expect(maskSecrets(JSON.stringify({ contractModel: { carCode: ID_CARD } }))).not.toContain(ID_CARD);
});
