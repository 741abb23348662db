import { recordIn } from "@globals";
import type { ShareObject } from "../ShareService";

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
