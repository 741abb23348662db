/*
 * Maps each scene key to a dynamic import, so a screen's code is fetched when first needed.
 */
import { linked, ofUser, type ParamsOf } from "@globals";

/** Articles, videos and their search. */
export const discoverScenes = {
  DiscoverPage: linked(() => import("./tab/DiscoverPage")),
  NewsDetailPage: linked(() => import("./article/NewsDetailPage")),
  NewsDetailPage2: linked(() => import("./article/NewsDetailPage2")),
  VideoNewsDetailPage: linked(() => import("./article/VideoNewsDetailPage")),
  // Not wrapped in linked, unlike its neighbours; its parameters are a whole comment.
  CommentDetailPage: () => import("./article/CommentDetailPage"),
  YJHeadMainPage: linked(() => import("./account/YJHeadMainPage")),
  DiscoverSearch: ofUser(linked(() => import("./search/DiscoverSearch"))),
  DiscoverSearchResult: linked(() => import("./search/DiscoverSearchResult")),
};

/**
 * Merges these scenes' parameters into the shared interface, so their types follow from the map
 * above.
 */
declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof discoverScenes> {}
}
