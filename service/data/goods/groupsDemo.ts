// A group as the book keeps it, and those that the demo user has bought in.
import { HOUR, now } from "../../clock";
import { inTurn } from "../../lists";
import { pictureOf } from "../../pictures";
import { state, type User } from "../../state";
import { demoOrderId } from "../orders/demo";
import { type Offered, offeredAs } from "./groupsOffers";

export const GROUP_LASTS_MS = 24 * HOUR;

export interface Member {
  name: string;
  picture: string;
  /** When he has paid. It lies ahead for a neighbour who is on his way. */
  at: number;
  userId?: User["id"];
}

/** `goods` are those of its leader, the first member. */
export interface Group extends Offered {
  code: string;
  members: Member[];
  endsAt: number;
}

/** One order at a group price. Its id is the join code. */
export interface Purchase extends Offered {
  userId: User["id"];
  orderId: string;
  /** Until the payment: the group that he wants to join, if any. */
  group?: Group | undefined;
}

const NAMES = ["追风的老周", "小鹿爱自驾", "阿杰", "柠檬不酸", "城南车友", "Momo妈", "一路向西", "大白"];

/** One of the other car owners. */
export const neighbour = (number: number, at: number): Member => ({
  name: inTurn(NAMES, number),
  picture: pictureOf(`goods/people/person-${(number % NAMES.length) + 1}.svg`),
  at,
});

export const memberOf = ({ id, nickname }: User, at: number): Member => ({
  ...neighbour(0, at),
  name: nickname,
  userId: id,
});

/** His order, its goods, and for a paid one: the age of its group in hours, and how many have joined him. */
const TABLE = [
  ["unpaidGroup", "floor-mat"],
  ["waitingGroup", "sponge-set", 4, 2],
  ["failedGroup", "wash-gun", 26, 1],
  ["cancelledGroup", "tool-kit"],
  ["groupPurchase", "jump-starter", 150, 2],
  ["refundedGroup", "coolant", 500, 0],
] as const;

export const demoPurchases = (): Purchase[] =>
  state.users.slice(0, 1).flatMap((user) =>
    TABLE.map(([order, drawing, hours, joined = 0], place): Purchase => {
      const offered = offeredAs(drawing);
      const purchase = { ...offered, userId: user.id, orderId: demoOrderId(order) };
      if (hours === undefined) return purchase;
      const at = now() - hours * HOUR;
      const others = Array.from({ length: joined }, (_, one) => neighbour(place + one + 1, at + HOUR));
      const members = [memberOf(user, at), ...others];
      return {
        ...purchase,
        group: { ...offered, code: `PT${10_001 + place}`, members, endsAt: at + GROUP_LASTS_MS },
      };
    }),
  );
