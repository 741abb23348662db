import { standIn } from "./registry";

/** The customer-service chat. It answers no call. */
export interface Chat {
  /** Opens the chat with a group of the service on an item. */
  openChatWithGoodId(goodsSkuId: string, settingsId: string, item: string): void;
  /** Later chats are carried on as this customer. */
  login(customerId: string, name: string, levelId: string): void;
  logout(): void;
}

declare module "./registry" {
  interface NativeModules {
    Chat: Chat;
  }
}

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
