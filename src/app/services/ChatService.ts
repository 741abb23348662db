import { demandSignIn } from "@app/services/account/demandSignIn";
import { HelperUtils, isProd, settings } from "@globals";
import { standInChat } from "@platform/native/Chat";
import { nativeModule } from "@platform/native/registry";
import type { Chat } from "@platform/native/shell";

type Value = string | number | undefined;

/** Merchants whose customers the app's own service desk answers. */
const OWN_MERCHANTS = new Set(["", "0", "1", "5430000"]);
const ownGroup = isProd ? settings.chatGroups.production : settings.chatGroups.other;

standInChat();

/** The way to the customer-service chat. A phone whose installed app lacks it is told so. */
export const ChatService = {
  /** Opens the chat on an item; who must sign in first finds the chat closed afterwards. */
  openChatWithGoodId(
    goodsSkuId: Value,
    merchantId: Value,
    itemName: string,
    price?: Value,
    needLogin = true,
  ) {
    if (needLogin && !demandSignIn()) return;
    callChat((chat) =>
      chat.openChatWithGoodId(text(goodsSkuId), groupOf(merchantId), itemText(itemName, price)),
    );
  },

  login: (customerId: string, name: string, levelId: string) =>
    callChat((chat) => chat.login(customerId, name, levelId)),

  logout: () => callChat((chat) => chat.logout()),

  openUpgradeDialog: () =>
    HelperUtils.confirmToLeave({
      title: "当前版本不支持此功能",
      message: "版本过低，请升级后再尝试该功能。",
    }),
};

export function callChat(call: (chat: Chat) => void): void {
  try {
    const chat = nativeModule("Chat");
    if (!chat) throw new Error("the installed app has no chat");
    call(chat);
  } catch {
    ChatService.openUpgradeDialog();
  }
}

const text = (value: Value): string => String(value ?? "");

const groupOf = (merchantId: Value): string =>
  OWN_MERCHANTS.has(text(merchantId)) ? ownGroup : `yj_${merchantId}_9999`;

const itemText = (name: string, price: Value): string => (price ? `${name}YJ${priceText(price)}` : name);

function priceText(price: string | number): string {
  const yuan = Number.parseFloat(String(price));
  if (!yuan) return "0.0元";
  return yuan > 10_000 ? `${(yuan / 10_000).toFixed(2)}万元` : `${yuan.toFixed(2)}元`;
}
