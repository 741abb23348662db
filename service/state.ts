import { now, resetClock } from "./clock";

/** What the service remembers while it runs. `reset` brings back the first day. */
export interface User {
  id: string;
  mobile: string;
  password: string;
  nickname: string;
}

interface Ticket {
  user: User;
  /** Milliseconds since the epoch. */
  until: number;
}

const TOKEN_SECONDS = 2 * 3600;
const TICKET_SECONDS = 30 * 24 * 3600;

const demoUser = (): User => ({
  id: "10001",
  mobile: "13800138000",
  password: "yunju2026",
  nickname: "云车主",
});

export const state = {
  users: [demoUser()],
  tokens: new Map<string, Ticket>(),
  tickets: new Map<string, Ticket>(),
};

const resets: (() => void)[] = [];

/** A feature's own state: made now, and made anew at each reset. */
export function remembered<T extends object>(make: () => T): T {
  const held = make();
  resets.push(() => {
    for (const name of Object.keys(held)) Reflect.deleteProperty(held, name);
    Object.assign(held, make());
  });
  return held;
}

/** What a feature keeps of each user. The demo user has something from the first day. */
export function ofEachUser<T>(demo: () => T, newcomer: () => T) {
  const held = remembered((): Record<User["id"], T> => ({ [demoUser().id]: demo() }));
  return {
    get({ id }: User): T {
      held[id] ??= newcomer();
      return held[id];
    },
    set({ id }: User, value: T): void {
      held[id] = value;
    },
  };
}

export function reset(): void {
  resetClock();
  state.users = [demoUser()];
  state.tokens.clear();
  state.tickets.clear();
  for (const run of resets) run();
}

const holder = (tickets: Map<string, Ticket>, name: string | undefined): User | undefined => {
  const ticket = tickets.get(name ?? "");
  return ticket && ticket.until > now() ? ticket.user : undefined;
};
export const userOfToken = (token: string | undefined) => holder(state.tokens, token);
export const userOfTicket = (ticket: string | undefined) => holder(state.tickets, ticket);

function issue(tickets: Map<string, Ticket>, user: User, seconds: number): string {
  const name = crypto.randomUUID().replaceAll("-", "");
  tickets.set(name, { user, until: now() + seconds * 1000 });
  return name;
}

export const issueToken = (user: User) => ({
  token: issue(state.tokens, user, TOKEN_SECONDS),
  token_exp_secs: TOKEN_SECONDS,
});

/** What a sign-in answers. */
export const signIn = (user: User) => ({
  ...issueToken(user),
  tgt: issue(state.tickets, user, TICKET_SECONDS),
  tgt_exp_secs: TICKET_SECONDS,
  session_key: crypto.randomUUID(),
});
