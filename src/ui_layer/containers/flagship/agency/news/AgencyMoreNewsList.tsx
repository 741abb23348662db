/*
 * Shows a dealer's articles as a list that loads page by page. PagedList asks for a page by its
 * number, renderRow turns each article into a NewsRow, and a press goes to openNews, which chooses
 * the page to open.
 */
import { dealerIcons } from "@assets/dealer";
import { TitleBar } from "@components/bars/TitleBar";
import { NewsRow } from "@components/discover/rows/NewsRow";
import { PagedList } from "@components/lists/PagedList";
import { givenId, givenText, type Id } from "@globals";
import { AgencyController } from "../AgencyController";
import { pictureOfAdvert } from "../dealerRecord";
import type { AgencyArticle } from "../records";
import { openNews } from "./openNews";

const PAGE_SIZE = 10;

/** All of a dealer's promotions and news. */
export default function AgencyMoreNewsList({ merchantId }: { merchantId?: Id | undefined }) {
  // An article without an id is keyed by its place, as in "row 3", so that several of them don't
  // share one key.
  return (
    <>
      <TitleBar title="更多资讯" noLine />
      <PagedList<AgencyArticle>
        load={(page) => AgencyController.getAgencyNews(givenId(merchantId), page, PAGE_SIZE)}
        rowKey={({ id }, place) => id ?? `row ${place}`}
        row={renderRow}
        empty="该车型暂无相关资讯!"
      />
    </>
  );
}

/**
 * Missing visits are shown as "0".
 */
const renderRow = (article: AgencyArticle) => (
  <NewsRow
    title={givenText(article.title)}
    picture={pictureOfAdvert(article)}
    icon={dealerIcons.eye}
    notes={[givenText(article.visits) ?? "0", givenText(article.publishTime)]}
    onPress={() => openNews(article)}
  />
);
