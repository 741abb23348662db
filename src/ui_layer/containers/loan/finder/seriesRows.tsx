/*
 * Draws the two kinds of series rows: one for the results of the finder, one for the series below
 * a brand. Both give their picture, name and tap to Row and add their own lines as its children. A
 * tap gathers the ids of the car and hands them to openLoanCar. The finder's ids are first made
 * whole numbers, the others go on as they came.
 */
import { GoodsPicture } from "@components/goods/GoodsPicture";
import { type LoanCarSeries, openLoanCar } from "@components/loan/loanCars";
import { f40, f44, f50, givenText, type Id, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";

export interface LoanSeriesItem {
  id?: Id;
  name?: string;
  url?: string;
  refePrice?: string;
  carSetId?: Id;
  productId?: Id;
}

/**
 * "39701" becomes 39701. A missing id is read as the word "undefined", which gives NaN, and so
 * ends as undefined; 0 does too.
 */
const whole = (id: Id | undefined) => Number.parseInt(String(id), 10) || undefined;

/** A row of the finder. */
export function FoundSeriesRow({ series }: { series: LoanCarSeries }) {
  const { imgUrl, carSerialName, displacement, refePrice } = series;
  const open = () =>
    openLoanCar({
      carSetId: whole(series.carSetId),
      carSerialId: whole(series.carSerialId),
      carBrandId: whole(series.carBrandId),
      productId: whole(series.productId),
    });
  // The displacements are shown if they come as a list: ["1.5T", "2.0T"] reads "排量 1.5T 2.0T".
  // Anything else leaves the line out.
  return (
    <Row picture={imgUrl} size={look.found} name={carSerialName} onPress={open}>
      {Array.isArray(displacement) && <Text style={look.note}>排量 {displacement.join(" ")}</Text>}
      <Text style={look.note}>
        参考价：<Text style={look.price}>{givenText(refePrice)}</Text>
      </Text>
    </Row>
  );
}

/** A row below a brand. */
export function BrandSeriesRow({
  series,
  carBrandId,
}: {
  series: LoanSeriesItem;
  /**
   * Comes from the scene, because the series itself names no brand.
   */
  carBrandId: Id | undefined;
}) {
  // The item's plain id is that of the series, so it is renamed to what openLoanCar expects.
  const { id: carSerialId, name, url, refePrice, carSetId, productId } = series;
  const open = () => openLoanCar({ carSetId, carSerialId, carBrandId, productId });
  return (
    <Row picture={url} size={look.ofBrand} name={name} onPress={open}>
      <Text style={look.price}>{givenText(refePrice)}</Text>
    </Row>
  );
}

interface RowProps {
  picture: string | undefined;
  /**
   * The measures of the picture, which differ between the two kinds of row.
   */
  size: Style;
  name: string | undefined;
  onPress: () => void;
  /**
   * The lines below the name. They share its column, which takes the width the picture leaves.
   */
  children: ReactNode;
}

const Row = ({ picture, size, name, onPress, children }: RowProps) => (
  <Touch style={look.row} feedback="underlay" onPress={onPress}>
    <GoodsPicture uri={givenText(picture)} style={size} />
    <Box style={look.words}>
      <Text lines={2} style={look.name}>
        {givenText(name)}
      </Text>
      {children}
    </Box>
  </Touch>
);

/**
 * The two picture sizes, found and ofBrand, are chosen by the rows; the other styles are common to
 * both.
 */
const look = styles({
  row: {
    padding: `${space.block}px ${space.edge}px`,
    ...inRow,
    gap: space.edge,
    borderBottom: `1px solid ${stroke.divider}`,
  },
  found: { width: scale(320), height: scale(280) },
  ofBrand: { width: scale(300), height: scale(200) },
  words: { flex: 1, gap: space.tight },
  name: { fontSize: f50, fontWeight: "bold", color: ink.main },
  note: { fontSize: f40, color: ink.note },
  price: { fontSize: f44, fontWeight: 600, color: ink.red },
});
