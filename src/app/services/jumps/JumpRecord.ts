import { isRecord, recordIn } from "@globals";
import { isPageAddress } from "@platform/links";
import type { ShareObject } from "../ShareService";
import { isTrustedPage } from "../web/isTrustedPage";

/**
 * Names a target to the app: a page id, or an action. Adverts, push messages and web pages send it, so
 * a field may be missing or of another kind. The whole record becomes the opened scene's parameters.
 */
export interface JumpRecord {
  pageId?: string;
  /** Read when there is no page id: an action of the registry's own, or a scene's key. */
  actionName?: string;
  /** For actions only. */
  needLogin?: boolean;
  /** A tab of the main screen, or a column of its discover tab. */
  index?: number | string;
  discoveryColumnIndex?: number | string;
  url?: string;
  liveId?: string | number;
  share?: ShareObject;
  articleId?: string | number;
  onRouterBackAction?: () => void;
  [parameter: string]: unknown;
}

export const readJumpRecord = recordIn<JumpRecord>;

/** Records of words: a card to share, fields of a page's address, the ids of a lottery. */
const WORDY = new Set(["share", "params", "lottery"]);
/** What only the service knows of the user's things. */
const CLAIMS = new Set(["isRemoved", "isInfoSumbitted", "shopHaveYearCard"]);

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
