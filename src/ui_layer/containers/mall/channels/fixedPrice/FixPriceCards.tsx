/*
 * Draws one fixed-price car in three forms: a featured card, a tile and a wide poster row. Each
 * takes a WindowCar, which already carries its prices and its open action, so the cards fetch
 * nothing and decide nothing about links. The featured card and the tile also show the stock
 * through stockOf; the poster row leaves it out.
 */
import { icons } from "@assets/icons";
import { CarTile, FeaturedCar, PosterCard } from "@components/newCar/channel/cards";
import { OfferPrice, Pill, PillText } from "@components/newCar/channel/marks";
import { type Amount, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

/** A car at a fixed price, as the cards show it. */
export interface WindowCar {
  name: string | undefined;
  note?: string | undefined;
  image: string | undefined;
  /** In units of ten thousand yuan. */
  price: Amount;
  /**
   * Left undefined when there is no guide price to set beside the price.
   */
  guide?: Amount;
  left?: number | undefined;
  open?: () => void;
}

interface CardProps {
  car: WindowCar;
  /** The words before the number of cars left. */
  leftText: string;
}

/**
 * With "剩" and 3 cars left this gives "剩3辆"; an unknown stock reads as 0.
 */
const stockOf = ({ car, leftText }: CardProps) => `${leftText}${car.left ?? 0}辆`;

/**
 * buttonOnly is taken out first, so that props holds just what stockOf needs. When it is set, the
 * card loses its press handler and the pill keeps its own, so the car can still be opened.
 */
export function FixPriceTopCard({ buttonOnly, ...props }: CardProps & { buttonOnly?: boolean | undefined }) {
  const { name, note, image, price, guide, open } = props.car;
  return (
    <FeaturedCar picture={image} name={name} note={note} onPress={buttonOnly ? undefined : open}>
      <OfferPrice price={price} guide={guide} size={66} />
      <Pill tone="outline" onPress={open}>
        <PillText>{stockOf(props)}</PillText>
        <Icon source={icons.cart} size={scale(48)} style={look.buy} />
      </Pill>
    </FeaturedCar>
  );
}

export function FixPriceHotCard(props: CardProps) {
  const { name, image, price, guide, open } = props.car;
  return (
    <CarTile picture={image} name={name} onPress={open}>
      <OfferPrice price={price} guide={guide} />
      <Pill tone="tint" style={look.stock}>
        <PillText>{stockOf(props)}</PillText>
      </Pill>
    </CarTile>
  );
}

export function FixPriceBrandRow({ car: { name, image, price, guide, open } }: { car: WindowCar }) {
  // The translucent band lets the picture show through, and the white text and prices rely on its
  // dark tint.
  const band = (
    <Box style={look.band}>
      <Text lines={2} style={look.name}>
        {name}
      </Text>
      <OfferPrice price={price} guide={guide} white />
    </Box>
  );
  return <PosterCard picture={image} height={662} over={band} onPress={open} />;
}

const look = styles({
  buy: { marginLeft: space.tight },
  stock: { padding: `${scale(2)}px ${scale(20)}px` },
  band: {
    minHeight: scale(170),
    marginTop: "auto",
    ...inRow,
    gap: space.block,
    paddingInline: space.edge,
    background: "rgba(0, 0, 0, 0.6)",
  },
  name: { flex: 1, fontSize: scale(42), wordBreak: "keep-all", color: ink.onColour },
});
