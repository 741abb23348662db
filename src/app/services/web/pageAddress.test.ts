import { Cnf, HelperUtils, settings, setUser } from "@globals";
import { beforeEach, expect, it } from "vitest";
import { isTrustedPage } from "./isTrustedPage";
import { appFields, pageAddress } from "./pageAddress";

const [host = ""] = settings.webPages.trustedHosts;
beforeEach(() => setUser({ token: "T" }));

it.each([
  [`${Cnf.SHARE_DOMAIN}/p.html?a=1`, true],
  [`https://${host}/p`, true],
  [`http://${host}/p`, false],
  [`https://${host}.evil.example/`, false],
  [`https://${host}@evil.example/`, false],
  [`https://evil.example/?${Cnf.SHARE_DOMAIN}`, false],
  ["null", false],
  [`${Cnf.API_DOMAIN}/life-main-mapp/order-mapi/deleteOrder?orderId=1`, false],
  [`https://${host}//x/../life-main-map%70/order-mapi/deleteOrder?orderId=1`, false],
  [`https://${host}/x/..%2Flife-main-mapp/order-mapi/deleteOrder?orderId=1`, false],
  [`https://${host}/life-main-mapp%252Forder-mapi/deleteOrder?orderId=1`, false],
  [`https://${host}/%E6%B4%BB%E5%8A%A8/life%20main/p.html`, true],
])("knows our pages: %s", (address, trusted) => {
  expect(isTrustedPage(address)).toBe(trusted);
  const { devid } = HelperUtils.getDeviceInfo();
  const told = trusted ? { token: "T", devId: devid } : { token: "", devId: "" };
  expect(appFields(address, ["token", "devId"])).toEqual(told);
});

it.each([
  ["https://h/p", "https://h/p?token=T&car=%7B%22id%22:1%7D"],
  ["https://h/p?x=1", "https://h/p?x=1&token=T&car=%7B%22id%22:1%7D"],
])("joins fields to %s", (page, address) => {
  expect(pageAddress(page, { token: "T", none: undefined, car: { id: 1 } })).toBe(address);
});
