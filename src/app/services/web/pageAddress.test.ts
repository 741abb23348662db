/*
 * Checks which addresses count as our pages, and what follows from that for the fields the app
 * adds. The same trust decides two things: whether `appFields` tells the token and device, and
 * whether `pageAddress` strips fields that the address already carries.
 */
import { Cnf, HelperUtils, settings, setUser } from "@globals";
import { beforeEach, expect, it } from "vitest";
import { isTrustedPage } from "./isTrustedPage";
import { appFields, pageAddress } from "./pageAddress";

const [host = ""] = settings.webPages.trustedHosts;
// A signed-in user is needed, or the token would be empty for trusted pages too and the test would
// prove nothing.
beforeEach(() => setUser({ token: "T" }));

// Paths are decoded once and then matched. "/life-main-mapp%252Forder" keeps a "%" after that,
// which no plain path may have; "/LIFE-main-mapp./order" is plain, but names a service in any case
// of letters. Han letters and spaces pass.
it.each([
  [`${Cnf.SHARE_DOMAIN}/p.html?a=1`, true],
  [`https://${host}/p`, true],
  [`http://${host}/p`, false],
  [`https://${host}.evil.example/`, false],
  [`https://${host}@evil.example/`, false],
  [`https://evil.example/?${Cnf.SHARE_DOMAIN}`, false],
  ["null", false],
  [`${Cnf.API_DOMAIN}/life-main-mapp/order-mapi/deleteOrder?orderId=1`, false],
  [`${Cnf.API_DOMAIN}/life-main-mapp;x/order-mapi/deleteOrder?orderId=1`, false],
  [`${Cnf.API_DOMAIN}/page.html`, false],
  ...[
    "//x/../life-main-map%70/order",
    "/x/..%2Flife-main-mapp/order",
    "/life-main-mapp%252Forder",
    "/life-main-mapp;x/order",
    "/life-main-mapp%3Bx/order",
    "/x/..;/life-main-mapp/order",
    "/;x/life-main-mapp/order",
    "\\\\life-main-mapp\\order",
    "/%5Clife-main-mapp/order",
    "/%2e%252e/life-main-mapp/order",
    "/%20LIFE-main-mapp/order",
    "/LIFE-main-mapp./order",
    "/life-main-mapp",
  ].map((path): [string, boolean] => [`https://${host}${path}`, false]),
  [`https://${host}./p`, false],
  [`https://${host}:8443/p`, false],
  [`https://${host}/%E6%B4%BB%E5%8A%A8/life%20main/p.html`, true],
])("knows our pages: %s", (address, trusted) => {
  expect(isTrustedPage(address)).toBe(trusted);
  const { devid } = HelperUtils.getDeviceInfo();
  // Strangers get the fields as empty texts; the names stay.
  const told = trusted ? { token: "T", devId: devid } : { token: "", devId: "" };
  expect(appFields(address, ["token", "devId"])).toEqual(told);
});

it.each([
  ["https://h/p", "https://h/p?token=T&car=%7B%22id%22:1%7D"],
  ["https://h/p?x=1", "https://h/p?x=1&token=T&car=%7B%22id%22:1%7D"],
])("joins fields to %s", (page, address) => {
  expect(pageAddress(page, { token: "T", none: undefined, car: { id: 1 } })).toBe(address);
});

// In the first row `token` and `os` are taken out, "a=1" stays, and the app's values go in before
// "#top". The second row spells the name with an escape, which `searchParams` decodes, so both
// tokens go.
it.each([
  ["?token=X&a=1&os=X#top", "?a=1&token=T&os=android#top"],
  ["?%74oken=X&token=Y#", "?token=T&os=android#"],
])("lets no address speak for the app on our own pages: %s", (given, told) => {
  const page = `https://${host}/p`;
  expect(pageAddress(page + given, { token: "T", os: "android" })).toBe(page + told);
  // Even without fields to add, a token is removed. "oken=" finds the escaped spelling as well.
  expect(pageAddress(page + given, {})).not.toContain("oken=");
  // A partner's address keeps its own token, since only our pages are stripped.
  expect(pageAddress("https://partner.example/?token=X", { token: "" })).toContain("?token=X");
});
