import { Cnf } from "@globals";
import { isDone } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { SessionStore } from "@network/SessionStore";
import { inTime } from "@platform/patience";
import { unchanged } from "@platform/unchanged";

let question: { session: number; answer: Promise<string | undefined> } | undefined;

/**
 * The id of the customer who is signed in now; nothing when it can't be had, or he has left meanwhile.
 * Whoever wants it while it is asked for gets the same answer, unless that takes too long.
 */
export function fetchCustomerId(): Promise<string | undefined> {
  const session = SessionStore.session();
  if (question?.session !== session) {
    const asked = { session, answer: ask() };
    const forget = () => {
      if (question === asked) question = undefined;
    };
    question = asked;
    inTime(asked.answer).then(forget, forget);
  }
  return question.answer;
}

async function ask(): Promise<string | undefined> {
  const isSameUser = unchanged(SessionStore.session);
  const address = `${Cnf.API_DOMAIN}/customer-main-mapp/custinfo-mapi/custInfo`;
  const answer = await HttpClient.get<{ customerId?: string | number } | undefined>(address);
  if (!isDone(answer) || !isSameUser()) return undefined;
  const id = answer.data?.customerId;
  return id ? String(id) : undefined;
}
