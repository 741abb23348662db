/*
 * Holds the parts that article rows are built from, and the props they share. A row hands its own
 * props on: `RowCard` uses the press and the place, the text and picture parts read `rowData`, and
 * the cross gets the id, `hideItem` and `tabHeight` for its popup.
 */
import { type Article, sourceOf } from "@app/services/discover/articles";
import { Box } from "@platform/view/Box";
import type { Style } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";
import { ArticlePicture } from "../pictures";
import { DiscoveryItemStyle as look } from "./DiscoveryItemStyle";
import { DisplayActionPopup } from "./DisplayActionPopup";

export interface ArticleRowProps {
  rowData: Article;
  /** The row's place: the first has no gap above it. */
  rowID?: number;
  onItemPress?: () => void;
  /** Hears that the reader has dismissed the article. */
  hideItem?: () => void;
  /**
   * Added to the bars at the top when the popup works out whether its panel fits above the cross;
   * it counts as 0 if left out.
   */
  tabHeight?: number | undefined;
  timeDes?: string;
  isAd?: boolean;
}

/**
 * Only a `rowID` of exactly 0 goes without the gap, so a row given none is parted too. The row's
 * own `style` comes last, after the shared look.
 */
export const RowCard = ({
  rowID,
  onItemPress,
  style,
  children,
}: ArticleRowProps & { style?: Style; children: ReactNode }) => (
  <Touch style={[look.card, rowID !== 0 && look.parted, style]} onPress={onItemPress}>
    {children}
  </Touch>
);

export const DiscoveryItemTitle = ({ rowData, style }: ArticleRowProps & { style?: Style }) => (
  <Text lines={2} style={[look.title, style]}>
    {rowData.title}
  </Text>
);

export const DiscoveryItemImages = ({ rowData: { firstImg } }: ArticleRowProps) => (
  <Box style={look.strip}>
    {(["img1", "img2", "img3"] as const).map((name) => (
      <ArticlePicture key={name} uri={firstImg?.[name]} imgType="i600" style={[look.picture, look.inStrip]} />
    ))}
  </Box>
);

export const AdvIcon = ({ style }: { style?: Style }) => <Text style={[look.advert, style]}>广告</Text>;

export const NotInterested = ({ rowData, hideItem, tabHeight }: ArticleRowProps) => (
  <DisplayActionPopup id={rowData.id} hideItem={hideItem} tabHeight={tabHeight} />
);

/** `advertiser` names the source of an advert that has none. */
export function DiscoveryItemBottom({
  advertiser = "davo",
  ...row
}: ArticleRowProps & { advertiser?: string }) {
  const { rowData, isAd } = row;
  // If there is neither a source nor an advert, the first text stays empty, but it still fills the
  // spare width and keeps the visits at the right.
  return (
    <Box style={look.line}>
      <Text lines={1} style={[look.note, look.rest]}>
        {sourceOf(rowData) || (isAd && advertiser)}
      </Text>
      {isAd ? <AdvIcon /> : <Text style={look.note}>{rowData.visits}浏览</Text>}
      <NotInterested {...row} />
    </Box>
  );
}
