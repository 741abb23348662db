/*
 * Draws the parts of the channel page that surround its floors: advert cards, a vertical ticker of
 * headlines and the closing line. The data comes in through props, and nothing is kept here. With
 * an empty list the cards and the ticker come out as `false`, which React draws as nothing, so no
 * empty frame remains. Taps lead away from the page: a card follows its `link` before its `jump`,
 * and a headline opens its article.
 */
import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import { Carousel } from "@components/pictures/Carousel";
import { ThumbnailImage } from "@components/pictures/ThumbnailImage";
import { f40, f44, ground, ink, openScene, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { centred, inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ChannelAdvert, FlagshipArticle } from "./channel";

/** A single advert stands twice, so that the cards can go round. */
export const AdvertCards = ({ adverts }: { adverts: readonly ChannelAdvert[] }) =>
  adverts.length > 0 && (
    <Carousel
      items={adverts.length > 1 ? adverts : [...adverts, ...adverts]}
      loop
      pageShare={0.848}
      besideScale={0.92}
      style={look.cards}
      page={({ imgUrl, link, jump, name }) => (
        <Touch style={look.place} label={name || "活动"} onPress={() => jumpTo(link || jump)}>
          <ThumbnailImage source={{ uri: imgUrl }} style={look.card} />
        </Touch>
      )}
    />
  );

/**
 * In milliseconds, so a headline gives way to the next after five seconds.
 */
const TURN_MS = 5000;

/**
 * The mark 热 goes by the place in the list being 0, not by anything in the article, so the order
 * of `data` decides which headline carries it. The empty check covers the whole bar, so the
 * caption vr never stands without headlines.
 */
export const FlagshipHeadlines = ({ data }: { data: readonly FlagshipArticle[] }) =>
  data.length > 0 && (
    <Box style={look.bar}>
      <Text style={look.mark}>vu头条</Text>
      <Carousel
        items={data}
        vertical
        loop
        autoPlay={TURN_MS}
        style={look.ticker}
        page={({ id, title }, place) => (
          <Touch
            style={look.headline}
            onPress={() => openScene("NewsDetailPage", { title: "vu头条", articleId: id })}
          >
            <Text lines={1} style={look.title}>
              {place === 0 && <Text style={look.hot}>热 </Text>}
              {title}
            </Text>
          </Touch>
        )}
      />
    </Box>
  );

export const EndLine = () => (
  <Box style={look.end}>
    <Box style={look.rule} />
    <Text style={look.endText}>已没有更多内容</Text>
    <Box style={look.rule} />
  </Box>
);

/**
 * Plain pixels, not scaled. The ticker and each headline must share this height, or a page of the
 * vertical carousel would show parts of two headlines; half of it, 22, rounds the ends of the bar.
 */
const BAR = 44;
/**
 * The card keeps a ratio of 707 to 408: at a width of 1040 its height is about 600, which fits
 * into the 612 of the strip. A change of the card's width therefore needs a look at the strip's
 * height too.
 */
const look = styles({
  cards: { height: scale(612), marginTop: space.block },
  place: { flex: 1, ...centred },
  card: {
    width: scale(1040),
    height: scale((1040 * 408) / 707),
    borderRadius: 8,
    background: stroke.divider,
  },
  bar: {
    margin: `${space.block}px ${space.edge}px 0`,
    padding: `0 ${space.edge}px`,
    ...inRow,
    gap: space.block,
    borderRadius: BAR / 2,
    background: ground.card,
  },
  mark: { fontSize: f44, fontWeight: 800, fontStyle: "italic", whiteSpace: "nowrap", color: ink.red },
  ticker: { flex: 1, height: BAR },
  headline: { height: BAR, justifyContent: "center" },
  title: { fontSize: f44, color: ink.main },
  hot: { fontWeight: "bold", color: ink.red },
  end: { height: 52, ...inRow, justifyContent: "center", gap: space.block },
  rule: { width: scale(120), height: 1, background: stroke.outline },
  endText: { fontSize: f40, color: ink.note },
});
