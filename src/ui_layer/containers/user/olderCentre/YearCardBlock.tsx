/*
 * Draws one of two blocks from the card status it is given: without a card, a single strip that
 * leads to the offer; with one, a red card with the usable count and two links. The count steers
 * the second form. At 0 the title cannot be pressed, the text beside it leads to the card history,
 * and the booking link turns into buying again. The block keeps no state of its own.
 */
import { currentYearCardId, type UserYearCardStatus } from "@app/services/user/yearCard";
import { userPictures } from "@assets/user";
import { f40, f44, f48, HelperUtils, openScene, scale, themeColor } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { centred, inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { openCardOffer } from "../centre/targets";

const BOOKINGS_CODE = 257;
const BOOK_CODE = 256;

/**
 * Shared by the strip and the booking link, so both open the offer with the same settings.
 */
const openOffer = () => openCardOffer({ canShare: true, needShareCoupon: true });

/** The user's maintenance cards, or the offer of one. */
export function YearCardBlock({ hasCard, count: usable, defalutCard, reserveTest }: UserYearCardStatus) {
  // A null or missing count is taken as 0, so a user with hasCard true and count null sees the
  // text for expired cards.
  const count = usable ?? 0;
  if (!hasCard) {
    return (
      <Touch style={look.offer} onPress={openOffer}>
        <Text style={look.offerText} lines={1}>
          {reserveTest || "vu年卡499，机油机滤全年免费更换"}
        </Text>
        <Text style={look.join}>立即加入&gt;</Text>
      </Touch>
    );
  }
  // The current id from the card service module wins over the default card of the status. It is
  // read while drawing, so a later change of that id does not redraw the block by itself.
  const id = currentYearCardId ?? defalutCard?.id ?? "";
  const openCard = () => openScene("MyCardDetail", { id });
  const openBookings = () => {
    HelperUtils.uploadAction(BOOKINGS_CODE);
    openScene("MyCardOrderList");
  };
  // The code is reported whichever way the link leads. With a count of 2 it opens the booking
  // scene with the card's id; with 0 the same link opens the offer.
  const book = () => {
    HelperUtils.uploadAction(BOOK_CODE);
    if (count > 0) openScene("MaintainCenter", { annualcardId: id });
    else openOffer();
  };
  return (
    <Box style={look.card}>
      <Box style={look.top}>
        <Touch style={look.title} disabled={count === 0} onPress={openCard}>
          <Picture source={userPictures.cardYear} style={look.icon} />
          <Text style={look.titleText}>我的保养卡</Text>
        </Touch>
        {count === 0 ? (
          <Touch onPress={() => openScene("HistoryCardList")}>
            <Text style={look.text}>您的保养卡已全部过期</Text>
          </Touch>
        ) : (
          <Touch onPress={openCard}>
            <Text style={look.text}>
              您有 <Text style={look.count}>{count}</Text>张可用保养卡
            </Text>
          </Touch>
        )}
      </Box>
      <Box style={look.links}>
        <Touch style={look.link} onPress={openBookings}>
          <Text style={look.text}>我的预约单&gt;</Text>
        </Touch>
        <Box style={look.divider} />
        <Touch style={look.link} onPress={book}>
          <Text style={look.text}>{count === 0 ? "再次购买" : "预约保养"}&gt;</Text>
        </Touch>
      </Box>
    </Box>
  );
}

/**
 * One gradient for the strip and the card, with the theme colour at 60% of the way between two
 * fixed reds.
 */
const RED = `linear-gradient(100deg, #ff6a5e, ${themeColor} 60%, #d9232d)`;
const LINE = "1px solid rgba(255,255,255,.3)";
/**
 * Sizes mostly go through scale, but the two rows that take taps hold on to 44: the top row as its
 * least height, the links row as a fixed one. On a narrow screen they would otherwise shrink with
 * the rest and be hard to hit.
 */
const look = styles({
  offer: {
    height: scale(150),
    margin: `0 ${scale(40)}px`,
    padding: `0 ${scale(50)}px`,
    ...inRow,
    justifyContent: "space-between",
    borderRadius: scale(75),
    background: RED,
  },
  offerText: { flexShrink: 1, fontSize: f44, color: "#fff" },
  join: { flexShrink: 0, fontSize: f40, color: "#ffe3c2" },
  card: { margin: `0 ${scale(40)}px`, borderRadius: scale(28), background: RED },
  top: {
    height: scale(160),
    minHeight: 44,
    padding: `0 ${scale(50)}px`,
    ...inRow,
    justifyContent: "space-between",
    borderBottom: LINE,
  },
  title: { ...inRow, gap: scale(20) },
  icon: { width: scale(110), height: scale(64), borderRadius: scale(8) },
  titleText: { fontSize: f48, fontWeight: "bold", color: "#fff" },
  text: { fontSize: f40, color: "#fff" },
  count: { fontSize: scale(64), fontWeight: "bold" },
  links: { height: 44, ...inRow },
  link: { flex: 1, height: "100%", ...centred },
  divider: { height: scale(50), borderLeft: LINE },
});
