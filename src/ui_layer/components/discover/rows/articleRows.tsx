/*
 * Puts together the four layouts of an article row from shared parts and offers them in a map
 * keyed by `presentation`. Each takes the same props and spreads them whole into its parts, so the
 * press handler, the row's place and the dismissal callback reach the card and the cross without
 * being named here. The layouts differ in their pictures and in where title, source and notes
 * stand. A number outside the map yields undefined, which whoever looks up a row has to handle.
 */
import { isVideo, Presentation, sourceOf } from "@app/services/discover/articles";
import { shortName } from "@app/services/discover/texts";
import { discoverIcons } from "@assets/discover";
import { icons } from "@assets/icons";
import { ink } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Text } from "@platform/view/Text";
import type { ComponentType } from "react";
import { ArticlePicture, PlayMark } from "../pictures";
import { DiscoveryItemStyle as look } from "./DiscoveryItemStyle";
import {
  type ArticleRowProps,
  DiscoveryItemBottom,
  DiscoveryItemImages,
  DiscoveryItemTitle,
  NotInterested,
  RowCard,
} from "./rowParts";

/** @public */
export const DiscoverySingleImageItem = (row: ArticleRowProps) => (
  <RowCard {...row} style={look.sideBySide}>
    <ArticlePicture uri={row.rowData.firstImg?.img1} imgType="i600" style={look.picture}>
      {isVideo(row.rowData) && <PlayMark />}
    </ArticlePicture>
    <Box style={look.words}>
      <DiscoveryItemTitle {...row} />
      <DiscoveryItemBottom {...row} advertiser="" />
    </Box>
  </RowCard>
);

/** @public */
export const DiscoveryThreeImageItemA = (row: ArticleRowProps) => (
  <RowCard {...row}>
    <DiscoveryItemTitle {...row} />
    <DiscoveryItemImages {...row} />
    <DiscoveryItemBottom {...row} />
  </RowCard>
);

/** @public */
export const DiscoveryThreeImageItemB = (row: ArticleRowProps) => (
  <RowCard {...row}>
    <Box style={look.line}>
      <DiscoveryItemTitle {...row} style={look.rest} />
      <SourceBox {...row} />
    </Box>
    <DiscoveryItemImages {...row} />
    <Box style={look.line}>
      <Icon source={icons.clock} size={13} color={ink.note} />
      <Text style={[look.note, look.rest]}>{row.timeDes}</Text>
      <NotInterested {...row} />
    </Box>
  </RowCard>
);

/**
 * Declared below its user, which works because `DiscoveryThreeImageItemB` reads the name only when
 * it renders. Source and visits stand here, so that row's last line holds the time instead.
 */
const SourceBox = ({ rowData }: ArticleRowProps) => (
  <Box style={look.sourceBox}>
    <Box style={[look.sourceLine, look.onRed]}>
      <Icon source={discoverIcons.write} size={11} />
      <Text>{shortName(sourceOf(rowData))}</Text>
    </Box>
    <Box style={look.sourceLine}>
      <Icon source={discoverIcons.visits} size={11} />
      <Text>{rowData.visits}</Text>
    </Box>
  </Box>
);

/**
 * Passes no `advertiser`, so an advert without a source gets the default name from
 * `DiscoveryItemBottom`; the single-image row passes an empty one and leaves that place blank.
 */
export const DiscoveryBigImageItem = (row: ArticleRowProps) => (
  <RowCard {...row}>
    <DiscoveryItemTitle {...row} />
    <ArticlePicture uri={row.rowData.firstImg?.img1} imgType="i720" style={look.bigPicture}>
      {isVideo(row.rowData) && <PlayMark large />}
    </ArticlePicture>
    <DiscoveryItemBottom {...row} />
  </RowCard>
);

/** The row for each `presentation` of an article. */
export const articleRows = new Map<number, ComponentType<ArticleRowProps>>([
  [Presentation.SINGLE_IMAGE, DiscoverySingleImageItem],
  [Presentation.THREE_IMAGE_A, DiscoveryThreeImageItemA],
  [Presentation.THREE_IMAGE_B, DiscoveryThreeImageItemB],
  [Presentation.BIG_IMAGE, DiscoveryBigImageItem],
]);
