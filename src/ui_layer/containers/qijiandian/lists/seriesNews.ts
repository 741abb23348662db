/*
 * Fetches a series' articles page by page, asks for their newest visit counts apart from that, and
 * opens a single article.
 */
import type { Article } from "@app/services/discover/articles";
import { type Id, openScene } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { isSuccess } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import type { SentList } from "@network/read";

interface NewsPage {
  data?: SentList<Article>;
}

export const askForNews = (carSerialId: Id, pageNo: number, pageSize = 10) =>
  HttpClient.get<NewsPage | undefined>(ApiEndpoints.CARMODELNEWS, { carSerialId, pageNo, pageSize });

/** The newest counts by article, as far as they can be had. The service answers in the order of the ids. */
export async function loadVisitsCount(articles: readonly Article[]): Promise<[Article["id"], Id][]> {
  if (articles.length === 0) return [];
  // Each id is followed by a comma, as in "1,2,". An article without an id still leaves its comma,
  // so places in the answer keep matching.
  const ids = articles.map(({ id }) => `${id ?? ""},`).join("");
  const answer = await HttpClient.get<SentList<{ visits?: Id }>>(ApiEndpoints.GETNEWSVISITS, { ids });
  // A failed answer counts as no counts, so the caller gets an empty list and not an error.
  const counts = isSuccess(answer) && Array.isArray(answer.data) ? answer.data : [];
  // Five articles and one count give one pair; the others are left out, not set to 0.
  return articles.slice(0, counts.length).map(({ id }, place) => [id, counts[place]?.visits ?? 0]);
}

export const openNews = ({ id }: Article): boolean =>
  openScene("NewsDetailPage", { title: "资讯详情", articleId: id ?? "", needMoreInfo: false });
