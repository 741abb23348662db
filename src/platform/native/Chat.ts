import { showAlert } from "../overlay/alert";
import { standInsMayAsk } from "./askOutcome";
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

/** A page has no chat: developers are told what a phone would open. */
export function standInChat(): void {
  standIn("Chat", {
    openChatWithGoodId(goodsSkuId, settingsId, item) {
      if (!standInsMayAsk()) throw new Error("no chat on this device");
      const lines = [
        `客服组：${settingsId}`,
        goodsSkuId && `商品：${goodsSkuId}`,
        item && `咨询内容：${item}`,
      ];
      showAlert({ title: "在线客服（手机应用中打开）", message: lines.filter(Boolean).join("\n") });
    },
    login: () => {},
    logout: () => {},
  });
}
