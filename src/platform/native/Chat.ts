import { standIn } from "./registry";

/** A page has no chat. Signing in to it is no matter; only who wants to talk is told. */
export function standInChat(): void {
  standIn("Chat", {
    openChatWithGoodId() {
      throw new Error("no chat on this device");
    },
    login: () => {},
    logout: () => {},
  });
}
