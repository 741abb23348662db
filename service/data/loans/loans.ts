// Each user's loan applications, and what he last told of himself.
import { HOUR, now } from "../../clock";
import { ofEachUser, remembered, type User } from "../../state";
import { type CarSku, type Offer, offerOfModel, type Way } from "../carSales/offers";
import { salesOf } from "../carSales/offersOnSale";
import { demoOrderId } from "../orders/demo";
import { ordersOf } from "../orders/orders";
import { type Dealer, ownShop, pickUpStores } from "../places/dealers";
import { type LoanPlan, usualPlanOf } from "./plans";

/** The `applyType` of each way to buy that a loan can pay for. */
export const APPLY_TYPES: Partial<Record<Way, number>> = { fixed: 1, group: 2, flash: 3, loan: 4 };

export interface LoanApplication {
  id: number;
  /** Of a flash sale or a group buy it is the round that was applied in. */
  offer: Offer & { activityId?: number };
  sku: CarSku;
  plan: LoanPlan;
  merchantId: number;
  /** Where the car is picked up; a plain loan names it with the booking only. */
  store?: Dealer | undefined;
  /** Milliseconds since the epoch. */
  createdAt: number;
  /** Set while its car is booked. */
  booking?: { orderId: string; at: number } | undefined;
}

export interface Applicant {
  linkman?: string;
  mobile?: string;
  /** The number of the identity card. */
  carId?: string;
  cityName?: string;
  provinceName?: string;
  cityId?: number;
  provinceId?: number;
  jobId?: number;
  houseType?: number;
  socialSecurity?: number;
}

export const DEMO_LOAN = 880_001;

function demoApplications(): LoanApplication[] {
  const running = (way: "flash" | "group", modelId: number) =>
    salesOf(way).find(({ model }) => model.id === modelId);
  const booking = { orderId: demoOrderId("carOnLoan"), at: now() - 80 * HOUR };
  const rows = [
    [offerOfModel("loan", 30202), 0.5],
    [running("flash", 30101), 0.8],
    [running("group", 30102), 0.9],
    [offerOfModel("fixed", 39401), 81, booking],
  ] as const;
  return rows.flatMap(([offer, hours, booking], place) => {
    if (!offer) return [];
    const seller = offer.way === "loan" ? ownShop : offer.seller;
    const [store] = offer.way === "loan" ? [] : pickUpStores(seller, offer.model.brandId);
    return {
      id: DEMO_LOAN + place,
      offer,
      sku: offer.sku,
      merchantId: seller.id,
      store,
      booking,
      plan: usualPlanOf(offer.price),
      createdAt: now() - hours * HOUR,
    };
  });
}

const applications = ofEachUser(demoApplications, () => []);
const numbers = remembered(() => ({ last: DEMO_LOAN + 100 }));

export const applicants = ofEachUser<Applicant | undefined>(
  () => ({
    linkman: "陈伟",
    mobile: "13800138000",
    carId: "440106199005120012",
    cityName: "广州市",
    cityId: 27846,
    provinceName: "广东省",
    provinceId: 27845,
    jobId: 2,
    houseType: 2,
    socialSecurity: 1,
  }),
  () => undefined,
);

/** Newest first. */
export function applicationsOf(user: User): readonly LoanApplication[] {
  // Reading a user's orders lets the unpaid ones lapse, which frees their loans.
  ordersOf(user);
  return applications.get(user);
}

export const applicationById = (user: User, id: unknown): LoanApplication | undefined =>
  applicationsOf(user).find((application) => application.id === Number(id));

export function placeApplication(user: User, draft: Omit<LoanApplication, "id" | "createdAt">) {
  const application = { ...draft, id: ++numbers.last, createdAt: now() };
  applications.get(user).unshift(application);
  return application;
}

/** Oldest first: 1 submitted, 5 booked. The last one is how the application stands. */
export const logOf = ({ createdAt, booking }: LoanApplication) => [
  { status: 1, at: createdAt },
  ...(booking ? [{ status: 5, at: booking.at }] : []),
];
