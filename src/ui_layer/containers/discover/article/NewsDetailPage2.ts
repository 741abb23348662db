import NewsDetailPage from "./NewsDetailPage";

/** The article page under its second key: the two take turns while a reader goes from article to article. */
export default class NewsDetailPage2 extends NewsDetailPage {
  protected override readonly nextScene = "NewsDetailPage";
}
