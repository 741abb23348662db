import type { ShareObject } from "../ShareService";
import type { CommonWebAudioHandler } from "./CommonWebAudioHandler";
import type { PageMessage } from "./readMessage";

/** What the actions of a page need of the screen that shows it. */
export interface WebPageHost {
  /** Answers the page. */
  sendMessage: (message: PageMessage) => void;
  /** Moves through the page's own history; 0 loads the page again. */
  go: (steps: -1 | 0 | 1) => void;
  /** Opens the share popup, with the host's own card where none is given. */
  share: (card?: ShareObject, bottom?: number) => void;
  /** What the page finds as `extraParams` in its address when it is next loaded. */
  extraParams: PageMessage | undefined;
  /** Loads the page's address anew, a moment later. */
  refreshWeb: () => void;
  closeScene: () => void;
  readonly sound: CommonWebAudioHandler;
}

export type PageAction = (message: PageMessage, host: WebPageHost) => unknown;
/** Actions by the names that pages call them. */
export type PageActions = Readonly<Record<string, PageAction>>;
