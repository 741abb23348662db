/*
 * Keeps the invoice heads of each signed-in user: one route lists them, the other adds a personal
 * or a company head.
 */
import type { InvoiceRecord } from "@store/slices/fetchSlice";
import { ofEachUser, remembered } from "../state";
import { ok, type Routes, refuse, signedIn } from "../types";

const COMPANY = 2;
/**
 * Shared by all users. It starts above the ids 701 and 702 below, so the first new head gets 711.
 */
const ids = remembered(() => ({ last: 710 }));

/** The invoice heads of each user. */
const heads = ofEachUser<InvoiceRecord[]>(
  () => [
    { id: 701, title: "个人", content: "明细" },
    { id: 702, title: "广州远帆贸易有限公司", content: "明细" },
  ],
  () => [],
);

export const routes: Routes = {
  "GET /customer-main-mapp/invoice-mapi/list": signedIn(({ user }) => ok(heads.get(user))),
  "POST /customer-main-mapp/invoice-mapi/create": signedIn(({ user, body }) => {
    // A company's title is trimmed, so one of blanks is refused below; any other type gets the
    // fixed personal title.
    const title = body.invoiceType === COMPANY ? String(body.title ?? "").trim() : "个人";
    if (!title) return refuse("INV0001", "请输入发票抬头");
    ids.last += 1;
    heads.get(user).push({ id: ids.last, title, content: "明细" });
    return ok();
  }),
};
