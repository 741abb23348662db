/*
 * Stands in for the outside services a user can sign in with, and remembers which user belongs to
 * which outside id. Validation signs in a known id or answers null, after which binding ties the
 * id to a phone number checked by SMS code. The page-based sign-on takes two steps: the authorize
 * page offers two links back, and the callback turns the chosen one into an address carrying
 * either a session or an outside id. Both steps check the address they were given before using it.
 */
import { readFile } from "node:fs/promises";
import { wrongSmsCode } from "../data/users/smsCodes";
import { remembered, signIn, state, type User } from "../state";
import { type Content, ok, type Routes } from "../types";
import { addUser } from "./account";

/** Users by their id at another service. */
const bound = remembered(() => ({ users: new Map<string, User>() }));

/**
 * Title and body go into the HTML as they stand, so callers must escape request values with
 * attribute first.
 */
async function page(title: string, body: string): Promise<Content> {
  // Read anew for every page. The path is relative to this module, so moving the module breaks it.
  const bridge = await readFile(new URL("../../src/platform/web/page-bridge.js", import.meta.url), "utf8");
  const text = `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${title}</title>
<script>${bridge}</script>
<style>
  body { margin: 0; padding: 72px 24px; font: 16px sans-serif; text-align: center; color: #333 }
  a { display: block; margin: 16px 0; padding: 14px; border-radius: 6px; background: #ff7800; color: #fff; text-decoration: none }
  a + a { background: #fff; color: #ff7800; box-shadow: 0 0 0 1px #ff7800 inset }
</style>
<h2>${title}</h2>
${body}
</html>`;
  return { type: "text/html; charset=utf-8", text };
}

/**
 * The ampersand has to be replaced first; otherwise the &quot; made from a quote would itself turn
 * into &amp;quot;.
 */
const attribute = (text: string): string =>
  text.replace(/&/g, "&amp;").replace(/"/g, "&quot;").replace(/</g, "&lt;");

/** Where a sign-on may hand over: any other address would learn the user's token, or run as a script. */
const isOwn = (address: string): boolean => address.startsWith(`${process.env.YJ_ORIGIN}/`);

/**
 * A page rather than an envelope, because these routes are opened in a browser view.
 */
const refused = () => page("登录失败", "回跳地址无效");

/** The outside services that a user can sign in with, as far as the app meets them. */
export const routes: Routes = {
  "POST /customer-sso-mapp/api/sns-validate": ({ body }) => {
    const user = bound.users.get(String(body.openId));
    return ok(user ? signIn(user) : null);
  },
  "POST /customer-sso-mapp/api/sns-binding": ({ body }) => {
    const mobile = String(body.username);
    const wrong = wrongSmsCode(body.verify_code);
    // Keeps the refusal as it is but swaps in this endpoint's own code. Returning here also means
    // that a wrong SMS code neither creates a user nor binds anything.
    if (wrong) return { ...wrong, code: "AACUS24103" };
    // An existing account with this number is reused, and only an unknown number creates one.
    // Binding the same outside id again replaces its earlier user.
    const user = state.users.find((one) => one.mobile === mobile) ?? addUser(mobile);
    bound.users.set(String(body.openId), user);
    return ok(signIn(user));
  },
  "POST /customer-sso-mapp/api/alpay/sign": () => ({ type: "text/plain", text: "app_id=2026&sign=demo" }),
  "GET /wechat-mapp/sns/oauth2/access_token": ({ query }) => ({
    type: "application/json",
    text: JSON.stringify({
      access_token: `wx-${query.get("code")}`,
      openid: "wx-open-1",
      unionid: "wx-union-1",
    }),
  }),

  "GET /kapo-mapp/oauthopen/authorize": ({ query }) => {
    const address = query.get("redirect_uri") ?? "";
    if (!isOwn(address)) return refused();
    // The links below append a further parameter with an ampersand, so the address must already
    // contain a query string.
    const back = attribute(address);
    return page(
      "卡坡账号登录",
      `<a href="${back}&amp;user=known">已绑定的账号</a><a href="${back}&amp;user=new">新账号</a>`,
    );
  },
  "GET /kapo-mapp/kp/callback/m": ({ query }) => {
    const service = query.get("service") ?? "";
    if (!isOwn(service)) return refused();
    const [user] = state.users;
    const { token, tgt, session_key, token_exp_secs, tgt_exp_secs } = signIn(user ?? addUser("13800138000"));
    // Only user=known hands over the session; any other value gives the outside token and id,
    // which the app must then bind.
    const fields =
      query.get("user") === "known"
        ? { token, tgt, sessionKey: session_key, tokenExpSecs: token_exp_secs, tgtExpSecs: tgt_exp_secs }
        : { access_token: "kapo-token", openId: "kapo-open-1" };
    // URLSearchParams encodes each value, and attribute then escapes the ampersands between them
    // for the meta tag.
    const address = `${service}/yjcf.native?${new URLSearchParams(Object.entries(fields).map(([name, value]) => [name, String(value)]))}`;
    return page("正在返回…", `<meta http-equiv="refresh" content="0;url=${attribute(address)}">`);
  },
  "GET /kapo-mapp/yjcf.native": () => page("登录成功", "正在返回davo…"),
};
