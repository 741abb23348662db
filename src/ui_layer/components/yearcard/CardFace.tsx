/*
 * Draws a year card as a picture with its name, number, free services left, bound car and last
 * day, in a full and a smaller size. Both exported faces hand their own size table to the same
 * inner component, which first settles the kind of card and then lays out three rows in that
 * kind's colours. The tick is drawn purely from props, so the caller holds the selection and must
 * pass it back in after a press.
 */
import { placeholderPicture } from "@app/services/goods/pictures";
import { icons } from "@assets/icons";
import { cardPictures } from "@assets/mycard";
import { codeOf, givenText, ground, type Id, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Picture } from "@platform/view/Picture";
import { centred, inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { SUB_CARD, type YearCard } from "./records";

/** The `type` that draws any card as expired. */
export const EXPIRED = 2;

interface CardFaceProps {
  cardDetail?: YearCard;
  /**
   * Only `EXPIRED` changes anything here. The sort of the card is another field,
   * `annualcarCard.type`.
   */
  type?: number;
  hasCheckBtn?: boolean;
  ischecked?: boolean;
  /**
   * Makes the whole face pressable. It gets the card's `id`, which is undefined for a card without
   * one.
   */
  callBack?: (id: Id | undefined) => void;
}

export const YearCardFace = (props: CardFaceProps) => <CardFace {...props} sizes={FULL} />;
/**
 * `hasCheckBtn` stands after the spread, so it wins over what the caller passes: the small face
 * has no tick, and its press role is "button".
 */
export const MiniYearCardFace = (props: CardFaceProps) => (
  <CardFace {...props} sizes={MINI} hasCheckBtn={false} />
);

/**
 * An expired card has no `mark` colour, so its tick stays an empty ring even while `ischecked` is
 * true.
 */
const KINDS = {
  year: { picture: cardPictures.year, words: ink.onColour, mark: "#27335a" },
  sub: { picture: cardPictures.sub, words: ink.onColour, mark: "#17689a" },
  expired: { picture: cardPictures.expired, words: ink.second, mark: undefined },
};

function CardFace(props: CardFaceProps & { sizes: typeof FULL }) {
  // Without a card the face is still drawn, with empty texts and the placeholder logo.
  const { cardDetail: card = {}, type, hasCheckBtn, ischecked, callBack, sizes } = props;
  const expired = type === EXPIRED;
  // Whatever isn't the sub card's 3, a missing type included, is drawn as a year card.
  const valid = codeOf(card.annualcarCard?.type) === SUB_CARD ? KINDS.sub : KINDS.year;
  // Expiry goes before the sort of card: an expired sub card looks like an expired year card.
  const kind = expired ? KINDS.expired : valid;
  // "2026-05-31 23:59:59" is cut at the space, and the foot reads "2026-05-31到期". Without an end
  // time the list is empty, `lastDay` falls back to "" and only "到期" is left.
  const [lastDay = ""] = givenText(card.validityEndTime)?.split(" ") ?? [];
  const face = (
    <Picture source={kind.picture} style={[look.face, sizes.face, { color: kind.words }]}>
      <Box style={[look.row, sizes.top]}>
        <Box style={look.grow}>
          <Text lines={1} style={[look.bold, sizes.name]}>
            {card.annualcarCard?.name}
          </Text>
          <Text lines={1} style={sizes.number}>
            {card.annualcarCard ? card.id : ""}
          </Text>
        </Box>
        <Text style={[look.text, look.bold]}>
          免费剩余保养次数 <Text style={sizes.figure}>{card.residueTimes}</Text>
        </Text>
      </Box>
      <Box style={[look.row, look.car, sizes.middle]}>
        {hasCheckBtn && <Mark colour={ischecked ? kind.mark : undefined} />}
        <BoundCar card={card} sizes={sizes} />
      </Box>
      <Box style={[look.row, look.foot]}>
        <Text style={look.text}>{expired ? "已到期" : `${lastDay}到期`}</Text>
      </Box>
    </Picture>
  );
  // With a tick the face acts as one radio of a group, otherwise as a plain button. `ischecked ===
  // true` turns an undefined into a definite "not checked".
  if (!callBack) return face;
  return (
    <Touch
      role={hasCheckBtn ? "radio" : "button"}
      checked={ischecked === true}
      onPress={() => callBack(card.id)}
    >
      {face}
    </Touch>
  );
}

/** Without a colour it is not set. */
export const Mark = ({ colour }: { colour: string | undefined }) => (
  <Box style={[look.mark, colour !== undefined && { background: colour, borderColor: colour }]}>
    {colour && <Icon source={icons.check} size={scale(44)} color={ink.onColour} />}
  </Box>
);

/**
 * Brand and series follow each other without a space, as JSX drops the line break between them. An
 * empty logo address gets the placeholder too, because of `||`.
 */
const BoundCar = ({ card, sizes }: { card: YearCard; sizes: typeof FULL }) => (
  <>
    <Picture source={card.logoImgUrl || placeholderPicture} fit="contain" style={look.logo} />
    <Box style={look.grow}>
      <Text lines={2} style={[look.bold, sizes.series]}>
        {card.brandName}
        {card.carSeriesName}
      </Text>
      <Box style={look.model}>
        <Text lines={1} style={[look.text, look.grow]}>
          {card.carModelName}
        </Text>
        <Text style={look.text}>{card.plateNumber}</Text>
      </Box>
    </Box>
  </>
);

type Sizes = Record<"width" | "height" | "top" | "middle" | "name" | "number" | "figure" | "series", number>;
/**
 * Takes the measures before scaling. Heights are minimums, so a series name that needs its second
 * line can stretch its row instead of being cut.
 */
const sizesOf = ({ width, height, top, middle, name, number, figure, series }: Sizes) =>
  styles({
    face: { width: scale(width), minHeight: scale(height) },
    top: { minHeight: scale(top) },
    middle: { minHeight: scale(middle) },
    name: { fontSize: scale(name) },
    number: { fontSize: scale(number) },
    figure: { fontSize: scale(figure) },
    series: { fontSize: scale(series) },
  });
/**
 * The rows add up to the face: 194 for the top, 256 for the middle and 130 for the foot in `look`
 * make 580. Change one of them together with `height`.
 */
const FULL = sizesOf({
  width: 1142,
  height: 580,
  top: 194,
  middle: 256,
  name: 52,
  number: 40,
  figure: 90,
  series: 48,
});
const MINI = sizesOf({
  width: 1010,
  height: 513,
  top: 160,
  middle: 230,
  name: 43,
  number: 36,
  figure: 80,
  series: 40,
});

/**
 * What both sizes share. The logo, the tick, the foot and the plain text don't shrink with the
 * small face.
 */
const look = styles({
  face: { borderRadius: scale(40), boxShadow: "0 4px 12px rgba(16,24,48,.2)" },
  row: { padding: `0 ${space.edge}px`, ...inRow, gap: space.near },
  car: {
    margin: `0 ${space.near}px`,
    padding: `0 ${space.block}px`,
    borderRadius: scale(24),
    color: ink.second,
    background: ground.card,
  },
  foot: { minHeight: scale(130), justifyContent: "flex-end" },
  grow: { flex: 1 },
  bold: { fontWeight: "bold" },
  text: { fontSize: scale(40) },
  logo: { width: scale(120), height: scale(120) },
  model: { marginTop: space.tight, flexDirection: "row", gap: space.near },
  mark: {
    width: scale(60),
    height: scale(60),
    ...centred,
    border: `1.5px solid ${stroke.outline}`,
    borderRadius: "50%",
  },
});
