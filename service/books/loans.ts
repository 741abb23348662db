// Each user's loan applications.
import { ofEachUser, type User } from "../state";
import { type Offer, offerOfModel } from "./offers";

export interface LoanApplication {
  id: number;
  offer: Offer;
  /** The down payment in per cent. */
  rate: number;
  years: number;
  /** Set once its car is booked. */
  orderId?: string | undefined;
}

export const DEMO_LOAN = 880_001;

function demoApplications(): LoanApplication[] {
  const offer = offerOfModel("loan", 30202);
  return offer ? [{ id: DEMO_LOAN, offer, rate: 30, years: 3 }] : [];
}

const applications = ofEachUser(demoApplications, () => []);

export const applicationById = (user: User, id: unknown): LoanApplication | undefined =>
  applications.get(user).find((application) => application.id === Number(id));
