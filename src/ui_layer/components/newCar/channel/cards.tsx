/*
 * Supplies the cards from which the channels build their sections. Each kind arranges picture,
 * name and children in its own way and leaves the outer box to `Card`, which decides whether it
 * can be tapped. `CarName` and `cardText` keep names and notes alike across the kinds, and
 * `cardText` also serves cards outside this module.
 */
import { deviceWidth, ground, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { inRow, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";

interface CardProps {
  picture: string | undefined;
  /** Without it the card takes no taps. */
  onPress?: (() => void) | undefined;
  children?: ReactNode;
}

interface NamedCardProps extends CardProps {
  name: string | undefined;
  note?: string | undefined;
  /** Lies over the picture. */
  badge?: ReactNode;
}

/**
 * The handler is called without arguments, so nothing that `Touch` may pass reaches the caller.
 * Both branches get the same style, so a card looks the same with or without a handler.
 */
export const Card = ({ onPress, style, children }: Omit<CardProps, "picture"> & { style: Style }) =>
  onPress ? (
    <Touch style={style} onPress={() => onPress()}>
      {children}
    </Touch>
  ) : (
    <Box style={style}>{children}</Box>
  );

/**
 * An empty note is left out like a missing one, so it adds neither a line nor a gap.
 */
export const CarName = ({
  name,
  note,
  lines = 1,
}: Pick<NamedCardProps, "name" | "note"> & { lines?: number }) => (
  <Box style={look.names}>
    <Text lines={lines} style={cardText.name}>
      {name}
    </Text>
    {!!note && (
      <Text lines={1} style={cardText.note}>
        {note}
      </Text>
    )}
  </Box>
);

/** The car at the left, what is said of it at the right: the card of a `Showcase`. */
export const FeaturedCar = ({ picture, name, note, badge, onPress, children }: NamedCardProps) => (
  <Card style={look.featured} onPress={onPress}>
    <Box style={look.stage}>
      <Picture source={picture} fit="contain" style={look.featuredPicture} />
      {badge}
    </Box>
    <Box style={look.words}>
      <CarName name={name} note={note} />
      {children}
    </Box>
  </Card>
);

/** A cell of `TwoColumns`: words at its head, the car in its lower right. */
export const CarTile = ({ picture, name, onPress, children }: Omit<NamedCardProps, "note" | "badge">) => (
  <Card style={look.tile} onPress={onPress}>
    <CarName name={name} />
    {children}
    <Picture source={picture} fit="contain" style={look.tilePicture} />
  </Card>
);

/**
 * The foot is drawn only when there are children; without them the card is just the picture and
 * what lies over it.
 */
interface PosterCardProps extends CardProps {
  /** Of the picture, in design pixels. */
  height: number;
  /** What lies over the picture places itself. */
  over?: ReactNode;
}

/** A picture from edge to edge, over a white band with the children. */
export const PosterCard = ({ picture, height, over, onPress, children }: PosterCardProps) => (
  <Card style={look.poster} onPress={onPress}>
    <Picture source={picture} style={[look.backdrop, { height: scale(height) }]}>
      {over ?? null}
    </Picture>
    {children && <Box style={look.foot}>{children}</Box>}
  </Card>
);

/**
 * `figure` sets only weight and colour. Put it after `note` or another style that gives the size,
 * as `CarStripCard` does.
 */
export const cardText = styles({
  name: { fontSize: scale(44), fontWeight: "bold", wordBreak: "keep-all", color: ink.main },
  note: { fontSize: scale(38), color: ink.note },
  figure: { fontWeight: "bold", color: ink.red },
});

/**
 * `minWidth: 0` on the names and words lets them shrink beside the picture, so long text is cut
 * instead of pushing the row wider. The stage stretches to the height of the row, however many
 * lines the words take. A tile is at least 520/621 as high as half the screen less a pixel: on a
 * screen 375 wide that is 187 × 520 / 621, about 157. It may grow with its words, and the
 * automatic top margin keeps the car at its foot.
 */
const look = styles({
  names: { minWidth: 0, flexShrink: 1, gap: scale(6) },
  featured: { ...inRow, gap: space.near, padding: space.block },
  stage: {
    width: "48%",
    alignSelf: "stretch",
    justifyContent: "center",
    borderRadius: space.tight,
    background: `radial-gradient(closest-side, ${ground.redTint} 60%, transparent)`,
  },
  featuredPicture: { width: "100%", height: scale(330) },
  words: { flex: 1, minWidth: 0, gap: space.tight + 2 },
  tile: {
    minHeight: ((deviceWidth - 1) / 2) * (520 / 621),
    gap: scale(6),
    padding: `${space.block}px ${space.near}px ${space.tight}px ${scale(40)}px`,
    background: `linear-gradient(${ground.card} 55%, #f7f8fa)`,
  },
  tilePicture: { width: scale(470), height: scale(250), marginTop: "auto", alignSelf: "flex-end" },
  poster: { background: ground.card },
  backdrop: { background: "linear-gradient(#f9fafc, #dfe5ec)" },
  foot: {
    ...inRow,
    justifyContent: "space-between",
    gap: space.block,
    padding: `${space.block}px ${space.edge}px`,
  },
});
