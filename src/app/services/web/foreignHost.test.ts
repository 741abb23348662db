/*
 * Feeds `foreignHost` the hosts of pages that aren't ours and checks the split into the names in
 * front and the host's own part. Each host is also given our name as its path, which must change
 * nothing.
 */
import { settings } from "@globals";
import { expect, it } from "vitest";
import { foreignHost } from "./foreignHost";

const [ours] = settings.webPages.trustedHosts;
/**
 * With its dot this name has 57 characters, over the 24 that may stand in front, so it shrinks to
 * "….".
 */
const long = `login-${"a".repeat(50)}`;

it.each([
  ["evil.example", "", "evil.example"],
  ["login-yunjuchefu.example", "", "login-yunjuchefu.example"],
  [`${ours}.evil.example`, `${ours}.`, "evil.example"],
  [`${ours}.sign-in.evil.com.cn:8443`, "….example.sign-in.", "evil.com.cn:8443"],
  [`${long}.${long}.com.cn`, "….", `${long}.com.cn`],
  [`${ours}@evil.example`, "", "evil.example"],
  ["yunjuchеfu.example", "", "xn--yunjuchfu-m0h.example"],
  ["203.0.113.5:81", "", "203.0.113.5:81"],
  ["localhost", "", "localhost"],
])("tells whose page %s has", (host, front, own) => {
  expect(foreignHost(`https://${host}/${ours}`)).toEqual({ front, own });
});

it("has nothing to tell of our own pages", () => {
  expect(foreignHost(`http://${ours}/p`) && foreignHost(`https://${ours}/p`)).toBe(undefined);
});
