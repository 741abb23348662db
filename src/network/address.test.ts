/*
 * Pins how addresses are completed from segments and query fields, and which of them count as the
 * app's own. The expected texts are exact, since a wrongly escaped part could change the path or
 * add a field.
 */
import { Cnf, setCnf } from "@globals";
import { expect, test } from "vitest";
import { addressOf, isOwnHost } from "./address";

test.each([
  ["/detail/", [42], "/detail/42"],
  ["/detail", ["a", "b:1,2"], "/detail/a/b:1,2"],
  ["/detail/", ["../pay?x=1#y"], "/detail/..%2Fpay%3Fx=1%23y"],
  ["/detail/", ["..", "."], "/detail/%EF%BF%BD/%EF%BF%BD"],
  ["/delMsgs?id=", ["1&all=true"], "/delMsgs?id=1%26all=true"],
  ["/list?", [{ start: 1, size: 10 }], "/list?start=1&size=10"],
  [
    "/list?type=",
    ["1", { city: "广州市", gone: undefined }],
    "/list?type=1&city=%E5%B9%BF%E5%B7%9E%E5%B8%82",
  ],
  ["/list", [{ time: "2026-01-05 10:00", code: "1+1=2" }], "/list?time=2026-01-05%2010:00&code=1%2B1=2"],
  ["/list", [{ name: "雷\ud83d" }], "/list?name=%E9%9B%B7%EF%BF%BD"],
  ["/list", [{}], "/list"],
])("%s completed with %j", (base, parts, address) => {
  expect(addressOf(base, ...parts)).toBe(address);
});

test("only the services of the block in force, over https or their own scheme, are the app's own", () => {
  // The port is part of the host, so the same name without 8080 is foreign. Plain http passes here
  // only because this server uses it itself; for the share domain it fails. Text before an @ is
  // user information, not the host.
  setCnf({ ...Cnf, API_DOMAIN: "http://api.example:8080" });
  const own = ["http://api.example:8080/x", "https://api.example:8080", `${Cnf.SHARE_DOMAIN}/page.html?a=1`];
  const foreign = [
    "http://api.example/x",
    Cnf.SHARE_DOMAIN.replace("https", "http"),
    `${Cnf.SHARE_DOMAIN}.evil.example`,
    `${Cnf.SHARE_DOMAIN}@evil.example`,
    "javascript:alert(1)",
    "/x",
    "",
  ];
  expect(own.filter(isOwnHost)).toEqual(own);
  expect(foreign.filter(isOwnHost)).toEqual([]);
});
