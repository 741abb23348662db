/*
 * Shows the first page of a dealer's articles as a block within a larger page. DealerBlock gets
 * the read, the header and the row; a press on a line goes through openNews, and the header leads
 * to the full list.
 */
import { dealerIcons } from "@assets/dealer";
import { givenText, type Id, openScene } from "@globals";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { AgencyController } from "../AgencyController";
import { DealerBlock } from "../DealerBlock";
import type { AgencyArticle } from "../records";
import { rowLook } from "../rowLook";
import { openNews } from "./openNews";

/** The first of a dealer's promotions and news, a line each. */
export const AgencyNewsList = ({ mid }: { mid: Id | undefined }) => (
  <DealerBlock
    read={() => AgencyController.getAgencyNews(mid, 1)}
    header={{
      title: "促销 · 资讯",
      icon: dealerIcons.news,
      // The full list gets just the dealer's id and reads the articles anew, from its own first
      // page.
      onMore: () => openScene("AgencyMoreNewsList", { merchantId: mid }),
    }}
    row={(article) => <NewsLine article={article} />}
  />
);

/**
 * The time is cut to its first ten characters, so "2030-01-02 08:30" shows as "2030-01-02".
 */
const NewsLine = ({ article }: { article: AgencyArticle }) => (
  <Touch style={rowLook.row} feedback="underlay" onPress={() => openNews(article)}>
    <Text style={rowLook.tag}>【{givenText(article.catName)}】</Text>
    <Text lines={1} style={[rowLook.name, rowLook.wide]}>
      {givenText(article.title)}
    </Text>
    <Text style={rowLook.note}>{givenText(article.publishTime)?.slice(0, 10)}</Text>
  </Touch>
);
