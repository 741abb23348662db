/*
 * Draws the top of an auction's page: the pictures with the VIN over them, the name, two prices,
 * the counts of entrants and onlookers, and the terms of the bidding. Which prices appear, and
 * under which labels, depends on the auction's status and is settled in pricesOf before anything
 * is drawn. The lot supplies the car and the terms, while the bid info supplies the highest price
 * and the counts. Nothing is stored here, so new props are enough to move the price on.
 */
import { AuctionStatus } from "@app/services/newCar/saleStates";
import { auctionIcons } from "@assets/auction";
import { IconNote } from "@components/basics/IconNote";
import { SwiperSlideReact } from "@components/pictures/SwiperSlideReact";
import { PriceText } from "@components/prices/PriceText";
import { type Amount, deviceWidth, f36, f40, ground, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { ReactNode } from "react";
import type { AuctionBidInfo } from "../auction";
import { Yuan } from "../parts";
import type { Lot } from "./lot";

interface AuctionHeadProps {
  lot: Lot;
  /**
   * Used for the highest price and the two counts; the price of a finished auction is read from
   * the lot instead.
   */
  info: AuctionBidInfo;
}

type Price = [label: string, amount: Amount];

/**
 * Pairs each price with its label, the main one first. With a starting price of 80000 and a
 * highest bid of 90000, a running auction gives 当前价 90000 and 起拍价 80000. A status of 0, or none,
 * reaches the last case, where no bid can count yet: there the starting price stands as the
 * current one, beside the guide price of the car.
 */
function pricesOf({ lot: { detail, item, car }, info }: AuctionHeadProps): [main: Price, second: Price] {
  const start: Price = ["起拍价", item.startingPrice];
  // Has to come before the next line, which takes any status other than 0 and would show a
  // finished auction's price as 当前价.
  if (detail.status === AuctionStatus.Finished) return [["成交价", detail.winPrice ?? 0], start];
  if (detail.status) return [["当前价", info.highestPrice ?? 0], start];
  return [
    ["当前价", item.startingPrice],
    ["指导价", car?.guidePrice],
  ];
}

/** The car, its price as it stands, and the terms of the bidding. */
export function AuctionHead({ lot, info }: AuctionHeadProps) {
  // The page tells only whether there is a reserve price, not how much it is; 0 counts as none.
  // Missing counts are drawn as 0, and a lot without a VIN has no plate over its pictures.
  const { detail, item, pictures } = lot;
  const [[label, price], [secondLabel, secondPrice]] = pricesOf({ lot, info });
  return (
    <Box style={look.head}>
      <SwiperSlideReact imgArray={pictures} autoPlay isLoop pageStyle={look.picture} />
      {item.vin && <Text style={look.vin}>{`VIN ${item.vin}`}</Text>}
      <Box style={look.words}>
        <Text lines={2} style={look.name}>
          <Text style={look.tag}>竞拍</Text>
          {detail.name}
        </Text>
        <Box role="status" style={look.prices}>
          <Text style={look.small}>{`${label}:  `}</Text>
          <Yuan amount={price} p={84} w="b" />
          <Text style={[look.small, look.second]}>
            {`(${secondLabel}:  `}
            <Yuan amount={secondPrice} p={40} fcNum={2} containerStyle={look.inline} />)
          </Text>
        </Box>
        <Box style={look.counts}>
          <IconNote icon={auctionIcons.entrants} text={`${info.depositAmount ?? 0}人报名`} />
          <IconNote icon={auctionIcons.onlookers} text={`${info.lookerAmount ?? 0}次围观`} />
        </Box>
      </Box>
      <Box style={look.terms}>
        <Term label="起拍价：">
          <Yuan amount={item.startingPrice} p={40} fcNum={1} />
        </Term>
        <Term label="加价幅度：">
          <PriceText yuan={item.raiseLadder} asGiven p={40} fcNum={1} />
        </Term>
        <Term label="保留价：">
          <Text style={[look.small, look.dark]}>{item.reservePrice ? "有" : "无"}</Text>
        </Term>
      </Box>
    </Box>
  );
}

/**
 * The value comes as children because the terms differ in kind: two are amounts, the third is a
 * plain word.
 */
const Term = ({ label, children }: { label: string; children: ReactNode }) => (
  <Box style={look.term}>
    <Text style={look.small}>{label}</Text>
    {children}
  </Box>
);

/**
 * The height of the pictures follows from the width of the device, 360 for a width of 400. The VIN
 * is positioned over them and takes no pointer events, so that a swipe that starts on it still
 * reaches the pictures.
 */
const look = styles({
  head: { background: ground.card },
  picture: {
    width: deviceWidth,
    height: deviceWidth * 0.9,
    objectFit: "contain",
    background: `linear-gradient(${ground.card}, #e9edf2)`,
  },
  vin: {
    position: "absolute",
    top: space.block,
    alignSelf: "center",
    padding: "3px 12px",
    border: `3px double ${stroke.outline}`,
    borderRadius: 6,
    fontSize: f36,
    letterSpacing: 1,
    color: ink.second,
    background: ground.card,
    pointerEvents: "none",
  },
  words: { padding: `${scale(36)}px ${space.edge}px`, gap: space.tight },
  name: { fontSize: 17, lineHeight: "1.4", fontWeight: 600, color: ink.main },
  tag: {
    marginRight: 6,
    padding: "1px 5px",
    borderRadius: 3,
    fontSize: f36,
    verticalAlign: 2,
    color: ink.onColour,
    background: "#7a45d1",
  },
  prices: { flexDirection: "row", flexWrap: "wrap", alignItems: "baseline" },
  second: { marginLeft: space.near },
  inline: { display: "inline" },
  small: { fontSize: f40, color: ink.second },
  dark: { color: ink.main },
  counts: { flexDirection: "row", gap: space.edge },
  count: { ...inRow, gap: 4 },
  terms: {
    padding: `${space.block}px ${space.edge}px`,
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "space-between",
    columnGap: space.near,
    borderTop: `1px solid ${stroke.divider}`,
  },
  term: { flexDirection: "row", alignItems: "baseline" },
});
