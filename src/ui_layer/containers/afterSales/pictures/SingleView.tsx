/*
 * Shows a single picture under a title bar. WholePicture holds the layout, so that the plain
 * screen here and the one with a delete button look alike.
 */
import { TitledPage } from "@components/bars/TitledPage";
import { GoodsPicture } from "@components/goods/GoodsPicture";
import { givenText } from "@globals";
import { styles } from "@platform/view/styles";
import type { ReactNode } from "react";

export interface SingleViewParams {
  /** The picture's address. */
  data: string;
}

export const WholePicture = ({ data, button }: SingleViewParams & { button?: ReactNode }) => (
  <TitledPage rightButton={button}>
    <GoodsPicture uri={givenText(data)} style={look.picture} />
  </TitledPage>
);

/** One picture, as large as the screen allows. */
export default function SingleView({ data }: SingleViewParams) {
  return <WholePicture data={data} />;
}

/**
 * `minHeight: 0` lets the picture shrink below its natural height within a flex column.
 */
const look = styles({ picture: { flex: 1, width: "100%", minHeight: 0 } });
