/*
 * Draws one message as a row, in a form of its own for promotions, notices, announcements and
 * transactions. `members` chooses which of them a list uses. The first three put a band with the
 * formatted time above a card, while a transaction carries its raw time inside the card. Fields
 * arrive unchecked, so they pass through `givenText`, `codeOf` or `messageTime` before they are
 * shown or compared.
 */
import type { MessageRecord } from "@app/services/message/messages";
import { OrderType } from "@app/services/order/OrderModel";
import { messageIcons, messagePictures } from "@assets/message";
import { codeOf, givenText, ground, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Picture } from "@platform/view/Picture";
import { centred, inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Arrow, layout, TimeBand, type } from "../parts";
import { linesOf, messageTime } from "../texts";

/** A message without title and body would be an empty card. */
const Title = ({ title, body }: { title: unknown; body?: unknown }) => (
  <Text lines={1} style={type.title}>
    {givenText(title) || (givenText(body) ? "" : "暂无内容")}
  </Text>
);

/**
 * The picture stands in for the body here: a promotion with a picture but no title gets an empty
 * title line, and the words for "no content" appear when both are missing.
 */
export const PromotionRow = ({ title, img, createTime }: MessageRecord) => (
  <>
    <TimeBand time={messageTime(createTime)} />
    <Box style={look.card}>
      <Title title={title} body={img} />
      <Picture source={givenText(img)} fit="contain" style={look.poster} />
      <Box style={look.link}>
        <Text style={type.text}>查看详情</Text>
        <Arrow />
      </Box>
    </Box>
  </>
);

/**
 * Sizes the card by an estimate of the text's lines, made before anything is laid out.
 */
export function NoticeRow({ title, context, createTime }: MessageRecord) {
  const text = givenText(context) ?? "";
  // One line fits the base height of 130. From two on, 56 is added for each line, the first
  // included: two lines give 130 + 112 = 242, three give 298, before scaling. Without text there
  // are 0 lines, and the text element is left out.
  const lines = linesOf(text);
  return (
    <>
      <TimeBand time={messageTime(createTime)} />
      <Box style={[look.card, { minHeight: scale(130 + (lines > 1 ? 56 * lines : 0)) }]}>
        <Title title={title} body={context} />
        {lines > 0 && <Text style={[type.text, look.notice]}>{text}</Text>}
      </Box>
    </>
  );
}

/**
 * The text is cut at two lines, so the card needs no estimate of its height as a notice does.
 */
export const AnnouncementRow = ({ title, context, createTime }: MessageRecord) => (
  <>
    <TimeBand time={messageTime(createTime)} />
    <Box style={[look.card, layout.line, look.announcement]}>
      <Box style={layout.words}>
        <Title title={title} body={context} />
        <Text lines={2} style={type.text}>
          {givenText(context)}
        </Text>
      </Box>
      <Box style={look.horn}>
        <Icon source={messageIcons.announcement} size={scale(84)} color={ink.orange} />
      </Box>
      <Arrow />
    </Box>
  </>
);

/**
 * Car services get a fixed picture by their order type, and other orders show the message's own.
 */
function pictureOfTransaction({ img, params }: MessageRecord): string | undefined {
  const orderType = codeOf(params?.orderType);
  // The two exact matches must come before the range check below, which would give the car wash
  // picture to whatever code lies at or above its bound.
  if (orderType === OrderType.CAR_LIFE_MAINTAIN) return messagePictures.maintenance;
  if (orderType === OrderType.CAR_LIFE_SPRAY) return messagePictures.sprayPainting;
  return orderType >= OrderType.CAR_LIFE_WASH_CAR ? messagePictures.carWash : givenText(img);
}

/**
 * A missing or empty title falls back to the words for an agreed refund. `Title` gets no body, as
 * the text has its own line beside the picture.
 */
export const TransactionRow = (message: MessageRecord) => (
  <Box style={[look.card, look.transaction]}>
    <Box style={layout.line}>
      <Box style={layout.wide}>
        <Title title={message.title || "平台同意退款"} />
      </Box>
      <Text style={[type.note, look.bold]}>{givenText(message.createTime)}</Text>
    </Box>
    <Box style={layout.line}>
      <Text style={[type.text, layout.wide]}>{givenText(message.context)}</Text>
      <Picture source={pictureOfTransaction(message)} style={look.goods} />
    </Box>
  </Box>
);

/**
 * The rows above read these styles when they are drawn, by which time the module has run to its
 * end. `transaction` brings its own top margin, since no time band separates those cards.
 */
const look = styles({
  card: { padding: `${scale(36)}px ${space.edge}px`, gap: space.near, background: ground.card },
  poster: { width: "100%", height: scale(460) },
  link: { ...inRow, justifyContent: "flex-end" },
  notice: { fontSize: scale(40) },
  announcement: { minHeight: scale(260), gap: space.near },
  horn: {
    width: scale(178),
    height: scale(128),
    ...centred,
    borderRadius: 6,
    background: ground.orangeTint,
  },
  transaction: {
    minHeight: scale(386),
    margin: `${scale(36)}px ${space.edge}px 0`,
    padding: scale(40),
    borderRadius: 8,
  },
  bold: { fontWeight: 600 },
  goods: { width: scale(220), height: scale(220), borderRadius: 6, background: ground.inset },
});
