/*
 * Shows a short extract of a series' news inside the series page. One request for three articles
 * fills the rows; a tap opens the article, and the heading's link opens the full list for the same
 * series.
 */
import { NewsRow } from "@components/discover/rows/NewsRow";
import { RowArrow } from "@components/rows/RowArrow";
import { Section } from "@components/rows/Section";
import { f40, type Id, ink, openScene } from "@globals";
import { dataOf, listOf } from "@network/read";
import { Screen } from "@platform/Screen";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { askForNews, openNews } from "../lists/seriesNews";

/** The first three articles about the series; nothing while there are none. */
export class CarSeriesArticleList extends Screen<{ carSerialId: Id }> {
  /**
   * Page 1 with a size of 3. The articles lie one level deeper than usual, in the data of the page
   * that dataOf yields.
   */
  private readonly articles = this.opensWith(async () =>
    listOf(dataOf(await askForNews(this.props.carSerialId, 1, 3))?.data),
  );

  override render() {
    const { carSerialId } = this.props;
    // Before the answer arrives data is undefined, which counts as empty and keeps the heading
    // away too.
    const { data = [] } = this.articles;
    if (data.length === 0) return null;
    const more = (
      <Touch style={look.more} onPress={() => openScene("CarModelNews", { carSerialId })}>
        <Text style={look.grey}>更多</Text>
        <RowArrow />
      </Touch>
    );
    // The visits are those that came with the articles; no newer counts are asked for here. An
    // empty minFirstImg also gives way to the first image.
    return (
      <Section title="相关文章" end={more}>
        {data.map((article) => (
          <NewsRow
            key={article.id}
            title={article.title}
            onPress={() => openNews(article)}
            picture={article.minFirstImg || article.firstImg?.img1}
            notes={[article.source, `${article.visits ?? 0}浏览`]}
          />
        ))}
      </Section>
    );
  }
}

const look = styles({
  more: inRow,
  grey: { fontSize: f40, color: ink.note },
});
