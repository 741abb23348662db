// What buyers have asked of dealers: prices and test drives. Guests may ask too.

import { now } from "../../clock";
import { remembered, type User } from "../../state";
import { type Dealer, dealerById } from "../places/dealers";
import { type CarModel, carModelById } from "./cars";

export interface Lead {
  kind: "price" | "testDrive";
  /** None: the platform's own staff calls back. */
  dealers: Dealer[];
  model: CarModel;
  linkman: string;
  mobile: string;
  userId: User["id"] | undefined;
  /** Milliseconds since the epoch. */
  at: number;
}

const book = remembered((): { leads: Lead[] } => ({ leads: [] }));

export const allLeads = (): readonly Lead[] => book.leads;

const isSameDrive = (one: Lead, other: Lead): boolean =>
  [one, other].every(({ kind }) => kind === "testDrive") &&
  one.mobile === other.mobile &&
  one.model === other.model &&
  one.dealers[0]?.id === other.dealers[0]?.id;

/** Keeps what a form has sent, or answers why not. */
export function takeLead(
  kind: Lead["kind"],
  form: Record<string, unknown>,
  merchantIds: readonly unknown[],
  user: User | undefined,
): string | undefined {
  const linkman = String(form.linkman ?? "");
  const mobile = String(form.mobile ?? "");
  const model = carModelById(form.carModelId);
  const named = merchantIds.filter(Boolean);
  const dealers = named.flatMap((id) => dealerById(id) ?? []);
  if (!linkman || !/^1\d{10}$/.test(mobile)) return "请填写姓名和手机号码";
  if (!model) return "车型不存在";
  if (dealers.length < named.length || (kind === "testDrive" && named.length === 0)) return "经销商不存在";
  if (dealers.some(({ brandId }) => brandId && brandId !== model.brandId)) return "该经销商不销售此车型";

  const lead = { kind, dealers, model, linkman, mobile, userId: user?.id, at: now() };
  if (book.leads.some((held) => isSameDrive(held, lead))) return "您已经预约过了，无需重复提交！";
  book.leads.push(lead);
  return undefined;
}

/** A dealer as lists and forms are told it. The fifth of a brand in a city is no 4S shop. */
export const dealerRecordOf = ({ id, name, city, address, phone }: Dealer) => ({
  id,
  name,
  address: city.name + address,
  ...(phone && { mobile: phone }),
  merchantType: id % 10 === 4 ? 2 : 1,
});
