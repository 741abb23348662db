/*
 * Ties a request to an order in the signed-in user's own book: the name is read from the path or
 * the query, looked up, and the handler runs only on a match.
 */
import type { User } from "../../state";
import { type Call, type Envelope, refuse, signedIn } from "../../types";
import { orderById } from "./orders";
import type { Order } from "./record";

export const unknownOrder = () => refuse("ORDER0001", "订单不存在");

/** Wraps a handler that is about one of the user's own orders. */
export const withOrder = (nameIn: (call: Call) => unknown, act: (order: Order, user: User) => Envelope) =>
  signedIn((call) => {
    // Another user's order isn't found either, so it gets the same answer as an unknown one.
    const order = orderById(call.user, nameIn(call));
    return order ? act(order, call.user) : unknownOrder();
  });
export const inPath = ({ params }: Call) => params.id;
export const inQuery = ({ query }: Call) => query.get("orderId");
