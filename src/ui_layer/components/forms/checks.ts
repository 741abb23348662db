import { HelperUtils } from "@globals";

/** One line of a form's table of checks. */
export type Check<Values, Field extends keyof Values = keyof Values> = {
  [F in Field]: {
    field: F;
    /** True when the entry may be sent. */
    test: (value: Values[F], values: Values) => boolean;
    message: string;
    /** Without it the check always applies. */
    when?: (values: Values) => boolean;
  };
}[Field];

const fails = <V, F extends keyof V>({ field, test, when }: Check<V, F>, values: V): boolean =>
  (when?.(values) ?? true) && !test(values[field], values);

/** The message of the first check that fails; nothing when all pass. */
export const firstFailure = <V>(checks: readonly Check<V>[], values: V): string | undefined =>
  checks.find((check) => fails(check, values))?.message;

/** Of a table that names the question of each check, those whose question is asked. */
export const checksAsked = <Question extends string, V>(
  table: readonly (readonly [Question, Check<V>])[],
  asked: Record<Question, boolean>,
): Check<V>[] => table.filter(([question]) => asked[question]).map(([, check]) => check);

export const filled = (text: string): boolean => text !== "";
export const notBlank = (text: string): boolean => text.trim() !== "";
export const isMobile = (text: string): boolean => HelperUtils.isPhoneValidate(text);
export const fits = (pattern: RegExp) => (text: string) => text.search(pattern) >= 0;
