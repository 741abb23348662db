/*
 * Loads one announcement by its id and shows its title, subtitle and HTML body. The bar's title
 * follows the state of the load. `isBlank` decides both for the bar and for the page whether there
 * is anything to show, so the two agree.
 */
import type { ArticleDetail } from "@app/services/discover/articles";
import { TitledPage } from "@components/bars/TitledPage";
import { Loaded } from "@components/states/Loaded";
import { AutoHeightWebView } from "@components/web/AutoHeightWebView";
import { givenId, givenText, ground, type Id, ink, scale, space } from "@globals";
import { Screen } from "@platform/Screen";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { MessageApi } from "../MessageApi";
import { NoMessages } from "../parts";

/** One announcement of the platform. */
export default class PlatformInfoDetail extends Screen<{ articleid?: Id | undefined }> {
  /**
   * The id is read from the props when the load runs, not when the field is set up. Without one,
   * announcement 1 is asked for.
   */
  private readonly article = this.opensWith(() =>
    MessageApi.announcement(givenId(this.props.articleid) ?? 1),
  );

  private get title(): string {
    const { data, failure } = this.article;
    // Data is looked at before `failure`, so an article already there keeps its title. Without a
    // category name, a blank article gets the general title and one with words gets an empty bar.
    if (data) return givenText(data.categoryName) || (isBlank(data) ? "平台公告" : "");
    return failure ? "平台公告" : "加载中..";
  }

  override render() {
    return (
      <TitledPage title={this.title}>
        <Loaded from={this.article}>
          {(article) => (isBlank(article) ? <NoMessages /> : <Announcement {...article} />)}
        </Loaded>
      </TitledPage>
    );
  }
}

/**
 * One text among the three is enough to show the page. An empty string is falsy and counts as
 * none.
 */
const isBlank = ({ title, childTitle, content }: ArticleDetail) =>
  ![title, childTitle, content].some(givenText);

function Announcement({ title, childTitle, content }: ArticleDetail) {
  // Without a body the web view is left out, while the title and subtitle still show.
  const html = givenText(content);
  return (
    <Scroll style={look.page} contentStyle={look.content}>
      {title && <Text style={look.title}>{givenText(title)}</Text>}
      {childTitle && <Text style={look.subTitle}>{givenText(childTitle)}</Text>}
      {html && <AutoHeightWebView source={{ html }} />}
    </Scroll>
  );
}

const look = styles({
  page: { background: ground.card },
  content: { paddingTop: scale(70), gap: scale(40) },
  title: { margin: `0 ${space.edge}px`, fontSize: scale(58), fontWeight: 600, color: ink.main },
  subTitle: {
    margin: `0 ${space.edge}px`,
    padding: `${space.near}px ${space.block}px`,
    borderLeft: `${scale(10)}px solid ${ground.red}`,
    fontSize: scale(44),
    color: ink.second,
    background: ground.inset,
  },
});
