import type { ApiEnvelope } from "@network/envelope";
import type { CallApiAction } from "@store/callApiMiddleware";

/** A request whose sender hears the answer too: the store keeps quiet about a refusal. */
export const withAnswer =
  <Given, Data>(request: (given: Given) => CallApiAction<Data>) =>
  (given: Given, hear: (answer: ApiEnvelope<Data>) => void): CallApiAction<Data> => ({
    ...request(given),
    afterCallAPISucc: (_, answer) => {
      hear(answer);
      return false;
    },
  });
