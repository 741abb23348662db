/*
 * Offers the buttons that start a chat with a merchant or a phone call to a store.
 * `ContactCallRow` sets both side by side: what it doesn't need for the call it passes on to
 * `ContactMerchantButton`, which fills in defaults and draws a `TextIconButton`. Each button takes
 * a handler of the caller's in place of its own, and `openChatOn` and `callStore` can be used
 * without any button.
 */
import { ChatService } from "@app/services/ChatService";
import { callPhone } from "@app/services/openAddress";
import { icons } from "@assets/icons";
import { OrderIcons } from "@assets/order";
import { ground, type Id, ink, LogInfo, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { CommonStyle } from "./CommonStyle";

interface TextIconButtonProps {
  buttonTitle: string;
  image: string;
  onItemPress: () => void;
  style?: Style;
}

/** @public */
export const TextIconButton = ({ buttonTitle, image, onItemPress, style }: TextIconButtonProps) => (
  <Touch style={[look.button, style]} onPress={onItemPress}>
    <Text style={look.text}>{buttonTitle}</Text>
    <Icon source={image} size={scale(54)} color={ink.red} />
  </Touch>
);

/** What a chat is about, and with whom. */
export interface ChatSubject {
  goodsSkuId?: Id | undefined;
  mid?: Id | undefined;
  price?: Id | undefined;
  activityType?: string;
  /** Whether the user has to be signed in. */
  isLogin?: boolean;
}

/**
 * Turns named fields into the positional arguments of the chat service. Mind the order there:
 * `activityType` comes before `price`.
 */
export const openChatOn = ({ goodsSkuId, mid, activityType = "", price, isLogin }: ChatSubject) =>
  ChatService.openChatWithGoodId(goodsSkuId, mid, activityType, price, isLogin);

type ContactProps = ChatSubject & Partial<TextIconButtonProps>;

export function ContactMerchantButton(props: ContactProps) {
  // The default handler passes the whole props on, and `openChatOn` picks the chat's fields from
  // them. A given `onItemPress` replaces the chat entirely.
  const { buttonTitle = "和我联系", image = icons.chat, onItemPress = () => openChatOn(props) } = props;
  return (
    <TextIconButton buttonTitle={buttonTitle} image={image} onItemPress={onItemPress} style={props.style} />
  );
}

export function callStore(phoneNumber: string | undefined): void {
  LogInfo("===拨打电话");
  // Hyphens are dropped for the test alone: "-" or "" counts as no number and nothing is dialled,
  // while "010-123" goes to `callPhone` with its hyphen.
  if (phoneNumber?.replaceAll("-", "")) callPhone(phoneNumber);
}

interface ContactCallRowProps extends ContactProps {
  phoneNumber?: string | undefined;
  /**
   * Takes the place of `callStore`, so `phoneNumber` is then not used. `onItemPress`, by contrast,
   * changes the chat button and not this one.
   */
  onCallPhone?: () => void;
}

/** The two ways to reach a store. */
export const ContactCallRow = ({ phoneNumber, onCallPhone, ...chat }: ContactCallRowProps) => (
  <Box style={look.row}>
    <ContactMerchantButton {...chat} style={look.half} />
    <Box style={look.divider} />
    <TextIconButton
      buttonTitle="拨打电话"
      image={OrderIcons.phone}
      onItemPress={onCallPhone ?? (() => callStore(phoneNumber))}
      style={look.half}
    />
  </Box>
);

const look = styles({
  button: { flexShrink: 0, ...inRow, gap: space.tight },
  text: { fontSize: scale(42), color: ink.second },
  row: {
    minHeight: Math.max(45, scale(170)),
    flexDirection: "row",
    borderTop: CommonStyle.hairline,
    background: ground.card,
  },
  half: { flex: 1, justifyContent: "center" },
  divider: { margin: `${scale(44)}px 0`, borderLeft: CommonStyle.hairline },
});
