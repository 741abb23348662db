import { issueToken, signIn, state, userOfTicket } from "../state";
import { ok, type Routes, refuse, signedIn } from "../types";

export const routes: Routes = {
  "POST /customer-sso-mapp/api/login": ({ body }) => {
    const user = state.users.find((one) => one.mobile === body.username && one.password === body.password);
    return user ? ok(signIn(user)) : refuse("SSO0002", "手机号或密码不正确");
  },
  "POST /customer-sso-mapp/api/token": ({ body }) => {
    const user = userOfTicket(String(body.tgt));
    return user ? ok(issueToken(user)) : refuse("SSO0010", "登录已过期");
  },
  "GET /customer-main-mapp/custinfo-mapi/custInfo": signedIn(({ user }) =>
    ok({ customerId: user.id, nickName: user.nickname, mobile: user.mobile }),
  ),
};
