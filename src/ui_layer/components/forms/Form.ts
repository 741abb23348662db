import { HelperUtils } from "@globals";
import { type Host, Sending } from "@platform/Sending";
import { type Check, firstFailure } from "./checks";

export interface FormRules<V> {
  start: V;
  /** In the order in which they are told. */
  checks?: readonly Check<NoInfer<V>>[];
  /** Shows a failure; an alert unless given. */
  tell?: (message: string) => void;
}

type Some<V> = { readonly [F in keyof V]?: V[F] | null | undefined };

/**
 * A form's entries, checks and sending, without a look. A screen keeps it in a field,
 * `form = new Form(this, { start, checks })`, and is drawn anew with every change.
 */
export class Form<V extends object> {
  private entries: V;
  /** What the form would hold had the user done nothing. */
  private untouched: V;
  private readonly touched = new Set<keyof V>();
  private readonly sending: Sending;

  constructor(
    private readonly host: Host,
    private readonly rules: FormRules<V>,
  ) {
    this.entries = rules.start;
    this.untouched = rules.start;
    this.sending = new Sending(host);
  }

  get values(): Readonly<V> {
    return this.entries;
  }

  get busy(): boolean {
    return this.sending.busy;
  }

  /** Whether leaving would lose something that the user has entered. */
  get changed(): boolean {
    return [...this.touched].some((field) => this.entries[field] !== this.untouched[field]);
  }

  isTouched(field: keyof V): boolean {
    return this.touched.has(field);
  }

  /** Takes what the user has typed or picked. */
  set<F extends keyof V>(field: F, value: V[F]): void {
    this.touched.add(field);
    this.entries = { ...this.entries, [field]: value };
    this.host.forceUpdate();
  }

  /** Sets several fields, such as those of a region. */
  setAll<F extends keyof V>(values: Pick<V, F>): void {
    for (const field in values) this.set(field, values[field]);
  }

  /** Takes a late answer: only what it has, and only into fields that the user hasn't touched. */
  fill(answer: Some<V>): void {
    for (const field in answer) {
      const value = answer[field];
      if (value === undefined || value === null || this.touched.has(field)) continue;
      this.entries = { ...this.entries, [field]: value };
      this.untouched = { ...this.untouched, [field]: value };
    }
    this.host.forceUpdate();
  }

  /** Whether all checks pass; else it tells the first failure. */
  passes(): boolean {
    const { checks = [], tell = HelperUtils.alert } = this.rules;
    const failure = firstFailure(checks, this.entries);
    if (failure !== undefined) tell(failure);
    return failure === undefined;
  }

  /** Checks, then sends. Further calls do nothing until `send` is through, or for good after `STAY_BUSY`. */
  submit(send: (values: Readonly<V>) => unknown): Promise<unknown> {
    return this.sending.run(() => this.passes() && send(this.entries));
  }
}
