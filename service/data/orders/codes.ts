import type { User } from "../../state";

type CodeReader = (user: User, targetId: string) => string | undefined;
const readers = new Map<string, CodeReader>();

/** Tells whose codes the pictures of this `type` show. A feature calls it once, while it loads. */
export function readCodesFrom(type: number, reader: CodeReader): void {
  readers.set(String(type), reader);
}

export const codeOf = (type: string, user: User, targetId: string) => readers.get(type)?.(user, targetId);
