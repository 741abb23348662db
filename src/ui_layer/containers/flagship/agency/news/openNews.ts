import { openScene } from "@globals";
import type { AgencyArticle } from "../records";

/** An article opens its page, an advert its web page. */
export function openNews({ id = "", isadv, extLink, title, isDeleted }: AgencyArticle): void {
  if (isadv) openScene("CommonWebView2", { sourceUrl: extLink, barTitle: title });
  else
    openScene("NewsDetailPage", {
      title: "资讯详情",
      articleId: id,
      isRemoved: Boolean(isDeleted),
      needMoreInfo: false,
    });
}
