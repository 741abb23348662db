/*
 * Lists further articles under a heading and hands a tapped one to the holder. The list is fetched
 * through `opensWith`; heading and gaps stand from the start, and the rows follow when the data is
 * in.
 */
import { ArticleApi } from "@app/services/discover/ArticleApi";
import type { Article } from "@app/services/discover/articles";
import { Coming } from "@components/states/Coming";
import { f46, type Id, ink, scale, space } from "@globals";
import { dataOf, listOf } from "@network/read";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { ArticlePicture, PlayMark } from "../pictures";
import { DiscoveryItemStyle as rowLook } from "../rows/DiscoveryItemStyle";
import { Gap, SectionTitle } from "../SectionTitle";

interface NewsMoreInfoListProps {
  articleId: Id;
  /**
   * Gets the whole article, and what a tap leads to is left to the holder.
   */
  onItemClick: (article: Article) => void;
}

/** What to watch next. */
export class NewsMoreInfoList extends Screen<NewsMoreInfoListProps> {
  /**
   * `listOf` comes last, because `render` maps over the data.
   */
  private readonly news = this.opensWith(() =>
    ArticleApi.moreNews(this.props.articleId).then(dataOf).then(listOf),
  );

  /**
   * An arrow field, because `render` passes it bare to `map` and it still needs `this` for the
   * props. The article's id is the React key, so it has to be unique within the list.
   */
  private row = (article: Article) => (
    <Touch key={article.id} style={look.row} onPress={() => this.props.onItemClick(article)}>
      <ArticlePicture uri={article.firstImg?.img1} style={look.picture}>
        <PlayMark />
      </ArticlePicture>
      <Box style={rowLook.words}>
        <Text lines={2} style={look.title}>
          {article.title}
        </Text>
        <Box style={rowLook.line}>
          <Text lines={1} style={[rowLook.note, rowLook.rest]}>
            {article.source}
          </Text>
          <Text style={rowLook.note}>{article.visits ?? 0}浏览</Text>
        </Box>
      </Box>
    </Touch>
  );

  /**
   * Without data, or with an empty list, the heading stays and no rows follow.
   */
  override render() {
    return (
      <>
        <Gap />
        <SectionTitle title="更多资讯" />
        {this.news.awaited && <Coming />}
        {this.news.data?.map(this.row)}
        <Gap />
      </>
    );
  }
}

/**
 * The row has padding at the sides and the bottom only; the bottom part makes the distance to the
 * next row.
 */
const look = styles({
  row: { padding: `0 ${space.edge}px ${scale(44)}px`, flexDirection: "row", gap: space.block },
  picture: { width: scale(330), height: scale(220), borderRadius: scale(16) },
  title: { fontSize: f46, color: ink.main },
});
