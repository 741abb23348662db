/*
 * Draws the articles that match a search word as a paged list, each row with its title, publish
 * time and picture. PagedList asks for one page at a time through ArticleApi.search, the rows are
 * taken out of the answer's data, and Found draws each of them. An empty result shows a picture
 * with a note in place of rows, and End is what the list gets to stand below its rows.
 */
import { ArticleApi, type RowsPage } from "@app/services/discover/ArticleApi";
import type { Article } from "@app/services/discover/articles";
import { openArticle } from "@app/services/discover/openArticle";
import { discoverIcons } from "@assets/discover";
import { widgetPictures } from "@assets/widgets";
import { ArticlePicture } from "@components/discover/pictures";
import { PagedList } from "@components/lists/PagedList";
import { EmptyListView } from "@components/states/EmptyListView";
import { f36, f50, givenText, ground, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { textRuns } from "@platform/web/textRuns";

/**
 * Given to the list as rowHeight and to the row's style as minHeight, so both must change
 * together. A row may still grow taller, since the style sets just a minimum.
 */
const ROW_HEIGHT = scale(340);

/** The articles that one word finds. Another word needs another `key`. */
export const FoundArticles = ({ searchKey }: { searchKey: string }) => (
  <PagedList<Article, RowsPage<Article>>
    style={look.list}
    load={(page) => ArticleApi.search(searchKey, page)}
    rows={({ data }) => data}
    rowKey={({ id }, place) => id ?? `at ${place}`}
    rowHeight={ROW_HEIGHT}
    row={(article) => <Found article={article} />}
    watch={[]}
    dragClosesKeyboard
    empty={<EmptyListView contextText="暂无相关搜索结果" picture={widgetPictures.emptySearch} />}
    end={<End />}
    endStays
  />
);

/**
 * A title may hold stressed parts: textRuns cuts it into runs, and the stressed ones turn bold and
 * red. The place serves as key because the runs are cut anew from the title and hold no state. The
 * picture falls back to firstImg.img1 when minFirstImg is missing or an empty string.
 */
const Found = ({ article }: { article: Article }) => (
  <Touch style={look.row} onPress={() => openArticle(article, "search")}>
    <Box style={look.words}>
      <Text lines={2} style={look.title}>
        {textRuns(givenText(article.title) ?? "").map(({ text, stressed }, place) => (
          <Text key={place} style={stressed && look.stressed}>
            {text}
          </Text>
        ))}
      </Text>
      <Text lines={1} style={look.note}>
        {article.publishTime}
      </Text>
    </Box>
    <ArticlePicture uri={article.minFirstImg || article.firstImg?.img1} style={look.picture} />
  </Touch>
);

const End = () => (
  <Box style={look.end}>
    <Box style={look.ornament}>
      <Box style={look.rule} />
      <Icon source={discoverIcons.works} size={18} color={ink.note} />
      <Box style={look.rule} />
    </Box>
    <Text style={look.note}>抱歉没有更多文章</Text>
  </Box>
);

/**
 * In words, minWidth 0 lets the text column shrink below the width of a long title, which would
 * otherwise push the fixed-width picture out of the row.
 */
const look = styles({
  list: { background: ground.card },
  row: {
    minHeight: ROW_HEIGHT,
    margin: `0 ${space.edge}px`,
    padding: `${space.edge}px 0`,
    flexDirection: "row",
    gap: space.edge,
    borderBottom: `1px solid ${stroke.divider}`,
  },
  words: { flex: 1, minWidth: 0, justifyContent: "space-between" },
  title: { fontSize: f50, color: ink.main },
  stressed: { fontWeight: "bold", color: ink.red },
  note: { fontSize: f36, color: ink.note },
  picture: { width: scale(277), height: scale(240), borderRadius: scale(16) },
  end: { padding: space.edge, alignItems: "center", gap: 4 },
  ornament: { ...inRow, gap: 8 },
  rule: { width: 32, height: 1, background: stroke.outline },
});
