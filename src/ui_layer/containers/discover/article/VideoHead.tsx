/*
 * Draws the head of a video page: a notice about the network, the title, the author with the
 * number of visits, and the description. A tap on the author's line opens the author's page if the
 * detail carries a usable id, and otherwise shows a toast.
 */
import { type ArticleDetail, sourceOf } from "@app/services/discover/articles";
import { discoverIcons } from "@assets/discover";
import { Portrait } from "@components/discover/pictures";
import { f36, f44, f60, ground, ink, openScene, scale, space } from "@globals";
import { showToast } from "@platform/overlay/toast";
import { Box } from "@platform/view/Box";
import { Heading } from "@platform/view/Heading";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

function openAuthor({ mediaId: id }: ArticleDetail): void {
  // Just a whole positive number counts as an author. "12" opens the page, while "0" fails the
  // second test, and "-3", "a1" and a missing id, which String turns into "undefined", fail the
  // first.
  if (/^\d+$/.test(String(id)) && Number(id) > 0) openScene("YJHeadMainPage", { id });
  else showToast("该作者暂未入驻viz");
}

/** What a video is, and who made it. */
export const VideoHead = ({ detail, visits }: { detail: ArticleDetail; visits: number | "--" }) => (
  <>
    <Box style={[look.line, look.advice]}>
      <Icon source={discoverIcons.wifi} size={13} />
      <Text>建议WIFI环境下观看</Text>
    </Box>
    <Box style={look.head}>
      <Heading>
        <Text style={look.title}>{detail.title}</Text>
      </Heading>
      <Touch style={look.line} onPress={() => openAuthor(detail)}>
        <Portrait uri={detail.sourceIcon} />
        <Box style={look.author}>
          <Text lines={1} style={look.name}>
            {sourceOf(detail)}
          </Text>
          <Text style={look.note}>{detail.publishTime}</Text>
        </Box>
        <Icon source={discoverIcons.visits} size={14} color={ink.note} />
        <Text style={look.note}>{visits}浏览</Text>
      </Touch>
      <Text style={look.description}>{detail.description}</Text>
    </Box>
  </>
);

/**
 * The title's minHeight equals one line, so the head keeps that space while the title is still
 * missing. The author's zero minWidth lets a long name be cut to its single line instead of
 * pushing the visits aside.
 */
const look = styles({
  line: { ...inRow, gap: 4 },
  advice: { padding: `4px ${space.edge}px`, fontSize: f36, color: ink.orange, background: ground.orangeTint },
  head: { padding: `${scale(40)}px ${space.edge}px 0`, gap: space.block },
  title: { minHeight: scale(84), fontSize: f60, lineHeight: scale(84), fontWeight: "bold", color: ink.main },
  author: { flex: 1, minWidth: 0, marginLeft: 4 },
  name: { fontSize: f44, color: ink.main },
  note: { fontSize: f36, color: ink.note },
  description: { fontSize: f44, lineHeight: scale(72), color: ink.second },
});
