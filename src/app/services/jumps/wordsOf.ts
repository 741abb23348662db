import { isRecord } from "@globals";
import { isPageAddress } from "@platform/links";
import type { ShareObject } from "../ShareService";
import { isTrustedPage } from "../web/isTrustedPage";
import type { JumpRecord } from "./JumpRecord";

/** Records of words: a card to share, fields of a page's address, the ids of a lottery. */
const WORDY = new Set(["share", "params", "lottery"]);
/** What only the service knows of the user's things, and of its sellers. */
const CLAIMS = new Set(["isRemoved", "isInfoSumbitted", "shopHaveYearCard", "merchantName"]);

/** A shared card leads to our own pages alone, and takes no file of the phone along. */
const cardChecks = new Map<string, (value: string) => boolean>([
  ["url", isTrustedPage],
  ["thumbImage", isPageAddress],
  ["imgPath", () => false],
]);
const safeCard = (card: object): ShareObject =>
  Object.fromEntries(
    Object.entries(card).filter(
      ([name, value]) => typeof value === "string" && cardChecks.get(name)?.(value) !== false,
    ),
  );

const isWord = (value: unknown): boolean => ["string", "number", "boolean"].includes(typeof value);

/**
 * What is left of a record that anybody may have written. It says where to go, by ids and words, and never
 * what is true: no order, car or address to go on with, and nothing to call.
 */
export const wordsOf = (record: object): JumpRecord =>
  Object.fromEntries(
    Object.entries(record)
      .filter(([name, value]) => {
        if (CLAIMS.has(name)) return false;
        if (isRecord(value)) return WORDY.has(name);
        return Array.isArray(value) ? value.every(isWord) : isWord(value);
      })
      .map(([name, value]) => [name, name === "share" && isRecord(value) ? safeCard(value) : value]),
  );
