/*
 * Draws a large picture with one line below it, in one of two forms chosen by the article's link.
 * If the jump record read from `extLink` is live, the picture gets a play mark and the line begins
 * with a badge; otherwise it begins with the advert mark. The title and the dismissal cross follow
 * in both.
 */
import { readJumpRecord } from "@app/services/jumps/JumpRecord";
import { codeOf, ground, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { ArticlePicture, PlayMark } from "../pictures";
import { DiscoveryItemStyle as rowLook } from "./DiscoveryItemStyle";
import { AdvIcon, type ArticleRowProps, NotInterested, RowCard } from "./rowParts";

/**
 * Indexed by `videoType`, so the order matters: 2 gives 直播中 on a filled badge, while 1 and 3 give
 * 预告 and 重播 with a border only, as `OUTLINED` lists them.
 */
const BADGES = ["", "预告", "直播中", "重播"];
const OUTLINED = [1, 3];

/** An advert or a live room among an account's articles. */
export function ArticleLiveRow(row: ArticleRowProps) {
  const { title, firstImg, extLink, videoType = 0 } = row.rowData;
  const isLive = Boolean(readJumpRecord(extLink)?.isLive);
  return (
    <RowCard {...row} style={look.card}>
      <ArticlePicture uri={firstImg?.img1} imgType="i720" style={look.picture}>
        {isLive && <PlayMark large live />}
      </ArticlePicture>
      <Box style={[rowLook.line, look.line]}>
        {isLive ? (
          <Text style={[look.badge, OUTLINED.includes(codeOf(videoType)) && look.outlined]}>
            {BADGES[videoType]}
          </Text>
        ) : (
          <AdvIcon />
        )}
        <Text lines={1} style={[rowLook.title, rowLook.rest]}>
          {title}
        </Text>
        <NotInterested {...row} />
      </Box>
    </RowCard>
  );
}

const look = styles({
  card: { padding: 0, gap: 0 },
  picture: { height: scale(700) },
  line: { minHeight: scale(150), padding: `0 ${space.edge}px` },
  badge: {
    padding: "0 5px",
    border: `1px solid ${ground.orange}`,
    borderRadius: 3,
    fontSize: 11,
    lineHeight: 16,
    color: ink.onColour,
    background: ground.orange,
  },
  outlined: { color: ink.orange, background: "none" },
});
